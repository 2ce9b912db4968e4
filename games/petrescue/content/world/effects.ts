import { type Part, part } from '#content/model';

const PAPER = ['#ff5f8f', '#ffc21f', '#35b8ff', '#7ed957', '#ffffff'];

/**
 * A plank comes down: dust runs out over the turf, stars fly. Begins anew whenever it is switched on; so does what is in
 * `Perfect`, for a plank on the spot.
 */
export const landing = (): Part =>
  part('FxBingo')
    .off()
    .add(
      part('Dust')
        .at(0, 0.06, 0)
        .particles({
          duration: 0.1,
          burst: 14,
          life: [0.35, 0.6],
          speed: [1.6, 2.9],
          spread: 88,
          radius: 0.3,
          size: [0.26, 0.46],
          growth: [0.6, 1, 0.5],
          fade: [0.95, 0.8, 0],
          colors: ['#fffaf0', '#ffffff', '#fff0dc'],
          look: 'smoke',
          drag: 3,
        }),
      part('Stars')
        .at(0, 0.2, 0)
        .particles({
          duration: 0.1,
          burst: 12,
          life: [0.5, 0.9],
          speed: [2.4, 4.2],
          spread: 62,
          radius: 0.2,
          size: [0.2, 0.38],
          growth: [0.7, 1, 0],
          colors: ['#ffc21f', '#ffe45c', '#ff6f9f', '#ffffff'],
          look: 'star',
          gravity: 6,
          drag: 1.2,
          spin: [-1.5, 1.5],
        }),
      perfect(),
    );

/** Rings run out from the mark, light flares up, and paper rains. */
const perfect = (): Part =>
  part('Perfect')
    // Nearer to the camera, or the turf would cut through what is round.
    .at(1.3, 1.4, -1.3)
    .off()
    .add(
      part('Rings').particles({
        duration: 0.26,
        rate: 11,
        burst: 1,
        life: [0.45, 0.45],
        speed: [0, 0],
        spread: 0,
        size: [3, 3],
        growth: [0.1, 0.72, 0.92, 1],
        fade: [1, 0.8, 0.4, 0],
        colors: ['#ffffff', '#fff0a0'],
        look: 'ring',
      }),
      part('Flare').particles({
        duration: 0.1,
        burst: 1,
        life: [0.24, 0.24],
        speed: [0, 0],
        spread: 0,
        size: [2.8, 2.8],
        growth: [0.5, 1, 0.9],
        fade: [1, 0.6, 0],
        colors: ['#fff0a8'],
        look: 'soft',
        glow: true,
      }),
      part('Paper').particles({
        duration: 0.1,
        burst: 34,
        life: [0.9, 1.6],
        speed: [4, 7.5],
        spread: 34,
        radius: 0.25,
        size: [0.16, 0.28],
        growth: [1, 1, 1, 0.4],
        colors: PAPER,
        look: 'confetti',
        gravity: 7,
        drag: 1.6,
        spin: [-1.6, 1.6],
      }),
      streak(),
    );

/** For the third perfect plank in a row, and all that follow: a fountain of gold. */
const streak = (): Part =>
  part('Streak')
    .off()
    .particles({
      duration: 0.7,
      burst: 10,
      rate: 44,
      life: [0.8, 1.3],
      speed: [6, 9],
      spread: 20,
      radius: 0.2,
      size: [0.24, 0.46],
      growth: [0.6, 1, 0.9, 0],
      colors: ['#ffc21f', '#ffe45c', '#fff6c0'],
      look: 'star',
      gravity: 10,
      drag: 0.8,
      spin: [-1.2, 1.2],
    });

/** A pet is free: hearts rise from its head. */
export const hearts = (): Part =>
  part('FxHearts')
    .off()
    .add(
      part('Hearts')
        // Behind it, as the camera sees it: they don't cover its face.
        .at(-0.57, 0.2, 0.57)
        .particles({
          duration: 0.7,
          burst: 6,
          rate: 12,
          life: [0.9, 1.5],
          speed: [1.2, 2.6],
          spread: 50,
          radius: 0.35,
          size: [0.3, 0.56],
          growth: [0.3, 1, 1, 0.8],
          fade: [1, 1, 0.9, 0],
          colors: ['#ff5f8f', '#ff8fb4', '#ff4f78'],
          look: 'heart',
          gravity: -0.8,
          drag: 1.4,
        }),
    );

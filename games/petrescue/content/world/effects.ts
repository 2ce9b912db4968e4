import { type Part, part } from '#content/model';

/** A plank comes down: dust runs out over the turf, stars fly. Begins anew whenever it is switched on. */
export const landing = (): Part =>
  part('FxBingo')
    .off()
    .add(
      part('Dust')
        .at(0, 0.06, 0)
        .particles({
          duration: 0.1,
          burst: 12,
          life: [0.35, 0.6],
          speed: [1.1, 2],
          spread: 88,
          radius: 0.22,
          size: [0.2, 0.38],
          growth: [0.6, 1, 0.5],
          fade: [0.9, 0.7, 0],
          colors: ['#fffaf0', '#ffffff', '#fff0dc'],
          look: 'smoke',
          drag: 3,
        }),
      part('Stars')
        .at(0, 0.2, 0)
        .particles({
          duration: 0.1,
          burst: 14,
          life: [0.5, 0.9],
          speed: [2, 3.6],
          spread: 62,
          radius: 0.2,
          size: [0.14, 0.3],
          growth: [0.6, 1, 0],
          colors: ['#ffd24a', '#fff0a0', '#ff9db8', '#8fe0ff'],
          look: 'star',
          gravity: 5,
          drag: 1.2,
          spin: [-1.5, 1.5],
        }),
    );

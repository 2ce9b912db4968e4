import { type Part, part } from '#content/model';

/** A good landing: a ring runs out over the turf, stars and paper fly. Begins anew whenever it is switched on. */
export const landing = (): Part =>
  part('FxBingo')
    .off()
    .add(
      part('Ring')
        .at(0, 0.06, 0)
        .particles({
          duration: 0.2,
          burst: 2,
          life: [0.45, 0.6],
          speed: [0, 0],
          spread: 0,
          size: [1.9, 2.5],
          growth: [0.15, 0.8, 1],
          fade: [0.9, 0.6, 0],
          colors: ['#fff6c0', '#ffffff'],
          look: 'ring',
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

import { ball, box, drum, join, ring, type Shape } from '#content/model';

/** A drum around its middle. */
const rod = (radius: number, long: number, options: Parameters<typeof drum>[2] = {}): Shape =>
  drum(radius, long, options).at(0, -long / 2, 0);

export const chest = (): Shape =>
  join(
    box(1.7, 0.85, 1.1, { round: 0.14, steps: 4 }).at(0, 0.43, 0).paint('#c9693a').fade('#8e3f4a'),
    rod(0.56, 1.7, { facets: 40, round: 0.12 })
      .turn(0, 0, 90)
      .scale(1, 0.8, 1)
      .at(0, 0.86, 0)
      .paint('#e08446')
      .fade('#b8553f', 1.3, 0.85),
    [-0.62, 0, 0.62].map((x) =>
      join(
        rod(0.6, 0.2, { facets: 40, round: 0.04 })
          .turn(0, 0, 90)
          .scale(1, 0.8, 1)
          .at(x, 0.86, 0)
          .paint('#ffcf45')
          .gloss(0.7),
        box(0.2, 0.9, 1.18, { round: 0.05, steps: 2 }).at(x, 0.43, 0).paint('#ffb92e').gloss(0.6),
      ),
    ),
    box(1.76, 0.14, 1.18, { round: 0.05, steps: 2 }).at(0, 0.86, 0).paint('#ffcf45').gloss(0.7),
    box(0.42, 0.46, 0.16, { round: 0.07, steps: 3 }).at(0, 0.78, 0.62).paint('#ffe27a').gloss(0.8),
    rod(0.07, 0.1, { facets: 16 }).turn(90, 0, 0).at(0, 0.83, 0.7).paint('#7a3f2a'),
    box(0.06, 0.16, 0.1, { round: 0.02 }).at(0, 0.73, 0.69).paint('#7a3f2a'),
  ).at(0, -0.62, 0);

export const laserGun = (): Shape =>
  join(
    box(1.25, 0.5, 0.42, { round: 0.18, steps: 4 })
      .at(-0.1, 0.1, 0)
      .paint('#8f6bff')
      .fade('#5a33bd')
      .gloss(0.5),
    box(0.3, 0.62, 0.32, { round: 0.1, steps: 3 }).turn(0, 0, -16).at(-0.42, -0.32, 0).paint('#4b3a8c'),
    rod(0.13, 0.8, { facets: 20 }).turn(0, 0, 90).at(0.82, 0.12, 0).paint('#efeaff').gloss(0.6),
    [0.62, 0.82, 1.02].map((x) =>
      ring(0.2, 0.055, { steps: 26 }).turn(0, 0, 90).at(x, 0.12, 0).paint('#59e0ff').glow(0.7),
    ),
    ball(0.17, 18).at(1.25, 0.12, 0).paint('#9ff4ff').glow(0.9),
    ball([0.26, 0.22, 0.26], 20).at(-0.1, 0.44, 0).paint('#59e0ff').glow(0.5).gloss(0.8),
    box(0.2, 0.18, 0.1, { round: 0.05 }).at(-0.1, 0.1, 0.22).paint('#ffd23d').glow(0.3),
    box(0.26, 0.3, 0.44, { round: 0.1, steps: 3 }).at(-0.76, 0.12, 0).paint('#ff7fa8'),
  );

export const medkit = (): Shape =>
  join(
    box(1.5, 1.05, 0.62, { round: 0.2, steps: 5 }).paint('#fffdf8').fade('#e3dcf0').gloss(0.3),
    box(1.54, 0.16, 0.66, { round: 0.07, steps: 2 }).at(0, 0.2, 0).paint('#ff6f7d'),
    [0, 90].map((turn) =>
      box(0.62, 0.2, 0.1, { round: 0.05, steps: 2 })
        .turn(0, 0, turn)
        .at(0, -0.06, 0.33)
        .paint('#f2354f')
        .glow(0.15),
    ),
    ring(0.26, 0.07, { steps: 26 }).turn(90, 0, 0).at(0, 0.56, 0).paint('#ff6f7d'),
    [-1, 1].map((x) =>
      box(0.16, 0.2, 0.1, { round: 0.04 })
        .at(x * 0.5, 0.2, 0.33)
        .paint('#ffd23d')
        .gloss(0.7),
    ),
  );

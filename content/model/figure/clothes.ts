import type { Paint } from '../color';
import type { Shape } from '../shape';
import { ball, box, drum, pipe } from '../solids';

/** Swings out from the waist. Rides on the hips. */
export const skirt = (color: Paint, hem: Paint, width = 0.43, length = 0.48): Shape =>
  drum(width, length, { top: 0.25, round: 0.05, facets: 22, split: 2 })
    .scale(1, 1, 0.92)
    .at(0, 0.8 - length, 0)
    .paint(color)
    .fade(hem, 0.6, 0.32);

/** Front and straps of dungarees, with two buttons. Ride on the chest. */
export const bib = (color: Paint): Shape[] => [
  box(0.36, 0.32, 0.08, { round: 0.04 }).turn(-12, 0, 0).at(0, 0.82, 0.285).paint(color),
  ...[-1, 1].flatMap((side) => [
    pipe(
      [
        [side * 0.15, 0.94, 0.26],
        [side * 0.17, 1.03, 0.12],
        [side * 0.16, 1.03, -0.08],
        [side * 0.13, 0.76, -0.31],
      ],
      0.038,
      { facets: 6, steps: 9 },
    ).paint(color),
    ball(0.038, 10)
      .at(side * 0.13, 0.92, 0.3)
      .paint('#ffd24a')
      .gloss(0.7),
  ]),
];

import { type Biped, ball, lathe, type Paint, ring, type Shape } from '#content/model';

/** A ribbon over the line where two pieces of clothing meet: at a shallow angle that line is always ragged. */
export const sash = (color: Paint, y: number, wide: number, deep = wide * 0.9, fat = 0.1): Shape =>
  ring(1, fat, { steps: 22, facets: 5 }).scale(wide, 0.55, deep).at(0, y, 0.01).paint(color);

/** A round brim, bent down by `droop`. */
export const brim = (wide: number, color: Paint, droop = 0.05) =>
  lathe(
    [
      [0.36, 0.02],
      [wide - 0.06, -droop],
      [wide, 0.02 - droop],
      [wide - 0.06, 0.06 - droop],
      [0.36, 0.08],
    ],
    { facets: 28 },
  ).paint(color);

export const glasses = (one: Biped, x: number, y: number, size: number, color: Paint): Shape[] => [
  ...[-1, 1].map((side) =>
    one
      .skin()
      .stick(ring(size, 0.024, { steps: 18, facets: 5 }).turn(90, 0, 0), [side * x, y], { lift: 0.06 })
      .paint(color)
      .gloss(0.6),
  ),
];

/** Two drops that meet under the nose. */
export const moustache = (one: Biped, y: number, size: number, color: Paint, curl = 0): Shape[] =>
  [-1, 1].map((side) =>
    one
      .skin()
      .stick(
        ball([0.15 * size, 0.07 * size, 0.07 * size], 12).turn(0, 0, side * (curl - 14)),
        [side * 0.11 * size, y],
        {
          lift: 0.03,
        },
      )
      .paint(color),
  );

import { ball, box, INK, join, ring, type Shape } from '#content/model';

/** Eyes, brows and a sulky mouth on a front `reach` metres ahead (+z), for a block about 1.5 wide. */
export function angryFace(reach: number): Shape {
  return join(
    [-1, 1].flatMap((side) => [
      ball([0.22, 0.25, 0.08], 12)
        .at(side * 0.29, 0.16, reach)
        .paint('#ffffff')
        .gloss(0.5)
        .glow(0.3),
      ball([0.11, 0.13, 0.05], 10)
        .at(side * 0.25, 0.12, reach + 0.055)
        .paint(INK)
        .gloss(1),
      box(0.5, 0.13, 0.14, { round: 0.05, steps: 1 })
        .turn(0, 0, side * 22)
        .at(side * 0.3, 0.39, reach + 0.03)
        .paint(INK),
    ]),
    ring(0.24, 0.055, { sweep: 130, steps: 8, facets: 5 })
      .turn(90, 0, 0)
      .turn(0, 0, 25)
      .at(0, -0.48, reach - 0.01)
      .paint(INK),
  );
}

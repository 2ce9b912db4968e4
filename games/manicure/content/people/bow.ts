import { ball, join, mix, type Paint, type Shape, soft } from '#content/model';

/** A ribbon's two loops and their knot, facing us, 0.28 wide. */
export function bow(color: Paint): Shape {
  const fold = mix(color, '#a03060', 0.35);
  const loop = ball([0.072, 0.062, 0.036], 16)
    // Narrow at the knot.
    .warp((p) => void p.setY(p.y * (0.8 + p.x * 6.5)))
    .paint((p, _n, c) => void c.set(color).lerp(c.clone().set(fold), soft(0, -0.06, p.x)))
    .at(0.07, 0, 0);
  return join(loop, loop.mirror(), ball([0.028, 0.032, 0.036], 12).paint(color)).gloss(0.3);
}

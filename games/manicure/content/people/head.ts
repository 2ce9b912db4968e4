import { Color, Vector3 } from 'three';
import { ball, join, mix, Shape, type Spot, soft } from '#content/model';

/** The palest skin; the game dyes it. */
export const SKIN = '#ffe0cc';
/** Skin gives some light of its own: no side of a face is ever dark. */
export const SKIN_GLOW = 0.3;

/** Half the width, height and depth of the head, around its own middle. */
const [WIDE, HIGH, DEEP] = [0.385, 0.375, 0.35];

/** How much fuller than an egg the head is at a height from -1 to 1: the cheeks. */
const fullness = (height: number): number => 1 + 0.13 * Math.exp(-(((height + 0.56) / 0.45) ** 2));

/** The front of the head at a spot. It is a formula, so that a face can lie on it exactly. */
function depthAt(x: number, y: number): number {
  const full = fullness(y / HIGH);
  return DEEP * full * Math.sqrt(Math.max(0, 1 - (x / WIDE / full) ** 2 - (y / HIGH) ** 2));
}

/** A flat drawing laid onto the face, `lift` above the skin. Its triangles must be small enough to follow the curve. */
export function onFace(spots: Spot[], index: number[], lift: number): Shape {
  const step = 0.001;
  const normal = spots.flatMap(([x, y]) =>
    new Vector3(
      depthAt(x - step, y) - depthAt(x + step, y),
      depthAt(x, y - step) - depthAt(x, y + step),
      2 * step,
    )
      .normalize()
      .toArray(),
  );
  return Shape.of({ position: spots.flatMap(([x, y]) => [x, y, depthAt(x, y) + lift]), normal }, index);
}

const BLUSH = new Color(mix(SKIN, '#ff4f6a', 0.62));
const SHADE = new Color(mix(SKIN, '#e8707a', 0.5));

/** With ears, nose and rosy cheeks, but no face. */
export function makeHead(): Shape {
  const skull = ball(1, 60)
    .warp((p) => void p.set(p.x * WIDE * fullness(p.y), p.y * HIGH, p.z * DEEP * fullness(p.y)))
    .paint((p, _n, c) => {
      const cheek = 1 - soft(0.015, 0.115, Math.hypot((Math.abs(p.x) - 0.255) * 0.8, (p.y + 0.185) * 1.25));
      // In the shade of the fringe, and under the chin.
      c.set(SKIN).lerp(SHADE, 0.55 * Math.max(soft(0.06, 0.26, p.y), soft(-0.3, -0.38, p.y)));
      if (p.z > 0) c.lerp(BLUSH, 0.7 * cheek);
    });
  const nose = ball([0.024, 0.017, 0.016], 14)
    .at(0, -0.152, depthAt(0, -0.152))
    .paint(mix(SKIN, '#ff7f78', 0.4));
  const ear = ball([0.055, 0.068, 0.035], 18)
    .paint(
      (p, n, c) => void c.set(SKIN).lerp(BLUSH, n.z > 0 ? 0.7 * soft(0.045, 0.01, Math.hypot(p.x, p.y)) : 0),
    )
    .turn(0, 20, -12)
    .at(0.425, -0.11, 0.06);
  return join(skull, nose, ear, ear.mirror()).glow(SKIN_GLOW);
}

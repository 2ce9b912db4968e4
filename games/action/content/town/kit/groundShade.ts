import { Color } from 'three';
import { type Material, Shape, soft } from '#content/model';

/** Soft shade on the ground carries half of the weight that things seem to have. All of it is drawn in one call. */
export const SHADE: Material = { name: 'shade', multiply: true };
/** Metres from the camera up to which it is drawn. */
export const SHADE_REACH = 75;
/** Above the ground with its paint. */
const LIFT = 0.045;
/** How far it reaches beyond what stands there, and below it. */
const [OUT, IN] = [1.15, -0.35];
const DEEPEST = new Color().setRGB(0.56, 0.44, 0.66);

/** Under something `width` by `depth`; a `round` one is an ellipse. Below `hollow` ones nobody ever looks. */
export function groundShade(
  width: number,
  depth: number,
  { round = false, out = OUT, hollow = false } = {},
): Shape {
  const steps = [IN, 0.05, out * 0.45, out];
  const corners = round ? 14 : 12;
  const position: number[] = [];
  const color: number[] = [];
  const index: number[] = [];
  const tone = new Color();
  for (const [ring, away] of steps.entries()) {
    const dark = (1 - soft(IN, out, away)) ** 1.5;
    tone.setRGB(1, 1, 1).lerp(DEEPEST, dark);
    for (let i = 0; i < corners; i++) {
      const [x, z] = outline(width / 2, depth / 2, away, i / corners, round);
      position.push(x, LIFT, z);
      color.push(tone.r, tone.g, tone.b);
      if (!ring) continue;
      const [a, b] = [ring * corners + i, ring * corners + ((i + 1) % corners)];
      index.push(a - corners, a, b, a - corners, b, b - corners);
    }
  }
  if (!hollow) for (let i = 2; i < corners; i++) index.push(0, i - 1, i);
  return Shape.of({ position, normal: position.map((_, i) => (i % 3 === 1 ? 1 : 0)), color }, index);
}

/** A place on the edge, counter-clockwise seen from above. */
function outline(x: number, z: number, away: number, share: number, round: boolean): [number, number] {
  if (round) {
    const angle = -share * Math.PI * 2;
    return [Math.cos(angle) * Math.max(0.02, x + away), Math.sin(angle) * Math.max(0.02, z + away)];
  }
  // Four corners of three steps each.
  const corner = Math.floor(share * 4 + 1e-6);
  const angle = -(corner + (share * 4 - corner) * 1.5) * (Math.PI / 2);
  const [sx, sz] = [
    [1, -1],
    [-1, -1],
    [-1, 1],
    [1, 1],
  ][corner];
  const inset = Math.min(x, z, 0.3);
  const radius = Math.max(0, inset + away);
  return [sx * (x - inset) + Math.cos(angle) * radius, sz * (z - inset) + Math.sin(angle) * radius];
}

import { Color, Vector3 } from 'three';
import type { Paint } from './color';
import { Shape } from './shape';
import { Surface } from './surface';

interface ShadeOptions {
  /** What takes the light away; the shape itself, unless told otherwise. */
  by?: Surface;
  /** Colour of full shade: a saturated plum, never grey. */
  tint?: Paint;
  /** Metres within which others count. */
  reach?: number;
  rays?: number;
  /** Leaves out small triangles that nobody can see, deep inside others. Not for things that move apart. */
  drop?: boolean;
}

/**
 * Ambient occlusion, baked into the vertex colours: soft shade in corners and under things. Needs vertices where
 * the shade changes: `split` boxes that lie under others.
 */
export function shade(shape: Shape, options: ShadeOptions = {}): Shape {
  const { by = new Surface(shape), reach = 1, rays = 24, drop = false } = options;
  const tint = new Color(options.tint ?? '#8a3f86');
  const directions = dome(rays);
  const { position, normal, color } = shape.vertices;
  const shaded = color.slice();
  const buried = new Uint8Array(shape.count);
  const [start, out, side, up, way] = Array.from({ length: 5 }, () => new Vector3());
  for (let i = 0; i < shape.count; i++) {
    out.fromArray(normal, i * 3);
    start.fromArray(position, i * 3).addScaledVector(out, reach * 0.012);
    side
      .set(Math.abs(out.x) > 0.8 ? 0 : 1, Math.abs(out.x) > 0.8 ? 1 : 0, 0)
      .cross(out)
      .normalize();
    up.crossVectors(out, side);
    let dark = 0;
    let fromInside = 0;
    for (const direction of directions) {
      way
        .set(0, 0, 0)
        .addScaledVector(side, direction.x)
        .addScaledVector(up, direction.y)
        .addScaledVector(out, direction.z);
      const hit = by.meet(start, way, reach);
      if (!hit) continue;
      if (hit.inside) fromInside++;
      dark += hit.inside ? 0.55 : 1 - hit.distance / reach;
    }
    if (fromInside >= rays * 0.97) buried[i] = 1;
    const open = 1 - Math.min(1, dark / rays);
    shaded[i * 3] *= tint.r + (1 - tint.r) * open;
    shaded[i * 3 + 1] *= tint.g + (1 - tint.g) * open;
    shaded[i * 3 + 2] *= tint.b + (1 - tint.b) * open;
  }
  const index = drop ? visible(shape, buried, reach * 0.3) : shape.index;
  return new Shape({ ...shape.vertices, color: shaded }, index);
}

/** Directions over a half ball, more of them straight up: as daylight counts. */
function dome(count: number): Vector3[] {
  return Array.from({ length: count }, (_, i) => {
    const share = (i + 0.5) / count;
    const angle = i * 2.39996;
    const out = Math.sqrt(share);
    return new Vector3(out * Math.cos(angle), out * Math.sin(angle), Math.sqrt(1 - share));
  });
}

/** All triangles but the buried ones. Long ones stay: they may reach from dark corner to dark corner across a wall. */
function visible({ index, vertices }: Shape, buried: Uint8Array, longest: number): Uint32Array<ArrayBuffer> {
  const edge = (a: number, b: number) =>
    Math.hypot(...[0, 1, 2].map((axis) => vertices.position[a * 3 + axis] - vertices.position[b * 3 + axis]));
  const kept: number[] = [];
  for (let i = 0; i < index.length; i += 3) {
    const [a, b, c] = index.subarray(i, i + 3);
    const hidden = buried[a] && buried[b] && buried[c];
    if (!hidden || Math.max(edge(a, b), edge(b, c), edge(c, a)) > longest) kept.push(a, b, c);
  }
  return Uint32Array.from(kept);
}

import type { ShapeData, Triple } from '#engine/scene/schema';

/** Shapes of colliders. Each stands on its place. */

export const stands = (
  width: number,
  height: number,
  depth: number,
  [x, y, z]: Triple = [0, 0, 0],
): ShapeData => ({
  kind: 'box',
  size: [width, height, depth],
  center: [x, y + height / 2, z],
});

const CONE_SIDES = 12;

/** A cone with its tip cut off; a column if both radii are the same. */
export function cone(radius: number, top: number, height: number, [x, y, z]: Triple = [0, 0, 0]): ShapeData {
  const ring = (out: number, up: number): Triple[] =>
    Array.from({ length: CONE_SIDES }, (_, i) => {
      const angle = (i * 2 * Math.PI) / CONE_SIDES;
      return [x + Math.sin(angle) * out, y + up, z + Math.cos(angle) * out];
    });
  return { kind: 'convex', points: [...ring(radius, 0), ...ring(top, height)] };
}

type Size = [width: number, depth: number];

/** From one rectangle up to another: hip roofs, spires, and with `topAt` leaning posts. */
export function tapered(
  base: Size,
  top: Size,
  height: number,
  at: Triple,
  topAt = [at[0], at[2]],
): ShapeData {
  const corners = ([width, depth]: Size, x: number, y: number, z: number): Triple[] =>
    [-0.5, 0.5].flatMap((u) => [-0.5, 0.5].map((w): Triple => [x + u * width, y, z + w * depth]));
  return {
    kind: 'convex',
    points: [...corners(base, ...at), ...corners(top, topAt[0], at[1] + height, topAt[1])],
  };
}

import { Shape, type Vertices, WIDTH } from '../shape';
import type { Skeleton } from './skeleton';

/** Bones with a smaller share of the body than this are stiff with the bone that carries them. */
const LEAST = 0.05;

/**
 * A bending body cut into stiff pieces, one for each larger bone, in that bone's own space. Nobody sees the joints from
 * afar, and unlike a skin such pieces are drawn together with everything else.
 */
export function pieces(skin: Shape, bones: Skeleton): Map<string, Shape> {
  const names = Object.keys(bones);
  const owner = Array.from({ length: skin.triangles }, (_, i) => strongest(skin, i));
  const count = names.map((_, bone) => owner.filter((one) => one === bone).length);
  const carrier = names.map((_, bone) => {
    let now = bone;
    while (count[now] < skin.triangles * LEAST && bones[names[now]].in)
      now = names.indexOf(bones[names[now]].in!);
    return now;
  });
  const parts = new Map<string, Shape>();
  for (const [bone, name] of names.entries()) {
    const triangles = owner.flatMap((one, i) => (carrier[one] === bone ? [i] : []));
    if (!triangles.length) continue;
    const [x, y, z] = bones[name].at;
    parts.set(name, part(skin, triangles).at(-x, -y, -z));
  }
  return parts;
}

/** The bone that moves most of a triangle. */
function strongest({ index, vertices }: Shape, triangle: number): number {
  const shares = new Map<number, number>();
  for (const vertex of index.subarray(triangle * 3, triangle * 3 + 3))
    for (let i = vertex * 4; i < vertex * 4 + 4; i++) {
      const bone = vertices.joints![i];
      shares.set(bone, (shares.get(bone) ?? 0) + vertices.weights![i]);
    }
  return [...shares].reduce((best, one) => (one[1] > best[1] ? one : best))[0];
}

function part({ index, vertices }: Shape, triangles: number[]): Shape {
  const places = new Map<number, number>();
  const corners = triangles.flatMap((i) => [...index.subarray(i * 3, i * 3 + 3)]);
  for (const vertex of corners) if (!places.has(vertex)) places.set(vertex, places.size);
  const pick = (kind: 'position' | 'normal' | 'color' | 'effect') => {
    const width = WIDTH[kind];
    const values = new Float32Array(places.size * width);
    for (const [from, to] of places)
      values.set(vertices[kind].subarray(from * width, from * width + width), to * width);
    return values;
  };
  const own: Vertices = {
    position: pick('position'),
    normal: pick('normal'),
    color: pick('color'),
    effect: pick('effect'),
  };
  return new Shape(
    own,
    Uint32Array.from(corners, (vertex) => places.get(vertex)!),
  );
}

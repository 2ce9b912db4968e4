import { join, Shape, type Vertices, WIDTH } from '../shape';
import { thin, thinTo } from '../thin';
import type { Frame, Skeleton } from './skeleton';

/** Bones with a smaller share of the body than this are stiff with the bone that carries them. */
const LEAST = 0.05;
const FAR_EYE_TRIANGLES = 70;

/**
 * A bending body cut into stiff pieces, one for each larger bone, in that bone's own space. Unlike a skin, such pieces are
 * drawn together with everything else. A triangle across a joint is in both pieces, so no crack opens when the joint bends.
 */
export function pieces(skin: Shape, bones: Skeleton): Map<string, Shape> {
  const names = Object.keys(bones);
  const owner = Array.from({ length: skin.count }, (_, vertex) => strongestBone(skin, vertex));
  const count = names.map((_, bone) => owner.filter((one) => one === bone).length);
  const carrier = names.map((_, bone) => {
    let now = bone;
    while (count[now] < skin.count * LEAST && bones[names[now]].in)
      now = names.indexOf(bones[names[now]].in!);
    return now;
  });
  const parts = new Map<string, Shape>();
  for (const [bone, name] of names.entries()) {
    const triangles = trianglesWith(skin, (vertex) => carrier[owner[vertex]] === bone);
    if (!triangles.length) continue;
    const [x, y, z] = bones[name].at;
    parts.set(name, part(skin, triangles).at(-x, -y, -z));
  }
  return parts;
}

/**
 * A skin for far away: as few triangles as stay within `error` metres of it, so nothing large gets lost. The eyes are
 * smaller than that error, and are thinned by themselves.
 */
export function farSkin(skin: Shape, { bones, eyes }: Frame, error: number): Shape {
  const eyeBone = Object.keys(bones).indexOf(eyes ?? '');
  const only = (wanted: boolean): Shape => {
    const triangles = trianglesWith(skin, (vertex) => (strongestBone(skin, vertex) === eyeBone) === wanted);
    return new Shape(skin.vertices, Uint32Array.from(triangles.flatMap((i) => cornersOf(skin, i))));
  };
  return join(thin(only(false), error), eyeBone < 0 ? [] : thinTo(only(true), FAR_EYE_TRIANGLES));
}

const cornersOf = ({ index }: Shape, triangle: number): number[] => [
  ...index.subarray(triangle * 3, triangle * 3 + 3),
];

/** The triangles that have such a vertex. */
const trianglesWith = (skin: Shape, fits: (vertex: number) => boolean): number[] =>
  Array.from({ length: skin.triangles }, (_, i) => i).filter((i) => cornersOf(skin, i).some(fits));

function strongestBone({ vertices }: Shape, vertex: number): number {
  const weights = vertices.weights!.subarray(vertex * 4, vertex * 4 + 4);
  return vertices.joints![vertex * 4 + weights.indexOf(Math.max(...weights))];
}

function part(skin: Shape, triangles: number[]): Shape {
  const { vertices } = skin;
  const places = new Map<number, number>();
  const corners = triangles.flatMap((i) => cornersOf(skin, i));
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

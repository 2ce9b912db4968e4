import { MeshoptSimplifier } from 'meshoptimizer';
import { type Numbers, Shape, type Vertices, WIDTH } from './shape';

await MeshoptSimplifier.ready;

/** How much a change of normal and colour counts beside a change of place. */
const LOOKS = [0.03, 0.03, 0.03, 0.1, 0.1, 0.1];

/**
 * Fewer triangles, looking the same: flat stretches become large ones, while edges, patches of colour and baked
 * shade keep theirs. `error` in metres: 0.002 for heroes, 0.005 in a crowd, 0.006 near scenery, 0.02 far away.
 */
export const thin = (dense: Shape, error: number): Shape => simplify(dense, error, 0);

/** Thins until no more than so many triangles are left; for figures, so markings keep their edges above all. */
export const thinTo = (dense: Shape, triangles: number): Shape => simplify(dense, 1e3, triangles, 3);

function simplify(dense: Shape, error: number, triangles: number, care = 1): Shape {
  const shape = weld(dense);
  const { position, normal, color } = shape.vertices;
  const looks = new Float32Array(shape.count * 6);
  for (let i = 0; i < shape.count; i++) {
    for (let axis = 0; axis < 3; axis++) {
      looks[i * 6 + axis] = normal[i * 3 + axis];
      looks[i * 6 + 3 + axis] = Math.sqrt(color[i * 3 + axis]); // as the eye tells colours apart
    }
  }
  const [index] = MeshoptSimplifier.simplifyWithAttributes(
    shape.index,
    position,
    3,
    looks,
    6,
    LOOKS.map((weight) => weight * care),
    null,
    Math.min(shape.triangles, Math.floor(triangles)) * 3,
    error,
    ['ErrorAbsolute'],
  );
  return used(new Shape(shape.vertices, Uint32Array.from(index)));
}

/** Vertices that are alike in everything become one. */
function weld(shape: Shape): Shape {
  const first = firstAlike(shape);
  return used(
    new Shape(
      shape.vertices,
      shape.index.map((i) => first[i]),
    ),
  );
}

/** For each vertex the first one that is like it, which may be itself. */
function firstAlike({ vertices, count }: Shape): Uint32Array {
  const data = Object.entries(vertices).map(([key, values]) => ({
    values: tenThousandths(values),
    width: WIDTH[key as keyof Vertices],
  }));
  const alike = (a: number, b: number) =>
    data.every(({ values, width }) => {
      for (let i = 0; i < width; i++) if (values[a * width + i] !== values[b * width + i]) return false;
      return true;
    });
  // Chains of vertices with the same hash of their place.
  const newest = new Map<number, number>();
  const older = new Int32Array(count).fill(-1);
  const first = new Uint32Array(count);
  const place = data[0].values;
  for (let i = 0; i < count; i++) {
    const hash = (place[i * 3] * 73856093) ^ (place[i * 3 + 1] * 19349663) ^ (place[i * 3 + 2] * 83492791);
    let twin = newest.get(hash) ?? -1;
    while (twin >= 0 && !alike(twin, i)) twin = older[twin];
    first[i] = twin < 0 ? i : twin;
    if (twin >= 0) continue;
    older[i] = newest.get(hash) ?? -1;
    newest.set(hash, i);
  }
  return first;
}

function tenThousandths(values: Numbers): Int32Array {
  const whole = new Int32Array(values.length);
  for (let i = 0; i < values.length; i++) whole[i] = Math.round(values[i] * 1e4);
  return whole;
}

/** Without vertices that no triangle needs and triangles that have lost their area. */
export function used({ vertices, index }: Shape): Shape {
  const place = new Int32Array(vertices.position.length / 3).fill(-1);
  const kept: number[] = [];
  const corners: number[] = [];
  for (let i = 0; i < index.length; i += 3) {
    if (index[i] === index[i + 1] || index[i + 1] === index[i + 2] || index[i + 2] === index[i]) continue;
    for (let j = i; j < i + 3; j++) {
      const corner = index[j];
      if (place[corner] < 0) place[corner] = kept.push(corner) - 1;
      corners.push(place[corner]);
    }
  }
  const picked = Object.entries(vertices).map(([key, values]) => {
    const width = WIDTH[key as keyof Vertices];
    const few = new Float32Array(kept.length * width);
    kept.forEach((from, to) => {
      few.set(values.subarray(from * width, (from + 1) * width), to * width);
    });
    return [key, few];
  });
  return new Shape(Object.fromEntries(picked), Uint32Array.from(corners));
}

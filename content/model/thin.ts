import { MeshoptSimplifier } from 'meshoptimizer';
import { Shape, type Vertices, WIDTH } from './shape';

await MeshoptSimplifier.ready;

/** How much a change of normal and colour counts beside a change of place. */
const WEIGHTS = [0.03, 0.03, 0.03, 0.1, 0.1, 0.1];

/**
 * Fewer triangles, looking the same: flat stretches become large ones, while edges, patches of colour and baked
 * shade keep theirs. `error` in metres: 0.002 for heroes, 0.005 in a crowd, 0.006 near scenery, 0.02 far away.
 */
export function thin(dense: Shape, error: number): Shape {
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
    WEIGHTS,
    null,
    0,
    error,
    ['ErrorAbsolute'],
  );
  return used(new Shape(shape.vertices, Uint32Array.from(index)));
}

/** Thins until no more than so many triangles are left. */
export function thinTo(dense: Shape, triangles: number, error = 0.001): Shape {
  let shape = thin(dense, error);
  while (shape.triangles > triangles) {
    error *= 1.25;
    shape = thin(dense, error);
  }
  return shape;
}

/** Vertices that are alike in everything become one. */
export function weld(shape: Shape): Shape {
  const data = Object.entries(shape.vertices).map(([key, values]) => ({
    values,
    width: WIDTH[key as keyof Vertices],
  }));
  const known = new Map<string, number>();
  const first = new Uint32Array(shape.count);
  for (let i = 0; i < shape.count; i++) {
    let key = '';
    for (const { values, width } of data) {
      for (let j = i * width; j < (i + 1) * width; j++) key += `${Math.round(values[j] * 1e4)},`;
    }
    const twin = known.get(key);
    if (twin === undefined) known.set(key, i);
    first[i] = twin ?? i;
  }
  return used(
    new Shape(
      shape.vertices,
      shape.index.map((i) => first[i]),
    ),
  );
}

/** Without vertices that no triangle needs and triangles that have lost their area. */
function used({ vertices, index }: Shape): Shape {
  const place = new Int32Array(vertices.position.length / 3).fill(-1);
  const kept: number[] = [];
  const corners: number[] = [];
  for (let i = 0; i < index.length; i += 3) {
    const [a, b, c] = index.subarray(i, i + 3);
    if (a === b || b === c || c === a) continue;
    for (const corner of [a, b, c]) {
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

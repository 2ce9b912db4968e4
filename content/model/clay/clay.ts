import { Color, MathUtils, Vector3 } from 'three';
import { type Brush, Shape } from '../shape';
import { Field } from './field';
import type { Lump } from './lump';

/** Corners of a grid cell, as bits: x, y, z. */
const EDGES = [
  [0, 1],
  [2, 3],
  [4, 5],
  [6, 7],
  [0, 2],
  [1, 3],
  [4, 6],
  [5, 7],
  [0, 4],
  [1, 5],
  [2, 6],
  [3, 7],
] as const;
/** Cells are asked in blocks of this many; a block far from the surface needs one question only. */
const BLOCK = 4;

/**
 * Lumps melted into one smooth skin. `grain` is the size of the net's meshes in metres. The skin is first caught in
 * a surface net (one vertex for each grid cell it runs through), then every vertex is pulled onto the true surface and takes
 * its normal from there: it looks smooth even when the net is coarse.
 */
export function clay(lumps: Lump[], grain: number, brush?: Brush): Shape {
  const field = new Field(lumps);
  const solid = lumps.filter((lump) => !lump.cut);
  const margin = grain * 2 + Math.max(...lumps.map((lump) => lump.melt)) * 0.3;
  const low = [0, 1, 2].map((axis) => Math.min(...solid.map((lump) => lump.min[axis])) - margin);
  const high = [0, 1, 2].map((axis) => Math.max(...solid.map((lump) => lump.max[axis])) + margin);
  const [nx, ny, nz] = low.map((from, axis) => Math.ceil((high[axis] - from) / grain / BLOCK) * BLOCK + 1);
  const cell = (i: number, j: number, k: number) => i + nx * (j + ny * k);

  const distances = new Float32Array(nx * ny * nz);
  const half = (BLOCK * grain) / 2;
  for (let k = 0; k < nz; k += BLOCK) {
    for (let j = 0; j < ny; j += BLOCK) {
      for (let i = 0; i < nx; i += BLOCK) {
        const [x, y, z] = [i, j, k].map((at, axis) => low[axis] + at * grain + half);
        const near = field.near(x, y, z, half * 2.5);
        const middle = near.some((lump) => !lump.cut) ? field.distance(x, y, z, near) : Infinity;
        const far = Math.abs(middle) > half * 2.5;
        for (let c = k; c < Math.min(nz, k + BLOCK); c++) {
          for (let b = j; b < Math.min(ny, j + BLOCK); b++) {
            for (let a = i; a < Math.min(nx, i + BLOCK); a++) {
              distances[cell(a, b, c)] = far
                ? middle
                : field.distance(low[0] + a * grain, low[1] + b * grain, low[2] + c * grain, near);
            }
          }
        }
      }
    }
  }

  const vertexOf = new Int32Array(distances.length).fill(-1);
  const position: number[] = [];
  const normal: number[] = [];
  const color: number[] = [];
  const [point, out, paint] = [new Vector3(), new Vector3(), new Color()];
  const corners = new Float32Array(8);
  for (let k = 0; k < nz - 1; k++) {
    for (let j = 0; j < ny - 1; j++) {
      for (let i = 0; i < nx - 1; i++) {
        let inside = 0;
        for (let corner = 0; corner < 8; corner++) {
          corners[corner] = distances[cell(i + (corner & 1), j + ((corner >> 1) & 1), k + (corner >> 2))];
          if (corners[corner] < 0) inside++;
        }
        if (inside === 0 || inside === 8) continue;
        vertexOf[cell(i, j, k)] = position.length / 3;
        point
          .copy(crossing(corners))
          .add(out.set(i, j, k))
          .multiplyScalar(grain);
        point.set(point.x + low[0], point.y + low[1], point.z + low[2]);
        const near = field.near(point.x, point.y, point.z, grain * 3);
        for (let round = 0; round < 2; round++) {
          const steep = field.slope(point, grain / 4, out, near).length();
          const off = field.distance(point.x, point.y, point.z, near) / Math.max(steep, 0.3);
          point.addScaledVector(out.normalize(), -MathUtils.clamp(off, -grain / 2, grain / 2));
        }
        field.slope(point, grain / 4, out, near).normalize();
        field.color(point, grain * 0.8, paint, near);
        brush?.(point, out, paint);
        position.push(point.x, point.y, point.z);
        normal.push(out.x, out.y, out.z);
        color.push(paint.r, paint.g, paint.b);
      }
    }
  }

  // Where the surface runs between two neighbouring grid points, the four cells around that edge share a face.
  const index: number[] = [];
  const face = (a: number, b: number, c: number, d: number, outward: boolean) => {
    const [p, q, r, s] = [a, b, c, d].map((one) => vertexOf[one]);
    index.push(...(outward ? [p, q, r, p, r, s] : [p, r, q, p, s, r]));
  };
  for (let k = 1; k < nz - 1; k++) {
    for (let j = 1; j < ny - 1; j++) {
      for (let i = 1; i < nx - 1; i++) {
        const here = cell(i, j, k);
        const [x, y, z] = [1, nx, nx * ny];
        const inside = distances[here] < 0;
        if (inside !== distances[here + x] < 0) face(here - y - z, here - z, here, here - y, inside);
        if (inside !== distances[here + y] < 0) face(here - x - z, here - x, here, here - z, inside);
        if (inside !== distances[here + z] < 0) face(here - x - y, here - y, here, here - x, inside);
      }
    }
  }
  return Shape.of({ position, normal, color }, index);
}

const middle = new Vector3();
/** The middle of all places where the surface cuts the cell's edges, in parts of the cell. */
function crossing(corners: Float32Array): Vector3 {
  middle.set(0, 0, 0);
  let cuts = 0;
  for (const [a, b] of EDGES) {
    if (corners[a] < 0 === corners[b] < 0) continue;
    const way = corners[a] / (corners[a] - corners[b]);
    middle.x += (a & 1) + way * ((b & 1) - (a & 1));
    middle.y += ((a >> 1) & 1) + way * (((b >> 1) & 1) - ((a >> 1) & 1));
    middle.z += (a >> 2) + way * ((b >> 2) - (a >> 2));
    cuts++;
  }
  return middle.divideScalar(cuts);
}

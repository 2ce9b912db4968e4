import { Color, MathUtils, Vector3 } from 'three';
import { type Brush, Shape } from '../shape';
import { Field } from './field';
import { Grid } from './Grid';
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

/**
 * Lumps melted into one smooth skin. `grain` is the size of the net's meshes in metres. The skin is first caught in
 * a surface net (one vertex for each grid cell it runs through), then every vertex is pulled onto the true surface and takes
 * its normal from there: it looks smooth even when the net is coarse.
 */
export function clay(lumps: Lump[], grain: number, brush?: Brush): Shape {
  const field = new Field(lumps);
  const grid = new Grid(field, grain);
  const vertexOf = new Int32Array(grid.distances.length).fill(-1);
  const position: number[] = [];
  const normal: number[] = [];
  const color: number[] = [];
  const [point, out, paint] = [new Vector3(), new Vector3(), new Color()];
  const low = new Vector3(...grid.low);
  const corners = new Float32Array(8);
  grid.eachCell(0, (i, j, k) => {
    if (!readCorners(grid, i, j, k, corners)) return;
    vertexOf[grid.at(i, j, k)] = position.length / 3;
    point
      .copy(crossing(corners))
      .add(out.set(i, j, k))
      .multiplyScalar(grain)
      .add(low);
    const near = field.near(point.x, point.y, point.z, grain * 3);
    pullOntoSurface(point, field, near, grain);
    field.slope(point, grain / 4, out, near).normalize();
    field.color(point, grain * 0.8, paint, near);
    brush?.(point, out, paint);
    position.push(point.x, point.y, point.z);
    normal.push(out.x, out.y, out.z);
    color.push(paint.r, paint.g, paint.b);
  });
  return Shape.of({ position, normal, color }, facesOf(grid, vertexOf));
}

/** Reads the distances at a cell's corners; true when the surface runs through the cell. */
function readCorners(grid: Grid, i: number, j: number, k: number, corners: Float32Array): boolean {
  let inside = 0;
  for (let corner = 0; corner < 8; corner++) {
    corners[corner] = grid.distances[grid.at(i + (corner & 1), j + ((corner >> 1) & 1), k + (corner >> 2))];
    if (corners[corner] < 0) inside++;
  }
  return inside > 0 && inside < 8;
}

const steepest = new Vector3();
function pullOntoSurface(point: Vector3, field: Field, near: Lump[], grain: number): void {
  for (let round = 0; round < 2; round++) {
    const steep = field.slope(point, grain / 4, steepest, near).length();
    const off = field.distance(point.x, point.y, point.z, near) / Math.max(steep, 0.3);
    point.addScaledVector(steepest.normalize(), -MathUtils.clamp(off, -grain / 2, grain / 2));
  }
}

/** Where the surface runs between two neighbouring grid points, the four cells around that edge share a face. */
function facesOf(grid: Grid, vertexOf: Int32Array): number[] {
  const index: number[] = [];
  const face = (a: number, b: number, c: number, d: number, outward: boolean) => {
    const [p, q, r, s] = [a, b, c, d].map((one) => vertexOf[one]);
    index.push(...(outward ? [p, q, r, p, r, s] : [p, r, q, p, s, r]));
  };
  const { distances } = grid;
  const [x, y, z] = grid.steps;
  grid.eachCell(1, (i, j, k) => {
    const here = grid.at(i, j, k);
    const inside = distances[here] < 0;
    if (inside !== distances[here + x] < 0) face(here - y - z, here - z, here, here - y, inside);
    if (inside !== distances[here + y] < 0) face(here - x - z, here - x, here, here - z, inside);
    if (inside !== distances[here + z] < 0) face(here - x - y, here - y, here, here - x, inside);
  });
  return index;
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

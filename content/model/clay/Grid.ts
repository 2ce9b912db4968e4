import type { Field } from './field';

/** Points are asked in blocks of this many a side; a block far from the surface needs one question only. */
const BLOCK = 4;

/** How far the clay's surface is from each point of a grid around it; below 0 = inside. */
export class Grid {
  /** The grid's lowest corner. */
  readonly low: readonly number[];
  readonly distances: Float32Array;
  /** How many points there are along each axis. */
  private readonly nx: number;
  private readonly ny: number;
  private readonly nz: number;

  constructor(
    private readonly field: Field,
    private readonly grain: number,
  ) {
    const { lumps } = field;
    const solid = lumps.filter((lump) => !lump.cut);
    const margin = grain * 2 + Math.max(...lumps.map((lump) => lump.melt)) * 0.3;
    this.low = [0, 1, 2].map((axis) => Math.min(...solid.map((lump) => lump.min[axis])) - margin);
    const high = [0, 1, 2].map((axis) => Math.max(...solid.map((lump) => lump.max[axis])) + margin);
    const [nx, ny, nz] = high.map((to, axis) => Math.ceil((to - this.low[axis]) / grain / BLOCK) * BLOCK + 1);
    this.nx = nx;
    this.ny = ny;
    this.nz = nz;
    this.distances = new Float32Array(nx * ny * nz);
    for (let k = 0; k < nz; k += BLOCK)
      for (let j = 0; j < ny; j += BLOCK) for (let i = 0; i < nx; i += BLOCK) this.measureBlock(i, j, k);
  }

  /** From a point to its neighbour along x, y and z. */
  get steps(): readonly [number, number, number] {
    return [1, this.nx, this.nx * this.ny];
  }

  /** Where a point lies among the distances. */
  at(i: number, j: number, k: number): number {
    return i + this.nx * (j + this.ny * k);
  }

  /** All cells, by their lowest corner; `from` = 1 leaves out those along the lower sides. */
  eachCell(from: 0 | 1, call: (i: number, j: number, k: number) => void): void {
    const { nx, ny, nz } = this;
    for (let k = from; k < nz - 1; k++)
      for (let j = from; j < ny - 1; j++) for (let i = from; i < nx - 1; i++) call(i, j, k);
  }

  private measureBlock(i: number, j: number, k: number): void {
    const { field, grain, low, distances, nx, ny, nz } = this;
    const half = (BLOCK * grain) / 2;
    const [x, y, z] = [i, j, k].map((at, axis) => low[axis] + at * grain + half);
    const near = field.near(x, y, z, half * 2.5);
    const middle = near.some((lump) => !lump.cut) ? field.distance(x, y, z, near) : Infinity;
    const isFar = Math.abs(middle) > half * 2.5;
    for (let c = k; c < Math.min(nz, k + BLOCK); c++)
      for (let b = j; b < Math.min(ny, j + BLOCK); b++)
        for (let a = i; a < Math.min(nx, i + BLOCK); a++)
          distances[this.at(a, b, c)] = isFar
            ? middle
            : field.distance(low[0] + a * grain, low[1] + b * grain, low[2] + c * grain, near);
  }
}

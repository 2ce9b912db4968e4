import type { Numbers } from './shape';

/** Triangles in a box that isn't divided any more. */
const FEW = 4;
/** A corner and the ways to the other two. */
const TRIANGLE = 9;
/** Two corners. */
const BOX = 6;

/** What a ray met last. One record for all: a model asks for millions of rays. */
export interface Meeting {
  distance: number;
  /** Its place in the index of the triangles, counted in triangles. */
  triangle: number;
  /** The ray met its back. */
  inside: boolean;
}

/**
 * A bounding volume hierarchy: triangles in boxes within boxes, so that a ray looks at few of them. For the short rays of
 * `shade`, by far the most, `three-mesh-bvh` takes up to twice the time.
 */
export class Rays {
  readonly met: Meeting = { distance: 0, triangle: 0, inside: false };
  /** In the order in which the boxes hold them. */
  private readonly order: Uint32Array;
  private readonly triangles: Float64Array;
  private readonly boxes: Float64Array;
  /**
   * By box: its first triangle and their number. Or, when it is divided, its upper half and the axis it is divided along,
   * as -1, -2, -3; the lower half lies right behind it.
   */
  private readonly holds: Int32Array;
  private readonly open = new Uint32Array(256);
  private used = 0;

  constructor(position: Numbers, index: Uint32Array) {
    const count = index.length / 3;
    this.order = Uint32Array.from({ length: count }, (_, i) => i);
    this.boxes = new Float64Array(Math.max(1, count * 2) * BOX);
    this.holds = new Int32Array(Math.max(1, count * 2) * 2);
    const bounds = new Float64Array(count * BOX);
    for (let i = 0; i < bounds.length; i++) {
      const triangle = Math.floor(i / BOX) * 3;
      const a = position[index[triangle] * 3 + (i % 3)];
      const b = position[index[triangle + 1] * 3 + (i % 3)];
      const c = position[index[triangle + 2] * 3 + (i % 3)];
      bounds[i] = i % BOX < 3 ? Math.min(a, b, c) : Math.max(a, b, c);
    }
    this.divide(0, count, bounds);
    this.triangles = new Float64Array(count * TRIANGLE);
    this.order.forEach((triangle, place) => {
      for (let i = 0; i < TRIANGLE; i++) {
        const [corner, axis] = [Math.floor(i / 3), i % 3];
        const value = position[index[triangle * 3 + corner] * 3 + axis];
        this.triangles[place * TRIANGLE + i] = corner
          ? value - position[index[triangle * 3] * 3 + axis]
          : value;
      }
    });
  }

  /** Fills `met` with the first triangle within reach; false = there is none. The direction has length 1. */
  cast(x: number, y: number, z: number, dx: number, dy: number, dz: number, reach: number): boolean {
    const { met, boxes, holds, open } = this;
    // Never divided by 0: a ray along the side of a box would be told that it misses it.
    const ix = 1 / (dx || 1e-30);
    const iy = 1 / (dy || 1e-30);
    const iz = 1 / (dz || 1e-30);
    met.distance = reach;
    let found = false;
    let waiting = 0;
    open[waiting++] = 0;
    while (waiting > 0) {
      const box = open[--waiting];
      const at = box * BOX;
      // By hand: `Math.min` and `Math.max` would take half of the time here.
      let enters = 0;
      let leaves = met.distance;
      const x1 = (boxes[at] - x) * ix;
      const x2 = (boxes[at + 3] - x) * ix;
      if (x1 < x2) {
        if (x1 > enters) enters = x1;
        if (x2 < leaves) leaves = x2;
      } else {
        if (x2 > enters) enters = x2;
        if (x1 < leaves) leaves = x1;
      }
      if (enters > leaves) continue;
      const y1 = (boxes[at + 1] - y) * iy;
      const y2 = (boxes[at + 4] - y) * iy;
      if (y1 < y2) {
        if (y1 > enters) enters = y1;
        if (y2 < leaves) leaves = y2;
      } else {
        if (y2 > enters) enters = y2;
        if (y1 < leaves) leaves = y1;
      }
      if (enters > leaves) continue;
      const z1 = (boxes[at + 2] - z) * iz;
      const z2 = (boxes[at + 5] - z) * iz;
      if (z1 < z2) {
        if (z1 > enters) enters = z1;
        if (z2 < leaves) leaves = z2;
      } else {
        if (z2 > enters) enters = z2;
        if (z1 < leaves) leaves = z1;
      }
      if (enters > leaves) continue;
      const first = holds[box * 2];
      const count = holds[box * 2 + 1];
      if (count < 0) {
        // The nearer half comes first: what is met there spares the other.
        const upwards = (count === -1 ? dx : count === -2 ? dy : dz) > 0;
        open[waiting++] = upwards ? first : box + 1;
        open[waiting++] = upwards ? box + 1 : first;
      } else if (this.meet(first, count, x, y, z, dx, dy, dz)) found = true;
    }
    return found;
  }

  private meet(
    first: number,
    count: number,
    x: number,
    y: number,
    z: number,
    dx: number,
    dy: number,
    dz: number,
  ) {
    const { triangles: t, met } = this;
    let found = false;
    for (let place = first; place < first + count; place++) {
      const i = place * TRIANGLE;
      const ax = t[i + 3];
      const ay = t[i + 4];
      const az = t[i + 5];
      const bx = t[i + 6];
      const by = t[i + 7];
      const bz = t[i + 8];
      const px = dy * bz - dz * by;
      const py = dz * bx - dx * bz;
      const pz = dx * by - dy * bx;
      const facing = ax * px + ay * py + az * pz;
      if (facing === 0) continue;
      const sx = x - t[i];
      const sy = y - t[i + 1];
      const sz = z - t[i + 2];
      const u = (sx * px + sy * py + sz * pz) / facing;
      if (u < 0 || u > 1) continue;
      const qx = sy * az - sz * ay;
      const qy = sz * ax - sx * az;
      const qz = sx * ay - sy * ax;
      const v = (dx * qx + dy * qy + dz * qz) / facing;
      if (v < 0 || u + v > 1) continue;
      const distance = (bx * qx + by * qy + bz * qz) / facing;
      if (distance < 0 || distance >= met.distance) continue;
      met.distance = distance;
      met.triangle = this.order[place];
      met.inside = facing < 0;
      found = true;
    }
    return found;
  }

  /** Makes the box of `count` triangles and, if they are many, those within it. */
  private divide(first: number, count: number, bounds: Float64Array): void {
    const { boxes, holds, order } = this;
    const box = this.used++;
    const at = box * BOX;
    boxes.fill(Infinity, at, at + 3).fill(-Infinity, at + 3, at + 6);
    // Of the triangles' middles: by them the box is divided, so that each half gets some.
    const least = [Infinity, Infinity, Infinity];
    const most = [-Infinity, -Infinity, -Infinity];
    for (let place = first; place < first + count; place++) {
      const from = order[place] * BOX;
      for (let axis = 0; axis < 3; axis++) {
        const [low, high] = [bounds[from + axis], bounds[from + 3 + axis]];
        boxes[at + axis] = Math.min(boxes[at + axis], low);
        boxes[at + 3 + axis] = Math.max(boxes[at + 3 + axis], high);
        least[axis] = Math.min(least[axis], low + high);
        most[axis] = Math.max(most[axis], low + high);
      }
    }
    const spread = most.map((value, axis) => value - least[axis]);
    const axis = spread.indexOf(Math.max(...spread));
    if (count <= FEW || spread[axis] === 0) {
      holds.set([first, count], box * 2);
      return;
    }
    const half = (least[axis] + most[axis]) / 2;
    let split = first;
    for (let place = first; place < first + count; place++) {
      const triangle = order[place];
      if (bounds[triangle * BOX + axis] + bounds[triangle * BOX + 3 + axis] > half) continue;
      order[place] = order[split];
      order[split++] = triangle;
    }
    this.divide(first, split - first, bounds);
    holds.set([this.used, -1 - axis], box * 2);
    this.divide(split, first + count - split, bounds);
  }
}

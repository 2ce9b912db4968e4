import { type Color, MathUtils, type Vector3 } from 'three';
import { type Lump, toBox } from './lump';

/** The smaller of two distances, rounded off where they meet within `melt`. */
function softMin(a: number, b: number, melt: number): number {
  const near = Math.max(melt - Math.abs(a - b), 0) / (melt || 1e-9);
  return Math.min(a, b) - near * near * melt * 0.25;
}

/** Too far away to change anything: most lumps are, and their boxes tell it soonest. */
const isBeyond = (lump: Lump, x: number, y: number, z: number, reach: number): boolean =>
  !lump.cut && reach > 0 && toBox(lump, x, y, z) > reach;

/** All lumps pressed together, as a signed distance field. */
export class Field {
  constructor(readonly lumps: Lump[]) {}

  distance(x: number, y: number, z: number, lumps = this.lumps): number {
    let sum = Infinity;
    for (const lump of lumps) {
      if (isBeyond(lump, x, y, z, sum + lump.melt)) continue;
      const one = lump.distance(x, y, z);
      if (lump.cut) sum = -softMin(-sum, one, lump.melt);
      else sum = sum === Infinity ? one : softMin(sum, one, lump.melt);
    }
    return sum;
  }

  /** Which lumps can matter within `reach` of a point. Cuts always may. */
  near(x: number, y: number, z: number, reach: number): Lump[] {
    return this.lumps.filter((lump) => {
      if (lump.cut) return true;
      return toBox(lump, x, y, z) < reach + lump.melt;
    });
  }

  /** Points outward; its length says how fast the distance grows. Four corners of a cube tell as much as six sides. */
  slope({ x, y, z }: Vector3, step: number, into: Vector3, lumps = this.lumps): Vector3 {
    const right = this.distance(x + step, y - step, z - step, lumps);
    const up = this.distance(x - step, y + step, z - step, lumps);
    const front = this.distance(x - step, y - step, z + step, lumps);
    const far = this.distance(x + step, y + step, z + step, lumps);
    return into
      .set(far + right - up - front, far + up - right - front, far + front - right - up)
      .divideScalar(4 * step);
  }

  color(point: Vector3, sharpest: number, into: Color, lumps = this.lumps): Color {
    let nearest = Infinity;
    for (const lump of lumps) {
      if (lump.cut) continue;
      const one = lump.distance(point.x, point.y, point.z);
      if (nearest === Infinity) into.copy(lump.color);
      else
        into.lerp(
          lump.color,
          MathUtils.clamp(0.5 + (0.5 * (nearest - one)) / Math.max(lump.blur, sharpest), 0, 1),
        );
      nearest = Math.min(nearest, one);
    }
    return into;
  }
}

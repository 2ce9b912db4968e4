import { MathUtils, type Vector3 } from '#engine';

/** Vector helpers of the neck's solver. */
export class IKMath {
  /** The angle between two vectors, in degrees. */
  static Angle2(ma: Vector3, mb: Vector3): number {
    return MathUtils.radToDeg(ma.angleTo(mb));
  }

  /** Makes a zero vector point up, so that it has a direction. Returns the vector. */
  static CheckVec3(vec: Vector3): Vector3 {
    return vec.lengthSq() === 0 ? vec.set(0, 1, 0) : vec;
  }
}

import { type Node3, Vector3 } from '#engine';
import { MathEx } from './MathEx';

const RAD_TO_DEG = 57.29578;

/** Reset at every use: write into it as you like, but don't keep it. */
const scratch = (x: number, y: number, z: number): (() => Vector3) => {
  const kept = new Vector3();
  return () => kept.set(x, y, z);
};
const temp = scratch(0, 0, 0);
const sUp = scratch(0, 1, 0);
const sDown = scratch(0, -1, 0);
const sForward = scratch(0, 0, 1);
const sZero = scratch(0, 0, 0);
const sOne = scratch(1, 1, 1);

/** Vectors in a functional style: arguments stay as they are unless a name says otherwise. */
export class Vector3Ex {
  /** Shared by all callers: never write into it. */
  static readonly zero: Readonly<Vector3> = new Vector3();

  // Scratch vectors
  static get temp(): Vector3 {
    return temp();
  }
  static get s_up(): Vector3 {
    return sUp();
  }
  static get s_down(): Vector3 {
    return sDown();
  }
  static get s_forward(): Vector3 {
    return sForward();
  }
  static get s_zero(): Vector3 {
    return sZero();
  }
  static get s_one(): Vector3 {
    return sOne();
  }

  // New vectors
  static get up(): Vector3 {
    return new Vector3(0, 1, 0);
  }
  static get down(): Vector3 {
    return new Vector3(0, -1, 0);
  }
  static get forward(): Vector3 {
    return new Vector3(0, 0, 1);
  }
  static get back(): Vector3 {
    return new Vector3(0, 0, -1);
  }
  static get left(): Vector3 {
    return new Vector3(-1, 0, 0);
  }
  static get right(): Vector3 {
    return new Vector3(1, 0, 0);
  }
  static get zeroNew(): Vector3 {
    return new Vector3();
  }
  static get one(): Vector3 {
    return new Vector3(1, 1, 1);
  }

  static Add(...vectors: readonly Vector3[]): Vector3 {
    return vectors.reduce((sum, one) => sum.add(one), new Vector3());
  }

  static Subtract(right: Vector3, left: Vector3): Vector3 {
    return right.clone().sub(left);
  }

  static Cross(right: Vector3, left: Vector3): Vector3 {
    return right.clone().cross(left);
  }

  static Scale(vec: Vector3, scale: number): Vector3 {
    return vec.clone().multiplyScalar(scale);
  }

  static ScaleV3(vec: Vector3, scale: Vector3): Vector3 {
    return vec.clone().multiply(scale);
  }

  /** No length stays no length. */
  static Normalize(vec: Vector3): Vector3 {
    return vec.clone().normalize();
  }

  static Lerp(from: Vector3, to: Vector3, v: number): Vector3 {
    return from.clone().lerp(to, v);
  }

  /** Where a thing is that is accelerated evenly. */
  static CalcPosWithASpeed(
    time: number,
    startVelocity: Vector3,
    aSpeed: Vector3,
    startPos: Vector3,
  ): Vector3 {
    return startPos
      .clone()
      .addScaledVector(startVelocity, time)
      .addScaledVector(aSpeed, time ** 2 / 2);
  }

  static WrapFromLeftHanded(x: number, y: number, z: number): Vector3 {
    return new Vector3(-x, y, z);
  }

  /** The vector itself while it is short enough. */
  static ClampMagnitude(vector: Vector3, maxLength: number): Vector3 {
    if (vector.lengthSq() <= maxLength ** 2) return vector;
    return Vector3Ex.Scale(Vector3Ex.Normalize(vector), maxLength);
  }

  // Numbers
  static Dot(left: Vector3, right: Vector3): number {
    return left.dot(right);
  }

  /** The length squared. */
  static MagnitudeSqrt(v3: Vector3): number {
    return v3.lengthSq();
  }

  static Magnitude(v3: Vector3): number {
    return v3.length();
  }

  /** On the ground, as is everything else that ends in 2D. */
  static Magnitude2D(v3: Vector3): number {
    return Math.hypot(v3.x, v3.z);
  }

  static Distance(from: Vector3, to: Vector3): number {
    return from.distanceTo(to);
  }

  static Distance2D(from: Vector3, to: Vector3): number {
    return Math.hypot(from.x - to.x, from.z - to.z);
  }

  /** The distance squared. */
  static DistanceSqrt(from: Vector3, to: Vector3): number {
    return from.distanceToSquared(to);
  }

  static DistanceSqrt2D(from: Vector3, to: Vector3): number {
    return (from.x - to.x) ** 2 + (from.z - to.z) ** 2;
  }

  static IsSame(v1: Vector3, v2: Vector3): boolean {
    return v1.equals(v2);
  }

  // Angles, degrees
  static Angle(from: Vector3, to: Vector3): number {
    const cosine = Vector3Ex.Normalize(from).dot(Vector3Ex.Normalize(to));
    return Math.acos(MathEx.Clamp(cosine, -1, 1)) * RAD_TO_DEG;
  }

  /** Positive when the axis points to the side of `from` × `to`. */
  static SignedAngle(from: Vector3, to: Vector3, asix: Vector3): number {
    const side = asix.dot(Vector3Ex.Normalize(from).cross(Vector3Ex.Normalize(to)));
    return Vector3Ex.Angle(from, to) * MathEx.Sign(side);
  }

  /** As seen along the axis. */
  static SignAngleAsix(from: Vector3, to: Vector3, asix: Vector3): number {
    const normal = Vector3Ex.Normalize(asix);
    return Vector3Ex.SignedAngle(
      from.clone().projectOnPlane(normal),
      to.clone().projectOnPlane(normal),
      asix,
    );
  }

  /** `axis` tells which coordinates don't count: (0, 1, 0) looks at the ground plane. */
  static InSector(
    center: Vector3,
    target: Vector3,
    range: number,
    halfAngle: number,
    forward: Vector3,
    axis: Vector3,
  ): boolean {
    const way = Vector3Ex.temp.subVectors(target, center);
    way.set(way.x * (1 - axis.x), way.y * (1 - axis.y), way.z * (1 - axis.z));
    return way.lengthSq() <= range ** 2 && Vector3Ex.Angle(forward, way) <= halfAngle;
  }

  // In place
  static v3toOne(v3: Vector3): Vector3 {
    return v3.normalize();
  }

  /** What is nearly nothing becomes nothing. */
  static Fix(vec: Vector3, limit: number): void {
    for (const axis of ['x', 'y', 'z'] as const) if (Math.abs(vec[axis]) < limit) vec[axis] = 0;
  }

  /** At its parent's origin, in the parent's size, but turned as the world is. */
  static InitialTransform(trs: Node3): void {
    trs.position.copy(Vector3Ex.s_zero);
    trs.scale.copy(Vector3Ex.s_one);
    trs.worldEuler = Vector3Ex.s_zero;
  }

  /**
   * Follows a moving target like a spring that never swings. Writes the new speed into `currentVelocity`; all times in
   * the same unit.
   */
  static SmoothDamp(
    current: Vector3,
    target: Vector3,
    currentVelocity: Vector3,
    smoothTime: number,
    maxSpeed: number,
    deltaTime: number,
  ): Vector3 {
    const omega = 2 / smoothTime;
    const x = omega * deltaTime;
    const decay = 1 / (1 + x + 0.48 * x ** 2 + 0.235 * x ** 3);
    const change = Vector3Ex.ClampMagnitude(Vector3Ex.Subtract(current, target), maxSpeed * smoothTime);
    const step = currentVelocity.clone().addScaledVector(change, omega).multiplyScalar(deltaTime);
    currentVelocity.addScaledVector(step, -omega).multiplyScalar(decay);
    const result = Vector3Ex.Subtract(current, change).add(step.add(change).multiplyScalar(decay));
    const passed = Vector3Ex.Subtract(target, current).dot(Vector3Ex.Subtract(result, target)) > 0;
    if (!passed) return result;
    currentVelocity.set(0, 0, 0);
    return target.clone();
  }
}

import { type Euler, MathUtils } from 'three';

/**
 * A turn in degrees, kept as written: 360 stays 360, so that a turn from 270 to 360 goes forward. Only when something
 * else turns the node (a clip, physics, its quaternion) do the numbers follow.
 */
export class Angles {
  private readonly degrees = { x: 0, y: 0, z: 0 };
  /** What was last written to `rotation`; a difference tells that somebody else turned the node. */
  private readonly written = { x: 0, y: 0, z: 0 };

  constructor(private readonly rotation: Euler) {}

  get x(): number {
    return this.read('x');
  }
  set x(value: number) {
    this.set(value, this.y, this.z);
  }

  get y(): number {
    return this.read('y');
  }
  set y(value: number) {
    this.set(this.x, value, this.z);
  }

  get z(): number {
    return this.read('z');
  }
  set z(value: number) {
    this.set(this.x, this.y, value);
  }

  set(x: number, y: number, z: number): this {
    Object.assign(this.degrees, { x, y, z });
    const { rotation, written } = this;
    rotation.set(MathUtils.degToRad(x), MathUtils.degToRad(y), MathUtils.degToRad(z));
    written.x = rotation.x;
    written.y = rotation.y;
    written.z = rotation.z;
    return this;
  }

  copy(from: { readonly x: number; readonly y: number; readonly z: number }): this {
    return this.set(from.x, from.y, from.z);
  }

  private read(axis: 'x' | 'y' | 'z'): number {
    const now = this.rotation[axis];
    if (now !== this.written[axis]) {
      this.written[axis] = now;
      this.degrees[axis] = MathUtils.radToDeg(now);
    }
    return this.degrees[axis];
  }
}

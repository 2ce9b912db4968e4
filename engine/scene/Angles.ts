import { Euler, MathUtils, type Quaternion, type Vector3Like } from 'three';

const turn = new Euler(0, 0, 0, 'YXZ');
const { degToRad, radToDeg } = MathUtils;

/**
 * A turn in degrees, kept as written: 360 stays 360, so that a turn from 270 to 360 goes forward. Only when something
 * else turns the node (a clip, physics, its quaternion) do the numbers follow, and only once they are asked for.
 */
export class Angles {
  private readonly degrees = { x: 0, y: 0, z: 0 };
  private outdated = true;

  constructor(private readonly quaternion: Quaternion) {}

  get x(): number {
    return this.read().x;
  }
  set x(value: number) {
    this.set(value, this.y, this.z);
  }

  get y(): number {
    return this.read().y;
  }
  set y(value: number) {
    this.set(this.x, value, this.z);
  }

  get z(): number {
    return this.read().z;
  }
  set z(value: number) {
    this.set(this.x, this.y, value);
  }

  set(x: number, y: number, z: number): this {
    Object.assign(this.degrees, { x, y, z });
    this.quaternion.setFromEuler(turn.set(degToRad(x), degToRad(y), degToRad(z)));
    this.outdated = false; // the quaternion has just told of a change
    return this;
  }

  copy(from: Vector3Like): this {
    return this.set(from.x, from.y, from.z);
  }

  /** @internal The quaternion was written to. */
  expire(): void {
    this.outdated = true;
  }

  private read(): Vector3Like {
    if (this.outdated) {
      const { x, y, z } = turn.setFromQuaternion(this.quaternion);
      Object.assign(this.degrees, { x: radToDeg(x), y: radToDeg(y), z: radToDeg(z) });
      this.outdated = false;
    }
    return this.degrees;
  }
}

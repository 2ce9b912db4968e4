import { Vector3, type Vector3Like } from 'three';

/** A vector that tells when it changes: whoever holds it may write to it at any time, and nobody has to look. */
export class TrackedVector extends Vector3 {
  // For the accessors below. Declared only: Vector3's constructor writes to them before fields of this class would exist.
  declare px: number;
  declare py: number;
  declare pz: number;
  declare onChange: (() => void) | undefined;

  constructor(from: Vector3, onChange: () => void) {
    super(from.x, from.y, from.z);
    this.onChange = onChange;
  }

  /** The usual ways to write it tell once, not for each number. */
  override set(x: number, y: number, z: number): this {
    if (x === this.px && y === this.py && z === this.pz) return this;
    this.px = x;
    this.py = y;
    this.pz = z;
    this.onChange?.();
    return this;
  }
  override copy({ x, y, z }: Vector3Like): this {
    return this.set(x, y, z);
  }

  /** A copy is a plain vector. */
  override clone(): this {
    return new Vector3(this.px, this.py, this.pz) as this;
  }
}

// TypeScript allows no accessors for what Vector3 declares as fields. Written out, because everything reads them.
Object.defineProperties(TrackedVector.prototype, {
  x: {
    get(this: TrackedVector): number {
      return this.px;
    },
    set(this: TrackedVector, value: number) {
      if (value === this.px) return;
      this.px = value;
      this.onChange?.();
    },
  },
  y: {
    get(this: TrackedVector): number {
      return this.py;
    },
    set(this: TrackedVector, value: number) {
      if (value === this.py) return;
      this.py = value;
      this.onChange?.();
    },
  },
  z: {
    get(this: TrackedVector): number {
      return this.pz;
    },
    set(this: TrackedVector, value: number) {
      if (value === this.pz) return;
      this.pz = value;
      this.onChange?.();
    },
  },
});

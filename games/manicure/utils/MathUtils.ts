interface Place {
  x: number;
  y: number;
}

const RADIANS = Math.PI / 180;

/** Numbers by chance, and angles in degrees. */
export class MathUtils {
  /** Whole; the two ends come half as often as those between. */
  static randomInt(min: number, max: number): number {
    return Math.round(MathUtils.randRange(min, max));
  }

  static randRange(min: number, max: number): number {
    return Math.random() * (max - min) + min;
  }

  /** Whole, all equally often. */
  static randRangeInt(min: number, max: number): number {
    return Math.floor(Math.random() * (max - min + 1) + min);
  }

  static randRangeArray<T>(list: readonly T[]): T | null {
    return list.length ? list[MathUtils.randRangeInt(0, list.length - 1)] : null;
  }

  /** Different whole numbers, in the order they were drawn. */
  static getRandNumForRange(low: number, high: number, count: number): number[] {
    const left = Array.from({ length: high - low + 1 }, (_, i) => low + i);
    return Array.from({ length: Math.min(count, left.length) }, () =>
      left.splice(MathUtils.randRangeInt(0, left.length - 1), 1),
    ).flat();
  }

  static Clamp(value: number, low: number, high: number): number {
    return Math.min(Math.max(value, low), high);
  }

  randomNumber(min: number, max: number): number {
    return min + (max - min) * Math.random();
  }

  randomBetween(reach: number): number {
    return reach - this.randomNumber(0, 2 * reach);
  }

  sin(angle: number): number {
    return Math.sin(angle * RADIANS);
  }

  cos(angle: number): number {
    return Math.cos(angle * RADIANS);
  }

  tan(angle: number): number {
    return Math.tan(angle * RADIANS);
  }

  angle2Radian(angle: number): number {
    return angle * RADIANS;
  }

  radian2Angle(radian: number): number {
    return radian / RADIANS;
  }

  /** Direction from one point to another. */
  angle(from: Place, to: Place): number {
    return this.angle1(from.x, from.y, to.x, to.y);
  }

  angle1(x1: number, y1: number, x2: number, y2: number): number {
    return this.radian2Angle(Math.atan2(y2 - y1, x2 - x1));
  }

  /** Somewhere on the circle, never inside it. */
  randomCircle(radius: number): Place {
    const angle = this.randomNumber(0, 360);
    return { x: radius * this.cos(angle), y: radius * this.sin(angle) };
  }

  rnd(seed: number): number {
    return rnd(seed);
  }

  seedRandom(n: number, seed?: number): number {
    return seedRandom(n, seed);
  }
}

/** One step of a generator that gives the same for the same seed: 0..1. */
export const rnd = (seed: number): number => ((seed * 9301 + 49297) % 233280) / 233280;

/** A whole number from 1 to `n`; the same one for the same seed. */
export const seedRandom = (n: number, seed?: number): number => Math.ceil(rnd(seed || Date.now()) * n);

import { ArrayEx } from './ArrayEx';

export class MathEx {
  /** Rounded: vehicles were tuned with these. */
  static readonly Deg2Rad = 0.0175;
  static readonly Rad2Deg = 57.2958;

  static Random(min: number, maxAddOne: number): number {
    return (maxAddOne - min) * Math.random() + min;
  }

  /** A whole number from `min` to `maxAddOne` - 1. */
  static RandomInt(min: number, maxAddOne: number): number {
    return Math.floor(MathEx.Random(min, maxAddOne));
  }

  /** True in `ratio` percent of all cases. */
  static RandomRatio(ratio: number): boolean {
    return ratio > MathEx.RandomInt(0, 10000) * 0.01;
  }

  static RandomFromArray<T>(numArr: readonly T[]): T | undefined {
    return numArr[MathEx.RandomInt(0, numArr.length)];
  }

  static RandomFromArrayExcept<T>(numArr: readonly T[], except: T): T | undefined {
    return MathEx.RandomFromArray(numArr.filter((one) => one !== except));
  }

  /** `count` different elements, in random order. */
  static RandomArrayFromArray<T>(arr: readonly T[], count: number): T[] {
    const left = [...arr];
    return Array.from({ length: Math.min(count, arr.length) }, () => {
      const at = MathEx.RandomInt(0, left.length);
      const one = left[at];
      ArrayEx.RemoveAt(left, at);
      return one;
    });
  }

  static RandomFromWithWeight<T>(numArr: readonly T[] | null, weightArr: readonly number[]): T | null {
    if (!numArr?.length) return null;
    const drawn = MathEx.Random(
      0,
      weightArr.reduce((sum, weight) => sum + weight, 0),
    );
    let sum = 0;
    for (const [at, one] of numArr.entries()) {
      sum += weightArr[at] ?? 0;
      if (drawn < sum) return one;
    }
    return numArr.at(-1)!;
  }

  static Clamp(value: number, min: number, max: number): number {
    if (value < min) return min;
    return Math.min(value, max);
  }

  static Clamp01(value: number): number {
    return MathEx.Clamp(value, 0, 1);
  }

  /** 1 for zero, too. */
  static Sign(value: number): 1 | -1 {
    return value >= 0 ? 1 : -1;
  }

  static Lerp(from: number, to: number, progress: number): number {
    return from + (to - from) * MathEx.Clamp01(progress);
  }

  static MoveTowards(current: number, target: number, maxDelta: number): number {
    const way = target - current;
    return Math.abs(way) <= maxDelta ? target : current + MathEx.Sign(way) * maxDelta;
  }

  static Repeat(t: number, length: number): number {
    return MathEx.Clamp(t - Math.floor(t / length) * length, 0, length);
  }

  /** The shorter turn from one angle to the other, above -180 and up to 180 degrees. */
  static DeltaAngle(current: number, target: number): number {
    const turn = MathEx.Repeat(target - current, 360);
    return turn > 180 ? turn - 360 : turn;
  }

  static MoveTowardsAngle(current: number, target: number, maxDelta: number): number {
    const turn = MathEx.DeltaAngle(current, target);
    if (-maxDelta < turn && turn < maxDelta) return target;
    return MathEx.MoveTowards(current, current + turn, maxDelta);
  }

  /** Digits before the point. */
  static GetNumCount(num: number): number {
    return num > 0 ? String(BigInt(Math.floor(num))).length : 0;
  }

  static ToHex(num: number): string {
    return num.toString(16);
  }

  static IsSimilar(n1: number, n2: number): boolean {
    return n1 === n2;
  }
}

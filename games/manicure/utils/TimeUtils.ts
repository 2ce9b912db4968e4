import { dayDiff } from '../data/dayDiff';
import { rnd, seedRandom } from './MathUtils';

const DAY_MS = 86_400_000;
const two = (value: number): string => String(value).padStart(2, '0');

function split(seconds: number): { hours: number; minutes: number; rest: number } {
  const whole = Math.floor(seconds);
  return { hours: Math.floor(whole / 3600), minutes: Math.floor(whole / 60) % 60, rest: whole % 60 };
}

/** Spans of time as texts, and differences of days. */
export class TimeUtils {
  /** "01:02:05"; hours of 0 can be left out. */
  timeToStamp(seconds: number, showHours = true): string {
    const { hours, minutes, rest } = split(seconds);
    const short = `${two(minutes)}:${two(rest)}`;
    return hours > 0 || showHours ? `${two(hours)}:${short}` : short;
  }

  /** "1天 1:1:1" */
  timeToStampDay(seconds: number): string {
    const { hours, minutes, rest } = split(seconds);
    const days = Math.floor(hours / 24);
    return `${days > 0 ? `${days}天 ` : ''}${hours % 24}:${minutes}:${rest}`;
  }

  dayDiff(from: number, to: number): number {
    return dayDiff(from, to);
  }

  dayDiff2(from: Date, to: Date): number {
    return dayDiff(from, to);
  }

  /** Whole spans of 24 hours; nothing when the second time is the earlier one. */
  timeDayDiff(from: number, to: number): number | undefined {
    return to >= from ? Math.floor((to - from) / DAY_MS) : undefined;
  }

  /** Seconds left of a span that began at a time. */
  surplusTime(start: number, total: number): number {
    return total - this.intervalNowTime(start);
  }

  intervalNowTime(time: number | Date): number {
    return (Date.now() - Number(time)) / 1000;
  }

  rnd(seed: number): number {
    return rnd(seed);
  }

  seedRandom(n: number, seed?: number): number {
    return seedRandom(n, seed);
  }
}

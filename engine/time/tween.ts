import { report } from '../events/report';
import { Ease, type EaseFunction } from './Ease';
import { ticker } from './ticker';

export interface TweenOptions {
  ease?: EaseFunction;
  /** ms before it starts; the start values are read only then. */
  delay?: number;
  onUpdate?: () => void;
  onDone?: () => void;
}

/** Carried axis by axis: a place, a size, angles in degrees. */
interface Axes {
  x: number;
  y: number;
  z?: number;
}
/** Carried the shortest way round. */
interface Turn {
  slerpQuaternions(from: this, to: this, share: number): unknown;
  clone(): this;
}

/** What a tween can reach: numbers, and places, angles and turns, which are written in place. */
export type TweenValues<T> = {
  [K in keyof T]?: T[K] extends number ? number : T[K] extends Turn ? T[K] : T[K] extends Axes ? Axes : never;
};

type Carry = (share: number) => void;

/** Carries properties of any object to new values. Several may work on one target. */
class Tween {
  private carries: Carry[] | undefined;
  private readonly startsAt: number;

  constructor(
    readonly target: object,
    private readonly to: Record<string, unknown>,
    private readonly ms: number,
    private readonly options: TweenOptions,
  ) {
    this.startsAt = ticker.now + (options.delay ?? 0);
  }

  /** Ends it where it is; `onDone` is not called. */
  stop(): void {
    running.delete(this);
  }

  /** @internal */
  carriesProperty(name: string): boolean {
    return name in this.to;
  }

  /** @internal */
  advance(): void {
    const elapsed = ticker.now - this.startsAt;
    if (elapsed < 0 || !running.has(this)) return;
    this.carries ??= Object.entries(this.to).map(([key, to]) => carry(this.target, key, to));
    const progress = this.ms > 0 ? Math.min(1, (elapsed + 0.001) / this.ms) : 1;
    const eased = progress === 1 ? 1 : (this.options.ease ?? Ease.linear)(progress);
    for (const write of this.carries) write(eased);
    this.options.onUpdate?.();
    if (progress < 1 || !running.delete(this)) return;
    this.options.onDone?.();
  }
}

export type { Tween };

function carry(target: object, key: string, to: unknown): Carry {
  const values = target as Record<string, unknown>;
  const now = values[key];
  if (isTurn(now)) {
    const [from, end] = [now.clone(), (to as Turn).clone()];
    return (share) => now.slerpQuaternions(from, end, share);
  }
  if (typeof now !== 'object' || now === null) {
    const from = typeof now === 'number' ? now : 0;
    // Written as it stands at the end: a game may compare with the value it gave.
    return (share) => {
      values[key] = share === 1 ? to : from + ((to as number) - from) * share;
    };
  }
  const axes = (['x', 'y', 'z'] as const).filter((axis) => (to as Axes)[axis] !== undefined);
  const carries = axes.map((axis) => carry(now, axis, (to as Axes)[axis]));
  return (share) => {
    for (const write of carries) write(share);
  };
}

const isTurn = (value: unknown): value is Turn =>
  typeof value === 'object' && value !== null && 'slerpQuaternions' in value;

const running = new Set<Tween>();

/**
 * `tween(picture, { x: 10 }, 300, { ease: Ease.backOut })`, `tween(lift, { position: above, quaternion: turn }, 500)`.
 * Stands still while the engine is paused.
 */
export function tween<T extends object>(
  target: T,
  to: TweenValues<T>,
  ms: number,
  options: TweenOptions = {},
): Tween {
  const made = new Tween(target, to, ms, options);
  running.add(made);
  return made;
}

/** Those that carry the named property, or all. */
export function stopTweens(target: object, property?: string): void {
  for (const one of running)
    if (one.target === target && (!property || one.carriesProperty(property))) running.delete(one);
}

/** How many are under way: for finding what was left behind. */
export function runningTweens(): number {
  return running.size;
}

ticker.on('tweens', () => {
  for (const one of [...running]) {
    if (!running.has(one)) continue;
    try {
      one.advance();
    } catch (error) {
      running.delete(one);
      report(error);
    }
  }
});

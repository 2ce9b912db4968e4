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

/** Carries number properties of any object to new values. Several may work on one target. */
class Tween {
  private from: Record<string, number> | undefined;
  private readonly startsAt: number;

  constructor(
    readonly target: object,
    private readonly to: Record<string, number>,
    private readonly ms: number,
    private readonly options: TweenOptions,
  ) {
    this.startsAt = ticker.now + (options.delay ?? 0);
  }

  /** Ends it where it is; `onDone` is not called. */
  stop(): void {
    running.delete(this);
  }

  /** Engine only. */
  advance(): void {
    const elapsed = ticker.now - this.startsAt;
    if (elapsed < 0) return;
    const values = this.target as Record<string, number>;
    this.from ??= Object.fromEntries(Object.keys(this.to).map((key) => [key, values[key] ?? 0]));
    const progress = this.ms > 0 ? Math.min(1, (elapsed + 0.001) / this.ms) : 1;
    const eased = progress === 1 ? 1 : (this.options.ease ?? Ease.linear)(progress);
    for (const [key, start] of Object.entries(this.from)) {
      // Written as it stands at the end: a game may compare with the value it gave.
      values[key] = progress === 1 ? this.to[key]! : start + (this.to[key]! - start) * eased;
    }
    this.options.onUpdate?.();
    if (progress < 1 || !running.delete(this)) return;
    this.options.onDone?.();
  }
}

export type { Tween };

const running = new Set<Tween>();

/** `tween(node, { x: 10 }, 300, { ease: Ease.backOut })`. Stands still while the engine is paused. */
export function tween<T extends object>(
  target: T,
  to: { [K in keyof T]?: T[K] extends number ? number : never },
  ms: number,
  options: TweenOptions = {},
): Tween {
  const made = new Tween(target, to as Record<string, number>, ms, options);
  running.add(made);
  return made;
}

export function stopTweens(target: object): void {
  for (const one of running) if (one.target === target) running.delete(one);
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

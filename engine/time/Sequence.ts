import { guarded } from '../events/report';
import { timer } from './timer';
import { type Tween, type TweenOptions, type TweenValues, tween } from './tween';

/** Does one thing and tells how many ms the next one has to wait. */
type Step = () => number;

/**
 * Things that happen one after the other: `sequence(this).tween(lid, { scaleY: 1.2 }, 80).wait(200).call(() => …)`.
 * It begins with the next tick and ends with its owner.
 */
export class Sequence {
  private readonly steps: Step[] = [];
  private last: Tween | null = null;

  constructor(private readonly owner: object) {
    timer.once(0, owner, this.next);
  }

  wait(ms: number): this {
    return this.add(() => ms);
  }

  call(act: () => void): this {
    return this.add(() => {
      guarded(act);
      return 0;
    });
  }

  /** And waits until it is there. */
  tween<T extends object>(target: T, to: TweenValues<T>, ms: number, options?: TweenOptions): this {
    return this.add(() => {
      this.last = tween(target, to, ms, options);
      return ms + (options?.delay ?? 0);
    });
  }

  /** Drops what has not begun yet. */
  stop(): void {
    this.steps.length = 0;
    timer.clear(this.owner, this.next);
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }

  private readonly next = (): void => {
    this.last?.advance(); // timers come before tweens: its last value is still to be written
    this.last = null;
    for (let step = this.steps.shift(); step; step = this.steps.shift()) {
      const ms = step();
      if (ms === 0) continue;
      timer.once(ms, this.owner, this.next);
      return;
    }
  };
}

export const sequence = (owner: object): Sequence => new Sequence(owner);

import { timer } from '#engine';

interface QSequenceItem {
  startTime: number;
  method: (...args: never[]) => unknown;
  caller: object;
  args: unknown[];
}

/**
 * Things to do, seconds after its start. Of those due in the same frame, the last added runs first. After its last item it
 * returns to a pool and may be handed out again, so keep no reference to one that has ended.
 */
export class QSequence {
  private static readonly poolSequence: QSequence[] = [];
  private listItem: QSequenceItem[] = [];
  private time = 0;

  static create(): QSequence {
    return QSequence.poolSequence.shift() ?? new QSequence();
  }

  add<A extends unknown[]>(
    seconds: number,
    method: (...args: A) => unknown,
    caller: object,
    ...args: A
  ): this {
    this.listItem.push({ startTime: seconds, method, caller, args });
    return this;
  }

  /** What is due at 0 runs in the next frame, not now. */
  start(): void {
    this.time = 0;
    timer.everyFrame(this, this.update);
  }

  /** Drops everything that has not happened yet. */
  destroy(): void {
    this.listItem = [];
    this.recovery();
  }

  /** Stops and rewinds it; pending items wait for the next `start`. */
  clear(): void {
    this.time = 0;
    timer.clear(this, this.update);
  }

  /** Stops it, and puts it into the pool unless it still has items or is there already. */
  recovery(): void {
    this.clear();
    if (this.listItem.length === 0 && !QSequence.poolSequence.includes(this))
      QSequence.poolSequence.push(this);
  }

  private update(): void {
    this.time += timer.delta / 1000;
    for (const item of [...this.listItem].reverse()) {
      if (item.startTime > this.time + 0.0001 || !this.listItem.includes(item)) continue;
      this.listItem.splice(this.listItem.indexOf(item), 1);
      item.method.apply(item.caller, item.args as never[]);
    }
    if (this.listItem.length === 0) this.recovery();
  }
}

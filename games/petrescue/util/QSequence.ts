import { timer } from '#engine';

interface QSequenceItem {
  startTime: number;
  method: (...args: never[]) => unknown;
  caller: object;
  args: unknown[];
}

/** Things to do, seconds after its start. Of those due in the same frame, the last added runs first. */
export class QSequence {
  private listItem: QSequenceItem[] = [];
  private time = 0;

  static create(): QSequence {
    return new QSequence();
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
    timer.clear(this, this.update);
  }

  private update(): void {
    this.time += timer.delta / 1000;
    for (const item of [...this.listItem].reverse()) {
      if (item.startTime > this.time + 0.0001 || !this.listItem.includes(item)) continue;
      this.listItem.splice(this.listItem.indexOf(item), 1);
      item.method.apply(item.caller, item.args as never[]);
    }
    if (this.listItem.length === 0) timer.clear(this, this.update);
  }
}

import { guarded } from '../events/report';
import { TICK_MS, ticker } from './ticker';

interface Job {
  run: () => void;
  /** In ms of the engine's clock, or in frames. */
  due: number;
  unit: 'now' | 'frame';
  /** 0 = runs once. */
  every: number;
}

type Fn<A extends unknown[]> = (...args: A) => unknown;

/** Jobs by owner and function: the pair is the key, and setting a key again replaces it and puts it last. */
class Keyed<T> {
  private readonly owners = new Map<object, Map<object, T>>();

  set(owner: object, fn: object, value: T): void {
    const own = this.owners.get(owner) ?? new Map<object, T>();
    this.owners.set(owner, own);
    own.delete(fn);
    own.set(fn, value);
  }

  get(owner: object, fn: object): T | undefined {
    return this.owners.get(owner)?.get(fn);
  }

  delete(owner: object, fn: object): void {
    const own = this.owners.get(owner);
    own?.delete(fn);
    if (own?.size === 0) this.owners.delete(owner);
  }

  deleteAll(owner: object): void {
    this.owners.delete(owner);
  }

  all(): [owner: object, fn: object, value: T][] {
    const list: [object, object, T][] = [];
    for (const [owner, own] of this.owners) for (const [fn, value] of own) list.push([owner, fn, value]);
    return list;
  }

  get size(): number {
    let size = 0;
    for (const own of this.owners.values()) size += own.size;
    return size;
  }
}

/** Room for rounding: six ticks are 100 ms, not 100.00000000000001. */
const ROUNDING_MS = 0.001;

class Timer {
  private readonly jobs = new Keyed<Job>();
  private readonly later = new Keyed<() => void>();

  /** Engine clock in ms; stands still while the engine is paused. */
  get now(): number {
    return ticker.now;
  }

  /** Length of a tick in ms: what moves by time uses this. */
  get delta(): number {
    return TICK_MS;
  }

  get frame(): number {
    return ticker.frame;
  }

  once<A extends unknown[]>(ms: number, owner: object, fn: Fn<A>, ...args: A): void {
    this.add(owner, fn, args, { due: this.now + ms, unit: 'now', every: 0 });
  }

  loop<A extends unknown[]>(ms: number, owner: object, fn: Fn<A>, ...args: A): void {
    this.add(owner, fn, args, { due: this.now + ms, unit: 'now', every: Math.max(ms, ROUNDING_MS) });
  }

  afterFrames<A extends unknown[]>(frames: number, owner: object, fn: Fn<A>, ...args: A): void {
    this.add(owner, fn, args, { due: this.frame + frames, unit: 'frame', every: 0 });
  }

  /** `frames` = 2 calls every other frame. */
  everyFrame(owner: object, fn: Fn<[]>, frames = 1): void {
    this.add(owner, fn, [], { due: this.frame + frames, unit: 'frame', every: frames });
  }

  /** At the end of this tick, once, however often it is asked for; the latest arguments count. */
  callLater<A extends unknown[]>(owner: object, fn: Fn<A>, ...args: A): void {
    this.later.set(owner, fn, () => fn.apply(owner, args));
  }

  clear(owner: object, fn: Fn<never[]>): void {
    this.jobs.delete(owner, fn);
    this.later.delete(owner, fn);
  }

  clearAll(owner: object): void {
    this.jobs.deleteAll(owner);
    this.later.deleteAll(owner);
  }

  /** How many are waiting: for finding what was left behind. */
  get pending(): number {
    return this.jobs.size + this.later.size;
  }

  private add<A extends unknown[]>(owner: object, fn: Fn<A>, args: A, when: Omit<Job, 'run'>): void {
    this.jobs.set(owner, fn, { ...when, run: () => fn.apply(owner, args) });
  }

  /** @internal */
  runDue(): void {
    for (const [owner, fn, job] of this.jobs.all()) {
      const now = this[job.unit];
      if (job.due > now + ROUNDING_MS || this.jobs.get(owner, fn) !== job) continue;
      if (job.every === 0) this.jobs.delete(owner, fn);
      else job.due = Math.max(job.due + job.every, now);
      guarded(job.run);
    }
  }

  /** @internal What is asked for meanwhile runs in the next tick. */
  runLater(): void {
    for (const [owner, fn, run] of this.later.all()) {
      if (this.later.get(owner, fn) !== run) continue;
      this.later.delete(owner, fn);
      guarded(run);
    }
  }
}

export const timer = new Timer();
ticker.on('timers', () => timer.runDue());
ticker.on('callLater', () => timer.runLater());

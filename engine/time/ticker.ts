import { guarded } from '../events/report';

/** Games count frames, so this never follows the display. */
export const TICKS_PER_SECOND = 60;
export const TICK_MS = 1000 / TICKS_PER_SECOND;

/** What happens in a tick, in this order. Each part of the engine hangs its work on its step. */
export const STEPS = [
  'restore',
  'touches',
  'timers',
  'tweens',
  'scripts',
  'animate',
  'physics',
  'contacts',
  'clips',
  'lateUpdate',
  'preRender',
  'callLater',
] as const;
export type Step = (typeof STEPS)[number];

/** A slow phone runs up to this many ticks before a draw; what it owes beyond them is forgotten. */
const MAX_TICKS = 4;
/** Displays are a little early or late; without this leeway a 60 Hz phone would show 0 or 2 ticks now and then. */
const LEEWAY_MS = 4;

class Ticker {
  /** Ticks since the start. */
  frame = 0;
  /** While paused everything of the engine stands still; touches still arrive, so that screens can be answered. */
  paused = false;
  /** True during a tick that another one follows before the next draw: nobody will see its poses. */
  catchingUp = false;
  private owed = 0;
  /** For the last drawn frame. */
  private ticks = 0;
  private readonly jobs = new Map<Step | 'pause', Set<() => void>>(
    [...STEPS, 'pause' as const].map((step) => [step, new Set()]),
  );

  /** Engine clock in ms. */
  get now(): number {
    return this.frame * TICK_MS;
  }

  pause(): void {
    this.paused = true;
    this.run('pause');
  }

  resume(): void {
    this.paused = false;
    this.run('pause');
  }

  /**
   * Hangs work on a step of every tick, or on 'pause': on each pause's beginning and end, because behind an ad there may be
   * no next tick. Returns what takes it off again.
   */
  on(step: Step | 'pause', job: () => void): () => void {
    this.jobs.get(step)!.add(job);
    return () => void this.jobs.get(step)!.delete(job);
  }

  /** Runs ticks now, whatever the display does. */
  step(ticks = 1): void {
    for (let i = 0; i < ticks; i++) {
      if (!this.paused) this.frame++;
      for (const step of STEPS) {
        if (!this.paused || step === 'touches' || step === 'callLater') this.run(step);
      }
    }
  }

  private run(step: Step | 'pause'): void {
    for (const job of this.jobs.get(step)!) guarded(job);
  }

  /**
   * For the display: runs the ticks that fit into the time since the last drawn frame, and tells how many. At most one more
   * than for the last one: a single long wait, as for a new world, is made up for without a leap.
   */
  advance(elapsedMs: number): number {
    this.owed = Math.min(this.owed + elapsedMs, MAX_TICKS * TICK_MS);
    const most = this.ticks + 1;
    const isDue = (): boolean => this.owed > TICK_MS - LEEWAY_MS && this.ticks < most;
    this.ticks = 0;
    while (isDue()) {
      this.owed -= TICK_MS;
      this.ticks++;
      this.catchingUp = isDue();
      this.step();
    }
    return this.ticks;
  }
}

export const ticker = new Ticker();

import { timer } from '#engine';

/** Waits on the engine's clock: they stand still while it is paused. */
export class Awaiters {
  static NextFrame(): Promise<void> {
    return Awaiters.Frames(1);
  }

  static Frames(num: number): Promise<void> {
    return new Promise((done) => timer.afterFrames(num, Awaiters, () => done()));
  }

  static Seconds(num: number): Promise<void> {
    return new Promise((done) => timer.once(num * 1000, Awaiters, () => done()));
  }
}

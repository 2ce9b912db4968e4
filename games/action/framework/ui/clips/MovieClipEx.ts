import { Node, type Picture, TICKS_PER_SECOND, timer } from '#engine';

const FRAMES_PER_SECOND = 24;

/** Pictures one after the other, again and again unless told otherwise. */
export class MovieClipEx extends Node {
  private _frames: readonly Picture[] = [];
  private _frame = 0;
  /** Ticks since it began. */
  private age = 0;
  private isPlaying = false;
  /** Called when a clip that plays once is over. */
  private onPlayed: (() => void) | null = null;

  get frames(): readonly Picture[] {
    return this._frames;
  }
  set frames(frames: readonly Picture[]) {
    this._frames = frames;
    this.begin(null);
  }

  get frame(): number {
    return this._frame;
  }

  get playing(): boolean {
    return this.isPlaying;
  }

  stop(): void {
    this.isPlaying = false;
    timer.clear(this, this.advance);
  }

  stopAtFrame(frame: number): void {
    this.stop();
    this.show(frame);
  }

  /** From the first picture to the last, and then rests on `endFrame` (-1: the last), unless it is thrown away. */
  playOnce(onEnd: (() => void) | null = null, dispose = true, endFrame = -1): void {
    this.begin(() => {
      const last = this._frames.length - 1;
      this.stopAtFrame(dispose || endFrame < 0 ? last : endFrame);
      onEnd?.();
      if (dispose) this.dispose();
    });
  }

  dispose(): void {
    this.destroy();
  }

  private begin(onPlayed: (() => void) | null): void {
    this.onPlayed = onPlayed;
    this.age = 0;
    this.isPlaying = true;
    this.show(0);
    timer.everyFrame(this, this.advance);
  }

  private advance(): void {
    const next = Math.floor((++this.age * FRAMES_PER_SECOND) / TICKS_PER_SECOND);
    if (next >= this._frames.length && this.onPlayed) this.onPlayed();
    else if (next % this._frames.length !== this._frame) this.show(next % this._frames.length);
  }

  private show(frame: number): void {
    this._frame = frame;
    this.setPicture(this._frames[frame] ?? null);
  }
}

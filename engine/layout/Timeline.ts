import { Emitter } from '../events/Emitter';
import type { Node } from '../node/Node';
import { Ease, type EaseFunction, type EaseName } from '../time/Ease';
import { TICKS_PER_SECOND } from '../time/ticker';
import { timer } from '../time/timer';
import type { LayoutAnimation, LayoutKey } from './schema';

const DEFAULT_FPS = 24;

interface Track {
  target: Record<string, unknown>;
  property: string;
  keys: readonly LayoutKey[];
}

/** A named animation of a layout: values of its nodes over frames. Emits 'end' when it has played out. */
export class Timeline extends Emitter {
  private readonly tracks: Track[];
  private readonly length: number;
  private readonly perTick: number;
  private frame = 0;
  /** Rounds still to play, this one included. */
  private rounds = 0;

  constructor(
    { tracks, fps = DEFAULT_FPS, start }: LayoutAnimation,
    find: (name: string) => Node | null,
    /** Its end is the animation's end, too. */
    private readonly root: Node,
  ) {
    super();
    this.tracks = tracks.flatMap(({ target, property, keys }) => {
      const found = find(target);
      return found ? [{ target: found as unknown as Track['target'], property, keys }] : [];
    });
    this.length = Math.max(0, ...tracks.flatMap(({ keys }) => keys.map((key) => key.frame)));
    this.perTick = fps / TICKS_PER_SECOND;
    // It may be built long before it is seen.
    if (start === 'once' || start === 'loop') root.once('shown', () => this.play(start === 'loop'));
  }

  /** Plays once, a number of times, or without end (true), from the given frame or the start. */
  play(loop: boolean | number = false, fromFrame = 0): void {
    this.rounds = loop === true ? Number.POSITIVE_INFINITY : Number(loop) || 1;
    this.show(fromFrame);
    this.resume();
  }

  /** Leaves everything as it is, or shows the given frame. */
  stop(atFrame = this.frame): void {
    this.rounds = 0;
    this.pause();
    if (atFrame !== this.frame) this.show(atFrame);
  }

  /** Stands still until `resume`. */
  pause(): void {
    timer.clear(this.root, this.advance);
  }

  resume(): void {
    if (this.rounds > 0) timer.everyFrame(this.root, this.advance);
  }

  private readonly advance = (): void => {
    const next = this.frame + this.perTick;
    // Sixty steps of 0.4 frames are 23.999999999999996.
    if (next < this.length - 0.001) this.show(next);
    else if (this.rounds > 1 && this.length > 0) {
      this.rounds--;
      this.show(Math.max(0, next - this.length));
    } else {
      this.show(this.length);
      this.stop();
      this.emit('end');
    }
  };

  private show(frame: number): void {
    this.frame = frame;
    for (const { target, property, keys } of this.tracks) {
      const value = valueAt(keys, frame);
      if (value !== undefined && target[property] !== value) target[property] = value;
    }
  }
}

function valueAt(keys: readonly LayoutKey[], frame: number): LayoutKey['value'] | undefined {
  let at = 0;
  while (at + 1 < keys.length && keys[at + 1].frame <= frame) at++;
  const from = keys[at];
  const to = keys[at + 1];
  if (!from) return undefined;
  if (!to || frame <= from.frame || from.ease === 'step') return from.value;
  if (typeof from.value !== 'number' || typeof to.value !== 'number') return from.value;
  const ease: EaseFunction = Ease[from.ease as EaseName] ?? Ease.linear;
  return from.value + (to.value - from.value) * ease((frame - from.frame) / (to.frame - from.frame));
}

import { type AnimationAction, type AnimationClip, AnimationMixer, LoopOnce, LoopRepeat } from 'three';
import { Emitter } from '../events/Emitter';
import { guarded } from '../events/report';
import { BonePose } from './BonePose';
import { type Component, registerComponent } from './Component';
import type { Node3 } from './Node3';

export interface ClipData {
  name: string;
  loop?: boolean;
  speed?: number;
  /** Of a walk or run: metres a second at which its feet stay put. Play it faster or slower with the walker. */
  pace?: number;
  /** Called by name on the scripts of the animator's node when the clip passes `time` (seconds). */
  events?: { name: string; time: number }[];
}

/** Plays the file's glTF animations that move nodes at or below this one. */
export interface AnimatorData {
  type: 'animator';
  clips: ClipData[];
  /** Clip that starts by itself. */
  play?: string;
  /** Begins this far into the clip (0..1), so that a row of hammers does not swing as one. */
  offset?: number;
  speed?: number;
}

declare module './schema' {
  interface ComponentTypes {
    animator: AnimatorData;
  }
}

export interface ClipOptions {
  /** Seconds in which the pose blends over from the clip before. */
  fade?: number;
  /** The same as a share of that clip's length. */
  fadeShare?: number;
  speed?: number;
  /** Plays only this part of the clip, 0..1. */
  from?: number;
  to?: number;
}

/**
 * Plays the clips of a model or of a moving part. 'end' (name) comes when a clip that does not loop has played out, not
 * when another one takes over. Clip events call the method of their name on the node's scripts.
 */
export class Animator extends Emitter<{ end: [name: string] }> implements Component {
  /** Over all clips. */
  speed = 1;
  /** Off: holds its pose. */
  enabled = true;
  private readonly mixer: AnimationMixer;
  private now: { clip: ClipData; action: AnimationAction; from: number; to: number } | null = null;
  /** What code does to bones after the clips holds for one picture. */
  private readonly pose: BonePose;
  /** Told after physics, when scripts may do anything. */
  private news: (() => void)[] = [];

  constructor(
    readonly node: Node3,
    private readonly data: AnimatorData,
    /** As they came with the file, by name. */
    private readonly moves: ReadonlyMap<string, AnimationClip> = new Map(),
  ) {
    super();
    this.speed = data.speed ?? 1;
    this.mixer = new AnimationMixer(node.object);
    this.pose = new BonePose(node);
    this.mixer.addEventListener('finished', ({ action }) => {
      // A clip that ends while fading out is not news any more.
      if (this.now?.action !== action) return;
      this.noteEnd();
    });
  }

  /** Name of the clip asked for last; it stays after the clip has ended. */
  get current(): string {
    return this.now?.clip.name ?? '';
  }

  /** How far the current clip is, 0..1. */
  get progress(): number {
    return this.now ? this.now.action.time / (this.now.action.getClip().duration || 1) : 0;
  }

  /** All it can play. `pace`: metres a second at which the feet of a walk stay put. */
  get clips(): { name: string; seconds: number; pace?: number }[] {
    return [...this.moves].map(([name, { duration }]) => {
      const pace = this.data.clips.find((clip) => clip.name === name)?.pace;
      return { name, seconds: duration, ...(pace && { pace }) };
    });
  }

  has(name: string): boolean {
    return this.moves.has(name);
  }

  /** From its beginning, also when it is playing already. A name that is not there changes nothing. */
  play(name: string, { fade = 0.15, fadeShare, speed = 1, from = 0, to = 1 }: ClipOptions = {}): void {
    const moves = this.moves.get(name);
    if (!moves) return;
    const clip = this.data.clips.find((one) => one.name === name) ?? { name };
    const before = this.now?.action;
    const action = this.mixer.clipAction(moves).reset();
    action.setLoop(clip.loop ? LoopRepeat : LoopOnce, Number.POSITIVE_INFINITY);
    action.clampWhenFinished = true;
    action.timeScale = (clip.speed ?? 1) * speed;
    action.time = from * moves.duration;
    if (before && before !== action) {
      const seconds = fadeShare === undefined ? fade : fadeShare * before.getClip().duration;
      if (seconds > 0) action.crossFadeFrom(before, seconds, false);
      else before.stop();
    }
    action.play();
    this.now = { clip, action, from, to };
    this.news = [];
  }

  /** Leaves the node in its present pose. */
  stop(): void {
    if (this.now) this.now.action.paused = true;
  }

  onEnable(): void {
    if (this.data.play) this.play(this.data.play, { fade: 0, from: this.data.offset ?? 0 });
  }

  onDisable(): void {
    this.news = [];
  }

  copyTo(node: Node3): void {
    node.attach(new Animator(node, this.data, this.moves));
  }

  onDestroy(): void {
    this.mixer.stopAllAction();
    this.mixer.uncacheRoot(this.node.object);
    this.offAll();
  }

  /** @internal */
  advance(seconds: number): void {
    if (this.enabled && this.now) {
      const { action, clip } = this.now;
      const from = action.time;
      this.mixer.update(seconds * this.speed);
      if (this.now.to < 1) this.keepInWindow(from);
      for (const { name, time } of clip.events ?? []) {
        if (passed(time, from, action.time, action.getClip().duration)) this.news.push(() => this.call(name));
      }
    }
    this.pose.keep();
  }

  /** @internal */
  restorePose(): void {
    this.pose.restore();
  }

  /** three plays clips to their end; this one stops, or begins anew, before it. */
  private keepInWindow(before: number): void {
    const { action, clip, from, to } = this.now!;
    const { duration } = action.getClip();
    const end = to * duration;
    if (action.paused || (action.time < end && action.time >= before)) return;
    if (clip.loop && to > from) action.time = from * duration + ((action.time + duration - end) % duration);
    else {
      action.time = end;
      action.paused = true;
      this.noteEnd();
    }
    this.mixer.update(0);
  }

  private noteEnd(): void {
    const { name } = this.now!.clip;
    this.news.push(() => this.emit('end', name));
  }

  /** @internal */
  tell(): void {
    if (this.news.length === 0) return;
    const news = this.news;
    this.news = [];
    for (const one of news) guarded(one);
  }

  private call(name: string): void {
    for (const script of [...this.node.scripts]) {
      const method = (script as unknown as Record<string, unknown>)[name];
      if (script.live && typeof method === 'function') method.call(script);
    }
  }
}

registerComponent('animator', Animator, {
  restore: (animator) => animator.restorePose(),
  animate: (animator, seconds) => animator.advance(seconds),
  clips: (animator) => animator.tell(),
});

function passed(time: number, from: number, to: number, end: number): boolean {
  if (to < from) return time >= from || time < to; // it began anew
  // A clip that does not loop stays on its last moment.
  return time >= from && (time < to || (to >= end && from < to));
}

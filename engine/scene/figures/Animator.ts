import { type AnimationAction, type AnimationClip, AnimationMixer, LoopRepeat } from 'three';
import { Emitter } from '../../events/Emitter';
import { guarded } from '../../events/report';
import { type Component, registerComponent } from '../Component';
import type { Node3 } from '../Node3';
import { BonePose } from './BonePose';
import { PoseRhythm } from './PoseRhythm';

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

declare module '../schema' {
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

interface Playing {
  clip: ClipData;
  action: AnimationAction;
  /** Seconds into the clip; we count them ourselves, because unseen figures are not posed in every tick. */
  time: number;
  speed: number;
  /** The part that is played, in seconds. */
  from: number;
  to: number;
  ended: boolean;
}

/**
 * Plays the clips of a model or of a moving part. 'end' (name) comes when a clip that does not loop has played out, not
 * when another one takes over. Clip events call the method of their name on the node's scripts.
 */
export class Animator extends Emitter<{ end: [name: string] }> implements Component {
  /** Over all clips. */
  speed = 1;
  /** False lets the colliders on its bones be up to three ticks behind, which saves most poses of a crowd. */
  exactColliders = true;
  private readonly mixer: AnimationMixer;
  private now: Playing | null = null;
  private isOn = true;
  /** Seconds since the last pose. */
  private owed = 0;
  /** A clip's first pose is always taken: where the figure will be seen is not known yet. */
  private begins = false;
  /** What code does to bones after the clips holds for one frame. */
  private readonly pose: BonePose;
  private readonly rhythm: PoseRhythm;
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
    this.rhythm = new PoseRhythm(node);
  }

  /** Off: holds its pose. */
  get enabled(): boolean {
    return this.isOn;
  }
  set enabled(on: boolean) {
    if (on === this.isOn) return;
    this.isOn = on;
    this.wake();
  }

  /** Name of the clip asked for last; it stays after the clip has ended. */
  get current(): string {
    return this.now?.clip.name ?? '';
  }

  /** How far the current clip is, 0..1. */
  get progress(): number {
    return this.now ? this.now.time / (this.now.action.getClip().duration || 1) : 0;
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
    const before = this.now;
    const action = this.mixer.clipAction(moves).reset().setLoop(LoopRepeat, Number.POSITIVE_INFINITY);
    if (before && before.action !== action) {
      const seconds = fadeShare === undefined ? fade : fadeShare * before.action.getClip().duration;
      if (seconds > 0) {
        action.crossFadeFrom(before.action, seconds, false);
        if (!before.ended) before.action.timeScale = before.speed; // it plays on by itself while it fades
      } else this.pose.take(() => before.action.stop());
    }
    action.play();
    const { duration } = moves;
    this.now = {
      clip,
      action,
      time: from * duration,
      speed: (clip.speed ?? 1) * speed,
      from: from * duration,
      to: to * duration,
      ended: false,
    };
    action.timeScale = 0;
    this.begins = true;
    this.news = [];
    this.wake();
  }

  /** Leaves the node in its present pose. */
  stop(): void {
    if (this.now) this.now.ended = true;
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
    if (this.isOn && this.now) {
      this.goOn(this.now, seconds * this.speed);
      this.owed += seconds * this.speed;
      if (this.begins || this.rhythm.isDue(this.exactColliders)) this.showPose(this.now);
    } else if (!this.pose.hasBones) {
      // Hundreds of coins and bricks wait for their moment: even asking them costs.
      this.node.world?.components.delete(this);
      return;
    }
    this.pose.keep();
  }

  /** There is something to do again. */
  private wake(): void {
    if (this.node.live && this.node.get(Animator) === this) this.node.world?.components.add(this);
  }

  /** @internal */
  restorePose(): void {
    this.pose.restore();
  }

  /** @internal */
  tell(): void {
    if (this.news.length === 0) return;
    const news = this.news;
    this.news = [];
    for (const one of news) guarded(one);
  }

  private goOn(now: Playing, seconds: number): void {
    if (now.ended) return;
    const { clip, from, to } = now;
    const before = now.time;
    now.time += seconds * now.speed;
    if (now.time >= to) {
      if (clip.loop && to > from) now.time = from + ((now.time - from) % (to - from));
      else {
        now.time = to;
        now.ended = true;
        this.news.push(() => this.emit('end', clip.name));
      }
    }
    for (const { name, time } of clip.events ?? [])
      if (passed(time, before, now)) this.news.push(() => this.call(name));
  }

  private showPose({ action, time }: Playing): void {
    action.time = time;
    this.mixer.update(this.owed);
    this.owed = 0;
    this.begins = false;
  }

  private call(name: string): void {
    for (const script of [...this.node.scripts]) {
      const method = (script as unknown as Record<string, unknown>)[name];
      if (script.live && typeof method === 'function') method.call(script);
    }
  }
}

function passed(event: number, before: number, { time, to, ended }: Playing): boolean {
  if (time < before) return event >= before || event < time; // it began anew
  return event >= before && (event < time || (ended && event <= to));
}

registerComponent('animator', Animator, {
  restore: (animator) => animator.restorePose(),
  animate: (animator, seconds) => animator.advance(seconds),
  clips: (animator) => animator.tell(),
});

// Known first, so that in each tick particles are born where the clips have just moved their node.
import '../figures/Animator';
import { MathUtils, Vector3 } from 'three';
import { type Component, registerComponent } from '../Component';
import type { Node3 } from '../Node3';
import { type Mote, ParticleMesh } from './ParticleMesh';

/** A puff, a trail of sparks, a fountain. Sizes in metres, colours "#rrggbb". */
export interface ParticleData {
  type: 'particles';
  /** Starts by itself when the node appears. Default true. */
  playOnAwake?: boolean;
  loop?: boolean;
  /** Seconds during which particles are born. */
  duration: number;
  /** Particles per second, and at once at the start. */
  rate?: number;
  burst?: number;
  life: [min: number, max: number];
  speed: [min: number, max: number];
  /** Cone half angle in degrees around the node's +y; 180 = all directions. */
  spread: number;
  /** Radius of the ball in which particles are born. */
  radius?: number;
  size: [min: number, max: number];
  /** Size over life, as factors at even steps. Default [1, 0]. */
  growth?: number[];
  colors: string[];
  /** Opacity over life, at even steps. Default [1, 1, 0]. */
  fade?: number[];
  gravity?: number;
  drag?: number;
  /** Turns per second. */
  spin?: [min: number, max: number];
  look: 'dot' | 'soft' | 'star' | 'ring' | 'confetti' | 'smoke' | 'heart' | 'spark';
  /** Light adds up (sparks) instead of covering (smoke). */
  glow?: boolean;
}

declare module '../schema' {
  interface ComponentTypes {
    particles: ParticleData;
  }
}

/** A puff, a trail, a fountain. Particles live in the world: they stay behind when their node moves on. */
export class Particles implements Component {
  /** @internal It hangs on the world while there is something to see. */
  readonly mesh: ParticleMesh;
  private readonly motes: Mote[] = [];
  /** Seconds since `play`; endless when stopped. */
  private time = Number.POSITIVE_INFINITY;
  private owed = 0;

  constructor(
    readonly node: Node3,
    private readonly data: ParticleData,
  ) {
    const { burst = 0, rate = 0, life, duration } = data;
    const born =
      burst * Math.ceil(life[1] / duration + 1) + rate * Math.min(life[1], data.loop ? life[1] : duration);
    this.mesh = new ParticleMesh(data, Math.ceil(born) + 1);
  }

  /** From the beginning; what still flies goes on. */
  play(): void {
    this.time = 0;
    this.owed = this.data.burst ?? 0;
  }

  /** Replaces the file's colours, "#rrggbb", from the first on. */
  recolor(colors: readonly string[]): void {
    this.mesh.recolor(colors);
  }

  /** No new ones. */
  stop(): void {
    this.time = Number.POSITIVE_INFINITY;
  }

  get playing(): boolean {
    return this.time < this.data.duration || this.motes.length > 0;
  }

  onEnable(): void {
    if (this.data.playOnAwake ?? true) this.play();
  }

  onDisable(): void {
    this.stop();
    this.motes.length = 0;
    this.mesh.removeFromParent();
  }

  copyTo(node: Node3): void {
    node.addComponent(this.data);
  }

  onDestroy(): void {
    this.mesh.dispose();
  }

  /** @internal */
  advance(seconds: number): void {
    if (!this.playing) return;
    const { data, motes } = this;
    this.emit(seconds);
    const drag = Math.exp(-(data.drag ?? 0) * seconds);
    for (let i = motes.length - 1; i >= 0; i--) {
      const mote = motes[i];
      mote.age += seconds / mote.life;
      if (mote.age >= 1) {
        motes[i] = motes[motes.length - 1];
        motes.pop();
        continue;
      }
      mote.speed.y -= (data.gravity ?? 0) * seconds;
      mote.speed.multiplyScalar(drag);
      mote.place.addScaledVector(mote.speed, seconds);
      mote.turn += mote.spin * seconds;
    }
    this.mesh.show(motes);
    if (motes.length === 0) {
      if (!this.playing) this.mesh.removeFromParent();
    } else if (!this.mesh.parent) this.node.world?.scene.add(this.mesh);
  }

  private emit(seconds: number): void {
    const { duration, rate = 0, burst = 0, loop } = this.data;
    if (this.time >= duration) return;
    this.owed += rate * seconds;
    const born = Math.floor(this.owed);
    this.owed -= born;
    if (born > 0) this.spawn(born);
    this.time += seconds;
    if (this.time < duration || !loop) return;
    this.time -= duration;
    this.owed += burst;
  }

  private spawn(count: number): void {
    const { data, node } = this;
    const middle = node.worldPosition;
    const turn = node.worldQuaternion;
    for (let i = 0; i < count && this.motes.length < this.mesh.room; i++) {
      const way = inCone(data.spread).applyQuaternion(turn);
      this.motes.push({
        place: inCone(180)
          .multiplyScalar((data.radius ?? 0) * Math.cbrt(Math.random()))
          .add(middle),
        speed: way.multiplyScalar(between(data.speed)),
        age: 0,
        life: between(data.life),
        size: between(data.size),
        color: Math.floor(Math.random() * data.colors.length),
        turn: data.spin ? Math.random() : 0,
        spin: data.spin ? between(data.spin) : 0,
      });
    }
  }
}

registerComponent('particles', Particles, {
  animate: (particles, seconds) => particles.advance(seconds),
});

const between = ([min, max]: readonly [number, number]): number => MathUtils.lerp(min, max, Math.random());

/** Any direction within so many degrees of straight up, all equally likely. */
function inCone(degrees: number): Vector3 {
  const height = MathUtils.lerp(Math.cos(MathUtils.degToRad(degrees)), 1, Math.random());
  const around = Math.random() * Math.PI * 2;
  const out = Math.sqrt(1 - height * height);
  return new Vector3(Math.cos(around) * out, height, Math.sin(around) * out);
}

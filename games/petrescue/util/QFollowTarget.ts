import { Animator, type Node3, Script, timer, Vector3 } from '#engine';
import { QGameConfig } from '../data/QGameConfig';

interface Footprint {
  position: Vector3;
  euler: Vector3;
}

/** Spacing of the trail. */
const RECORD_DISTANCE = 0.1;
/** A follower that waits unseen appears when its target is this far away. */
const APPEAR_DISTANCE = 0.6;
const SHOWN_SCALE = 5;

/** Walks in the footprints of its target: so rescued pets make a queue behind the player. */
export class QFollowTarget extends Script<Node3> {
  private target: Node3 | null = null;
  private trail: Footprint[] = [];
  /** It walks only while more footprints than this lie before it. */
  private stopCount = 6;
  private walking = false;
  private isActive = true;
  private isBreakFollow = false;
  private readonly lerpStartPos = new Vector3();
  private lerpProgress = 0;

  /** `active` false: unseen until the target has left. */
  setTarget(target: Node3 | null, active = true): void {
    this.target = target;
    this.isActive = active;
    this.stopCount = 6;
    if (target) this.isBreakFollow = false;
    this.trail = [];
  }

  /** A paused follower remembers where its target goes, and walks it all later. */
  breakFollow(pause: boolean): void {
    this.isBreakFollow = pause;
  }

  setStopCount(count = 6): void {
    this.stopCount = count;
  }

  override onUpdate(): void {
    const { target, owner } = this;
    if (!target) return;
    if (!this.isActive && owner.position.distanceTo(target.position) > APPEAR_DISTANCE) {
      owner.scale.setScalar(SHOWN_SCALE);
      this.isActive = true;
    }
    this.leaveReachedBehind();
    const last = this.trail.at(-1);
    if (!last || this.isBreakFollow || !this.isActive) {
      if (owner.position.distanceTo(target.position) > RECORD_DISTANCE) {
        // Waiting, it only needs to know each place once.
        if (!last || last.position.distanceTo(target.position) > RECORD_DISTANCE) this.record(target);
        this.startSegment();
      }
      return;
    }
    if (last.position.distanceTo(target.position) > RECORD_DISTANCE) this.record(target);
    if (this.trail.length > this.stopCount) this.walk(this.trail[0]);
    else this.stand(this.trail[0]);
  }

  private record(target: Node3): void {
    const { x, y, z } = target.euler;
    this.trail.push({ position: target.position.clone(), euler: new Vector3(x, y, z) });
  }

  private leaveReachedBehind(): void {
    while (this.trail[0] && this.owner.position.distanceTo(this.trail[0].position) < RECORD_DISTANCE) {
      this.trail.shift();
      this.startSegment();
    }
  }

  private startSegment(): void {
    this.lerpStartPos.copy(this.owner.position);
    this.lerpProgress = 0;
  }

  private walk({ position, euler }: Footprint): void {
    if (!this.walking) {
      this.walking = true;
      this.owner.get(Animator)?.play('walk');
    }
    this.owner.euler.copy(euler);
    this.lerpProgress += (timer.delta / 1000) * QGameConfig.PetFollowSpeed;
    const length = this.lerpStartPos.distanceTo(position);
    const share = length > 0 ? Math.min(1, this.lerpProgress / length) : 1;
    this.owner.position.lerpVectors(this.lerpStartPos, position, share);
  }

  private stand({ euler }: Footprint): void {
    this.startSegment();
    if (!this.walking) return;
    this.walking = false;
    this.owner.get(Animator)?.play('idle01');
    this.owner.euler.copy(euler);
  }
}

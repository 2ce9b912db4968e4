import { Animator, Ease, type Node3, stopTweens, timer, tween } from '#engine';
import { QFollowTarget } from '../util/QFollowTarget';
import { SHOWN_SCALE } from './QPlayer';

/** A pet that leaves stands for this long, and then shrinks for as long. */
const LEAVE_MS = 320;

/** One of the twelve, caged, free or in the queue behind the player. */
export class QPet {
  private follower: QFollowTarget | null = null;

  constructor(
    readonly sprite3D: Node3,
    /** In rescue order. */
    readonly petIndex: number,
  ) {
    sprite3D.scale.setScalar(SHOWN_SCALE);
  }

  /** `shown` false: appears only when its target has moved on. */
  setFollowTarget(target: Node3, shown = true): void {
    this.follower ??= this.sprite3D.addScript(QFollowTarget);
    this.follower.setTarget(target, shown);
  }

  get followTargetCtrl(): QFollowTarget | null {
    return this.follower;
  }

  setActive(on: boolean): void {
    stopTweens(this.sprite3D, 'scale');
    this.sprite3D.active = on;
    if (on) this.play('idle01');
  }

  play(animation: string): void {
    this.sprite3D.get(Animator)?.play(animation);
  }

  /** Jumps for joy, and then stands there as before. */
  rejoice(): void {
    this.play('birth');
    this.sprite3D.get(Animator)?.once('end', this.stand, this);
  }

  /** Nobody took it along: it hops once more, and is gone. */
  leave(onGone: () => void): void {
    this.play('gasp');
    const { sprite3D } = this;
    const onDone = () => {
      this.setActive(false);
      onGone();
    };
    tween(sprite3D, { scale: { x: 0, y: 0, z: 0 } }, LEAVE_MS, {
      delay: LEAVE_MS,
      ease: Ease.quadIn,
      onDone,
    });
  }

  private stand(): void {
    this.play('idle01');
  }

  reset(): void {
    timer.clear(this, this.rejoice);
    this.setActive(false);
    this.follower?.setTarget(null);
  }
}

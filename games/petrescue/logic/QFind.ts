import { Animator, type Node3, Particles } from '#engine';
import { attach } from './place';

/** Something to be found on a platform. There is one of its kind; it moves from platform to platform. */
class QFind {
  /** It stands on a platform now, perhaps unseen. */
  isActive = false;

  constructor(
    readonly sprite3D: Node3,
    private readonly clips: { closed: string; opening: string },
  ) {}

  create(place: Node3): void {
    this.isActive = true;
    this.sprite3D.active = true;
    attach(this.sprite3D, place);
    this.sprite3D.get(Animator)?.play(this.clips.closed);
  }

  open(): void {
    if (this.isActive) this.sprite3D.get(Animator)?.play(this.clips.opening);
  }

  /** Out of sight for a while, or back; what was never placed stays hidden. */
  showForTemp(on: boolean): void {
    this.sprite3D.active = on && this.isActive;
  }

  remove(): void {
    this.isActive = false;
    this.sprite3D.active = false;
  }
}

/** A chest: the prize dial waits in it. */
export class QBox extends QFind {
  constructor(sprite3D: Node3) {
    super(sprite3D, { closed: 'box_InGameIdle01', opening: 'box_InGameIdle02' });
  }

  override open(): void {
    super.open();
    if (this.isActive) this.sprite3D.find('ChestShine')?.get(Particles)?.play();
  }
}

export class QCage extends QFind {
  constructor(sprite3D: Node3) {
    super(sprite3D, { closed: 'cage_idle', opening: 'cage_die' });
  }
}

import { Animator, type Node3, Particles } from '#engine';
import { attach } from './place';

/** From the edge of the turf. Its cloth flies to the right, as the camera sees it. */
const FLAG_INSIDE = 0.14;
const FLAG_TURN = 135;

/** Something to be found on a platform. There is one of its kind; it moves from platform to platform. */
class QFind {
  /** It stands on a platform now, perhaps unseen. */
  isActive = false;

  constructor(
    readonly sprite3D: Node3,
    private readonly clips: { closed: string; opening: string; shine?: string },
  ) {}

  create(place: Node3): void {
    this.isActive = true;
    this.sprite3D.active = true;
    attach(this.sprite3D, place);
    this.sprite3D.get(Animator)?.play(this.clips.closed);
  }

  open(): void {
    if (!this.isActive) return;
    this.sprite3D.get(Animator)?.play(this.clips.opening);
    if (this.clips.shine) this.sprite3D.find(this.clips.shine)?.get(Particles)?.play();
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
    super(sprite3D, {
      closed: 'box_InGameIdle01',
      opening: 'box_InGameIdle02',
      shine: 'ChestShine',
    });
  }
}

export class QCage extends QFind {
  constructor(sprite3D: Node3) {
    super(sprite3D, { closed: 'cage_idle', opening: 'cage_die' });
  }
}

/** Flies where a region begins. */
export class QFlag extends QFind {
  constructor(sprite3D: Node3) {
    super(sprite3D, { closed: 'flag_wave', opening: 'flag_cheer', shine: 'FlagPaper' });
  }

  /** At the edge where no plank comes or goes: each of these platforms is reached and left the same way. */
  plant(platform: Node3, halfSize: number): void {
    this.create(platform);
    this.sprite3D.position.set(0, 0, FLAG_INSIDE - halfSize);
    this.sprite3D.euler.y = FLAG_TURN;
  }

  override open(): void {
    super.open();
    this.sprite3D.get(Animator)?.once('end', this.calmDown, this);
  }

  private calmDown(): void {
    this.sprite3D.get(Animator)?.play('flag_wave');
  }

  standsOn(platform: Node3): boolean {
    return this.isActive && this.sprite3D.parent === platform;
  }
}

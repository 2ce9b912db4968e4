import type { Node3, Vector3 } from '#engine';
import { lookAlong } from '../../player/rides/lookAlong';
import { NodeName } from '../../world/data/NodeName';

/** One eye: its beam, the flash where it ends, and smoke from the ground. */
export class LaserEye {
  private readonly beam: Node3 | null;
  private readonly flash: Node3 | null;
  private readonly smoke: Node3 | null;

  constructor(readonly node: Node3) {
    this.beam = node.child(NodeName.jiguang);
    this.flash = node.child('baoza');
    this.smoke = node.child('yan');
    this.open = false;
    if (this.flash) this.flash.active = false;
    if (this.smoke) this.smoke.active = false;
  }

  set open(on: boolean) {
    this.node.active = on;
  }

  /** The beam lies in front of the eye, and is one metre long by itself. */
  shine(end: Vector3, hits: boolean, onGround: boolean): void {
    const way = end.clone().sub(this.node.worldPosition);
    const length = way.length();
    this.node.worldQuaternion = lookAlong(way.normalize());
    this.beam?.scale.setX(length / this.node.worldScale.x);
    if (this.flash) {
      this.flash.active = hits;
      this.flash.worldPosition = end;
    }
    if (!this.smoke) return;
    this.smoke.active = onGround;
    if (onGround) this.smoke.worldPosition = end;
  }
}

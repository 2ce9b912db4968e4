import { Body, type Node3, Vector3, Walker } from '#engine';

/** Nothing in the town lies this deep. */
const LOWEST = -10;
/** It is put back this far above the ground. */
const DROP = 0.5;
/** More metres than anything covers in a tick. */
const MAX_STEP = 1;

/** Puts the deer or a ride that has fallen out of the world back where it last stood. */
export class FallRescue {
  private firmGround: Vector3;
  private readonly last = new Vector3();

  constructor(private readonly node: Node3) {
    this.firmGround = node.worldPosition;
  }

  /** Called every tick in which the node can fall. */
  update(stands: boolean): void {
    const { node } = this;
    const place = node.worldPosition;
    if (place.y >= LOWEST) {
      // A node that has just been put somewhere else still counts as standing.
      if (stands && place.distanceTo(this.last) < MAX_STEP) this.firmGround = place;
      this.last.copy(place);
      return;
    }
    node.get(Body)!.place(place.copy(this.firmGround).setY(this.firmGround.y + DROP));
    const walker = node.get(Walker);
    if (walker) walker.climb = 0;
  }
}

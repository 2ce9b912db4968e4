import { Body, type Node3, type Vector3, Walker } from '#engine';

/** Nothing in the town lies this deep. */
const LOWEST = -10;
/** It is put back this far above the ground. */
const DROP = 0.5;

/** Puts the deer or a ride that has fallen out of the world back where it last stood. */
export class FallRescue {
  private firmGround: Vector3;

  constructor(private readonly node: Node3) {
    this.firmGround = node.worldPosition;
  }

  /** Called every tick in which the node can fall. */
  update(stands: boolean): void {
    const { node } = this;
    const place = node.worldPosition;
    if (place.y >= LOWEST) {
      if (stands) this.firmGround = place;
      return;
    }
    node.get(Body)!.place(place.copy(this.firmGround).setY(this.firmGround.y + DROP));
    const walker = node.get(Walker);
    if (walker) walker.climb = 0;
  }
}

import { Body, type Node3, type Vector3, Walker } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';

/** Nothing in the town lies this deep. */
const LOWEST = -10;
/** Ground within this distance above or below the node is what it stands on; it is put back as far above it. */
const MARGIN = 0.5;
/** Ticks between two looks for the ground. */
const LOOK_EVERY = 15;
const GROUND = { group: LayerDefine.Ray, mask: LayerDefine.Plane };

/** Puts the deer or a ride that has fallen out of the world back where it last stood on the ground. */
export class FallRescue {
  private firmGround: Vector3;
  private ticks = 0;

  constructor(private readonly node: Node3) {
    this.firmGround = node.worldPosition;
  }

  /** Called every tick in which the node can fall. */
  update(): void {
    const { node } = this;
    const place = node.worldPosition;
    if (place.y < LOWEST) {
      node.get(Body)!.place(place.copy(this.firmGround).setY(this.firmGround.y + MARGIN));
      const walker = node.get(Walker);
      if (walker) walker.climb = 0;
    } else if (++this.ticks % LOOK_EVERY === 0) {
      const [above, below] = [MARGIN, -MARGIN].map((up) => place.clone().setY(place.y + up));
      this.firmGround = node.world!.physics.castRay(above!, below!, GROUND)?.point ?? this.firmGround;
    }
  }
}

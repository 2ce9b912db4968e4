import { type Node3, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';

const IN_THE_WAY = { group: LayerDefine.Ray, mask: LayerDefine.Build | LayerDefine.Car };
const CHEST_HEIGHT = 0.6;
/** How far it looks ahead, and how broad a thing it slips past (metres). */
const LOOK_AHEAD = 1.1;
const LOOK_ASIDE = 0.75;
/** How much of each step goes aside. */
const SWERVE = 0.9;
const [from, to, right] = [new Vector3(), new Vector3(), new Vector3()];

/** Whoever runs head-on into a lamp post or a trunk runs round it instead. `way` has length 1. */
export function slipPast(model: Node3, way: Vector3): void {
  const { physics } = model.world!;
  const isFree = (aside: number): boolean => {
    from.copy(model.worldPosition).addScaledVector(right, aside);
    from.y += CHEST_HEIGHT;
    return physics.castRay(from, to.copy(from).addScaledVector(way, LOOK_AHEAD), IN_THE_WAY) === null;
  };
  right.set(-way.z, 0, way.x);
  if (isFree(0)) return;
  const side = isFree(LOOK_ASIDE) ? 1 : isFree(-LOOK_ASIDE) ? -1 : 0;
  way.addScaledVector(right, side * SWERVE).normalize();
}

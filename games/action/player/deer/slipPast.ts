import { type Node3, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';

const IN_THE_WAY = { group: LayerDefine.Ray, mask: LayerDefine.Build | LayerDefine.Car };
const CHEST = 0.6;
/** How far it looks ahead, and how broad a thing it slips past (metres). */
const AHEAD = 1.1;
const ASIDE = 0.75;
/** How much of each step goes aside. */
const SWERVES = 0.9;
const [from, to, right] = [new Vector3(), new Vector3(), new Vector3()];

/** Whoever runs head-on into a lamp post or a trunk runs round it instead. `way` has length 1. */
export function slipPast(model: Node3, way: Vector3): void {
  const { physics } = model.world!;
  const isFree = (aside: number): boolean => {
    from.copy(model.worldPosition).addScaledVector(right, aside);
    from.y += CHEST;
    return physics.castRay(from, to.copy(from).addScaledVector(way, AHEAD), IN_THE_WAY) === null;
  };
  right.set(-way.z, 0, way.x);
  if (isFree(0)) return;
  const side = isFree(ASIDE) ? 1 : isFree(-ASIDE) ? -1 : 0;
  way.addScaledVector(right, side * SWERVES).normalize();
}

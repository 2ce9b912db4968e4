import { Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { floorBelow } from '../../world/entity/floorBelow';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

const ABOVE = 5;
const LOWEST = -10;
const GROUND = { group: LayerDefine.Ray, mask: LayerDefine.Plane };
/** So high above the ground somebody is on a roof; its floor is at most a step above the feet (metres). */
export const ROOF = 3;
const STEP = 0.5;
const [from, to] = [new Vector3(), new Vector3()];

/** How high somebody stands at a place: on the ground, or on the roof that the deer has put him on. Null where there is neither. */
export function groundAt(place: Vector3): number | null {
  const { x, y, z } = place;
  const hit = GlobalUnit.s3d.physics.castRay(from.set(x, y + ABOVE, z), to.set(x, LOWEST, z), GROUND);
  const ground = hit?.point.y ?? null;
  if (ground === null || y - ground < ROOF) return ground;
  return floorBelow(place, STEP)?.y ?? ground;
}

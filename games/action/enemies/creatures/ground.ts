import { Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

const ABOVE = 5;
const LOWEST = -10;
const GROUND = { group: LayerDefine.Ray, mask: LayerDefine.Plane };
const [from, to] = [new Vector3(), new Vector3()];

/** How high the ground is at a place; null where there is none. */
export function groundAt({ x, y, z }: Vector3): number | null {
  const hit = GlobalUnit.s3d.physics.castRay(from.set(x, y + ABOVE, z), to.set(x, LOWEST, z), GROUND);
  return hit?.point.y ?? null;
}

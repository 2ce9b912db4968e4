import { Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

const ABOVE = 5;
const LOWEST = -10;

/** How high the ground is at a place; null where there is none. */
export function groundAt({ x, y, z }: Vector3): number | null {
  const hit = GlobalUnit.s3d.physics.castRay(new Vector3(x, y + ABOVE, z), new Vector3(x, LOWEST, z), {
    group: LayerDefine.Ray,
    mask: LayerDefine.Plane,
  });
  return hit?.point.y ?? null;
}

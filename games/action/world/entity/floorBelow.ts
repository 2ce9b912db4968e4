import { Vector3 } from '#engine';
import { LayerDefine } from '../data/LayerDefine';
import { GlobalUnit } from '../scene/GlobalUnit';

const { Ray, Plane, Build, Car, Mecha } = LayerDefine;
/** What things can lie or stand on. */
const FLOORS = { group: Ray, mask: Plane | Build | Car | Mecha };
const LOWEST = -5;

/** What is below a place, or at most `above` metres over it. */
export function floorBelow({ x, y, z }: Vector3, above: number): Vector3 | null {
  const { physics } = GlobalUnit.s3d;
  return physics.castRay(new Vector3(x, y + above, z), new Vector3(x, LOWEST, z), FLOORS)?.point ?? null;
}

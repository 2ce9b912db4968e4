import type { Vector3 } from '#engine';
import { LayerDefine } from '../data/LayerDefine';
import { GlobalUnit } from '../scene/GlobalUnit';

const { Build, Car, Monster, People, Ray } = LayerDefine;
const OBSTACLES = { group: Ray, mask: Build | Car | Monster | People };

/**
 * Returns where a shot starts: at the muzzle, or at that height inside the shooter when the muzzle has sunk into
 * something. A bullet doesn't hit what it starts in.
 */
export function shotStart(muzzle: Vector3, shooter: Vector3): Vector3 {
  const inside = shooter.clone().setY(muzzle.y);
  return GlobalUnit.s3d.physics.castRay(inside, muzzle, OBSTACLES) ? inside : muzzle;
}

import type { Vector3 } from '#engine';
import { findPerch } from '../../player/neck/findPerch';
import { LayerDefine } from '../../world/data/LayerDefine';
import { entityOf } from '../../world/entity/owners';
import type { IBuild } from '../../world/entity/roles';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

const SIGHT = { group: LayerDefine.Ray, mask: LayerDefine.Build | LayerDefine.Car };
/** Metres from the deer to the wall. */
const NEAREST = 5;
const FARTHEST = 34;
/** Heights in metres: of the camera above the deer's feet, and of the points tried on each house. */
const EYE = 1.5;
const HEIGHTS = [3, 4.5, 6, 7.5, 9, 11, 13, 15];
/** A roof is at least this far above the deer, and at most this far above the point that the neck is thrown at. */
const MIN_CLIMB = 2.5;
const MAX_BELOW_ROOF = 3.5;
/** From this little below the ridge, one sees over it. */
const MAX_BELOW_TOP = 0.7;
const ABOVE_ALL = 50;

/** The height of the roof on which the deer lands when it throws its neck at this point; null if it gets onto none. */
export function roofHeight(from: Vector3, point: Vector3): number | null {
  const way = point.clone().sub(from).setY(0).normalize();
  const perch = findPerch(GlobalUnit.s3d.physics, point, way, from);
  return perch && perch.place.y > from.y + MIN_CLIMB ? perch.place.y : null;
}

/**
 * A point in plain sight, just below a roof that the neck can carry the deer onto: of the nearest house on whose ridge or flat
 * top it would land, so that it has a view, or else of the nearest house.
 */
export function findRoof(from: Vector3, houses: readonly IBuild[]): Vector3 | null {
  const distanceTo = (house: IBuild): number => house.pos().distanceTo(from);
  const near = houses.filter((house) => house.displayObject && distanceTo(house) < FARTHEST);
  let nearest: Vector3 | null = null;
  for (const house of near.sort((a, b) => distanceTo(a) - distanceTo(b))) {
    const aim = aimAt(house, from);
    if (aim && aim.roof > topOf(house) - MAX_BELOW_TOP) return aim.point;
    nearest ??= aim?.point ?? null;
  }
  return nearest;
}

function aimAt(house: IBuild, from: Vector3): { point: Vector3; roof: number } | null {
  const eye = from.clone().setY(from.y + EYE);
  for (const height of HEIGHTS) {
    const hit = GlobalUnit.s3d.physics.castRay(eye, house.pos().setY(house.pos().y + height), SIGHT);
    if (!hit || entityOf(hit.collider) !== house) continue;
    const { point } = hit;
    if (Math.hypot(point.x - from.x, point.z - from.z) < NEAREST) continue;
    const roof = roofHeight(from, point);
    if (roof !== null && roof - point.y < MAX_BELOW_ROOF) return { point: point.clone(), roof };
  }
  return null;
}

function topOf(house: IBuild): number {
  const foot = house.pos();
  return GlobalUnit.s3d.physics.castRay(foot.clone().setY(ABOVE_ALL), foot, SIGHT)?.point.y ?? foot.y;
}

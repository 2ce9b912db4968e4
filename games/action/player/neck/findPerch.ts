import type { Physics, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';

const GROUND = { group: LayerDefine.Ray, mask: LayerDefine.Build | LayerDefine.Plane };
/** How far above what the head has caught a roof's edge may be; and when it was thrown straight up along a wall. */
const EDGE_ABOVE = 4.5;
const STEEP_EDGE_ABOVE = 6;
/** … and how far behind it a place to lie. */
const BEHIND = [0.7, 1.3, 2, 2.8, 0] as const;
/** What it has caught may lie this much above the place behind it: a parapet. */
const EDGE_BELOW = 1.4;
/** Upward part of the normal: the steepest roofs that hold the deer, and those on which it lies well. */
const MIN_NORMAL = 0.62;
const FLAT_NORMAL = 0.9;
/** Lower than this above the deer it is no roof, unless somebody has built it. */
const MIN_HEIGHT = 1;
/** Room for a deer that lies there. */
const ROOM = [0.6, 0.6, 0.6] as const;
const LIE_HEIGHT = 0.2;

/** Where the body can lie when the head has caught a roof, or a wall below its edge. `way`: from the deer, along the ground. */
export function findPerch(physics: Physics, caught: Vector3, way: Vector3, from: Vector3): Vector3 | null {
  let best: Vector3 | null = null;
  let flattest = 0;
  const steep = Math.max(0, caught.y - from.y) / caught.distanceTo(from);
  const above = EDGE_ABOVE + STEEP_EDGE_ABOVE * steep;
  for (const behind of BEHIND) {
    const spot = caught.clone().addScaledVector(way, behind);
    const hit = physics.castRay(
      spot.clone().setY(caught.y + above),
      spot.setY(caught.y - EDGE_BELOW),
      GROUND,
    );
    if (!hit || hit.normal.y < MIN_NORMAL || hit.normal.y < flattest + 0.05) continue;
    const { point, collider } = hit;
    if (collider.group !== LayerDefine.Build && point.y < from.y + MIN_HEIGHT) continue;
    const room = point.clone().setY(point.y + 1);
    if (physics.sweepBox([...ROOM], room, room.clone().setY(room.y + 0.1), GROUND)) continue;
    best = point.setY(point.y + LIE_HEIGHT);
    flattest = hit.normal.y;
    if (flattest > FLAT_NORMAL) break;
  }
  return best;
}

import { type Hit, type Physics, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { entityOf } from '../../world/entity/owners';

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
/** Metres along the ground: so far up the slope it looks for a ridge, in such steps. */
const TO_RIDGE = 1.5;
const RIDGE_STEP = 0.15;
/** The roof there is no further above or below. */
const ROOF_RISE = 2.5;
const UP = new Vector3(0, 1, 0);
/** A terrace or gallery is looked for this far in front of what the head has caught, and at most this far below. */
const IN_FRONT = [1.2, 2, 2.8, 3.6, 4.4] as const;
const TERRACE_BELOW = 14;
/** Lower than this above the deer it is a plinth or a doorstep. */
const MIN_TERRACE_HEIGHT = 2.5;

/** A place to lie on. */
export interface Perch {
  readonly place: Vector3;
  /** Away from its slope. */
  readonly normal: Vector3;
}

/** Where the body can lie when the head has caught a roof, or a wall below its edge. `way`: from the deer, along the ground. */
export function findPerch(physics: Physics, caught: Vector3, way: Vector3, from: Vector3): Perch | null {
  let best: Perch | null = null;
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
    if (!hasRoom(physics, point)) continue;
    best = ridgeAbove(physics, hit) ?? perchOn(hit);
    flattest = hit.normal.y;
    if (flattest > FLAT_NORMAL) break;
  }
  return best ?? terraceBelow(physics, caught, way, from);
}

/** The flat top of the same building at the foot of a spire or a high wall. */
function terraceBelow(physics: Physics, caught: Vector3, way: Vector3, from: Vector3): Perch | null {
  const held = physics.castRay(caught.clone().sub(way), caught.clone().add(way), GROUND);
  const building = held && entityOf(held.collider);
  if (!building) return null;
  for (const before of IN_FRONT) {
    const spot = caught.clone().addScaledVector(way, -before);
    const hit = physics.castRay(spot, spot.clone().setY(caught.y - TERRACE_BELOW), GROUND);
    if (!hit || hit.normal.y < FLAT_NORMAL || entityOf(hit.collider) !== building) continue;
    const { point } = hit;
    if (point.y > from.y + MIN_TERRACE_HEIGHT && hasRoom(physics, point)) return perchOn(hit);
  }
  return null;
}

/** Near the ridge it lies on top of it, where one sees it from both sides. */
function ridgeAbove(physics: Physics, { point, normal }: Hit): Perch | null {
  if (normal.y > FLAT_NORMAL) return null;
  const uphill = normal.clone().setY(0).negate().normalize();
  let top = point;
  for (let way = RIDGE_STEP; way <= TO_RIDGE; way += RIDGE_STEP) {
    const spot = point.clone().addScaledVector(uphill, way);
    const hit = physics.castRay(spot.clone().setY(spot.y + ROOF_RISE), spot.setY(spot.y - ROOF_RISE), GROUND);
    if (!hit || hit.point.y < top.y) return { place: top.clone().setY(top.y + LIE_HEIGHT), normal: UP };
    top = hit.point;
  }
  return null;
}

const perchOn = ({ point, normal }: Hit): Perch => ({
  place: point.clone().addScaledVector(normal, LIE_HEIGHT),
  normal,
});

function hasRoom(physics: Physics, floor: Vector3): boolean {
  const room = floor.clone().setY(floor.y + 1);
  return !physics.sweepBox([...ROOM], room, room.clone().setY(room.y + 0.1), GROUND);
}

import type { Node3, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { houseBetween } from '../../world/streets/houseBetween';
import { Streets } from '../../world/streets/Streets';

/** Nearer than this (metres) one sees for oneself how to get there. */
const NEAR = 20;
/** From a corner at one's feet the street leads on. */
const REACHED = 8;
/** No water is narrower (metres). */
const GLANCE = 6;
const FLOOR = { group: LayerDefine.Ray, mask: LayerDefine.Plane };

/** When houses hide the goal, or a river lies before it: the last corner on the way there that can be walked to from here. */
export function nextCorner(from: Vector3, goal: Node3): Vector3 | null {
  const to = goal.worldPosition;
  if (from.distanceTo(to) < NEAR || isOpen(from, to, goal)) return null;
  let corner = Streets.instance.enter(from);
  let next = corner;
  while (next && isOpen(from, next.position)) {
    corner = next;
    next = Streets.instance.next(next, to);
  }
  const isHere = corner && corner.position.distanceTo(from) < REACHED;
  return (isHere ? next : corner)?.position ?? null;
}

/** The goal may itself be a house. */
function isOpen(from: Vector3, to: Vector3, goal?: Node3): boolean {
  const house = houseBetween(from, to);
  return (!house || house.displayObject === goal) && !waterBetween(from, to);
}

function waterBetween(from: Vector3, to: Vector3): boolean {
  const glances = Math.floor(from.distanceTo(to) / GLANCE);
  for (let i = 1; i < glances; i++) {
    const above = from
      .clone()
      .lerp(to, i / glances)
      .setY(2);
    const floor = GlobalUnit.s3d.physics.castRay(above, above.clone().setY(-10), FLOOR);
    if (floor?.node.name.includes(NodeName.swim)) return true;
  }
  return false;
}

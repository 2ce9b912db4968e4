import type { Node3, Vector3 } from '#engine';
import { houseBetween } from '../../world/streets/houseBetween';
import { Streets } from '../../world/streets/Streets';

/** Nearer than this (metres) one sees for oneself how to get there. */
const NEAR = 20;
/** A corner at one's feet leads no further. */
const REACHED = 8;

/** When houses hide the goal: the last corner on the way there that can be seen from here. */
export function nextCorner(from: Vector3, goal: Node3): Vector3 | null {
  const to = goal.worldPosition;
  if (from.distanceTo(to) < NEAR || isOpen(from, to, goal)) return null;
  let corner = Streets.instance.enter(from);
  for (let next = corner; next && !houseBetween(from, next.position); ) {
    corner = next;
    next = Streets.instance.next(next, to);
  }
  return corner && corner.position.distanceTo(from) > REACHED ? corner.position : null;
}

/** The goal may itself be a house. */
function isOpen(from: Vector3, to: Vector3, goal: Node3): boolean {
  const house = houseBetween(from, to);
  return !house || house.displayObject === goal;
}

import { type Body, type Node3, Vector3 } from '#engine';

/** Leaning further than this (radians) it is set upright: how fast for each radian, and at most (radians a second). */
const MAX_LEAN = 0.2;
const TURN_RATE = 6;
const MAX_TURN_SPEED = 4;
const UP = new Vector3(0, 1, 0);

/** A tick of getting back on its wheels. Whoever drives is thrown about, but never left lying on the side. */
export function setUpright(ride: Node3, body: Body): void {
  const up = UP.clone().applyQuaternion(ride.worldQuaternion);
  const lean = up.angleTo(UP) - MAX_LEAN;
  if (lean <= 0) return;
  const axis = up.cross(UP);
  // On its roof, any way round will do.
  if (axis.lengthSq() < 1e-4) axis.copy(ride.forward);
  const spin = axis.setLength(Math.min(MAX_TURN_SPEED, lean * TURN_RATE));
  body.angularVelocity = spin.setY(body.angularVelocity.y);
}

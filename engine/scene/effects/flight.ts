import type { Vector3 } from 'three';
import type { Piece } from './Piece';
import type { Layer } from './recipe';

/** Where an effect is, where it points, where it ends, how large it is. */
export interface Pose {
  place: Vector3;
  aim: Vector3;
  to: Vector3;
  size: number;
}

/** Just above the ground, or half of a lying piece would be in it. */
const ABOVE_GROUND = 0.04;

/** Puts `into` where a piece is after `seconds`. Returns for how many of them it has moved: what lies, turns no more. */
export function fly(
  into: Vector3,
  { place, aim, to, size }: Pose,
  layer: Layer,
  piece: Piece,
  seconds: number,
): number {
  const { drag = 0, gravity = 0, bounce = 0, radius = 0, lift = 0, ahead = 0, span } = layer;
  const { way, speed } = piece;
  if (span) {
    const middle = span === 1 ? 0.5 : Math.min(1 - span / 2, span / 2 + seconds / layer.life[1]);
    into.lerpVectors(place, to, middle);
    return seconds;
  }
  into
    .copy(place)
    .addScaledVector(way, radius * size)
    .addScaledVector(aim, ahead * size);
  into.y += lift * size;
  if (bounce) return jump(into, place.y, layer, piece, seconds);
  const far = drag ? (1 - Math.exp(-drag * seconds)) / drag : seconds;
  into.addScaledVector(way, speed * far);
  into.y -= drag ? (gravity / drag) * (seconds - far) : 0.5 * gravity * seconds * seconds;
  return seconds;
}

/** From jump to jump; each one is lower and slower. */
function jump(
  into: Vector3,
  floor: number,
  { gravity = 0, bounce = 0 }: Layer,
  { way, speed }: Piece,
  seconds: number,
): number {
  let height = into.y - floor;
  let rise = way.y * speed;
  let run = speed;
  let left = seconds;
  let moved = 0;
  for (let jumps = 0; ; jumps++) {
    const air = (rise + Math.sqrt(Math.max(0, rise * rise + 2 * gravity * Math.max(0, height)))) / gravity;
    const now = Math.min(left, air);
    into.x += way.x * run * now;
    into.z += way.z * run * now;
    moved += now;
    if (left <= air) {
      into.y = floor + height + rise * now - 0.5 * gravity * now * now + ABOVE_GROUND;
      return moved;
    }
    left -= air;
    if (jumps === bounce) {
      into.y = floor + ABOVE_GROUND;
      return moved;
    }
    rise = (gravity * air - rise) * 0.45;
    height = 0;
    run *= 0.6;
  }
}

import { MathUtils, type Vector3 } from '#engine';
import { GlobalUnit } from '../scene/GlobalUnit';

/** Metres from the eye between which an effect is as large as it was drawn. */
const FULL_FROM = 6.5;
const FULL_TO = 22;
const MIN_SIZE = 0.35;
const MAX_SIZE = 3;

/**
 * In a scuffle the eye is two metres away: a puff that reads well across the street would hide both sides. And a shot that
 * meets something up in the sky should still be seen to do so.
 */
export function sizeAt(place: Vector3): number {
  const away = place.distanceTo(GlobalUnit.camera.node.worldPosition);
  return MathUtils.clamp(
    away < FULL_FROM ? away / FULL_FROM : away / FULL_TO,
    away < FULL_FROM ? MIN_SIZE : 1,
    MAX_SIZE,
  );
}

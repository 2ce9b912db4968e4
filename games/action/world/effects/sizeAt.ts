import { MathUtils, type Vector3 } from '#engine';
import { GlobalUnit } from '../scene/GlobalUnit';

/** Metres from the eye at which an effect is as large as it was drawn. */
const FULL = 6.5;
const LEAST = 0.35;

/** In a scuffle the eye is two metres away: a puff that reads well across the street would hide both sides. */
export const sizeAt = (place: Vector3): number =>
  MathUtils.clamp(place.distanceTo(GlobalUnit.camera.node.worldPosition) / FULL, LEAST, 1);

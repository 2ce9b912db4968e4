import type { Vector3 } from '#engine';
import { EEffectType } from '../data/enums';
import { EffectManager } from './EffectManager';

/** Height of the water, everywhere in town. */
const SURFACE = -2.6;

/** Hooves come down on the bed; what one sees of it happens on the surface above. */
export function splash(hoof: Vector3): void {
  if (hoof.y < SURFACE)
    void EffectManager.instance.PlayEffectById(EEffectType.ptRunSwimEf, 2, hoof.setY(SURFACE));
}

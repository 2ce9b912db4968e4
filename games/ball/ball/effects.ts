import { type Node3, timer, type Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';

/** Longer than any of them plays. */
const LIFE_MS = 4000;

/** Plays a copy of an effect from the model library at a place in the scene. */
export function showEffect(name: string, place: Vector3): void {
  const effect: Node3 | undefined = GameGlobals.models?.node(name)?.clone(GameGlobals.curScene?.root);
  if (!effect) return;
  effect.worldPosition = place;
  timer.once(LIFE_MS, effect, effect.destroy);
}

export function showHit(place: Vector3): void {
  showEffect(`FX_E${GameGlobals.RandomInt(3, 6)}`, place);
}

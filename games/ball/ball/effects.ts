import { type Node3, timer, type Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';

/** Longer than any effect plays. */
const LIFE_MS = 4000;

/** Those that have played out, by name, ready for the next time. They belong to their scene and end with it. */
let idle: { scene: object | null; effects: Map<string, Node3[]> } = { scene: null, effects: new Map() };

/** Plays an effect from the model library at a place in the scene. */
export function showEffect(name: string, place: Vector3): void {
  const scene = GameGlobals.curScene;
  if (idle.scene !== scene) idle = { scene, effects: new Map() };
  const effect = idle.effects.get(name)?.pop() ?? GameGlobals.models?.node(name)?.clone(scene?.root);
  if (!effect) return;
  effect.worldPosition = place;
  effect.active = true;
  timer.once(LIFE_MS, effect, putAway, name, effect);
}

function putAway(name: string, effect: Node3): void {
  effect.active = false;
  idle.effects.set(name, [...(idle.effects.get(name) ?? []), effect]);
}

export function showHit(place: Vector3): void {
  showEffect(`FX_E${GameGlobals.RandomInt(3, 6)}`, place);
}

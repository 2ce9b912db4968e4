import { Ease, type Node3, timer, tween } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { above } from './collectCoin';
import { showEffect } from './effects';

/** How much brighter than painted it flashes, and for how long. */
const FLASH_TINT = 4;
const FLASH_MS = 260;
/** The hoop swells to this scale, and swings back. */
const SWING_SCALE = 1.3;
const SWING_MS = 700;
/** Height of the hoop's middle above the road. */
const MIDDLE_HEIGHT = 1.5;

/** The ball rolls through a hoop: it lights up, swells and throws stars. The hoop itself is the trigger's only child. */
export function lightHoop(trigger: Node3): void {
  const hoop = trigger.children[0];
  showEffect('FX_Hoop', above(trigger, MIDDLE_HEIGHT));
  GameGlobals.PlaySound('hoop');
  hoop.tint(FLASH_TINT);
  timer.once(FLASH_MS, hoop, goOut, hoop);
  hoop.scale.set(SWING_SCALE, SWING_SCALE, 1);
  tween(hoop, { scale: { x: 1, y: 1 } }, SWING_MS, { ease: Ease.elasticOut });
}

function goOut(hoop: Node3): void {
  hoop.tint(1);
}

import { Ease, type Node3, timer, tween } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { above } from './collectCoin';
import { showEffect } from './effects';

/** How much brighter than painted it flashes. */
const FLASH_TINT = 3;
/** It swells to this scale, and is gone this soon: the camera is about to look at the ball through it. */
const SWELL_SCALE = 1.2;
const SHRINK_MS = 170;
/** It is put back once the ball is this many metres away, which is behind the camera. */
const OUT_OF_SIGHT = 10;
const CHECK_MS = 500;
/** Height of the hoop's middle above the road. */
const MIDDLE_HEIGHT = 1.5;

/** The ball rolls through a hoop: it flashes, throws stars and shrinks away. The hoop itself is the trigger's only child. */
export function lightHoop(trigger: Node3, ball: Node3): void {
  const hoop = trigger.children[0];
  if (!hoop.active) return;
  showEffect('FX_Hoop', above(trigger, MIDDLE_HEIGHT));
  GameGlobals.PlaySound('hoop');
  hoop.tint(FLASH_TINT);
  hoop.scale.setScalar(SWELL_SCALE);
  const onDone = (): void => {
    hoop.tint(1);
    hoop.active = false;
    timer.loop(CHECK_MS, hoop, restore, hoop, ball);
  };
  tween(hoop, { scale: { x: 0, y: 0, z: 0 } }, SHRINK_MS, { ease: Ease.quadIn, onDone });
}

/** For the next try, after a fall. */
function restore(hoop: Node3, ball: Node3): void {
  if (hoop.worldPosition.distanceTo(ball.worldPosition) < OUT_OF_SIGHT) return;
  timer.clear(hoop, restore);
  hoop.scale.setScalar(1);
  hoop.active = true;
}

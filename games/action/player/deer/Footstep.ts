import { type Node3, Script } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';

const QUIET = 0.2;

/** Clips call `foot` where a hoof comes down. */
export class Footstep extends Script<Node3> {
  foot(): void {
    AudioManager.instance.playSound(ESoundName.footStep + MathEx.RandomInt(1, 5), 1, undefined, 0, QUIET);
  }
}

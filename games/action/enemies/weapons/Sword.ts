import type { Node3 } from '#engine';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { Weapon } from './Weapon';

/** For the wild deer's hand. */
export class Sword extends Weapon {
  catch(_hand: Node3): void {
    AudioManager.instance.playSound(ESoundName.pickSword);
  }

  putDowned(): void {}
}

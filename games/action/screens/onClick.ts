import type { Node, Touch } from '#engine';
import { AudioManager } from '../world/sound/AudioManager';
import { ESoundName } from '../world/sound/ESoundName';

/** Every button of the menus is heard. */
export function onClick(button: Node, action: (touch: Touch) => void): void {
  button.on('click', (touch) => {
    AudioManager.instance.playSound(ESoundName.button);
    action(touch);
  });
}

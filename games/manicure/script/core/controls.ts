import type { Node } from '#engine';
import { SoundName } from '../../names';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';

/** Binds a button: it clicks audibly, then acts. What lies below isn't told. */
export function onClick(button: Node, action: () => void): void {
  bind(button, 'click', action);
}

/** The same, for buttons that act when they are touched. */
export function onPress(button: Node, action: () => void): void {
  bind(button, 'press', action);
}

function bind(button: Node, event: 'click' | 'press', action: () => void): void {
  button.on(event, (touch) => {
    touch?.stop();
    AudioVibrateManager.inst.playSound(SoundName.button);
    action();
  });
}

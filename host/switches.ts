/** The hall's music, sound and vibration switches, shared by all games. */
export interface Switches {
  music: boolean;
  sound: boolean;
  vibrate: boolean;
}

const KEY = 'phone.switches';
const listeners: (() => void)[] = [];

export const switches: Switches = { music: true, sound: true, vibrate: true };
readSwitches(localStorage.getItem(KEY) ?? '');

/** Takes the switches from the text that games exchange with the hall. */
export function readSwitches(text: string): void {
  try {
    const { music, sound, vibrate } = JSON.parse(text);
    Object.assign(switches, { music: !!music, sound: !!sound, vibrate: !!vibrate });
  } catch {
    return;
  }
  localStorage.setItem(KEY, switchesText());
  for (const listener of listeners) listener();
}

export const switchesText = (): string => JSON.stringify(switches);

export function onSwitches(listener: () => void): void {
  listeners.push(listener);
  listener();
}

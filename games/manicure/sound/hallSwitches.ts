import { type AudioInfo, PlatformT, quvoSdk } from '#sdk';
import { AudioOption } from '../names';
import { AudioVibrateManager } from './AudioVibrateManager';

type Switch = AudioOption.Sound_Mute | AudioOption.Music_Mute | AudioOption.Vibrator;

/** Switches that the player has used here: a late answer of the hall must not undo that. */
const used = new Set<Switch>();

const isOn = (option: Switch): boolean => {
  const state = AudioVibrateManager.inst.getState(option);
  return option === AudioOption.Vibrator ? state !== 0 : state === 0;
};

/** Takes over the hall's music, sound and vibration, when it tells them. Nobody waits for that. */
export function followHall(onChange?: () => void): void {
  void PlatformT.geth5Data((info) => {
    if (!info) return;
    follow(AudioOption.Sound_Mute, info.sound);
    follow(AudioOption.Music_Mute, info.music);
    follow(AudioOption.Vibrator, info.vibrate);
    onChange?.();
  });
}

function follow(option: Switch, on: boolean): void {
  if (!used.has(option) && isOn(option) !== on) AudioVibrateManager.inst.update(option);
}

/** The player turns a switch over. */
export function turnSwitch(option: Switch): void {
  used.add(option);
  AudioVibrateManager.inst.update(option);
  updateH5Data();
}

/** Tells the hall all three switches. */
function updateH5Data(): void {
  const info: AudioInfo = {
    music: isOn(AudioOption.Music_Mute),
    sound: isOn(AudioOption.Sound_Mute),
    vibrate: isOn(AudioOption.Vibrator),
  };
  quvoSdk.updateStatusInfo(JSON.stringify(info));
}

import { type Toggle, timer } from '#engine';
import { PlatformT } from '#sdk';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { GameData } from '../../world/data/GameData';
import { AudioManager } from '../../world/sound/AudioManager';
import { onClick } from '../onClick';

interface Switches {
  m_musicBtn: Toggle;
  m_soundBtn: Toggle;
  m_shakeBtn: Toggle;
}

/** Music, sound and vibration: kept by the game, and told to the phone's hall, which has the same three. */
export function connectSwitches(
  { m_musicBtn: music, m_soundBtn: sound, m_shakeBtn: shake }: Switches,
  inMenus: boolean,
): void {
  const saved = CommonSaveData.instance;
  const audio = AudioManager.instance;
  const connect = (
    toggle: Toggle,
    name: 'isMusicOn' | 'isSoundOn' | 'isShakeOn',
    apply: (on: boolean) => void,
  ): void => {
    const show = (): void => {
      if (toggle.selected !== saved[name]) toggle.selected = saved[name];
    };
    show();
    timer.everyFrame(toggle, show); // the hall may answer late
    onClick(toggle, () => {
      apply(toggle.selected);
      GameData.SaveToDisk();
      PlatformT.updateH5Data(saved.isMusicOn, saved.isSoundOn, saved.isShakeOn);
    });
  };
  connect(music, 'isMusicOn', (on) => audio.setMusicOpen(on, inMenus));
  connect(sound, 'isSoundOn', (on) => audio.setSoundOpen(on));
  connect(shake, 'isShakeOn', (on) => audio.setShakeOpen(on));
}

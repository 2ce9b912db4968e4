import { Ease, type Image, type Node, Screen, tween } from '#engine';
import { quvoSdk } from '#sdk';
import { AudioVibrateManager } from '../../AudioVibrateManager';
import { followHall, turnSwitch } from '../../hallSwitches';
import { AudioOption } from '../../names';
import { onClick } from './controls';

const TWEEN_MS = 250;

/** Music, sounds and vibration, in step with the hall. */
export class SettingView extends Screen {
  declare bg: Node;
  declare closeBtn: Node;
  declare music: Image;
  declare sound: Image;
  declare shake: Image;

  override onOpened(): void {
    quvoSdk.showSpot(2);
    onClick(this.music, () => this.turn(AudioOption.Music_Mute));
    onClick(this.sound, () => this.turn(AudioOption.Sound_Mute));
    onClick(this.shake, () => this.turn(AudioOption.Vibrator));
    onClick(this.closeBtn, () => this.onClose());
    this.initView();
    followHall(() => {
      if (!this.destroyed) this.initView();
    });
    this.viewTween(0, 1);
  }

  private turn(option: Parameters<typeof turnSwitch>[0]): void {
    turnSwitch(option);
    this.initView();
  }

  private initView(): void {
    const state = (option: AudioOption) => AudioVibrateManager.inst.getState(option);
    this.music.skin = state(AudioOption.Music_Mute) ? 'com/music_02.png' : 'com/music.png';
    this.sound.skin = state(AudioOption.Sound_Mute) ? 'com/sound_02.png' : 'com/sound.png';
    this.shake.skin = state(AudioOption.Vibrator) ? 'com/shake.png' : 'com/shake_02.png';
  }

  private viewTween(from: number, to: number, onDone?: () => void): void {
    Object.assign(this.bg, { scaleX: from, scaleY: from });
    tween(this.bg, { scaleX: to, scaleY: to }, TWEEN_MS, { ease: Ease.backInOut, onDone });
  }

  private onClose(): void {
    this.viewTween(1, 0, () => this.close());
  }
}

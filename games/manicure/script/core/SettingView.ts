import { Ease, type Image, type Node, Screen, tween } from '#engine';
import { quvoSdk, SpotMoment } from '#sdk';
import { AudioOption } from '../../names';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';
import { followHall, turnSwitch } from '../../sound/hallSwitches';
import { onClick } from './controls';

const TWEEN_MS = 250;

const stateOf = (option: AudioOption): number => AudioVibrateManager.inst.getState(option);

/** Music, sounds and vibration, in step with the hall. */
export class SettingView extends Screen {
  declare bg: Node;
  declare closeBtn: Node;
  declare music: Image;
  declare sound: Image;
  declare shake: Image;

  override onOpened(): void {
    quvoSdk.showSpot(SpotMoment.pause);
    onClick(this.music, () => this.onMusic());
    onClick(this.sound, () => this.onSound());
    onClick(this.shake, () => this.onShake());
    onClick(this.closeBtn, () => this.onClose());
    this.initView();
    followHall(() => {
      if (!this.destroyed) this.initView();
    });
    void this.viewTween();
  }

  private onMusic(): void {
    turnSwitch(AudioOption.Music_Mute);
    this.updateMusic();
  }

  private onSound(): void {
    turnSwitch(AudioOption.Sound_Mute);
    this.updateSound();
  }

  private onShake(): void {
    turnSwitch(AudioOption.Vibrator);
    this.updateShake();
  }

  private initView(): void {
    this.updateMusic();
    this.updateSound();
    this.updateShake();
  }

  private updateMusic(): void {
    this.music.skin = stateOf(AudioOption.Music_Mute) ? 'com/music_02.png' : 'com/music.png';
  }

  private updateSound(): void {
    this.sound.skin = stateOf(AudioOption.Sound_Mute) ? 'com/sound_02.png' : 'com/sound.png';
  }

  private updateShake(): void {
    this.shake.skin = stateOf(AudioOption.Vibrator) ? 'com/shake.png' : 'com/shake_02.png';
  }

  /** The panel grows or shrinks. */
  private viewTween(opening = true): Promise<void> {
    const [from, to] = opening ? [0, 1] : [1, 0];
    Object.assign(this.bg, { scaleX: from, scaleY: from });
    return new Promise((done) => {
      tween(this.bg, { scaleX: to, scaleY: to }, TWEEN_MS, { ease: Ease.backInOut, onDone: () => done() });
    });
  }

  private onClose(): void {
    void this.viewTween(false).then(() => this.close());
  }
}

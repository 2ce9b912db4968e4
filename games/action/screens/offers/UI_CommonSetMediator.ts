import { UI_CommonSet } from '../../framework/bindings/commonViews';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { onClick } from '../onClick';
import { OfferMediator } from './OfferMediator';

export interface SetOpenData {
  /** The switch is saved; whoever opened the screen makes it count. */
  onToggleChange?: () => void;
  onClose?: () => void;
}

/** Music and vibration. */
export class UI_CommonSetMediator extends OfferMediator<UI_CommonSet, SetOpenData> {
  static readonly instance = new UI_CommonSetMediator();
  protected readonly _classDefine = UI_CommonSet;
  protected readonly hint = null;
  protected readonly defaults: SetOpenData = {};

  protected override _OnShow(): void {
    super._OnShow();
    const { m_toggle_music: music, m_toggle_shake: shake, m_btn_close: close } = this.ui.m_view;
    onClick(music, () => this.flip('isMusicOn'));
    onClick(shake, () => this.flip('isShakeOn'));
    onClick(close, () => {
      this.Hide();
      this.data.onClose?.();
    });
    this._UpdateUI();
  }

  private _UpdateUI(): void {
    const { m_toggle_music: music, m_toggle_shake: shake } = this.ui.m_view;
    const { isMusicOn, isShakeOn } = CommonSaveData.instance;
    music.m_c1.index = isMusicOn ? 1 : 0;
    shake.m_c1.index = isShakeOn ? 1 : 0;
  }

  private flip(name: 'isMusicOn' | 'isShakeOn'): void {
    const record = CommonSaveData.instance;
    record[name] = !record[name];
    this._UpdateUI();
    CommonSaveData.SaveToDisk();
    this.data.onToggleChange?.();
  }
}

/*
 * Closes on its button and then calls the callback it was opened with, if there was one.
 */
import { UI_FakeInterstital } from '../bindings/overlayViews';
import type { CallBack } from '../platforms/IPlatform';
import { Overlay } from './Overlay';

/** Instead of an interstitial. */
export class UI_FakeInterstitalMediator extends Overlay<UI_FakeInterstital, CallBack> {
  static readonly instance = new UI_FakeInterstitalMediator();
  protected readonly _classDefine = UI_FakeInterstital;

  protected override _OnShow(): void {
    this.ui.m_btn_close.on('click', () => {
      this.Hide();
      this._openParam?.();
    });
  }

  /**
   * A caller that waits for the close must go on even if nothing could be shown.
   */
  protected override _OnLoadFailed(onClose?: CallBack): void {
    onClose?.();
  }
}

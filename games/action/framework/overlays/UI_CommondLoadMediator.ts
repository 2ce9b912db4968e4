/*
 * Fills the loading view from a text and a flag that picks one of two backgrounds. An open screen
 * refuses a second `Show`, so a new text needs `Hide` first.
 */
import { UI_CommonLoad } from '../bindings/overlayViews';
import { Overlay } from './Overlay';

/** Something is on its way. */
export class UI_CommondLoadMediator extends Overlay<UI_CommonLoad, [text: string, big: boolean]> {
  static readonly instance = new UI_CommondLoadMediator();
  protected readonly _classDefine = UI_CommonLoad;

  protected override _OnShow(): void {
    const { m_load: load, m_big_bg: large, m_small_bg: small } = this.ui;
    const [text, isBig] = this._openParam!;
    load.m_text_load.text = text;
    large.visible = isBig;
    small.visible = !isBig;
  }
}

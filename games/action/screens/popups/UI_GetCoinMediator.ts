import { timer } from '#engine';
import { quvoSdk } from '#sdk';
import { UI_getCoinView } from '../../framework/bindings/mainViews';
import { PausingMediator } from '../PausingMediator';

const SHOWN_MS = 2000;

/** Tells what the chest held; goes by itself, or with a tap. */
export class UI_GetCoinMediator extends PausingMediator<UI_getCoinView> {
  static readonly instance = new UI_GetCoinMediator();
  protected readonly _classDefine = UI_getCoinView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(0);
    super._OnShow();
    this.ui.m_mask.on('click', () => this.Hide());
    timer.once(SHOWN_MS, this.ui, () => this.Hide());
  }
}

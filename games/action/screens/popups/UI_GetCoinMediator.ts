import { timer } from '#engine';
import { quvoSdk } from '#sdk';
import { UI_getCoinView } from '../../framework/bindings/mainViews';
import { flyCoins } from '../flyCoins';
import { PausingMediator } from '../PausingMediator';
import { Purse } from '../Purse';

const SHOWN_MS = 2000;
/** The coins fly when the player has had time to read the sum. */
const COINS_MS = 250;

/** Tells what the chest held; goes by itself, or with a tap. */
export class UI_GetCoinMediator extends PausingMediator<UI_getCoinView> {
  static readonly instance = new UI_GetCoinMediator();
  protected readonly _classDefine = UI_getCoinView;

  protected override _OnShow(): void {
    quvoSdk.showSpot();
    super._OnShow();
    new Purse(this.ui.m_goldbar);
    timer.once(COINS_MS, this.ui, () => flyCoins(this.ui.m_gold));
    this.ui.m_mask.on('click', () => this.Hide());
    timer.once(SHOWN_MS, this.ui, () => this.Hide());
  }
}

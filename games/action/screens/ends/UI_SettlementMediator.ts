import { timer } from '#engine';
import { quvoSdk } from '#sdk';
import { UI_SettlementView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { GameData } from '../../world/data/GameData';
import { offerCheckBox } from '../checkBox';
import { flyCoins, LAST_COIN_MS } from '../flyCoins';
import { onClick } from '../onClick';
import { Purse } from '../Purse';
import { UI_AdGetCoinMediator } from '../popups/UI_AdGetCoinMediator';
import { UI_WinMediator } from './UI_WinMediator';

/** The full purse stays for a moment before the win screen opens. */
const READ_MS = 200;

/** The task is done: its coins, or for a video as many as the needle shows. */
export class UI_SettlementMediator extends BaseUIMediator<UI_SettlementView> {
  static readonly instance = new UI_SettlementMediator();
  protected readonly _classDefine = UI_SettlementView;
  readonly coinNum = 150;
  /** One claim for each showing. */
  private claimed = false;

  protected override _OnShow(): void {
    quvoSdk.showSpot();
    const { ui } = this;
    this.claimed = false;
    new Purse(ui.m_goldBar);
    onClick(ui.m_goldBar.m_btn_add, () => UI_AdGetCoinMediator.instance.Show());
    onClick(ui.m_btn_duobeilinqu, () => this.claimByVideo());
    onClick(ui.m_btn_lingqu, () => this.claimByVideo());
    onClick(ui.m_btn_claim, () => this.claim(this.coinNum));
    offerCheckBox(ui, ui.m_btn_lingqu, ui.m_btn_claim, ui.m_ad, ui.m_ad2);
    ui.m_t0.play(true);
  }

  private claim(coins: number): void {
    if (this.claimed) return;
    this.claimed = true;
    this.ui.m_t0.pause();
    this.ui.m_coinTxt.text = `x${coins}`;
    GameData.addCoin(coins);
    this.ui.mouseEnabled = false;
    flyCoins(this.ui.m_coinTxt);
    timer.once(LAST_COIN_MS + READ_MS, this.ui, () => UI_WinMediator.instance.Show());
  }

  private claimByVideo(): void {
    if (this.claimed) return;
    const { ui } = this;
    ui.m_t0.pause();
    const coins = Number(ui.m_coinTxt.text.slice(1)) || this.coinNum;
    // The video may end after the plain claim, or after the screen.
    const isWaiting = (): boolean => !ui.destroyed && !this.claimed;
    quvoSdk.showVideoAd(
      () => {
        if (isWaiting()) this.claim(coins);
        else GameData.addCoin(coins);
        return true;
      },
      () => {
        if (isWaiting()) ui.m_t0.resume();
      },
    );
  }
}

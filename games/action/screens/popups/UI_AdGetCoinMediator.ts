import { FastDelayDisplay, quvoSdk } from '#sdk';
import { UI_adGetCoinView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { EUILayer } from '../../framework/ui/EUILayer';
import { GameData } from '../../world/data/GameData';
import { offerCheckBox } from '../checkBox';
import { flyCoins } from '../flyCoins';
import { onClick } from '../onClick';

/** Coins for a video, over whatever screen asked for them. */
export class UI_AdGetCoinMediator extends BaseUIMediator<UI_adGetCoinView> {
  static readonly instance = new UI_AdGetCoinMediator();
  protected readonly _classDefine = UI_adGetCoinView;
  readonly coinNum = 500;

  constructor() {
    super();
    this._layer = EUILayer.Popup;
  }

  protected override _OnShow(): void {
    quvoSdk.showSpot();
    const { ui } = this;
    onClick(ui.m_closeBtn, () => this.Hide());
    onClick(ui.m_btn_nothank, () => this.Hide());
    onClick(ui.m_btn_adGet, () => this.claim());
    onClick(ui.m_btn_lingqu, () => this.claim());
    ui.m_closeBtn.addScript(FastDelayDisplay);
    offerCheckBox(ui, ui.m_btn_lingqu, ui.m_btn_nothank);
  }

  private claim(): void {
    quvoSdk.showVideoAd(() => {
      GameData.addCoin(this.coinNum);
      if (this.isShow) {
        flyCoins(this.ui.m_goldTxt);
        this.Hide();
      }
      return true;
    });
  }
}

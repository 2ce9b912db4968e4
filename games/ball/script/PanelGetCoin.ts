import { type Node, Screen } from '#engine';
import { quvoSdk } from '#sdk';
import { UIManager } from '../UIManager';
import { offerVideoChoice, onClick } from './controls';

const GIFT = 300;

/** Coins for a video. */
export class PanelGetCoin extends Screen {
  declare bg: Node;
  declare checkBox: Node;
  declare checkMark: Node;
  declare getBtn: Node;
  declare btn_lingqu: Node;
  declare btn_nothank: Node;

  override onOpened(): void {
    UIManager.openUITween(this.bg, () => quvoSdk.showSpot());
    onClick(this.getBtn, () => this.claim());
    onClick(this.btn_lingqu, () => this.claim());
    onClick(this.btn_nothank, () => this.close());
    const { checkBox, checkMark, btn_lingqu, btn_nothank } = this;
    offerVideoChoice({ checkBox, checkMark, claim: btn_lingqu, plain: btn_nothank });
  }

  private claim(): void {
    quvoSdk.showVideoAd(() => {
      UIManager.winCoins(GIFT, this.bg);
      if (!this.destroyed) this.close();
      return true;
    });
  }
}

import type { Node } from '#engine';
import { fast_videoAd_icon } from '../../fastModule/script/fast_videoAd_icon';
import { canOfferCheckBox } from './adGate';
import { ClaimButtons } from './ClaimButtons';
import { popIn } from './FastDelayDisplay';

/** Runs the check box of a reward screen over nodes that the game owns. One for the whole page. */
export class FastLinkAdReceiveCheckBox {
  private static instance?: FastLinkAdReceiveCheckBox;
  static get ins(): FastLinkAdReceiveCheckBox {
    FastLinkAdReceiveCheckBox.instance ??= new FastLinkAdReceiveCheckBox();
    return FastLinkAdReceiveCheckBox.instance;
  }

  /** Boxes offered since the page started. */
  showCount = 0;
  checkmark: Node | null = null;
  private adMark: Node | null = null;

  /**
   * Offers the box, or lets the normal claim pop in late. `isCheckFun` learns first which it is and shows the game's
   * box accordingly. The game handles presses on the box itself.
   */
  showCheckBox(
    isCheckFun: ((isShown: boolean) => void) | null,
    btn1: Node,
    btn2: Node,
    checkmark: Node,
    ad1?: Node | null,
    ad2?: Node | null,
    updateBtnShow?: (() => void) | null,
  ): void {
    const isShown = this.isShowCheckBox();
    isCheckFun?.(isShown);
    for (const mark of [ad1, ad2])
      if (mark && !mark.getScript(fast_videoAd_icon)) mark.addScript(fast_videoAd_icon);
    if (!isShown) {
      popIn(btn2);
      return;
    }
    this.init(btn1, btn2, checkmark, null, updateBtnShow);
  }

  isShowCheckBox(): boolean {
    return canOfferCheckBox();
  }

  /** Starts a show. Without `updateBtnShow` a ticked box shows the video claim `btn1`, an empty one the normal claim. */
  init(
    btn1: Node,
    btn2: Node,
    checkmark: Node,
    admark: Node | null = null,
    updateBtnShow?: (() => void) | null,
  ): void {
    const buttons = new ClaimButtons(btn1, btn2, admark);
    this.showCount++;
    this.checkmark = checkmark;
    this.adMark = admark;
    this.setTicked(ClaimButtons.startsTicked());
    buttons.place(this.showCount);
    if (updateBtnShow) updateBtnShow();
    else {
      btn1.visible = checkmark.visible;
      btn2.visible = !checkmark.visible;
    }
  }

  NegationCheckMark(): void {
    this.setTicked(!this.checkmark?.visible);
  }

  private setTicked(isTicked: boolean): void {
    if (this.checkmark) this.checkmark.visible = isTicked;
    if (this.adMark) this.adMark.visible = isTicked;
  }
}

import { UI_CommonEndLose } from '../../framework/bindings/commonViews';
import { onClick } from '../onClick';
import { host, OfferMediator, type OnChosen, watchVideo } from './OfferMediator';

export interface EndLoseOpenData {
  enableShowGames: boolean;
  showText?: string;
  /** 0: from the start, 1: on, for a video. */
  onClose?: OnChosen;
}

/** A level is lost. */
export class UI_CommonEndLoseMediator extends OfferMediator<UI_CommonEndLose, EndLoseOpenData> {
  static readonly instance = new UI_CommonEndLoseMediator();
  protected readonly _classDefine = UI_CommonEndLose;
  protected readonly hint = '请传入EndLoseOpenData用于初始化通关失败界面';
  protected readonly defaults: EndLoseOpenData = { enableShowGames: true };

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    const { enableShowGames, showText, onClose } = this.data;
    if (showText) ui.m_text_str.text = showText;
    ui.m_c1.index = enableShowGames ? 0 : 1;
    onClick(ui.m_btn_no, () => this.choose(onClose, 0));
    onClick(ui.m_btn_watchad, async () => {
      if (await watchVideo()) this.choose(onClose, 1);
    });
    host().ShowBannerAd();
  }

  protected override _OnHide(): void {
    host().HideBannerAd();
  }
}

import { UI_CommonOneMore } from '../../framework/bindings/commonViews';
import { onClick } from '../onClick';
import { OfferMediator, type OnChosen, watchVideo } from './OfferMediator';

export interface OneMoreOpenData {
  rewardText: string;
  rewardIcon?: string;
  /** 0: closed, 1: taken, 2: doubled for a video. */
  onClose?: OnChosen;
}

/** The same reward once more. */
export class UI_CommonOneMoreMediator extends OfferMediator<UI_CommonOneMore, OneMoreOpenData> {
  static readonly instance = new UI_CommonOneMoreMediator();
  protected readonly _classDefine = UI_CommonOneMore;
  protected readonly hint = '请传入OneMoreOpenData用于再来一份界面';
  protected readonly defaults: OneMoreOpenData = { rewardText: '+300' };

  protected override _OnShow(): void {
    super._OnShow();
    const { m_view: view } = this.ui;
    const { rewardText, rewardIcon, onClose } = this.data;
    if (rewardText) view.m_text_value.text = rewardText;
    if (rewardIcon) view.m_icon.skin = rewardIcon;
    onClick(view.m_btn_close, () => this.choose(onClose, 0));
    onClick(view.m_btn_normal_get, () => this.choose(onClose, 1, view.m_icon));
    onClick(view.m_btn_double_get, async () => {
      if (await watchVideo()) this.choose(onClose, 2, view.m_icon);
    });
  }
}

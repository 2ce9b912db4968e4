import { UI_CommonEndShare } from '../../framework/bindings/commonViews';
import { onClick } from '../onClick';
import { host, OfferMediator, type OnChosen, toast } from './OfferMediator';

export interface EndShareOpenData {
  noticeStr: string;
  rewardIcon?: string;
  rewardText: string;
  /** 0: declined, 1: shared. */
  onClose?: OnChosen;
}

/** A reward for whoever shares the film of the play. */
export class UI_CommonEndShareMediator extends OfferMediator<UI_CommonEndShare, EndShareOpenData> {
  static readonly instance = new UI_CommonEndShareMediator();
  protected readonly _classDefine = UI_CommonEndShare;
  protected readonly hint = '请传入EndShareOpenData用于初始化结算分享界面';
  protected readonly defaults: EndShareOpenData = { noticeStr: '让所有人都知道你的厉害', rewardText: 'x500' };
  /** "No, thanks" has to be said twice. */
  private clickCount = 0;

  protected override _OnShow(): void {
    super._OnShow();
    this.clickCount = 0;
    const { m_view: view } = this.ui;
    const { noticeStr, rewardIcon, rewardText, onClose } = this.data;
    if (noticeStr) view.m_text_info.text = noticeStr;
    if (rewardText) view.m_text_reward.text = rewardText;
    if (rewardIcon) view.m_icon_reward.skin = rewardIcon;
    view.m_btn_share.m_btn_type.name = 'share';
    onClick(view.m_btn_nothanks, () => {
      if (this.clickCount++ > 0) this.choose(onClose, 0, view.m_icon_reward);
    });
    onClick(view.m_btn_share, () =>
      host().recordManager.ShareVideo(
        () => this.choose(onClose, 1, view.m_icon_reward),
        () => toast('取消分享无法获得奖励'),
        () => toast('分享失败:无视频可分享'),
      ),
    );
    host().ShowBannerAd();
  }

  protected override _OnHide(): void {
    host().HideBannerAd();
  }
}

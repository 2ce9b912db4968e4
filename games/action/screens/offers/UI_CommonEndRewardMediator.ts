import { UI_CommonEndReward } from '../../framework/bindings/commonViews';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { ECheckState } from '../../framework/start/SDK_Default';
import { onClick } from '../onClick';
import { host, OfferMediator, type OnChosen, reviewState, watchVideo } from './OfferMediator';

export interface EndRewardOpenData {
  /** Changes nothing here, unlike on the screen for a lost level. */
  enableShowGames: boolean;
  iconPath?: string;
  showText?: string;
  rewardCount: number;
  /** 0: taken as it is, 1: multiplied for a video. */
  onClose?: OnChosen;
}

/** A level's reward; a tick box makes it more, for a video. */
export class UI_CommonEndRewardMediator extends OfferMediator<UI_CommonEndReward, EndRewardOpenData> {
  static readonly instance = new UI_CommonEndRewardMediator();
  protected readonly _classDefine = UI_CommonEndReward;
  protected readonly hint = '请传入EndRewardOpenData用于初始化结算分享界面';
  protected readonly defaults: EndRewardOpenData = { enableShowGames: true, rewardCount: 30 };
  /** In one review state the box asks for the video, or for none: in turns. */
  private checkFlag = true;

  private get asksInTurns(): boolean {
    return reviewState() === ECheckState.NoGame;
  }

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    const { m_btn_toggle_check: box } = ui;
    const { iconPath, showText, rewardCount } = this.data;
    this.checkFlag = CommonSaveData.instance.checkFlag;
    ui.m_btn_get.m_btn_type.name = 'claim';
    box.m_selected.index = 0;
    if (this.asksInTurns) {
      box.text = this.checkFlag ? '观看五倍奖励视频' : '不看五倍奖励视频';
      box.m_selected.index = this.checkFlag ? 1 : 0;
    }
    if (showText) ui.m_text_str.text = showText;
    if (iconPath) ui.m_icon_reward.skin = iconPath;
    ui.m_text_add.text = `+${rewardCount}`;
    onClick(box, () => {
      box.m_selected.index = 1 - box.m_selected.index;
    });
    onClick(ui.m_btn_get, () => this.claim());
    host().ShowBannerAd();
  }

  protected override _OnHide(): void {
    host().HideBannerAd();
    if (!this.asksInTurns) return;
    CommonSaveData.instance.checkFlag = this.checkFlag;
    CommonSaveData.SaveToDisk();
  }

  private async claim(): Promise<void> {
    const { m_btn_toggle_check: box, m_icon_reward: icon } = this.ui;
    const { onClose } = this.data;
    const isTicked = box.m_selected.index === 1;
    const wantsVideo = this.asksInTurns ? isTicked === this.checkFlag : isTicked;
    if (wantsVideo) {
      if (await watchVideo()) this.choose(onClose, 1, icon);
      return;
    }
    this.checkFlag = !this.checkFlag;
    this.choose(onClose, 0, icon);
  }
}

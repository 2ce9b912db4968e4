import { UI_ExSkin, type UI_tog_progress } from '../../framework/bindings/commonViews';
import { EPlatformType } from '../../framework/platforms/IPlatform';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { onClick } from '../onClick';
import { connectVideoBox, host, OfferMediator, watchVideo } from './OfferMediator';
import type { CommonRewardData } from './rewards';

const VIDEOS = 3;

/** A skin for three videos, whenever one watches them. */
export class UI_ExSkinMediator extends OfferMediator<UI_ExSkin, CommonRewardData> {
  static readonly instance = new UI_ExSkinMediator();
  protected readonly _classDefine = UI_ExSkin;
  protected readonly hint = '请传入CommonRewardData用于初始化限定皮肤界面';
  protected readonly defaults: CommonRewardData = { datas: [] };

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    const [skin] = this.data.datas;
    if (skin) ui.m_icon.skin = skin.icon;
    if (CommonSaveData.instance.ExSkinAdCount >= VIDEOS) this.count(0);
    ui.m_list_pro.render = (cell, index) => {
      (cell as UI_tog_progress).m_select.index = index < CommonSaveData.instance.ExSkinAdCount ? 1 : 0;
    };
    ui.m_list_pro.data = Array.from({ length: VIDEOS });

    const { m_tog: box, m_btn_ad: claim, m_btn_close: close } = ui;
    if (host().platform === EPlatformType.Oppo) {
      close.visible = true;
      box.visible = false;
    }
    connectVideoBox(ui);
    onClick(close, () => this.Hide());
    onClick(claim, () => void this.getReward());
    host().ShowBannerAd();
  }

  protected override _OnHide(): void {
    host().HideBannerAd();
  }

  private count(videos: number): void {
    CommonSaveData.instance.ExSkinAdCount = videos;
    CommonSaveData.SaveToDisk();
  }

  private async getReward(): Promise<void> {
    if (this.ui.m_tog.m_selected.index === 0) {
      this.Hide();
      return;
    }
    const { onGetSkin } = this.data;
    if (!(await watchVideo())) return;
    this.count(CommonSaveData.instance.ExSkinAdCount + 1);
    if (CommonSaveData.instance.ExSkinAdCount < VIDEOS) {
      if (this.isShow) this.ui.m_list_pro.refresh();
      return;
    }
    onGetSkin?.();
    this.count(0);
    this.Hide();
  }
}

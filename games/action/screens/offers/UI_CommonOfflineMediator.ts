import { UI_CommonOffline } from '../../framework/bindings/commonViews';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { onClick } from '../onClick';
import { OfferMediator, type OnChosen } from './OfferMediator';

export interface OfflineOpenData {
  offlineMinutes: number;
  rewardCount: number;
  /** For the opener, who pays: the factor of the larger reward. */
  rewardScake: number;
  /** 0: taken, 1: doubled. */
  onClose?: OnChosen;
}

const twoDigits = (count: number): string => String(Math.floor(count)).padStart(2, '0');

/** What was earned while nobody played. */
export class UI_CommonOfflineMediator extends OfferMediator<UI_CommonOffline, OfflineOpenData> {
  static readonly instance = new UI_CommonOfflineMediator();
  protected readonly _classDefine = UI_CommonOffline;
  protected readonly hint = '请传入OfflineOpenData用于初始化离线奖励界面';
  protected readonly defaults: OfflineOpenData = { offlineMinutes: 0, rewardCount: 1234, rewardScake: 3.5 };

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    const { offlineMinutes, rewardCount, onClose } = this.data;
    ui.m_text_offline_time.text = `离线时间${twoDigits(offlineMinutes / 60)}小时${twoDigits(offlineMinutes % 60)}分钟`;
    ui.m_text_max_offline_time.text = '离线最多可获得2小时收益';
    ui.m_text_value.text = `+${ZNUtils.GetCoinStr(rewardCount)}`;
    ui.m_btn_double_get.text = ui.m_text_value.text;
    onClick(ui.m_btn_nothanks, () => this.choose(onClose, 0, ui.m_icon));
    onClick(ui.m_btn_double_get, () => this.choose(onClose, 1, ui.m_icon));
  }
}

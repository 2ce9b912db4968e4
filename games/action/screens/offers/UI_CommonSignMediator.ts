import { UI_CommonSign2, type UI_SignItem } from '../../framework/bindings/commonViews';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { ECheckState } from '../../framework/start/SDK_Default';
import { SignConfig, type SignRow } from '../../world/data/tables';
import { onClick } from '../onClick';
import { host, OfferMediator, reviewState, toast, watchVideo } from './OfferMediator';
import { type CommonRewardData, payCoins } from './rewards';

const DAYS = 7;
const SKIN = 1;

/** Something for every day one comes back; after seven it begins anew. */
export class UI_CommonSignMediator extends OfferMediator<UI_CommonSign2, CommonRewardData> {
  static readonly instance = new UI_CommonSignMediator();
  protected readonly _classDefine = UI_CommonSign2;
  protected readonly hint = '请传入 CommonRewardData  onGetSkin  onGetMoney 用于初始化签到界面';
  protected readonly defaults: CommonRewardData = { datas: [] };

  private get today(): SignRow {
    return SignConfig.dataList[CommonSaveData.instance.signDayCount];
  }

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    const record = CommonSaveData.instance;
    if (!record.isSigned && record.signDayCount === DAYS) {
      record.signDayCount = 0;
      CommonSaveData.SaveToDisk();
    }
    ui.m_isSigned.index = record.isSigned ? 1 : 0;
    onClick(ui.m_btn_close, () => this.Hide());
    onClick(ui.m_btn_nornalRwd, () => this.takePlainly());
    onClick(ui.m_btn_videoRwd, () => this.takeMore());
    if (!record.isSigned) ui.m_btn_nornalRwd.text = this.today.type === SKIN ? '只拿皮肤' : '只拿金币';
    ui.m_dayList.render = (cell, index) => this.fill(cell as UI_SignItem, index);
    ui.m_dayList.data = SignConfig.dataList.slice(0, DAYS);
    host().HideBannerAd();
  }

  private fill(cell: UI_SignItem, index: number): void {
    const { id, icon, type, title, value } = SignConfig.dataList[index];
    const { isSigned, signDayCount } = CommonSaveData.instance;
    cell.m_type.index = index === DAYS - 1 ? 2 : index % 2 === 0 ? 1 : 0;
    cell.m_day.text = `第${id}天`;
    cell.m_icon.skin = icon;
    const isPlain = reviewState() === ECheckState.InCheck && type !== SKIN;
    cell.m_title.text = isPlain ? `+${value}` : title;
    const isToday = !isSigned && index === signDayCount;
    cell.m_state.name = isToday ? 'today' : index < signDayCount ? 'taken' : 'later';
  }

  private takePlainly(): void {
    if (CommonSaveData.instance.isSigned) return;
    const { type, value, money } = this.today;
    if (type === SKIN) this.data.onGetSkin?.(value);
    else {
      toast(`恭喜获得 ${money}金币`);
      payCoins(money);
    }
    this.sign();
  }

  private async takeMore(): Promise<void> {
    if (CommonSaveData.instance.isSigned) return;
    const { type, title, value, money } = this.today;
    const { onGetSkin } = this.data;
    if (!(await watchVideo())) return;
    if (type === SKIN) {
      toast(`恭喜获得 ${title}+${money}金币`);
      onGetSkin?.(value);
      payCoins(money);
    } else {
      toast(`恭喜获得 ${value + money}金币`);
      payCoins(value + money);
    }
    if (!CommonSaveData.instance.isSigned) this.sign(); // else the plain reward was taken meanwhile
  }

  private sign(): void {
    const record = CommonSaveData.instance;
    record.signDayCount++;
    record.isSigned = true;
    CommonSaveData.SaveToDisk();
    this.Hide();
  }
}

import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { HAMMER, QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { QBIEvent } from '../data/QBIEvent';
import { QGameConst } from '../data/QGameConst';
import { QShareParam, ShareType } from '../logic/QShareParam';
import { QUtil } from '../util/QUtil';

class UnlockPropViewUI extends View {
  declare titleVideoUnlock: Label;
  declare titleShareUnlock: Label;
  declare lblBtnVideoUnlock: Image;
  declare lblBtnShareUnlock: Image;
  declare iconProp: Image;
  declare lblGoodsName: Label;
  declare lblUnlockProgress: Label;
  declare btnInvite: Button;
  declare btnClose: Button;
}

/** Offers to unlock a tool for two videos. The first one counts also when the second is watched another day. */
export class UnlockPropView extends QBaseUI<UnlockPropViewUI> {
  private propType = 0;

  constructor() {
    super('UnlockPropViewUI', new UnlockPropViewUI());
  }

  protected override registerEvent(): void {
    QEventMgr.instance.register(QEventType.PUSH_VIDEO_AD_FAIL, this.pushVideoFail, this);
  }

  protected override unregisterEvent(): void {
    QEventMgr.instance.unregister(QEventType.PUSH_VIDEO_AD_FAIL, this.pushVideoFail, this);
  }

  protected override init(): void {
    this.showVariant(true);
    this.view.titleVideoUnlock.text = '观看2个广告解锁';
    this.view.btnClose.on('click', () => QUIMgr.instance.removeUI(UI.UI_UnlockProp));
    this.view.btnInvite.on('click', this.onClickBtnInvite, this);
  }

  override setParam(prop: number): void {
    this.propType = prop;
    this.view.iconProp.skin = `ui/prop_${prop}.png`;
    this.view.lblGoodsName.text = QGameConst.PropName[prop];
    this.view.lblUnlockProgress.text = `进度:${QGameData.instance.propUnlockProgress[prop]}/2`;
  }

  private showVariant(video: boolean): void {
    const { view } = this;
    view.titleVideoUnlock.visible = view.lblBtnVideoUnlock.visible = video;
    view.titleShareUnlock.visible = view.lblBtnShareUnlock.visible = !video;
  }

  private pushVideoFail(): void {
    this.showVariant(QGameData.instance.closeAllShare);
  }

  private onClickBtnInvite(): void {
    const { propType } = this;
    QWxSDK.instance.playVideoAd(QShareParam.create(ShareType.unlockProp, { propType, gongxiType: 1 }));
    QUtil.biReport(propType === HAMMER ? QBIEvent.clickBtnUnlockPropLong : QBIEvent.clickBtnUnlockPropShort);
  }
}

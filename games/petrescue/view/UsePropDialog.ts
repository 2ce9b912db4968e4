import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { QGameConst } from '../data/QGameConst';
import { QShareParam, ShareType } from '../logic/QShareParam';
import { QGamePlay } from '../run/QGamePlay';

class UsePropDialogUI extends View {
  declare imgIcon: Image;
  declare imgRepair: Image;
  declare lblPropNumber: Label;
  declare lblTitleRevive: Label;
  declare lblUserTime: Label;
  declare imgBtn: Image;
  declare imgAd: Image;
  declare btnUseProp: Button;
  declare btnClose: Button;
}

/** The button's words make room for the mark that says that a video comes first. */
const BESIDE_AD = 34;

/** The last chance: mend the plank with a tool, or for a video. */
export class UsePropDialog extends QBaseUI<UsePropDialogUI> {
  private propType = 0;

  constructor() {
    super('UsePropDialogUI', new UsePropDialogUI());
  }

  protected override init(): void {
    this.view.btnUseProp.on('click', this.onClickBtnUseProp, this);
    this.view.btnClose.on('click', this.onClickBtnClose, this);
  }

  override setParam(prop: number): void {
    const { view } = this;
    const data = QGameData.instance;
    const usable = data.canUsePropRevive(prop);
    this.propType = prop;
    view.imgBtn.skin = 'uiTwo/anniu_queding.png';
    view.imgIcon.skin = `ui/prop_${prop}.png`;
    view.imgRepair.skin = `uiTwo/repair_${prop}.png`;
    view.lblUserTime.visible = usable;
    view.lblUserTime.text = `可以使用${data.maxUsePropTime[prop]}`;
    view.lblTitleRevive.visible = !usable;
    view.imgAd.visible = !usable;
    view.imgBtn.centerX = usable ? 0 : BESIDE_AD;
    view.lblPropNumber.text = usable ? `x${data.propCount[prop]}` : QGameConst.PropName[prop];
  }

  /** What a video pays for must still be here when it ends. */
  private onClickBtnClose(): void {
    if (QWxSDK.instance.isAwaiting(ShareType.revive)) QWxSDK.instance.tellOnItsWay();
    else this.leave(false);
  }

  private onClickBtnUseProp(): void {
    const data = QGameData.instance;
    if (!data.canUsePropRevive(this.propType)) {
      QWxSDK.instance.playVideoAd(QShareParam.create(ShareType.revive));
      return;
    }
    data.setPropCount(this.propType, -1);
    this.leave(true);
  }

  private leave(revived: boolean): void {
    QUIMgr.instance.removeUI(UI.UI_UsePropDialog);
    QGamePlay.instance.doUseReviveProp(revived);
  }
}

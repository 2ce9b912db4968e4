import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QGameData } from '../core/QGameData';
import { QGamePlay } from '../core/QGamePlay';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { QGameConst } from '../data/QGameConst';
import { ShareType } from '../logic/QShareParam';

class UsePropDialogUI extends View {
  declare imgIcon: Image;
  declare lblPropNumber: Label;
  declare lblTitleRevive: Label;
  declare lblUserTime: Label;
  declare imgBtn: Image;
  declare btnUseProp: Button;
  declare btnClose: Button;
}

/** The last chance: mend the plank with a tool, or for a video. */
export class UsePropDialog extends QBaseUI<UsePropDialogUI> {
  private propType = 0;

  constructor() {
    super('UsePropDialogUI', new UsePropDialogUI());
  }

  protected override init(): void {
    this.view.btnUseProp.on('click', this.onClickBtnUseProp, this);
    this.view.btnClose.on('click', () => this.leave(false));
  }

  override setParam(prop: number): void {
    const { view } = this;
    const data = QGameData.instance;
    const usable = data.canUsePropRevive(prop);
    this.propType = prop;
    view.imgBtn.skin = 'uiTwo/anniu_queding.png';
    view.imgIcon.skin = `ui/prop_${prop}.png`;
    view.lblUserTime.visible = usable;
    view.lblUserTime.text = `可以使用${data.maxUsePropTime[prop]}`;
    view.lblTitleRevive.visible = !usable;
    view.lblPropNumber.text = usable ? `x${data.propCount[prop]}` : QGameConst.PropName[prop]!;
  }

  private onClickBtnUseProp(): void {
    const data = QGameData.instance;
    if (!data.canUsePropRevive(this.propType)) {
      QWxSDK.instance.playVideoAd({ shareType: ShareType.revive });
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

import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { HAMMER, QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QGameConst } from '../data/QGameConst';

class GongXiDialogUI extends View {
  declare lblTitle: Label;
  declare iconProp: Image;
  declare imgLocked: Image;
  declare lblPropName: Label;
  declare btnOk: Button;
}

const PRIZE = 0;

/** Congratulates on a prize, or on a tool that is unlocked. */
export class GongXiDialogView extends QBaseUI<GongXiDialogUI> {
  constructor() {
    super('GongXiDialogUI', new GongXiDialogUI());
  }

  protected override init(): void {
    this.view.btnOk.on('click', this.onClickBtnOk, this);
  }

  /** `kind`: 0 a prize, 1 an unlocked tool. */
  override setParam(prop: number, kind: number, count = 0): void {
    const { lblTitle, iconProp, imgLocked, lblPropName } = this.view;
    lblTitle.text = kind === PRIZE ? '赢取奖励' : '解锁成功！';
    iconProp.skin = `ui/prop_${prop}.png`;
    lblPropName.text = `${QGameConst.PropName[prop]}${count === 2 ? 'x2' : ''}`;
    imgLocked.visible = QGameData.instance.propUnlockState[prop] === 0;
  }

  private onClickBtnOk(): void {
    QUIMgr.instance.removeUI(UI.UI_GongXi);
    if (QGameData.instance.propUnlockState[HAMMER] === 1)
      QEventMgr.instance.sendEvent(QEventType.UNLOCK_PROP);
  }
}

import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QGameConfig } from '../data/QGameConfig';
import { QGameConst } from '../data/QGameConst';

class UnlockRoleDialogUI extends View {
  declare imgRoleIcon: Image;
  declare lblRoleName: Label;
  declare btnOk: Button;
}

/** Shows a character that was won on the wheel. */
export class UnlockRoleDialog extends QBaseUI<UnlockRoleDialogUI> {
  constructor() {
    super('UnlockRoleDialogUI', new UnlockRoleDialogUI());
  }

  protected override init(): void {
    this.view.btnOk.on('click', () => QUIMgr.instance.removeUI(UI.UI_UnlockPropTwo));
  }

  override setParam(character: number): void {
    this.view.lblRoleName.text = QGameConst.RoleName[character];
    this.view.imgRoleIcon.skin = `icon/role${QGameConfig.ListPlayerModelIndex[character]}.png`;
  }
}

import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QGameConfig } from '../data/QGameConfig';
import { QGameConst } from '../data/QGameConst';

class UnlockRoleDialogUI extends View {
  declare imgRoleIcon: Image;
  declare lblRoleName: Label;
  declare btnOk: Button;
}

/** Brings the next character. It belongs to the player as soon as it is seen. */
export class UnlockRoleDialog extends QBaseUI<UnlockRoleDialogUI> {
  constructor() {
    super('UnlockRoleDialogUI', new UnlockRoleDialogUI());
  }

  protected override init(): void {
    const data = QGameData.instance;
    const character = data.getCanUnlockedPlayerIndex();
    QUIMgr.instance.removeUI(UI.UI_Dial);
    this.view.btnOk.on('click', () => QUIMgr.instance.removeUI(UI.UI_UnlockPropTwo));
    this.view.lblRoleName.text = QGameConst.RoleName[character]!;
    this.view.imgRoleIcon.skin = `icon/role${QGameConfig.ListPlayerModelIndex[character]}.png`;
    data.setPlayerState(character, 1);
  }
}

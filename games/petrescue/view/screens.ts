import { type ScreenClass, UI } from '../core/QUIMgr';
import { BgView } from './BgView';
import { DialDialog } from './DialDialog';
import { GameView } from './GameView';
import { GetPetTipsView } from './GetPetTipsView';
import { GongXiDialogView } from './GongXiDialogView';
import { LoadingView } from './LoadingView';
import { MainView } from './MainView';
import { PetView } from './PetView';
import { RankView } from './RankView';
import { RemindTipsView } from './RemindTipsView';
import { ResultHighView } from './ResultHighView';
import { RoleView } from './RoleView';
import { UnlockPropView } from './UnlockPropView';
import { UnlockRoleDialog } from './UnlockRoleDialog';
import { UsePropDialog } from './UsePropDialog';

/** All screens by number, for `QUIMgr`. */
export const screens: Record<Exclude<UI, UI.UI_OpenBox | UI.UI_UnlockPetOrRole>, ScreenClass> = {
  [UI.UI_Bg]: BgView,
  [UI.UI_Main]: MainView,
  [UI.UI_Game]: GameView,
  [UI.UI_Role]: RoleView,
  [UI.UI_UsePropDialog]: UsePropDialog,
  [UI.UI_UnlockProp]: UnlockPropView,
  [UI.UI_GongXi]: GongXiDialogView,
  [UI.UI_Pet]: PetView,
  [UI.UI_Rank]: RankView,
  [UI.UI_Loading]: LoadingView,
  [UI.UI_GetPetTips]: GetPetTipsView,
  [UI.UI_HighResult]: ResultHighView,
  [UI.UI_RemindTips]: RemindTipsView,
  [UI.UI_UnlockPropTwo]: UnlockRoleDialog,
  [UI.UI_Dial]: DialDialog,
};

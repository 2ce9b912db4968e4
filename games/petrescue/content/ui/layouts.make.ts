import { layoutWriter } from '#content/layout';
import type { Make } from '#content/make';
import { fonts } from './fonts';
import { clouds } from './layouts/clouds';
import { pets, rank, result, roles } from './layouts/collections';
import { dial } from './layouts/dial';
import { congratulation, getPet, newRole, toast, unlockProp, useProp } from './layouts/dialogs';
import { run } from './layouts/run';
import { background, loading, main } from './layouts/start';
import { pictures } from './pictures';

const write = layoutWriter({ pictures, fonts: Object.keys(fonts) });

const LAYOUTS = {
  BgViewUI: background,
  LoadingViewUI: loading,
  MainViewUI: main,
  GameViewUI: run,
  dialDialogUI: dial,
  GetPetTipsViewUI: getPet,
  GongXiDialogUI: congratulation,
  UnlockPropViewUI: unlockProp,
  UsePropDialogUI: useProp,
  UnlockRoleDialogUI: newRole,
  RemindTipsUI: toast,
  PetViewUI: pets,
  RoleViewUI: roles,
  ResultHighViewUI: result,
  RankViewUI: rank,
};

/** All screens of the game, and its clouds. */
const make: Make = async (out) => {
  for (const [name, layout] of Object.entries(LAYOUTS)) await write(out, `UIPanel/${name}`, layout);
  for (const [name, layout] of Object.entries(clouds)) await write(out, `res/ui_anim/${name}`, layout, 'ani');
};
export default make;

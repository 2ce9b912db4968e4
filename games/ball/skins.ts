import { GameGlobals } from './GameGlobals';
import { GameUserData } from './GameUserData';
import { UIManager } from './UIManager';

/** In memory, like `equipSkin`: the caller saves. */
export function unlockSkin(skin: number): void {
  GameUserData.SetUserData('UnlockHat', { ...GameUserData.GetUserData('UnlockHat'), [skin]: 1 });
}

/** The player wears it from now on, also in the run that may be under way. */
export function equipSkin(skin: number): void {
  GameUserData.SetUserData('EquipHat', skin);
  showSkin(skin);
}

/** For this run only: ball, checkpoint markers and lives column. */
export function showSkin(skin: number): void {
  GameUserData.levelShowSkinId = skin;
  GameGlobals.curLevelManager?.refreshRoleSkin();
  GameGlobals.curLevelManager?.changeBall(1, skin);
  UIManager.gameUI?.refreshBloodShow(skin);
}

import { GameGlobals } from './GameGlobals';
import { GameUserData } from './GameUserData';
import { UIManager } from './UIManager';

/** Picture of each skin in the shop, on chests and in flying icons. */
export function skinPicture(skin: number): string {
  return `UIRes/shop/Image_shop_${String(skin + 4).padStart(2, '0')}.png`;
}

/** Small picture of each skin, for the lives column. */
export function smallSkinPicture(skin: number): string {
  return `UIRes/game/Image_game_${['05', '12', '13', '14', '15', '16'][skin - 1]}.png`;
}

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

import { FULL_BLOOD, GameUserData } from '../GameUserData';
import { UIManager } from '../UIManager';

/** Gives the run up: full balls, and the saved level again from its start view. */
export function BackMainUI(): void {
  GameUserData.SetUserData('Blood', FULL_BLOOD);
  GameUserData.SaveData();
  UIManager.reopenGameUI();
}

import { GameGlobals } from '../GameGlobals';
import { UIManager } from '../UIManager';

/** A level is done: every third one leads through the chest room, the others straight to the win screen. */
export function openReward(): void {
  UIManager.interruptRun(GameGlobals.playedLevel % 3 === 0 ? 'Box' : 'Win');
}

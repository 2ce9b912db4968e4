import { Animator, type Node3, timer, Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { COINS, GameUserData } from '../GameUserData';
import { UIManager } from '../UIManager';
import { CoinFlyScript } from './CoinFlyScript';
import { showEffect } from './effects';

const VALUE = 10;
/** Coins in a row climb by half tones that keep their third in the music's key; after this long a new row begins. */
const SCALE = [0, 5, 7, 12];
const ROW_MS = 900;
let row = { note: 0, until: 0 };

/** The trigger's first child is the coin itself: once that is gone, nothing is left to take. */
export function collectCoin(trigger: Node3, ball: Node3): void {
  const coin = trigger.children[0];
  const holder = trigger.parent;
  if (!coin?.active || !holder) return;
  coin.active = false;
  holder.addScript(CoinFlyScript);
  UIManager.ShowGameTipUI(above(ball, 1), 1);
  showEffect('FX_E1', above(trigger, 1));
  GameUserData.AddProp(COINS, VALUE);
  UIManager.gameUI?.refreshGoldUI();
  ringCoin();
  GameUserData.SaveData();
  const animator = holder.get(Animator);
  if (animator) animator.speed = 4;
}

function ringCoin(): void {
  const note = timer.now < row.until ? Math.min(row.note + 1, SCALE.length - 1) : 0;
  row = { note, until: timer.now + ROW_MS };
  GameGlobals.PlaySound('Coins', 1, 2 ** (SCALE[note] / 12));
}

export function above(node: Node3, height: number): Vector3 {
  return node.worldPosition.add(new Vector3(0, height, 0));
}

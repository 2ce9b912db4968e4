import { type Node3, timer } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { GameData } from '../data/GameData';
import type { Game3d } from './Game3d';

const FORTUNE = 2;
const CHRISTMAS = 3;
/** What the parts of a suit are called in the deer's model. */
const SUITS: Record<number, string> = { [FORTUNE]: 'zhaocai', [CHRISTMAS]: 'shengdan' };
const GIFT_MS = 60_000;

/** The deer wears what the player chose, and the suit does what it can. */
export function dressDeer(game: Game3d): void {
  if (game.deer?.displayObject) showParts(game.deer.displayObject);
  const { currentSkinId, isActiveEffect, skinGetNum } = GameData.instance;
  if (isActiveEffect && SUITS[currentSkinId]) timer.loop(GIFT_MS, game, dropGift, game);
  // It goes on counting in the menus, too.
  if (currentSkinId === FORTUNE) timer.loop(1000, dressDeer, countSecond, game);
  console.log('当前套装：', currentSkinId, '当前套装件数：', skinGetNum);
}

function dropGift(game: Game3d): void {
  if (game.deer?.displayObject) game.randomDropWeapon(game.deer.pos());
}

function countSecond(game: Game3d): void {
  game.skinTimerNum++;
}

/** Also for the model in the wardrobe. */
export function showParts(deer: Node3): void {
  const data = GameData.instance;
  const shown = [
    data.isAntlerEnable,
    data.iscollarEnable,
    data.isclothesEnable,
    data.islegsEnable,
    data.isfeetEnable,
    data.istailEnable,
  ];
  for (const [id, suit] of Object.entries(SUITS))
    for (const [i, on] of shown.entries())
      show(deer, `${suit}_0${i + 1}`, on && Number(id) === data.currentSkinId);
  // Its own antlers, unless the suit has others.
  show(deer, 'lujiao', !data.isAntlerEnable || data.currentSkinId === 1);
}

function show(deer: Node3, name: string, on: boolean): void {
  const part = ZNUtils.findChild(deer, name);
  if (part) part.active = on;
}

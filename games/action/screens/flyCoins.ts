import { Ease, Image, type Node, sequence, stage } from '#engine';
import { EUILayer } from '../framework/ui/EUILayer';
import { FGuiEx } from '../framework/ui/FGuiEx';

const COINS = 11;
const APART_MS = 45;
const FLIGHT_MS = 520;
const BURST_MS = 220;
/** Until the first coin is in the purse, and the last. */
export const FIRST_COIN_MS = BURST_MS + FLIGHT_MS;
export const LAST_COIN_MS = FIRST_COIN_MS + COINS * APART_MS;
const SIZE = 80;
/** All screens keep their purse here. */
const PURSE = { right: 280, y: 54 };

/** Coins burst out of a node and land in the purse, over all screens. */
export function flyCoins(from: Node): void {
  const tip = FGuiEx.getLayer(EUILayer.Tip);
  const start = from.toStage({ x: from.width / 2, y: from.height / 2 });
  for (let i = 0; i < COINS; i++) {
    const coin = tip.add(new Image('end/coin.png'));
    const angle = (i / COINS) * Math.PI * 2;
    Object.assign(coin, { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5, ...start });
    const burst = { x: start.x + Math.cos(angle) * 210, y: start.y + Math.sin(angle) * 110 };
    const home = { x: stage.width - PURSE.right, y: PURSE.y, scaleX: 0.6, scaleY: 0.6 };
    sequence(coin)
      .tween(coin, burst, BURST_MS, { ease: Ease.quadOut })
      .wait(i * APART_MS)
      .tween(coin, home, FLIGHT_MS, { ease: Ease.cubicIn })
      .call(() => coin.destroy());
  }
}

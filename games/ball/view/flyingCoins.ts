import { Ease, Image, type Point, sequence, stage } from '#engine';

const PICTURE = 'UIRes/game/coin.png';
const BURST_MS = 260;
const FLIGHT_MS = 420;
/** From one coin's start to the next. */
const GAP_MS = 45;
const BURST = 110;
const ABOVE_ALL = 5000;

/** Coins leap out of a place on the stage and fly to another, one after the other. `onArrival` runs for each. */
export function flyingCoins(count: number, from: Point, to: Point, onArrival: (index: number) => void): void {
  for (let i = 0; i < count; i++) {
    const coin = Object.assign(new Image(), { anchorX: 0.5, anchorY: 0.5, zOrder: ABOVE_ALL, ...from });
    Object.assign(coin, { skin: PICTURE, mouseEnabled: false, scaleX: 0.4, scaleY: 0.4 });
    stage.add(coin);
    const angle = (i / count) * 2 * Math.PI + i;
    const reach = BURST * (0.6 + (0.4 * ((i * 7) % 5)) / 4);
    const out = {
      x: from.x + Math.cos(angle) * reach,
      y: from.y + Math.sin(angle) * reach,
      scaleX: 1,
      scaleY: 1,
    };
    sequence(coin)
      .tween(coin, out, BURST_MS, { ease: Ease.sineOut })
      .wait(i * GAP_MS)
      .tween(coin, { ...to, scaleX: 0.6, scaleY: 0.6 }, FLIGHT_MS, { ease: Ease.sineIn })
      .call(() => {
        coin.destroy();
        onArrival(i);
      });
  }
}

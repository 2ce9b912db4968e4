import { type BitmapLabel, Ease, Image, type Node, stage, timer, tween } from '#engine';
import { UserDataStore } from '../../data/UserDataStore';
import { SoundName } from '../../names';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';
import { GameUtils } from '../../utils/GameUtils';

/** Every screen that pays has its coin counter here. */
const PURSE = { x: 20, y: 90 };
const SCATTER = 10;
const EVERY_MS = 50;
const FLIGHT_MS = 500;
const COIN_SCALE = 0.8;
const HEARTS = 5;
const HEART_MS = 900;

/** Effects that several screens show. */
export class UIEffects {
  private static own: UIEffects | null = null;
  static get Ins(): UIEffects {
    UIEffects.own ??= new UIEffects();
    return UIEffects.own;
  }

  /** Somebody likes what happens at this node's place: hearts rise beside it. */
  hearts({ parent, x, y }: Pick<Node, 'parent' | 'x' | 'y'>): void {
    for (let i = 0; i < HEARTS; i++) {
      const heart = (parent ?? stage).add(new Image('play/heart.png'));
      Object.assign(heart, { x, y, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
      const way = { x: x + (i - (HEARTS - 1) / 2) * 44, y: y - 130 - 34 * (i % 2) };
      const delay = i * 60;
      tween(heart, way, HEART_MS, { delay, ease: Ease.cubicOut });
      tween(heart, { alpha: 0 }, HEART_MS, { delay, ease: Ease.cubicIn, onDone: () => heart.destroy() });
    }
  }

  /** Coins burst from a point of the parent and fly into its counter. */
  goldEffect(
    { x, y }: { x: number; y: number },
    count = 10,
    parent: Node = stage,
    onDone?: () => void,
  ): void {
    const counter = counterOf(parent);
    let landed = 0;
    for (let i = 0; i < count; i++) {
      const aside = GameUtils.Math.randomCircle(SCATTER);
      const coin = parent.add(new Image('common/tips-09.png'));
      Object.assign(coin, {
        x: x + aside.x,
        y: y + aside.y,
        scaleX: COIN_SCALE,
        scaleY: COIN_SCALE,
        mouseEnabled: false,
      });
      tween(coin, PURSE, FLIGHT_MS, {
        delay: i * EVERY_MS,
        ease: Ease.bounceIn,
        onDone: () => {
          AudioVibrateManager.inst.playSound(SoundName.Coins);
          coin.destroy();
          landed++;
          counter?.receive(landed / count);
          if (landed === count) onDone?.();
        },
      });
    }
  }
}

interface Counter {
  receive(share: number): void;
}

/** The number of the screen's counter runs up as coins arrive, though the gold is the player's already. */
function counterOf(parent: Node): Counter | undefined {
  const purse = parent.child('GoldSp');
  const label = purse?.child('txt') as BitmapLabel | null | undefined;
  const icon = purse?.child('icon');
  if (!label || !icon) return undefined;
  const before = Number(label.text);
  timer.callLater(label, () => {
    label.text = `${before}`;
  });
  return {
    receive(share) {
      label.text = `${Math.round(before + (UserDataStore.inst.gold - before) * share)}`;
      Object.assign(icon, { scaleX: 1.18, scaleY: 1.18 });
      tween(icon, { scaleX: 1, scaleY: 1 }, 90, { ease: Ease.quadOut });
    },
  };
}

import { Ease, Image, type Node, stage, tween } from '#engine';
import { AudioVibrateManager } from './AudioVibrateManager';
import { SoundName } from './names';

/** Every screen that pays has its coin counter here. */
const PURSE = { x: 20, y: 90 };
const SCATTER = 10;
const EVERY_MS = 50;
const FLIGHT_MS = 500;
const COIN_SCALE = 0.8;

/** Effects that several screens show. */
export class UIEffects {
  private static own: UIEffects | null = null;
  static get Ins(): UIEffects {
    UIEffects.own ??= new UIEffects();
    return UIEffects.own;
  }

  /** Coins burst from a point of the parent and fly into its counter. */
  goldEffect(
    { x, y }: { x: number; y: number },
    count = 10,
    parent: Node = stage,
    onDone?: () => void,
  ): void {
    let landed = 0;
    for (let i = 0; i < count; i++) {
      const angle = Math.random() * Math.PI * 2;
      const coin = parent.add(new Image('common/tips-09.png'));
      Object.assign(coin, {
        x: x + Math.cos(angle) * SCATTER,
        y: y + Math.sin(angle) * SCATTER,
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
          greet(parent);
          landed++;
          if (landed === count) onDone?.();
        },
      });
    }
  }
}

/** The counter's coin gives a little jump for each that arrives. */
function greet(parent: Node): void {
  const icon = parent.child('GoldSp')?.child('icon');
  if (!icon) return;
  Object.assign(icon, { scaleX: 1.18, scaleY: 1.18 });
  tween(icon, { scaleX: 1, scaleY: 1 }, 90, { ease: Ease.quadOut });
}

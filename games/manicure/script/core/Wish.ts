import {
  type BitmapLabel,
  Ease,
  Image,
  type Node,
  type Sequence,
  sequence,
  stopTweens,
  type Timeline,
  tween,
} from '#engine';
import { SoundName } from '../../names';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';

const POP_MS = 260;
const SHRINK_MS = 300;
const HEARTS = 5;
const HEART_MS = 900;
const PAY_MS = 1300;
/** How far the coins for a wish rise. */
const RISE = 30;
/** Shakes the bubble's head, in degrees. */
const NO = [9, -8, 5, -3, 0];
const SHAKE_MS = 80;

/** The look that the customer wants, in a bubble, and how she takes the one that she gets. */
export class Wish {
  private readonly payY: number;
  private shake: Sequence | null = null;

  constructor(
    private readonly bubble: Node,
    private readonly picture: Image,
    /** The coins that a wish is worth. */
    private readonly pay: Node,
    private readonly pulse: Timeline,
  ) {
    this.payY = pay.y;
  }

  show(skin: string): void {
    this.rest();
    this.picture.skin = skin;
    Object.assign(this.bubble, { visible: true, scaleX: 0, scaleY: 0 });
    tween(this.bubble, { scaleX: 1, scaleY: 1 }, POP_MS, {
      ease: Ease.backOut,
      onDone: () => this.pulse.play(true),
    });
  }

  hide(): void {
    this.rest();
    tween(this.bubble, { scaleX: 0, scaleY: 0 }, SHRINK_MS);
  }

  private rest(): void {
    stopTweens(this.bubble);
    this.shake?.stop();
    this.pulse.stop();
    this.bubble.rotation = 0;
  }

  /** It is what she wanted: hearts, and coins to come at the end of the level. */
  grant(coins: number): void {
    AudioVibrateManager.inst.playSound(SoundName.Coins);
    for (let i = 0; i < HEARTS; i++) this.sendHeart(i);
    const { pay } = this;
    stopTweens(pay);
    (pay.child('coins') as BitmapLabel).text = `+${coins}`;
    Object.assign(pay, { visible: true, alpha: 1, y: this.payY });
    tween(pay, { y: this.payY - RISE }, PAY_MS, { ease: Ease.cubicOut });
    tween(pay, { alpha: 0 }, PAY_MS / 3, {
      delay: (PAY_MS * 2) / 3,
      onDone: () => {
        pay.visible = false;
      },
    });
  }

  private sendHeart(index: number): void {
    const { bubble } = this;
    const heart = bubble.parent!.add(new Image('play/heart.png'));
    Object.assign(heart, { x: bubble.x, y: bubble.y, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
    const aside = (index - (HEARTS - 1) / 2) * 44;
    const way = { x: bubble.x + aside, y: bubble.y - 130 - 34 * (index % 2) };
    const delay = index * 60;
    tween(heart, way, HEART_MS, { delay, ease: Ease.cubicOut });
    tween(heart, { alpha: 0 }, HEART_MS, { delay, ease: Ease.cubicIn, onDone: () => heart.destroy() });
  }

  /** She would have liked another one better. */
  refuse(): void {
    this.shake = sequence(this.bubble);
    for (const rotation of NO) this.shake.tween(this.bubble, { rotation }, SHAKE_MS);
  }
}

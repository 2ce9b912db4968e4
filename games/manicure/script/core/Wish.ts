import {
  type BitmapLabel,
  Ease,
  type Image,
  type Node,
  type Sequence,
  sequence,
  stopTweens,
  type Timeline,
  tween,
} from '#engine';
import { SoundName } from '../../names';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';
import { levelColors, showLook } from './lookCard';
import { UIEffects } from './UIEffects';

const POP_MS = 260;
const SHRINK_MS = 300;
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

  show(stage: number, look: number): void {
    this.rest();
    showLook(this.picture, stage, look, levelColors());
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
    UIEffects.Ins.hearts(this.bubble);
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

  /** She would have liked another one better. */
  refuse(): void {
    this.shake = sequence(this.bubble);
    for (const rotation of NO) this.shake.tween(this.bubble, { rotation }, SHAKE_MS);
  }
}

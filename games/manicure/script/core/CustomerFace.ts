import { Ease, type Image, stopTweens, timer, tween } from '#engine';
import type { Mood } from '../../people';
import { customerPicture } from '../../pictures';

const HOP = 1.22;
const HOP_MS = 420;
const LAUGH_MS = 1700;

/** The customer's face beside the work: she watches, laughs at what she likes, and doubts a look that she didn't wish for. */
export class CustomerFace {
  /** The look in work is not the one that she wished for. */
  private isDoubtful = false;

  constructor(
    private readonly image: Image,
    private readonly customer: number,
  ) {
    this.show('calm');
  }

  /** A look has been picked. She stays in doubt until the work with it is done. */
  judge(wished: boolean): void {
    this.isDoubtful = !wished;
    this.hop(wished ? 'joy' : 'doubt');
  }

  /** A piece of work is done: she laughs, or only smiles at a look that was not her wish. */
  cheer(): void {
    this.hop(this.isDoubtful ? 'calm' : 'joy');
    this.isDoubtful = false;
  }

  private hop(mood: Mood): void {
    const { image } = this;
    this.show(mood);
    stopTweens(image);
    Object.assign(image, { scaleX: HOP, scaleY: HOP });
    tween(image, { scaleX: 1, scaleY: 1 }, HOP_MS, { ease: Ease.backOut });
    timer.clearAll(this);
    if (mood === 'joy') timer.once(LAUGH_MS, this, () => !image.destroyed && this.show('calm'));
  }

  private show(mood: Mood): void {
    this.image.skin = customerPicture(this.customer, mood);
  }
}

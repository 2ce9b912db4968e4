import { Ease, type Image, stopTweens, timer, tween } from '#engine';
import { customerPicture } from '../../pictures';

const HOP = 1.22;
const HOP_MS = 420;
const LAUGH_MS = 1700;

/** The customer's face beside the work: she watches, and laughs when she likes something. */
export class CustomerFace {
  constructor(
    private readonly image: Image,
    private readonly customer: number,
  ) {
    this.watch();
  }

  private watch(): void {
    this.image.skin = customerPicture(this.customer);
  }

  laugh(): void {
    const { image } = this;
    image.skin = customerPicture(this.customer, true);
    stopTweens(image);
    Object.assign(image, { scaleX: HOP, scaleY: HOP });
    tween(image, { scaleX: 1, scaleY: 1 }, HOP_MS, { ease: Ease.backOut });
    timer.clearAll(this);
    timer.once(LAUGH_MS, this, () => !image.destroyed && this.watch());
  }
}

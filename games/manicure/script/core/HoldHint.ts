import { type Node, sequence, stopTweens, timer } from '#engine';

const MOVE_MS = 300;
const RING_MS = 500;

/** A hand that presses and holds, again and again, until the stage stops it. */
export class HoldHint {
  constructor(
    private readonly hand: Node,
    private readonly ring: Node,
  ) {}

  start(): void {
    this.stop();
    this.press();
  }

  private press(): void {
    this.hand.visible = true;
    sequence(this.hand)
      .tween(this.hand, { scaleX: 1.2, scaleY: 1.2 }, MOVE_MS)
      .call(() => {
        this.ring.visible = false;
      })
      .tween(this.hand, { scaleX: 1, scaleY: 1 }, MOVE_MS)
      .call(() => this.holdDown());
  }

  private holdDown(): void {
    this.ring.visible = true;
    timer.once(RING_MS, this.hand, () => this.press());
  }

  stop(): void {
    stopTweens(this.hand);
    timer.clearAll(this.hand);
    Object.assign(this.hand, { scaleX: 1, scaleY: 1, visible: false });
    this.ring.visible = false;
  }
}

import { type Node, openScreens, sequence, timer, tween } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { UIManager } from '../UIManager';

/** Far enough for the trail to come out from under the hand. */
const TOP = -170;
const BOTTOM = 90;
const SWIPE_MS = 500;
const PAUSE_MS = 300;

/** A hand that swipes up again and again; its trail stretches behind it and catches up when it rests. */
export class SwipeHint {
  private readonly tailData = { y: 65 };

  /** `tip` holds both, and the words below them. */
  constructor(
    private readonly tip: Node,
    private readonly hand: Node,
    private readonly tail: Node,
  ) {
    this.startAnimation();
    this.tailAnimation();
    timer.everyFrame(tail, () => this.updateSegments());
  }

  private startAnimation(): void {
    if (this.hand.destroyed) return;
    this.hand.y = BOTTOM;
    sequence(this.hand)
      .tween(this.hand, { y: TOP }, SWIPE_MS)
      .wait(PAUSE_MS)
      .call(() => this.startAnimation());
  }

  private tailAnimation(): void {
    if (this.hand.destroyed) return;
    this.tailData.y = BOTTOM;
    tween(this.tailData, { y: TOP }, SWIPE_MS, { delay: PAUSE_MS, onDone: () => this.tailAnimation() });
  }

  private updateSegments(): void {
    if (GameGlobals.isingame) return; // out of sight
    // Its words would show through those of a pop-up.
    this.tip.visible = openScreens().at(-1) === UIManager.gameUI;
    this.tail.y = this.hand.y + 4;
    this.tail.height = this.tailData.y - this.hand.y;
  }
}

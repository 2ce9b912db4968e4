import { type Node, sequence, stopTweens, timer } from '#engine';
import { ManicureRules } from '../../ManicureRules';
import { ManicureSession } from '../../ManicureSession';

const MOVE_MS = 300;
const RING_MS = 500;
/** From this step on the player has understood. */
const UNDERSTOOD = 4;

/** A hand that presses and holds, again and again. */
export class HoldHint {
  constructor(
    private readonly hand: Node,
    private readonly ring: Node,
  ) {}

  private get isWanted(): boolean {
    const { nGameState, nSteps } = ManicureSession;
    return (
      (nGameState === ManicureRules.State_Mill || nGameState === ManicureRules.State_Draw2) &&
      nSteps < UNDERSTOOD
    );
  }

  start(): void {
    this.stop();
    if (this.isWanted) this.press();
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
    this.ring.visible = this.isWanted;
    if (this.isWanted) timer.once(RING_MS, this.hand, () => this.press());
  }

  stop(): void {
    stopTweens(this.hand);
    timer.clearAll(this.hand);
    Object.assign(this.hand, { scaleX: 1, scaleY: 1, visible: false });
    this.ring.visible = false;
  }
}

import { type Node3, Script } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { Flight } from './Flight';

/** Flies a collected coin into the ball, wherever that rolls meanwhile. Sits on the coin's holder. */
export class CoinFlyScript extends Script<Node3> {
  private readonly flight = new Flight(28, 2);

  override onUpdate(): void {
    const ball = GameGlobals.curLevelManager?.playerNode;
    if (!ball) return;
    this.owner.worldPosition = this.flight.advance(this.owner.worldPosition, ball.worldPosition);
    if (this.flight.done) this.owner.active = false;
  }
}

import { type Collider, type Node3, Script } from '#engine';
import { tipPlatform } from './tipPlatform';

/** On every loose ball: it tips hinge platforms as the player's ball does. */
export class PushBallScript extends Script<Node3> {
  override onTriggerEnter(other: Collider): void {
    if (other.node.name.includes('Platform 1')) tipPlatform(other.node);
  }
}

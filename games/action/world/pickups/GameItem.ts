import { type Collider, type Node3, Script } from '#engine';
import { cast } from '../entity/cast';
import { Game3d } from '../scene/Game3d';
import { GlobalUnit } from '../scene/GlobalUnit';
import type { ITEM_TYPE } from './ITEM_TYPE';

/** Offers itself to the deer that touches it. */
export class GameItem extends Script<Node3> {
  itemType!: ITEM_TYPE;

  override onTriggerEnter(other: Collider): void {
    const { deer } = Game3d.instance;
    if (other.node.name === 'deer' && !GlobalUnit.gameOver && deer) this.giveRewardToPlayer();
  }

  /** Opens the pop-up that gives it for a video. */
  giveRewardToPlayer(): void {
    cast.UI_DropItemMediator?.instance.Show({ type: this.itemType, item: this.owner });
  }
}

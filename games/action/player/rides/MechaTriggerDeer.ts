import type { Contact, Node3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { MechaTriggerCattle } from './MechaTriggerCattle';
import { sinkPlate } from './sinkPlate';

/** The second plate: after the cow, the deer has to step on it. */
export class MechaTriggerDeer extends LifeSprite {
  static IsTrigger = false;

  override initDisplay(node: Node3): void {
    this._collisionGroup = LayerDefine.Build;
    this._canCollideWith = LayerDefine.Deer | LayerDefine.Ray | LayerDefine.Weapon;
    super.initDisplay(node);
    MechaTriggerDeer.IsTrigger = false;
  }

  override atted(): number {
    return 0;
  }

  override onCollisionEnter(_trigger: ColliderTrigger, { node }: Contact): void {
    if (node.name !== 'deer' || MechaTriggerDeer.IsTrigger || !MechaTriggerCattle.IsTrigger) return;
    MechaTriggerDeer.IsTrigger = true;
    this.offEvent();
    this.clearTrigger();
    sinkPlate(this.displayObject!);
  }
}

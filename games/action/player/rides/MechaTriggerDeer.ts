import { type Contact, type Node3, tween } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { cast } from '../../world/entity/cast';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { MechaTriggerCattle } from './MechaTriggerCattle';
import { SINKS } from './sinking';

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
    const { position } = this.displayObject!;
    tween(position, { y: position.y - SINKS.by }, SINKS.time, { onDone: () => cast.MechaBorn?.Check() });
  }
}

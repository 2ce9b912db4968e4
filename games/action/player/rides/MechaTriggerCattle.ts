import type { Node3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { sinkPlate } from './sinkPlate';

/** The first of two plates: it gives way when the flying cow arrives. */
export class MechaTriggerCattle extends LifeSprite {
  /** Once a cow has arrived, it holds for as long as the page lives. */
  static IsTrigger = false;

  override initDisplay(node: Node3): void {
    this._collisionGroup = LayerDefine.Build;
    this._canCollideWith = LayerDefine.Deer;
    super.initDisplay(node);
    MesManager.instance.on3d(EEventScene.CattleArrive, this, this.onCattleArrive);
  }

  override dispose(clearDis = true): void {
    super.dispose(clearDis);
    MesManager.instance.off3d(EEventScene.CattleArrive, this, this.onCattleArrive);
  }

  override atted(): number {
    return 0;
  }

  private onCattleArrive(): void {
    MesManager.instance.off3d(EEventScene.CattleArrive, this, this.onCattleArrive);
    MechaTriggerCattle.IsTrigger = true;
    sinkPlate(this.displayObject!);
  }
}

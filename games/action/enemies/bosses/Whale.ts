import { type Collider, type Contact, timer, type Vector3 } from '#engine';
import { Const } from '../../world/data/Const';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { TargetName } from '../../world/effects/blows';
import type { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { Game3d } from '../../world/scene/Game3d';
import { AudioManager } from '../../world/sound/AudioManager';
import { burst } from './burst';
import { FlyMonster } from './FlyMonster';

const CRY_MS = 3000;
const BITE_EVERY_MS = 1500;
/** How long it goes back to its round after a hit: time to take aim. */
const RETREAT_MS = 6000;

/** Dives at whoever hurt it, for the rest of its life. It is slow to aim: who keeps running is missed. */
export class Whale extends FlyMonster {
  override feelsAs: TargetName = 'boss';
  private sound = false;
  private provoked = false;
  private climbs = false;

  override atted(att: number, pos?: Vector3): number | undefined {
    if (this.isDie()) return undefined;
    if (!this.provoked) {
      this.provoked = true;
      this.fly?.openFollow(() => this.aim());
      timer.loop(BITE_EVERY_MS, this, this.checkAtt);
    }
    if (!this.sound) {
      this.sound = true;
      AudioManager.instance.playSound('whale');
      timer.once(CRY_MS, this, this.breathe);
    }
    return super.atted(att, pos);
  }

  override onTriggerEnter(_trigger: ColliderTrigger, other: Collider): void {
    this.ram(other);
  }

  override onCollisionEnter(_trigger: ColliderTrigger, { collider }: Contact): void {
    this.ram(collider);
  }

  private ram(other: Collider): void {
    if (other.group !== LayerDefine.Deer || this.isDie()) return;
    Game3d.instance.deer?.atted(this.monsterVo.monsterConfig.att);
    this.climbs = true;
    timer.once(RETREAT_MS, this, this.dive);
  }

  private aim(): Vector3 | null {
    return this.climbs ? null : (Game3d.instance.deer?.beforePos() ?? null);
  }

  private dive(): void {
    this.climbs = false;
  }

  private breathe(): void {
    this.sound = false;
  }

  private checkAtt(): void {
    const { deer } = Game3d.instance;
    if (deer?.displayObject && this.pos().distanceToSquared(deer.pos()) < Const.whaleAttDisSqr)
      this.ani?.play('att', { fade: 0.1 });
  }

  protected override clipEnded(name: string): void {
    if (name === 'att') this.ani?.play('idle', { fade: 0.2 });
  }

  protected override leave(): void {
    timer.clearAll(this);
    void burst(this, 'whale_break');
  }
}

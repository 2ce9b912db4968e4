import { Ease, timer, tween, type Vector3 } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EEffectType } from '../../world/data/enums';
import { EffectManager } from '../../world/effects/EffectManager';
import type { MonsterVo } from '../../world/rules/MonsterVo';
import { Game3d } from '../../world/scene/Game3d';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { Monster } from '../creatures/Monster';
import { RandomMoveScript } from '../creatures/RandomMoveScript';

const MOO_MS = 2000;

/** Grazes, moos, and goes up in a puff. */
export class Cattle extends Monster {
  private canSound = true;

  override async setMonsterVo(vo: MonsterVo): Promise<boolean> {
    if (!(await super.setMonsterVo(vo))) return false;
    this.displayObject!.addScript(RandomMoveScript).setData(vo, this, Game3d.instance.deer);
    return true;
  }

  override atted(att: number, pos?: Vector3): number | undefined {
    if (this.canSound) {
      AudioManager.instance.playSound(ESoundName.cow);
      this.canSound = false;
      timer.once(MOO_MS, this, this.breathe);
    }
    return super.atted(att, pos);
  }

  override canCatched(): boolean {
    return this.isDie();
  }

  override die(): void {
    super.die();
    ZNUtils.splitNode(Game3d.instance.cattles, this);
    void EffectManager.instance.PlayEffectById(EEffectType.die, 3, this.pos());
    tween(this.displayObject!.scale, { x: 0.01, y: 0.01, z: 0.01 }, 100, {
      ease: Ease.elasticInOut,
      onDone: () => this.dispose(),
    });
  }

  private breathe(): void {
    this.canSound = true;
  }
}

import type { Node3, Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { Utils } from '../../framework/utils/Utils';
import { ETaskType } from '../../world/data/enums';
import type { TargetName } from '../../world/effects/blows';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import type { MonsterVo } from '../../world/rules/MonsterVo';
import { Monster } from '../creatures/Monster';
import { Laser } from '../weapons/Laser';
import { SnipeGun } from '../weapons/SnipeGun';
import { BossFight } from './BossFight';
import { burst } from './burst';

/** Degrees in a tick. */
const TURN_PER_TICK = 4;

/** Sits and sleeps until it is hurt. Then it turns to the deer, and beams shoot from its eyes. */
export class Panda extends Monster {
  override feelsAs: TargetName = 'boss';
  private readonly fight = new BossFight(1);

  /** It turns while it aims. */
  override getModel(): Node3 | null {
    return this.displayObject?.child(0) ?? null;
  }

  override async setMonsterVo(vo: MonsterVo): Promise<boolean> {
    const bound = await super.setMonsterVo(vo);
    this.awake = false;
    return bound;
  }

  /** Wakes it: it fires at the deer, and aims at where the deer was a second ago. */
  openAim(): void {
    this.awake = true;
  }

  private set awake(on: boolean) {
    if (!this._attScript) return;
    this._attScript.autoAtt = on;
    this._attScript.openDelayedAim = on;
  }

  override atted(att: number, pos?: Vector3): number | undefined {
    if (this.isDie() || !this.displayObject) return undefined;
    if (!this.fight.on) {
      this.openAim();
      this.startAtt(false);
    }
    this.fight.begin();
    const left = super.atted(att, pos);
    this.fight.hurt(this.hp);
    return left;
  }

  /** Every tick, with where the deer was a second ago. */
  override aimTarget(pos: Vector3): void {
    const { initWeapon: weapon, _model: model } = this;
    if (!model || !(weapon instanceof Laser || weapon instanceof SnipeGun)) return;
    const heading = Utils.updateRotation(pos.clone().sub(model.worldPosition)) - this.rotateY();
    model.euler.y = MathEx.MoveTowardsAngle(model.euler.y, heading, TURN_PER_TICK);
    if (weapon.attState) weapon.aimTarget(pos);
  }

  override endAtt(): void {
    super.endAtt();
    this.awake = false;
    this._model?.position.set(0, 0, 0);
    this._model?.euler.set(0, 0, 0);
    this.fight.end();
  }

  override die(): void {
    super.die();
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killKoala);
    this.initWeapon?.stopAtt();
    this.fight.end();
    void burst(this, 'panda_break');
  }

  override dispose(clearDis = true): void {
    this.fight.end();
    super.dispose(clearDis);
  }
}

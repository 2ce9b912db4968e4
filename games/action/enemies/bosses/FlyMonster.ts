import { Ease, type Node3, tween, type Vector3 } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { EEffectType, ETaskType } from '../../world/data/enums';
import { EffectManager } from '../../world/effects/EffectManager';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import type { MonsterVo } from '../../world/rules/MonsterVo';
import { groundAt } from '../creatures/ground';
import { Monster } from '../creatures/Monster';
import { FlyScript } from './FlyScript';

/** Metres a second. */
const FALL_SPEED = 22;

/** Circles above the roofs. It leaves the deer alone until it is hurt. */
export class FlyMonster extends Monster {
  protected fly: FlyScript | null = null;

  override initDisplay(node: Node3): void {
    super.initDisplay(node);
    this.fly = node.addScript(FlyScript);
    this.fly.setFlySprite(this);
  }

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  setFlyRoute(road: Node3 | null): void {
    if (road) this.fly?.setRoutes(road.children.map((point) => point.worldPosition));
  }

  override async setMonsterVo(vo: MonsterVo): Promise<boolean> {
    const bound = await super.setMonsterVo(vo);
    this.fights = false;
    return bound;
  }

  override atted(att: number, pos?: Vector3): number | undefined {
    this.fights = true;
    return super.atted(att, pos);
  }

  override endAtt(): void {
    super.endAtt();
    this.fights = false;
  }

  private set fights(on: boolean) {
    if (this._attScript) this._attScript.autoAtt = on && this.initWeapon !== null;
  }

  override die(): void {
    super.die();
    this.stopFlying();
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killKoala);
    this.leave();
  }

  /** Falls out of the sky and is gone in a puff. */
  protected leave(): void {
    const node = this.displayObject!;
    const collider = Utils.getPhysicComponent(node);
    if (collider) collider.enabled = false;
    const { position } = node;
    const y = groundAt(position) ?? 0;
    const ms = (Math.max(0, position.y - y) / FALL_SPEED) * 1000 + 100;
    tween(node.euler, { z: node.euler.z + 200 }, ms);
    tween(position, { y }, ms, {
      ease: Ease.quadIn,
      onDone: () => {
        void EffectManager.instance.PlayEffectById(EEffectType.die, 3, this.pos());
        this.dispose();
      },
    });
  }

  private stopFlying(): void {
    const { fly } = this;
    this.fly = null;
    fly?.owner?.removeScript(fly);
  }

  override dispose(clearDis = true): void {
    this.stopFlying();
    super.dispose(clearDis);
  }
}

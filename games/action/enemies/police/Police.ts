import { type EaseFunction, type Node3, tween, type Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { Utils } from '../../framework/utils/Utils';
import { OimoManager, type Rig } from '../../player/physics/OimoManager';
import { EEffectType, ETaskType } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { EffectManager } from '../../world/effects/EffectManager';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import type { MonsterVo } from '../../world/rules/MonsterVo';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { groundAt } from '../creatures/ground';
import { Monster } from '../creatures/Monster';
import { PoliceMove } from './PoliceMove';

/** Officers beside each other in front of the station. */
const IN_A_ROW = 10;

/** Sent by a station to catch the deer. */
export class Police extends Monster {
  _policeMove: PoliceMove | null = null;
  protected oimoRig: Rig | null = null;

  /** Number `index` of its wave, in front of the station. */
  bornInCenter(bornPos: Vector3, index: number, vo: MonsterVo): void {
    const node = this.displayObject!;
    const column = index % IN_A_ROW;
    const x = bornPos.x + (column % 2 === 0 ? column : -column) + MathEx.Random(-0.5, 0.5);
    const z = bornPos.z + Math.floor(index / IN_A_ROW) + MathEx.Random(-0.5, 0.5);
    node.position.set(x, bornPos.y, z);
    node.position.y = groundAt(node.position) ?? bornPos.y;
    void this.setMonsterVo(vo);
  }

  override async setMonsterVo(vo: MonsterVo): Promise<boolean> {
    if (!(await super.setMonsterVo(vo))) return false;
    this._policeMove = this.displayObject!.addScript(PoliceMove);
    this._policeMove.setData(vo, this, Game3d.instance.deer);
    if (this.ani) this.ani.exactColliders = false; // batons and paws are boxes much larger than a step
    this.initData();
    return true;
  }

  /** Bound, armed, and on its way. */
  protected initData(): void {}

  /** Gives it a free body that meets only the ground: from now on it falls and tumbles. */
  addOimoRig(): void {
    const { Monster: group, Plane: mask } = LayerDefine;
    this.oimoRig ??= OimoManager.instance.CreateBoxFromObj(this.displayObject!, { group, mask });
  }

  closeOimoRig(): void {
    OimoManager.instance.RemoveRig(this.oimoRig);
    this.oimoRig = null;
  }

  override die(): void {
    super.die();
    void EffectManager.instance.PlayEffectById(EEffectType.die, 3, this.pos());
    if (this.isLast()) {
      MesManager.instance.eventUI(EEventUI.ZhengYiWin);
      AudioManager.instance.playSound(ESoundName.taskFinish);
    }
    this.stopMoving();
  }

  /** All officers are beaten, and no more are on their way. A task to beat sheep has an end of its own. */
  private isLast(): boolean {
    const { polices, comingPolices } = Game3d.instance;
    const task = TaskManager.instance.taskVo?.taskConfig;
    if (!polices.includes(this) || GlobalUnit.gameOver || task?.taskType === ETaskType.killSheep)
      return false;
    return comingPolices === 0 && polices.every((one) => one.isDie());
  }

  /** Leaves the world's list of officers. */
  clear(): void {
    Game3d.instance.offPolice(this);
    this.stopMoving();
  }

  override dispose(clearDis = true): void {
    this.clear();
    this.closeOimoRig();
    super.dispose(clearDis);
  }

  /** Gone, but for a moment. */
  protected shrink(ms: number, ease: EaseFunction): void {
    const node = this.displayObject as Node3;
    const collider = Utils.getPhysicComponent(node);
    if (collider) collider.enabled = false;
    // Not to nothing: what has no size can't be turned into the world any more.
    tween(node.scale, { x: 0.01, y: 0.01, z: 0.01 }, ms, { ease, onDone: () => this.dispose() });
  }

  private stopMoving(): void {
    const move = this._policeMove;
    this._policeMove = null;
    move?.owner?.removeScript(move);
  }
}

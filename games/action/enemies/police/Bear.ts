import { Body, Ease, timer, Vector3 } from '#engine';
import { EBearAniName, ELifeState, ETaskType } from '../../world/data/enums';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { Police } from './Police';

/** How long nothing stops it after a roar: under steady fire it would never arrive. */
const ENRAGED_MS = 2500;
/** How a dead bear is thrown: metres and radians a second. */
const TOPPLE = { back: 3, up: 1.5, spin: 5 };
const CLIPS: Partial<Record<ELifeState, EBearAniName>> = {
  [ELifeState.att]: EBearAniName.att,
  [ELifeState.atted]: EBearAniName.atted,
  [ELifeState.idle]: EBearAniName.idle,
  [ELifeState.die]: EBearAniName.die,
  [ELifeState.run]: EBearAniName.down,
  [ELifeState.walk]: EBearAniName.walk,
};

/** Gallops, strikes hard, and roars when it was hit. */
export class Bear extends Police {
  /** Any nearer, its head would be inside the deer's. */
  override readonly stopsAt = 2.5;
  private stoppable = true;

  override atted(att: number, pos?: Vector3): number | undefined {
    if (this.stoppable || att <= this._dff || this.isDie()) return super.atted(att, pos);
    this.addHp(this._dff - att, pos, att);
    return this.hp;
  }

  override stateChange(): void {
    const { lifeState, _policeMove } = this;
    if (_policeMove) _policeMove.openFollow = lifeState !== ELifeState.atted;
    if (lifeState === ELifeState.atted) {
      this.stoppable = false;
      timer.once(ENRAGED_MS, this, this.calm);
    }
    const clip = CLIPS[lifeState];
    if (clip) this.playAni(clip);
  }

  protected override clipEnded(name: string): void {
    if (this.isDie()) return;
    if (name === EBearAniName.atted) this.playAni(EBearAniName.hou);
    if (name === EBearAniName.hou) this.setMotion(ELifeState.idle, true);
    if (name === EBearAniName.att && this.lifeState === ELifeState.att) this.setMotion(ELifeState.idle, true);
  }

  override die(): void {
    super.die();
    this.clear();
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killBear);
    this.shrink(1000, Ease.elasticInOut);
    this.addOimoRig();
    this.topple();
  }

  /** Throws the body over backwards: left alone it would stay on its four feet. */
  private topple(): void {
    const body = this.oimoRig!.node.get(Body)!;
    const { x, z } = this.displayObject!.forward;
    body.velocity = new Vector3(-x * TOPPLE.back, TOPPLE.up, -z * TOPPLE.back);
    body.angularVelocity = new Vector3(-z, 0, x).multiplyScalar(TOPPLE.spin);
  }

  private calm(): void {
    this.stoppable = true;
  }
}

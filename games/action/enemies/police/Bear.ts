import { Ease, timer, type Vector3 } from '#engine';
import { EBearAniName, ELifeState, ETaskType } from '../../world/data/enums';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { Police } from './Police';

/** How long nothing stops it after a roar: under steady fire it would never arrive. */
const ENRAGED_MS = 2500;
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
  private stoppable = true;

  override atted(att: number, pos?: Vector3): number | undefined {
    if (this.stoppable || att <= this._dff || this.isDie()) return super.atted(att, pos);
    this.addHp(this._dff - att, pos, att);
    return this.hp;
  }

  override stateChange(): void {
    const { lifeState, _policeMove } = this;
    if (_policeMove) _policeMove.held = lifeState === ELifeState.atted;
    if (lifeState === ELifeState.atted) {
      this.stoppable = false;
      timer.once(ENRAGED_MS, this, this.calm);
    }
    const clip = CLIPS[lifeState];
    if (!clip || !this.ani) return;
    this.ani.speed = 1;
    this.ani.play(clip, { fade: 0.1 });
  }

  protected override clipEnded(name: string): void {
    if (this.isDie()) return;
    if (name === EBearAniName.atted) this.ani!.play(EBearAniName.hou, { fade: 0.1 });
    if (name === EBearAniName.hou) this.setMotion(ELifeState.idle, true);
    if (name === EBearAniName.att && this.lifeState === ELifeState.att) this.setMotion(ELifeState.idle, true);
  }

  override die(): void {
    super.die();
    this.clear();
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killBear);
    this.shrink(1000, Ease.elasticInOut);
  }

  private calm(): void {
    this.stoppable = true;
  }
}

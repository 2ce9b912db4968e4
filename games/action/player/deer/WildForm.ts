import { type Collider, timer } from '#engine';
import { Const } from '../../world/data/Const';
import { EDeerForm, ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import type { Deer } from './Deer';
import { EDeerAniName } from './EDeerAniName';

/** The deer on two legs: how it gets up and down again, how its gallop sounds, and whom it runs down. */
export class WildForm {
  private runSounds = false;

  constructor(private readonly deer: Deer) {}

  _switchDeerForm(): void {
    const { deer } = this;
    const { lifeState, deerForm } = deer;
    if (lifeState === ELifeState.bs || deer.openBuwawa || deer.isDriving || deer.isDie()) return;
    if (deerForm === EDeerForm.Crazy && lifeState === ELifeState.att) return;
    MesManager.instance.event3d(EEventScene.attackStateChange, deerForm === EDeerForm.Normal);
    this._setDeerForm(deerForm === EDeerForm.Normal ? EDeerForm.Crazy : EDeerForm.Normal);
  }

  _setDeerForm(form: EDeerForm): void {
    const { deer } = this;
    if (form === deer.deerForm) return;
    deer.deerForm = form;
    const wild = form === EDeerForm.Crazy;
    for (const thing of deer.nodes.wild) thing.active = wild;
    deer.moveScript.setDownSpeed(wild ? Const.deerCrazyDownSpeed : Const.deerDownSpeed);
    const jumps = deer.lifeState === ELifeState.jump;
    if (wild) {
      deer.setMotion(jumps ? ELifeState.jump : ELifeState.bs, true);
      if (!jumps) {
        this.lunge();
        deer.arms.catchLifeOrSward(Game3d.instance.canHandLife);
      }
    } else {
      deer.arms.putDownLifeOrSward();
      if (jumps) deer.setMotion(ELifeState.jump, true);
      else deer.setMotion(ELifeState.idle, deer.lifeState === ELifeState.idle);
    }
    this.setView();
  }

  /** The camera's place for a deer on its feet: the wild form is larger. */
  setView(): void {
    const { camera, deerForm } = this.deer;
    if (deerForm === EDeerForm.Crazy) camera?.creazyDeerView();
    else camera?.deerView();
  }

  /** It bursts forward as it changes. */
  private lunge(): void {
    const { moveScript, displayObject } = this.deer;
    moveScript.openMove = false;
    moveScript.characterMove(displayObject!.forward, Const.deerCrazyMoveSpeed);
    const ticks = Const.switchCrazyDeerDis / Const.deerCrazyMoveSpeed;
    timer.afterFrames(ticks, moveScript, moveScript.characterStop);
  }

  /** Called every tick. The gallop is heard while its clips play, but not behind the pause and end screens. */
  soundGallop(): void {
    const { aniName } = this.deer;
    const gallops = aniName === EDeerAniName.bsRun || aniName === EDeerAniName.bs;
    if (gallops && !GlobalUnit.gameOverOrPause) this.PlayBsRun();
    else this.StopBsRun();
  }

  PlayBsRun(): void {
    if (this.runSounds) return;
    this.runSounds = true;
    AudioManager.instance.playSound(ESoundName.bsRun, 0);
  }

  StopBsRun(): void {
    if (!this.runSounds) return;
    this.runSounds = false;
    AudioManager.instance.stopSound(ESoundName.bsRun);
  }

  /** Hurts whomever it runs into. */
  ram(collider: Collider): void {
    const { deer } = this;
    if (deer.deerForm !== EDeerForm.Crazy || deer.lifeState === ELifeState.bs) return;
    if (deer.aniName === EDeerAniName.bsIdle || deer.aniName === EDeerAniName.dance) return;
    const other = entityOf(collider);
    if (!(other instanceof LifeSprite) || other.faction === deer.faction || isBuild(collider)) return;
    other.atted(deer.attNum, other.pos().setY(deer.pos().y + 1));
  }
}

const isBuild = ({ group }: Collider): boolean => group === LayerDefine.Build || group === LayerDefine.Plane;

import { timer, type Vector3 } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { EDeerForm, EGuideType, ELifeState } from '../../world/data/enums';
import { cast } from '../../world/entity/cast';
import { EEventScene } from '../../world/events/EEventScene';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { VerletDeerBone } from '../neck/VerletDeerBone';
import type { Deer } from './Deer';
import { EDeerAniName } from './EDeerAniName';

const HEAD_SPEED = 50;
/** Metres a second at which a blow sends it off. */
const FLING_SPEED = 9;
const TEACH_JUMP_AFTER_MS = 1500;
/** Slower than this it lies still. */
const REST_SPEED = 1;

/** Everything the deer does without using its legs: hanging on its long neck, flying, lying about. */
export class DeerRagdoll {
  readonly verletDeerBone: VerletDeerBone;
  /** From losing its feet until it gets up. */
  openBuwawa = false;

  constructor(private readonly deer: Deer) {
    const { displayObject, body } = deer;
    this.verletDeerBone = new VerletDeerBone(displayObject!, displayObject!.world!.root, body);
  }

  dispose(): void {
    timer.clearAll(this);
    this.verletDeerBone.Destory();
  }

  checkCanLongNeck(): boolean {
    return this.deer.crossUi.crossHair && this.deer.deerForm === EDeerForm.Normal;
  }

  _longNeck(): void {
    const { deer } = this;
    if (!this.checkCanLongNeck() || deer.isDriving || deer.isDie()) return;
    deer.lifeState = ELifeState.neck;
    deer.playAni(EDeerAniName.Doll_1, 0.3, true, 3);
    this.goLimp();
    const target = deer.crossUi.point3d.clone();
    AudioManager.instance.playSound(ESoundName.neckOut);
    this.verletDeerBone.Enable();
    void this.verletDeerBone.Drag(target, HEAD_SPEED, target.distanceTo(deer.pos()));
    deer.camera?.watchThrow();
    MesManager.instance.event3d(EEventScene.longNeck);
  }

  _stopLongNeck(): void {
    if (!this.openBuwawa) return; // the neck never went out
    this.fall();
    const guide = cast.GuideManager?.instance;
    guide?.finishGuide(EGuideType.longNeck);
    if (guide?.nowGuideId !== EGuideType.neckToJump) return;
    MesManager.instance.eventUI(EEventUI.ShowCrazy);
    timer.once(TEACH_JUMP_AFTER_MS, this, this.teachJump);
  }

  /** Off its neck, if it hangs there. */
  fall(): void {
    this.verletDeerBone.Release();
    this.deer.playAni(EDeerAniName.Doll_1, 0.1, true);
    this.startGroundCheck();
  }

  /** Shows the player which button gets the deer up. */
  private teachJump(): void {
    const guide = cast.GuideManager?.instance;
    const screen = cast.UI_GameUIMediator?.instance;
    if (GlobalUnit.gameOverOrPause) timer.once(TEACH_JUMP_AFTER_MS, this, this.teachJump);
    else if (screen?.isShow && guide?.nowGuideId === EGuideType.neckToJump)
      guide.triggerGuide(EGuideType.neckToJump, screen.ui.m_jump);
  }

  /** Away from a blast, a car, a laser. */
  flyed(attPos: Vector3): void {
    const { deer } = this;
    if (deer.lifeState === ELifeState.riding || deer.isDriving) return;
    const way = Utils.direOneDisV3(deer.attedPos(), attPos);
    way.y += 1;
    if (deer.lifeState === ELifeState.neck) this.verletDeerBone.Disable();
    this.goLimp();
    deer.body.mode = 'loose';
    deer.body.gravity = -20;
    deer.body.velocity = way.setLength(FLING_SPEED);
    deer.body.tumble(6);
    deer.playAni(EDeerAniName.Doll_1, 0.1, true, 2);
    this.startGroundCheck();
    deer.camera?.creazyDeerView(); // from near by, what it wears in its antlers would hide it as it tumbles
  }

  /** On its feet again. */
  _stopRagDoll(): void {
    timer.clearAll(this);
    this.verletDeerBone.Disable();
    this.openBuwawa = false;
    const { deer } = this;
    deer.motion.startAni();
    deer.body.mode = 'walk';
    deer.moveScript.openMove = true;
    deer.NeckIK.enabled = true;
    deer.wild.setView();
    // Whatever it was doing ended when it lost its feet.
    if (!deer.isDie()) deer.lifeState = ELifeState.idle;
    MesManager.instance.eventUI(EEventUI.ShowCrazy);
  }

  private goLimp(): void {
    const { moveScript, NeckIK } = this.deer;
    this.openBuwawa = true;
    moveScript.openMove = false;
    moveScript.onlyRotate = false;
    moveScript.characterStop();
    NeckIK.enabled = false;
    MesManager.instance.eventUI(EEventUI.HideCrazy);
  }

  private startGroundCheck(): void {
    timer.everyFrame(this, this.groudCheck, 3);
  }

  private groudCheck(): void {
    const { body } = this.deer;
    if (body.mode === 'loose') body.drag();
    if (body.mode === 'loose' && body.velocity.lengthSq() >= REST_SPEED) return;
    timer.clear(this, this.groudCheck);
    this.deer.playAni(EDeerAniName.Doll_1, 0.1, true, 0.2);
  }
}

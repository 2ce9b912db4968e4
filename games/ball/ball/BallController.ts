import { Body, type Collider, type Contact, type Node3, Script, timer, Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { FULL_BLOOD, GameUserData } from '../GameUserData';
import { ActionState } from '../level/ActionState';
import type { LevelManager } from '../level/LevelManager';
import { openReward } from '../level/openReward';
import { UIManager } from '../UIManager';
import { CloudBed } from './CloudBed';
import { above } from './collectCoin';
import { showEffect } from './effects';
import { Flight } from './Flight';
import { GroundSense, isLost } from './GroundSense';
import { Rebound } from './Rebound';
import { SpeedGuard } from './SpeedGuard';
import { enterTrigger, hitSolid } from './touches';

/** From the last ball's fall, or the ball's rest at the finish, to the screen that follows. */
const HAND_OVER_MS = 1500;
/** The kill zone lies under the scene's deepest road. Nobody should wait for that: by now a lost ball is out of reach. */
const LOST_TICKS = 45;
/** A ball that lands on the very edge of a road also has nothing beneath it, for a moment. */
const FALL_TICKS = 5;
const GLIDE_TICKS = 50;
const ARC_TICKS = 100;
const ARC_HEIGHT = 10;
/** A checkpoint's confetti bursts so many metres on, or it would be left behind unseen. */
const CHEER_AHEAD = 5;

/** On the player's ball: what it touches, the balls that are left, its last checkpoint, and how a run ends. */
export class BallController extends Script<Node3> {
  /** The run can still be won: its end has not been told to the level yet. */
  private shengli = true;
  /** The loss of the last ball can still be handed over. */
  shibai = true;
  /** The ball's glide into the finish, while it lasts. */
  private endMove: Flight | null = null;
  /** The arc back to a checkpoint, and where it leads. */
  private fuhuoMove: Flight | null = null;
  readonly fuhuoPos = new Vector3();
  /** Trigger of the checkpoint last taken. */
  fuhuodian: Node3 | null = null;
  /** Index of the furthest checkpoint touched, -1 for none. */
  fuhuodianNum = -1;
  private readonly ground = new GroundSense();
  private readonly guard = new SpeedGuard();
  private readonly rebound = new Rebound();
  private lostTicks = 0;
  /** Where the last ball lies when it is lost. */
  private bed: CloudBed | null = null;

  private get level(): LevelManager {
    return GameGlobals.curLevelManager!;
  }

  /** Ready for a new course. */
  fuhuoResh(): void {
    this.disarm();
    this.shengli = true;
    this.shibai = true;
    this.fuhuoPos.set(0, 0, 0);
    this.fuhuodian = null;
    this.fuhuodianNum = -1;
  }

  /** The run is over for other reasons: nothing that was still to come of it may happen. */
  disarm(): void {
    this.shengli = false;
    this.shibai = false;
    this.endMove = null;
    this.fuhuoMove = null;
    timer.clear(this, openReward);
    timer.clear(this, this.openFail);
    this.leaveBed();
  }

  /** On its way through the course: neither lost, nor halted by a screen. */
  get isRolling(): boolean {
    return this.level.isPlaying && this.shibai && !this.owner.get(Body)!.kinematic;
  }

  /** It has left the road for good. */
  get isFalling(): boolean {
    return this.lostTicks >= FALL_TICKS;
  }

  /** The last ball is lost, and lies on a cloud. */
  get isInBed(): boolean {
    return this.bed !== null;
  }

  private leaveBed(): void {
    this.bed?.remove();
    this.bed = null;
  }

  override onUpdate(): void {
    if (this.endMove) this.glideIntoFinish(this.endMove);
    if (this.fuhuoMove) this.flyToRespawn(this.fuhuoMove);
    this.bed?.carry();
    this.guard.limit(this.owner.get(Body)!);
    this.rebound.remember(this.owner.get(Body)!);
    GameUserData.isOnGround = this.ground.probe(this.owner);
    this.lostTicks = isLost(this.owner) ? this.lostTicks + 1 : 0;
    if (this.lostTicks === LOST_TICKS) this.loseBall();
  }

  override onCollisionEnter(hit: Contact): void {
    this.guard.touch(hit.node);
    this.rebound.touch(hit, this.owner.get(Body)!);
    hitSolid(hit);
  }

  override onCollisionStay(hit: Contact): void {
    this.guard.touch(hit.node);
    this.ground.touch(hit.node);
    const velocity = this.owner.get(Body)!.velocity;
    if (Math.abs(velocity.y) > 0.4 || Math.abs(velocity.z) > 0.4) {
      GameGlobals.PlaySoundRoll('BallRoll', 1, Math.min(velocity.length() / 20, 1));
    }
  }

  override onTriggerEnter(other: Collider): void {
    enterTrigger(other.node, this);
  }

  // Lives

  /** The ball fell. One fall costs one ball, however many kill zones it crosses; none, while it is carried over them. */
  loseBall(onRock = false): void {
    if (!this.isRolling || this.fuhuoMove) return;
    const body = this.owner.get(Body)!;
    this.lostTicks = 0;
    const left = Math.max(GameUserData.GetUserData('Blood') - 1, 0);
    GameUserData.SetUserData('Blood', left);
    GameUserData.SetUserData('Blood1', left);
    GameUserData.SaveData();
    GameGlobals.PlaySound('BallDrop');
    UIManager.gameUI?.Playerblood(1);
    if (left === 0) {
      this.shibai = false;
      this.bed = new CloudBed(body, onRock);
      timer.once(HAND_OVER_MS, this, this.openFail);
      return;
    }
    body.place(above(this.fuhuodian ?? this.level.levelStartNode, 0.5));
    this.level.showRolePlayer(false);
    body.kinematic = true;
    const from = GameGlobals.mainCameraNodeEulerX!.children[1];
    UIManager.ShowPropTip(from.worldPosition, GameUserData.levelShowSkinId, left, 0);
  }

  private openFail(): void {
    GameGlobals.PlaySound('fail');
    UIManager.interruptRun('Fail');
  }

  /** Puts the ball back after a revive. */
  fuhuoActive(): void {
    this.leaveBed();
    const place = this.fuhuodian ? above(this.fuhuodian, 2) : above(this.level.levelStartNode, 0.5);
    this.owner.get(Body)!.place(place);
  }

  /** Sends the ball on its arc to `fuhuoPos`. */
  fuhuodianweiyi(): void {
    this.fuhuoMove = new Flight(ARC_TICKS, ARC_HEIGHT);
  }

  private flyToRespawn(flight: Flight): void {
    this.owner.get(Body)!.place(flight.advance(this.owner.worldPosition, this.fuhuoPos));
    if (!flight.done) return;
    this.fuhuoMove = null;
    this.level.resetCamera();
  }

  // Checkpoints

  /** Gives a ball back, up to four. A fresh one, told by the marker inside it, is also where the ball goes on from now. */
  reachCheckpoint(trigger: Node3): void {
    const group = trigger.parent!;
    const blood = GameUserData.GetUserData('Blood');
    const marker = trigger.child('GameObject');
    if (marker?.active) {
      GameUserData.SetUserData('Blood1', blood + 1);
      UIManager.ShowGameTipUI(above(this.owner, 1), 0);
      UIManager.ShowPropTip(this.owner.worldPosition, GameUserData.levelShowSkinId, blood, 1);
      this.fuhuodian = trigger;
      marker.active = false;
      trigger.active = false;
      const ahead = this.owner.worldPosition.addScaledVector(
        this.level.runDirection().normalize(),
        CHEER_AHEAD,
      );
      showEffect('FX_Spawn', ahead);
      GameGlobals.PlaySound('ballHit');
    }
    if (blood < FULL_BLOOD) {
      UIManager.gameUI?.Playerblood(0);
      GameUserData.SetUserData('Blood', blood + 1);
      GameUserData.SaveData();
    }
    this.fuhuodianNum = Math.max(this.fuhuodianNum, Number.parseInt(group.name, 10));
    this.passCheckpoints();
    const taken = group.child('Spawn1');
    if (taken) taken.active = true;
  }

  /** Marks all checkpoints before the furthest one as passed. */
  private passCheckpoints(): void {
    for (const spawn of this.level.spawns.slice(0, this.fuhuodianNum)) {
      const marker = spawn.children[0]?.child('GameObject');
      if (marker) marker.active = false;
    }
  }

  // Finish

  finish(trigger: Node3): void {
    // A ball that is lost already wins nothing on its way down.
    if (!this.level.isPlaying || !this.shibai) return;
    const finishGate = trigger.parent!;
    // The gate of the scene's previous course stands close behind the start: whoever rolls back to it wins nothing.
    if (finishGate.parent !== this.level.subLevelRoot) return;
    const gate = finishGate.child('gate');
    if (gate) showEffect('FX_E2', gate.worldPosition);
    this.fuhuoMove = null;
    this.endMove = new Flight(GLIDE_TICKS);
    this.owner.get(Body)!.kinematic = true;
    this.level.setActiionState(ActionState.finish);
    GameGlobals.PlaySound('effectFinalLine');
  }

  private glideIntoFinish(flight: Flight): void {
    const end = this.level.subLevelRoot.child('FinishGate')!.child('Finishpoint')!;
    this.owner.get(Body)!.place(flight.advance(this.owner.worldPosition, end.worldPosition));
    if (!flight.done) return;
    this.endMove = null;
    if (!this.shengli) return;
    this.shengli = false;
    GameGlobals.curGoldNum = 100;
    timer.once(HAND_OVER_MS, this, openReward);
  }
}

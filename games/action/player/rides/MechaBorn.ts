import { Animator, Camera, Node3, Script, timer } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { ELifeState, ETaskType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { EFFECTS } from '../../world/effects/recipes';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { MechaTriggerCattle } from './MechaTriggerCattle';
import { MechaTriggerDeer } from './MechaTriggerDeer';

/** The lens closes from the first to the second angle, `ZOOM_SPEED` degrees a second. */
const WIDE_ANGLE = 70;
const NARROW_ANGLE = 30;
const ZOOM_SPEED = 10;
/** Metres a second, down to this height. */
const DESCENT_SPEED = 7;
const LANDING_HEIGHT = -1;
/** While a police station shows its police, or a dead deer waits for its revival, it looks again after this time. */
const WAIT_MS = 500;
/** How long the mecha stands there before the deer is back. */
const STAND_MS = 1000;
/** The camera looks at the mecha's middle, so many metres above its feet. */
const MIDDLE = 1.9;
/** Degrees by which it is turned from the lens: at its landing, and more for each metre above that. */
const TURNED = -16;
const TURNED_PER_METRE = 2;
/** High up it leans towards the lens, which would see only its soles: degrees for each metre. */
const LEAN_PER_METRE = 1.4;
const DUST_SIZE = 2.6;
const DUST_LIFT = 0.1;
/** Degrees by which the mecha stands to the side, behind the deer, in the winner's picture. */
const BESIDE_WINNER = 26;

/** The mecha comes down from the sky, and is the player's for good. On its landing place. */
export class MechaBorn extends Script<Node3> {
  /** The running cinematic is this one, and not that of a police station. */
  static isPlaying = false;
  private mecha!: Node3;
  private anchor!: Node3;
  private lens!: Camera;
  private landed = false;

  /** Both plates are down: here it comes. */
  static Check(): void {
    const { scene } = Game3d.instance;
    const place = scene?.prefabs['mechaBorn']?.[0];
    if (!MechaTriggerCattle.IsTrigger || !MechaTriggerDeer.IsTrigger || !place) return;
    if (place.destroyed || place.getScript(MechaBorn)) return;
    if (TaskManager.instance.taskVo?.isDone) {
      keep(); // the level has been won meanwhile: nothing may stand before the winner
      return;
    }
    if (GlobalUnit.viewPoliceBorn || GlobalUnit.gameOver) {
      timer.once(WAIT_MS, MechaBorn, MechaBorn.Check);
      return;
    }
    MechaBorn.isPlaying = true;
    MesManager.instance.event3d(EEventScene.startViewPolice);
    place.addScript(MechaBorn);
  }

  override onAwake(): void {
    this.anchor = this.owner.child('init')!;
    this.mecha = Game3d.instance.scene!.prefabs['Mecha'][0];
    if (!this.mecha.destroyed) this.mecha.active = true;
    this.burnJets(true);
    const eye = this.owner.add(new Node3('eye'));
    eye.addComponent({ type: 'camera', fov: WIDE_ANGLE, near: 0.15, far: 1200 });
    this.lens = eye.get(Camera)!;
    GlobalUnit.camera.enabled = false;
    MesManager.instance.on3d(EEventScene.skipBornAni, this, this.skip);
  }

  /** The level may end in the middle of it. */
  override onDestroy(): void {
    timer.clearAll(this);
    MesManager.instance.off3d(EEventScene.skipBornAni, this, this.skip);
    AudioManager.instance.stopSound(ESoundName.flyMecha);
    MechaBorn.isPlaying = false;
    GlobalUnit.camera.enabled = true;
  }

  override onUpdate(): void {
    const seconds = ZNUtils.deltaTimeSec;
    this.lens.fov = Math.max(NARROW_ANGLE, this.lens.fov - ZOOM_SPEED * seconds);
    this.descend(DESCENT_SPEED * seconds);
  }

  private descend(metres: number): void {
    const { anchor, lens, mecha } = this;
    if (this.landed) return;
    anchor.position.y = Math.max(LANDING_HEIGHT, anchor.position.y - metres);
    const height = anchor.position.y - LANDING_HEIGHT;
    const place = anchor.worldPosition;
    lens.node.lookAt(place.clone().setY(place.y + MIDDLE));
    if (!mecha.destroyed) {
      const toLens = Utils.updateRotation(lens.node.worldPosition.sub(place));
      mecha.worldPosition = place;
      mecha.euler.set(height * LEAN_PER_METRE, toLens + TURNED + height * TURNED_PER_METRE, 0);
    }
    if (height > 0) return;
    this.landed = true;
    this.burnJets(false);
    GlobalUnit.s3d.effects.play(EFFECTS.landing, { place: place.setY(place.y + DUST_LIFT), size: DUST_SIZE });
    AudioManager.instance.playSound(ESoundName.stopMecha);
    timer.once(STAND_MS, this, this.end);
  }

  /** Off: it lands on bent knees. */
  private burnJets(on: boolean): void {
    if (on) AudioManager.instance.playSound(ESoundName.flyMecha, 0);
    else AudioManager.instance.stopSound(ESoundName.flyMecha);
    const { mecha } = this;
    if (mecha.destroyed) return; // a player who owned it already has wrecked it
    mecha.child('jijiayan')!.active = on;
    mecha.child('shadow')!.active = !on;
    mecha.get(Animator)!.play(on ? ELifeState.flight : ELifeState.down);
  }

  private skip(): void {
    this.descend(Number.POSITIVE_INFINITY);
    this.end();
  }

  private end(): void {
    GlobalUnit.camera.enabled = true;
    if (!this.mecha.destroyed) this.mecha.get(Animator)!.play(ELifeState.idle, { fade: 0.12 });
    MesManager.instance.event3d(EEventScene.endViewPolice);
    if (TaskManager.instance.taskVo?.taskConfig.taskType === ETaskType.alloyDeer) {
      this.poseWinner();
      MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.alloyDeer);
    }
    keep();
    this.owner.destroy();
  }

  /** The winner's picture is taken from in front of the deer: it turns its back to its prize. */
  private poseWinner(): void {
    const { deer, cameraScript } = Game3d.instance;
    if (!deer?.displayObject || deer.isDriving) return;
    const toMecha = Utils.updateRotation(this.anchor.worldPosition.sub(deer.pos())) + BESIDE_WINNER;
    deer.displayObject.euler.y = toMecha + 180;
    GlobalUnit.cameraControl.euler.y = toMecha;
    cameraScript?.portray(toMecha);
  }
}

function keep(): void {
  GameData.instance.isHaveMecha = true;
  GameData.SaveToDisk();
}

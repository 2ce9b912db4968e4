import { Camera, Node3, Script, timer } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { ETaskType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { MechaTriggerCattle } from './MechaTriggerCattle';
import { MechaTriggerDeer } from './MechaTriggerDeer';

/** The lens closes from the first to the second angle, `ZOOM_SPEED` degrees a second. */
const WIDE_ANGLE = 70;
const NARROW_ANGLE = 30;
const ZOOM_SPEED = 10;
/** Metres a second, down to this height. */
const DESCENT_SPEED = 7;
const LANDING_HEIGHT = -1;
/** How long the mecha stands there before the deer is back. */
const STAND_MS = 1000;

/** The mecha comes down from the sky, and is the player's for good. On its landing place. */
export class MechaBorn extends Script<Node3> {
  private mecha: Node3 | null = null;
  private anchor!: Node3;
  private lens!: Camera;
  private landed = false;

  /** Both plates are down: here it comes. */
  static Check(): void {
    const { scene } = Game3d.instance;
    const place = scene?.prefabs['mechaBorn']?.[0];
    if (!MechaTriggerCattle.IsTrigger || !MechaTriggerDeer.IsTrigger || !place) return;
    if (place.destroyed || place.getScript(MechaBorn)) return;
    MesManager.instance.event3d(EEventScene.startViewPolice);
    place.addScript(MechaBorn);
  }

  override onStart(): void {
    this.anchor = this.owner.child('init')!;
    this.mecha = Game3d.instance.scene?.prefabs['Mecha']?.[0] ?? null;
    if (this.mecha) this.mecha.active = true;
    const eye = this.owner.add(new Node3('eye'));
    eye.addComponent({ type: 'camera', fov: WIDE_ANGLE, near: 0.15, far: 1200 });
    this.lens = eye.get(Camera)!;
    GlobalUnit.camera.enabled = false;
  }

  /** The level may end in the middle of it. */
  override onDestroy(): void {
    timer.clearAll(this);
    GlobalUnit.camera.enabled = true;
  }

  override onUpdate(): void {
    const seconds = ZNUtils.deltaTimeSec;
    const { anchor, lens } = this;
    lens.fov = Math.max(NARROW_ANGLE, lens.fov - ZOOM_SPEED * seconds);
    anchor.position.y = Math.max(LANDING_HEIGHT, anchor.position.y - DESCENT_SPEED * seconds);
    lens.node.lookAt(anchor.worldPosition);
    if (this.mecha) this.mecha.worldPosition = anchor.worldPosition;
    if (anchor.position.y > LANDING_HEIGHT || this.landed) return;
    this.landed = true;
    timer.once(STAND_MS, this, this.end);
  }

  private end(): void {
    GlobalUnit.camera.enabled = true;
    MesManager.instance.event3d(EEventScene.endViewPolice);
    if (TaskManager.instance.taskVo?.taskConfig.taskType === ETaskType.alloyDeer)
      MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.alloyDeer);
    GameData.instance.isHaveMecha = true;
    GameData.SaveToDisk();
    this.owner.destroy();
  }
}

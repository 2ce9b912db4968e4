import { Animator, Node3, stopTweens, timer, tween, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EBearAniName, EMonsterType, ERiskType } from '../../world/data/enums';
import { NodeName } from '../../world/data/NodeName';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { RiskManager } from '../../world/rules/RiskManager';
import type { RiskVo } from '../../world/rules/RiskVo';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { show, UNSEEN } from '../../world/view/ClearView';
import { housesBetween } from '../../world/view/sweepEye';

type Spot = readonly [x: number, y: number, z: number];

/** Where the camera is on its way to the lift, seen from the station, and how it is turned. */
const FAR: Spot = [-23.3, 13.5, 0];
const NEARER: Spot = [-10, 10.5, 0];
const ABOVE: Spot = [-7, 4, 0];
const AT_DOOR: Spot = [-2.6, 2.3, 0];
const CLOSE: Spot = [-3, 0.5, -1.4];
const CLOSER: Spot = [-3, 1.2, -1.4];
const LOOKS_IN: Spot = [-12, -90, 0];
const LOOKS_DOWN: Spot = [-30, -90, 0];
const LOOKS_UP: Spot = [-12.5, -110, 0];

const DOOR_OPEN = 3;
const LIFT_DOWN = -3;
/** The camera comes near: smaller than outside, they are seen from cap to boot. */
const GUESTS: Partial<Record<number, number>> = {
  [EMonsterType.Sheep]: 0.65,
  [EMonsterType.Bear]: 0.42,
  [EMonsterType.Rabbit]: 0.72,
};

/** Shows who comes up in a station's lift, with a camera of its own. The player may skip it. */
export class ArrivalScene {
  private readonly leftDoor: Node3 | null;
  private readonly rightDoor: Node3 | null;
  private readonly liftFloor: Node3 | null;
  private eye: Node3 | null = null;
  private bear: Node3 | null = null;
  /** Houses that the camera flies through. */
  private inTheWay: readonly LifeSprite[] = [];
  /** The wave of officers that is being shown. */
  private wave: RiskVo | null = null;

  constructor(
    private readonly station: Node3,
    /** Called at the end of the scene, also when the player has skipped it. */
    private readonly onEnd: (wave: RiskVo) => void,
  ) {
    this.leftDoor = station.child(NodeName.doorLeft);
    this.rightDoor = station.child(NodeName.doorRight);
    this.liftFloor = station.child(NodeName.upPlane);
    MesManager.instance.on3d(EEventScene.skipBornAni, this, this.end);
  }

  async play(wave: RiskVo): Promise<void> {
    this.wave = wave;
    if (this.liftFloor) this.liftFloor.position.y = LIFT_DOWN;
    for (const door of [this.leftDoor, this.rightDoor]) if (door) door.position.z = 0;
    if (RiskManager.instance.getNowRiskType() === ERiskType.D) this.playShort();
    else this.playLong();
    await this.fillLift(wave);
  }

  /** The level is over: nothing follows. */
  dispose(): void {
    timer.clearAll(this);
    MesManager.instance.off3d(EEventScene.skipBornAni, this, this.end);
    this.closeCamera();
    this.wave = null;
  }

  private end(): void {
    const { wave } = this;
    if (!wave) return;
    this.wave = null;
    timer.clearAll(this);
    this.bear = null;
    for (const guest of [...(this.liftFloor?.children ?? [])]) if (guest.name === 'guest') guest.destroy();
    this.closeCamera();
    this.onEnd(wave);
  }

  // ---- Step by step; times in ms

  private playLong(): void {
    this.openCamera(FAR);
    this.fly(1000, NEARER);
    this.at(1000, () => this.fly(1000, ABOVE, LOOKS_DOWN));
    this.at(2000, () => this.openDoors(600));
    this.at(2600, () => {
      this.fly(1500, AT_DOOR);
      this.lift(1200);
    });
    this.at(4600, () => {
      this.jump(CLOSE, LOOKS_UP);
      if (this.liftFloor) this.liftFloor.position.y = -2;
      this.lift(600);
      this.fly(1500, CLOSER);
    });
    this.at(5200, () => this.tell());
    this.at(5900, () => this.end());
  }

  private playShort(): void {
    this.openCamera(NEARER);
    this.fly(1000, ABOVE, LOOKS_DOWN);
    this.at(1000, () => this.openDoors(1000));
    this.at(2000, () => {
      this.fly(2000, AT_DOOR);
      this.lift(2000);
    });
    this.at(4500, () => this.tell());
    this.at(6000, () => this.end());
  }

  private at(ms: number, step: () => void): void {
    timer.once(ms, this, step);
  }

  private openCamera(spot: Spot): void {
    this.eye = this.station.add(new Node3('policeCamera'));
    this.eye.addComponent({ type: 'camera', fov: 50, near: 0.15, far: 1200 });
    this.jump(spot, LOOKS_IN);
    const stops = [AT_DOOR, ABOVE, NEARER, FAR].map((stop) => this.station.toWorld(new Vector3(...stop)));
    this.inTheWay = stops.slice(1).flatMap((stop, i) => housesBetween(stops[i], stop));
    for (const house of this.inTheWay) show(house, UNSEEN);
    GlobalUnit.camera.enabled = false;
  }

  private closeCamera(): void {
    for (const node of [this.eye, this.liftFloor, this.leftDoor, this.rightDoor])
      if (node) for (const target of [node.position, node.euler]) stopTweens(target);
    for (const house of this.inTheWay) show(house, 0);
    this.inTheWay = [];
    this.eye?.destroy();
    this.eye = null;
    GlobalUnit.camera.enabled = true;
  }

  private jump([x, y, z]: Spot, turn: Spot): void {
    this.eye?.position.set(x, y, z);
    this.eye?.euler.set(...turn);
  }

  private fly(ms: number, [x, y, z]: Spot, turn?: Spot): void {
    if (!this.eye) return;
    tween(this.eye.position, { x, y, z }, ms);
    if (turn) tween(this.eye.euler, { x: turn[0], y: turn[1], z: turn[2] }, ms);
  }

  private openDoors(ms: number): void {
    if (this.leftDoor) tween(this.leftDoor.position, { z: -DOOR_OPEN }, ms);
    if (this.rightDoor) tween(this.rightDoor.position, { z: DOOR_OPEN }, ms);
  }

  private lift(ms: number): void {
    if (this.liftFloor) tween(this.liftFloor.position, { y: 0 }, ms);
  }

  private tell(): void {
    this.bear?.child(0)?.get(Animator)?.play(EBearAniName.up, { fade: 0.1 });
    MesManager.instance.event3d(EEventScene.viewPolice, this.wave?.riskData.viewPolice);
  }

  /** Puts the officers that the wave introduces onto the lift. */
  private async fillLift(wave: RiskVo): Promise<void> {
    const kind = wave.riskData.viewPolice;
    const url = wave.viewPolice && ResUrl.prefab_url(wave.viewPolice.prefabName);
    if (!url) return;
    await ZNRes.LoadAsync(url);
    if (this.wave !== wave || !this.liftFloor) return;
    const places = kind === EMonsterType.Sheep ? [0, -1.4, 1.4] : [0];
    for (const z of places) {
      const guest = ZNRes.Get(url);
      if (!guest) return;
      guest.name = 'guest';
      for (const name of [NodeName.baton, NodeName.attEff]) {
        const part = ZNUtils.findChild(guest, name);
        if (part) part.active = false;
      }
      guest.position.set(0, 0, z);
      guest.scale.setScalar(GUESTS[kind] ?? 1);
      // All of them look at the camera, the rabbit over its shoulder.
      guest.euler.y = kind === EMonsterType.Rabbit ? 90 : -90;
      this.liftFloor.add(guest);
      if (kind !== EMonsterType.Bear) continue;
      this.bear = guest;
      guest.child(0)?.get(Animator)?.play(EBearAniName.down, { fade: 0 });
    }
  }
}

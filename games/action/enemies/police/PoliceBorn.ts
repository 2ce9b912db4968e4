import { Animator, Camera, Node3, stopTweens, timer, tween, Vector3 } from '#engine';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EBearAniName, EMonsterType, ERiskType } from '../../world/data/enums';
import { NodeName } from '../../world/data/NodeName';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { IPoliceBorn } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { isPeaceful, RiskManager } from '../../world/rules/RiskManager';
import type { RiskVo } from '../../world/rules/RiskVo';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { show, UNSEEN } from '../../world/view/ClearView';
import { housesBetween } from '../../world/view/sweepEye';
import { Police } from './Police';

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
  [EMonsterType.Sheep]: 0.54,
  [EMonsterType.Bear]: 0.4,
  [EMonsterType.Rabbit]: 0.62,
};

/** A garage in the ground: doors, a lift, and whoever comes up in it. */
export class PoliceBorn implements IPoliceBorn {
  private node!: Node3;
  private _doorLeft: Node3 | null = null;
  private _doorRight: Node3 | null = null;
  private _upPlane: Node3 | null = null;
  private _newCamera: Node3 | null = null;
  private _bear: Node3 | null = null;
  /** Houses that the camera flies through. */
  private inTheWay: readonly LifeSprite[] = [];
  /** The wave whose scene is being shown. */
  private wave: RiskVo | null = null;

  initDisplay(node: Node3): void {
    this.node = node;
    this._doorLeft = node.child(NodeName.doorLeft);
    this._doorRight = node.child(NodeName.doorRight);
    this._upPlane = node.child(NodeName.upPlane);
    MesManager.instance.on3d(EEventScene.skipBornAni, this, this._skipBornAni);
  }

  /** Shows who comes, and sends them out. */
  async producePolice(): Promise<void> {
    const wave = RiskManager.instance.lastRiskVo;
    if (isPeaceful(CommonSaveData.instance.levelId) || !wave || this.node.destroyed) return;
    // One scene after the other: who is late comes without one.
    if (Game3d.instance.viewPoliceBorn) {
      Game3d.instance.comingPolices += wave.monsterVos.length;
      void this.sendOut(wave);
      return;
    }
    this.wave = wave;
    Game3d.instance.comingPolices += wave.monsterVos.length;
    MesManager.instance.event3d(EEventScene.startViewPolice);
    AudioManager.instance.playSound(ESoundName.policeBorn);
    Game3d.instance.viewPoliceBorn = true;
    if (this._upPlane) this._upPlane.position.y = LIFT_DOWN;
    for (const door of [this._doorLeft, this._doorRight]) if (door) door.position.z = 0;
    if (RiskManager.instance.getNowRiskType() === ERiskType.D) this._bornAniShort();
    else this._bornAni();
    await this.fillLift(wave);
  }

  /** Ends the scene; nobody comes out any more. */
  stopAni(): void {
    timer.clearAll(this);
    MesManager.instance.off3d(EEventScene.skipBornAni, this, this._skipBornAni);
    this.closeCamera();
    this.wave = null;
    Game3d.instance.viewPoliceBorn = false;
  }

  // ---- The scene, step by step; times in ms

  private _bornAni(): void {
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
      if (this._upPlane) this._upPlane.position.y = -2;
      this.lift(600);
      this.fly(1500, CLOSER);
    });
    this.at(5200, () => this.tell());
    this.at(5900, () => this.end());
  }

  private _bornAniShort(): void {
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
    this._newCamera ??= this.node.add(new Node3('policeCamera'));
    if (!this._newCamera.get(Camera))
      this._newCamera.addComponent({ type: 'camera', fov: 50, near: 0.15, far: 1200 });
    this.jump(spot, LOOKS_IN);
    const stops = [AT_DOOR, ABOVE, NEARER, FAR].map((stop) => this.node.toWorld(new Vector3(...stop)));
    this.inTheWay = stops.slice(1).flatMap((stop, i) => housesBetween(stops[i]!, stop));
    for (const house of this.inTheWay) show(house, UNSEEN);
    this._newCamera.get(Camera)!.enabled = true;
    GlobalUnit.camera.enabled = false;
  }

  private closeCamera(): void {
    for (const node of [this._newCamera, this._upPlane, this._doorLeft, this._doorRight])
      if (node) for (const target of [node.position, node.euler]) stopTweens(target);
    for (const house of this.inTheWay) show(house, 0);
    this.inTheWay = [];
    this._newCamera?.destroy();
    this._newCamera = null;
    GlobalUnit.camera.enabled = true;
  }

  private jump([x, y, z]: Spot, turn: Spot): void {
    this._newCamera?.position.set(x, y, z);
    this._newCamera?.euler.set(...turn);
  }

  private fly(ms: number, [x, y, z]: Spot, turn?: Spot): void {
    if (!this._newCamera) return;
    tween(this._newCamera.position, { x, y, z }, ms);
    if (turn) tween(this._newCamera.euler, { x: turn[0], y: turn[1], z: turn[2] }, ms);
  }

  private openDoors(ms: number): void {
    if (this._doorLeft) tween(this._doorLeft.position, { z: -DOOR_OPEN }, ms);
    if (this._doorRight) tween(this._doorRight.position, { z: DOOR_OPEN }, ms);
  }

  private lift(ms: number): void {
    if (this._upPlane) tween(this._upPlane.position, { y: 0 }, ms);
  }

  private tell(): void {
    this._bear?.child(0)?.get(Animator)?.play(EBearAniName.up, { fade: 0.1 });
    MesManager.instance.event3d(EEventScene.viewPolice, this.wave?.riskData.viewPolice);
  }

  private end(): void {
    const { wave } = this;
    this.wave = null;
    timer.clearAll(this);
    this._bear = null;
    for (const guest of [...(this._upPlane?.children ?? [])]) if (guest.name === 'guest') guest.destroy();
    this.closeCamera();
    if (wave) void this.sendOut(wave);
    MesManager.instance.event3d(EEventScene.endViewPolice);
  }

  private _skipBornAni(): void {
    if (this.wave) this.end();
  }

  /** Whom the player is to see first. */
  private async fillLift(wave: RiskVo): Promise<void> {
    const kind = wave.riskData.viewPolice;
    const url = wave.viewPolice && ResUrl.prefab_url(wave.viewPolice.prefabName);
    if (!url) return;
    await ZNRes.LoadAsync(url);
    if (this.wave !== wave || !this._upPlane) return;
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
      this._upPlane.add(guest);
      if (kind !== EMonsterType.Bear) continue;
      this._bear = guest;
      guest.child(0)?.get(Animator)?.play(EBearAniName.down, { fade: 0 });
    }
  }

  /** One after the other, as they are loaded. */
  private async sendOut(wave: RiskVo): Promise<void> {
    const game = Game3d.instance;
    const { gameScript } = game;
    const place: Vector3 = this.node.worldPosition;
    for (const [i, vo] of wave.monsterVos.entries()) {
      const url = ResUrl.prefab_url(vo.monsterConfig.prefabName);
      const node = url ? await ZNRes.LoadAndGet(url) : null;
      // Not into the next level.
      if (gameScript !== game.gameScript) {
        node?.destroy();
        return;
      }
      game.comingPolices--;
      this.openStage();
      if (!node) continue;
      SceneManager.instance.getNowScene()!.scene.add(node);
      const officer = game.getMonsterByType(vo.monsterConfig.type, node);
      if (!(officer instanceof Police)) continue;
      officer.bornInCenter(place, i, vo);
      game.polices.push(officer);
    }
    this.openStage();
  }

  /** The fight goes on. */
  private openStage(): void {
    if (!Game3d.instance.viewPoliceBorn || this.wave) return;
    Game3d.instance.viewPoliceBorn = false;
    AudioManager.instance.stopSound(ESoundName.policeBorn);
  }
}

import { type Node3, timer, type Vector3 } from '#engine';
import { quvoSdk } from '#sdk';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { Awaiters } from '../../framework/utils/Awaiters';
import { MathEx } from '../../framework/utils/MathEx';
import { ZNObjPool } from '../../framework/utils/ZNObjPool';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { Const } from '../data/Const';
import { EFaction, type EMonsterType, EPrefabName, ETaskReward, type EWeaponType } from '../data/enums';
import { GameData } from '../data/GameData';
import { type LevelRow, WeaponConfig } from '../data/tables';
import { cast, makeWeapon } from '../entity/cast';
import type {
  Holdable,
  IBuild,
  ICameraManager,
  ICar,
  IDeer,
  IMarker,
  IMonster,
  IPeople,
  IPoliceBorn,
  IWeapon,
} from '../entity/roles';
import { EEventScene } from '../events/EEventScene';
import { EEventUI } from '../events/EEventUI';
import { MesManager } from '../events/MesManager';
import { LevelProxy } from '../rules/LevelProxy';
import { OtherProxy } from '../rules/OtherProxy';
import { RiskManager } from '../rules/RiskManager';
import { TaskManager } from '../rules/TaskManager';
import { AudioManager } from '../sound/AudioManager';
import { ESoundName } from '../sound/ESoundName';
import { dressDeer } from './deerSkin';
import { GameScript } from './GameScript';
import { GlobalUnit } from './GlobalUnit';
import { populate } from './populate';
import type { Scene } from './Scene';
import { SceneManager } from './SceneManager';

/** Along the lawn with its cars. */
const FIRST_HEADING = -60;

/** Weapons lent to the player at the start, in this order. */
const LENT = [10, 3, 9, 4, 6];
/** The one that lies near the deer otherwise. */
const FIRST_WEAPON = 6;
/** Tasks count no further. */
const LAST_TASK = 10;

/** The running level: starts it, ends it, and knows everybody in it. */
export class Game3d {
  private static made: Game3d | null = null;

  deer: IDeer | null = null;
  scene: Scene | null = null;
  gameScript: GameScript | null = null;
  cameraScript: (ICameraManager & { owner: Node3 }) | null = null;

  /** Lying around. */
  weapons: IWeapon[] = [];
  /** What the deer can take into its hands, and the one in reach. */
  canHandLifes: Holdable[] = [];
  canHandLife: Holdable | null = null;
  initMonster: IMonster[] = [];
  cars: ICar[] = [];
  /** Sent by a station, and alive. */
  polices: IMonster[] = [];
  /** Still on their way out of the station. */
  comingPolices = 0;
  peoples: IPeople[] = [];
  cattles: IMonster[] = [];
  otherMonster: IMonster[] = [];
  /** People who follow the deer. */
  deerPeoples: IPeople[] = [];
  builds: IBuild[] = [];
  /** Police walk around these … */
  blockBuilds: IBuild[] = [];
  /** … and keep away from these. */
  avoidLS: (IBuild | ICar)[] = [];
  policeBorns: IPoliceBorn[] = [];
  mechaTriggerDeer: IMarker | null = null;
  mechaTriggerCattle: IMarker | null = null;
  /** Seconds in the fortune suit that are still to be paid, see `takeSkinCoins`. */
  skinTimerNum = 0;
  /** The lent weapons are still to be picked up. */
  isNewEnter = false;
  /** Counts the starts: the newest wins. */
  private starts = 0;

  static get instance(): Game3d {
    Game3d.made ??= new Game3d();
    return Game3d.made;
  }

  get deerWeaponNum(): number {
    return this.deer?.weaponArrs.length ?? 0;
  }

  get viewPoliceBorn(): boolean {
    return GlobalUnit.viewPoliceBorn;
  }
  set viewPoliceBorn(showing: boolean) {
    GlobalUnit.viewPoliceBorn = showing;
  }

  /** Once a page. */
  enterGame(): void {
    const bus = MesManager.instance;
    bus.onUI(EEventUI.Start, this, this.startLvGame);
    bus.onUI(EEventUI.PickUpWeapon, this, this._onPickUpWeapon);
    bus.onUI(EEventUI.TurnOffWeapon, this, this._onTurnOffWeapon);
    bus.on3d(EEventScene.RiskLvAdd, this, this._producePolice);
  }

  async startLvGame(lv: number): Promise<void> {
    const start = ++this.starts;
    const overtaken = (): boolean => start !== this.starts;
    quvoSdk.onGameStart(GameData.instance.isLevelModel ? '关卡' : '破坏', lv);
    this.endLevel();
    this.isNewEnter = true;
    GlobalUnit.carEularY = undefined;
    cast.UI_LoadMediator?.instance.Show();
    await Awaiters.Frames(2); // so that the player sees it
    if (overtaken()) return;

    const scene = SceneManager.instance.getSceneByLv(lv);
    if (!scene) return;
    this.clear();
    scene.clearScene();
    this.scene = scene;
    CommonSaveData.instance.levelId = lv;
    CommonSaveData.SaveToDisk();
    this.startRules();

    const root = await scene.buildScene((done) => cast.UI_LoadMediator?.instance.setPlan(done * 100));
    if (overtaken() || !root) return;
    cast.UI_GameUIMediator?.instance.Show();
    GlobalUnit.camera.enabled = true;
    putDeer(scene, LevelProxy.instance.nowLevelVo().levelData);
    populate(this, scene);
    this.dropFirstWeapons();
    if (this.deer) this.deer.weaponArrs = [];
    this.gameScript = root.addScript(GameScript, { game: this });
    this.followDeer(root);
    dressDeer(this);
    if (cast.dropItemManager) root.addScript(cast.dropItemManager);
  }

  /** Leaves the level; nothing of it stays. */
  endGame(): void {
    this.starts++;
    this.endLevel();
  }

  /** What the fortune suit has earned since the last time: ten coins a minute, and ten more for each of its parts. */
  takeSkinCoins(): number {
    const coins = Math.floor((this.skinTimerNum / 60) * 10 * (1 + GameData.instance.skinGetNum));
    this.skinTimerNum = 0;
    return coins;
  }

  RemoveAvoidLP(lp: IBuild | ICar): void {
    ZNUtils.splitNode(this.avoidLS, lp);
  }

  /** Everybody goes. Some stand in two lists, which is why all of them may be disposed twice. */
  clear(): void {
    GlobalUnit.gameOver = false;
    GlobalUnit.pause = false;
    timer.clearAll(this);
    ZNObjPool.instance.clear();
    TaskManager.instance.resetTask();
    cast.BreakScript?.clearAll();
    for (const script of [this.gameScript, this.cameraScript])
      script?.owner?.removeScript(script as GameScript);
    this.gameScript = null;
    this.cameraScript = null;
    for (const station of this.policeBorns) station.stopAni();
    const everybody = [
      ...this.builds,
      ...this.cars,
      ...this.initMonster,
      ...this.canHandLifes,
      ...this.weapons,
      ...(this.deer ? [this.deer] : []),
      ...this.polices,
      ...this.otherMonster,
      ...[this.mechaTriggerCattle, this.mechaTriggerDeer].filter((one) => one !== null),
    ];
    this.deer = null;
    this.canHandLife = null;
    this.mechaTriggerCattle = null;
    this.mechaTriggerDeer = null;
    this.policeBorns = [];
    this.builds = [];
    this.blockBuilds = [];
    this.avoidLS = [];
    this.cars = [];
    this.initMonster = [];
    this.peoples = [];
    this.cattles = [];
    this.canHandLifes = [];
    this.deerPeoples = [];
    this.weapons = [];
    this.polices = [];
    this.comingPolices = 0;
    this.otherMonster = [];
    for (const one of everybody) one.dispose();
    GlobalUnit.cameraControl.euler.set(0, 180, 0);
    cast.OimoManager?.instance.clearRig();
  }

  // ---- Weapons

  /** Lays a weapon down; with `random` somewhere near. It may still be loading when this returns. */
  dropWeapon(weaponId: number, pos: Vector3, random = false, weaponSp: Node3 | null = null): IWeapon | null {
    const row = WeaponConfig.data[weaponId];
    const weapon = row && makeWeapon(row.type);
    if (!weapon) return null;
    this.weapons.push(weapon);
    const place = pos.clone();
    if (random) {
      place.x += (0.5 - Math.random()) * 5;
      place.z += (0.5 - Math.random()) * 5;
    }
    void weapon.initWeapon(row, weaponSp, EFaction.friendly, place);
    return weapon;
  }

  /** What flies out of a house or a car. */
  randomDropWeapon(pos: Vector3): void {
    const row = OtherProxy.instance.getRandomDropWeapon();
    if (row) this.dropWeapon(row.id, pos);
  }

  getWeaponByType(type: EWeaponType): IWeapon | null {
    return makeWeapon(type);
  }

  private _onPickUpWeapon(): void {
    const weapon = this.gameScript?.getCanDropWeapon();
    if (!weapon || !this.deer) return;
    this.deer.wearWeapon(weapon);
    ZNUtils.splitNode(this.weapons, weapon);
    ZNUtils.splitNode(this.canHandLifes, weapon);
  }

  private _onTurnOffWeapon(): void {
    const weapon = this.deerWeaponNum > 0 && this.deer?.disNewWeapon();
    if (weapon && !this.weapons.includes(weapon)) this.weapons.push(weapon);
  }

  private dropFirstWeapons(): void {
    const place = this.deer?.displayObject?.worldPosition;
    if (!place) return;
    const lent = TaskManager.instance.lent(ETaskReward.weapons);
    if (lent) for (const [i, id] of LENT.slice(0, lent).entries()) this.dropWeapon(id, beside(place, i));
    else this.dropWeapon(FIRST_WEAPON, place, true);
  }

  // ---- Police and houses

  getMonsterByType(type: EMonsterType, node: Node3): IMonster | null {
    const Monster = cast.monsters[type];
    if (!Monster) return null;
    const monster = new Monster();
    monster.initDisplay(node);
    return monster;
  }

  offPolice(police: IMonster): void {
    if (!this.polices.includes(police)) return;
    ZNUtils.splitNode(this.polices, police);
    if (this.polices.length > 0) return;
    MesManager.instance.event3d(EEventScene.PolicesOver);
    AudioManager.instance.playSound(ESoundName.killPolice);
  }

  private _producePolice(): void {
    void MathEx.RandomFromArray(this.policeBorns)?.producePolice();
  }

  /** A house has gone. */
  DestoryBuild(build: IBuild): void {
    ZNUtils.splitNode(this.blockBuilds, build);
    AudioManager.instance.playSound('rifle');
    MesManager.instance.event3d(EEventScene.BuildDestroy);
  }

  /** The points of one of the streets. */
  getRoute(): Vector3[] {
    const roads = this.scene?.prefabs['allCarRoad']?.[0];
    const road = roads?.child(`road_${MathEx.RandomInt(3, 10)}`);
    return road?.children.map((point) => point.worldPosition) ?? [];
  }

  // ---- Parts of a start

  private endLevel(): void {
    this.clear();
    SceneManager.instance.getNowScene()?.clearScene();
  }

  private startRules(): void {
    const { taskVo } = LevelProxy.instance.nowLevelVo();
    if (taskVo) {
      taskVo.reset();
      const data = GameData.instance;
      data.taskPro = Math.min(LAST_TASK, Math.max(taskVo.taskConfig.id, data.taskPro));
      GameData.SaveToDisk();
    }
    TaskManager.instance.startTask(taskVo);
    RiskManager.instance.setRiskLv(1);
    cast.CarManager?.instance.reset();
  }

  private followDeer(root: Node3): void {
    const touchView = cast.UI_GameUIMediator?.instance.ui.m_touchView;
    if (!cast.CameraManager || !this.deer || !touchView) return;
    const camera = root.addScript(cast.CameraManager);
    this.cameraScript = camera;
    camera.cAnchorFollow(
      GlobalUnit.cameraControl,
      this.deer.attedPosSp,
      touchView,
      Const.cameraControlToDeerOffset,
    );
    camera.deerView();
    const heading = LevelProxy.instance.nowLevelVo().levelData.start?.[2] ?? FIRST_HEADING;
    this.deer.displayObject!.euler.y = heading;
    camera.lookAlong(heading);
    GlobalUnit.cameraControl.euler.set(-38, heading, 0);
  }
}

/** Levels share a town, but not the corner where they begin. */
function putDeer({ prefabs }: Scene, { start }: LevelRow): void {
  const deer = prefabs[EPrefabName.Deer]?.[0];
  if (!deer || !start) return;
  const [x, z] = start;
  deer.position.set(x, deer.position.y, z);
}

/** Around the deer, in reach and not inside it. */
function beside(place: Vector3, i: number): Vector3 {
  const angle = (i / LENT.length) * Math.PI * 2;
  return place.clone().add({ x: Math.sin(angle) * 1.6, y: 0, z: Math.cos(angle) * 1.6 });
}

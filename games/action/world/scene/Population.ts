import type { Node3, Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EFaction, type EMonsterType, EPrefabName, type EWeaponType } from '../data/enums';
import { WeaponConfig } from '../data/tables';
import { cast, makeWeapon } from '../entity/cast';
import type {
  Holdable,
  IBuild,
  ICar,
  IDeer,
  IMarker,
  IMonster,
  IPeople,
  IPoliceBorn,
  IWeapon,
} from '../entity/roles';
import { EEventScene } from '../events/EEventScene';
import { MesManager } from '../events/MesManager';
import { OtherProxy } from '../rules/OtherProxy';
import { AudioManager } from '../sound/AudioManager';
import { ESoundName } from '../sound/ESoundName';
import type { Scene } from './Scene';

/** Everybody in the running level, and how they come and go. */
export class Population {
  scene: Scene | null = null;
  deer: IDeer | null = null;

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

  get deerWeaponNum(): number {
    return this.deer?.weaponArrs.length ?? 0;
  }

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

  /** A house has gone. */
  DestoryBuild(build: IBuild): void {
    ZNUtils.splitNode(this.blockBuilds, build);
    AudioManager.instance.playSound('rifle');
    MesManager.instance.event3d(EEventScene.BuildDestroy);
  }

  /** The points of one of the streets. */
  getRoute(): Vector3[] {
    const roads = this.scene?.prefabs[EPrefabName.allCarRoad]?.[0];
    const road = roads?.child(`road_${MathEx.RandomInt(3, 10)}`);
    return road?.children.map((point) => point.worldPosition) ?? [];
  }

  RemoveAvoidLP(lp: IBuild | ICar): void {
    ZNUtils.splitNode(this.avoidLS, lp);
  }

  /** Some stand in two lists, which is why all of them may be disposed twice. */
  protected disposeAll(): void {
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
  }
}

import { type Node3, showTrouble } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { EMonsterType, EPrefabName, ETaskReward, ETaskType } from '../data/enums';
import { GameData } from '../data/GameData';
import { LayerDefine } from '../data/LayerDefine';
import {
  BuildConfig,
  type BuildRow,
  CarConfig,
  type CarRow,
  MonsterConfig,
  type MonsterRow,
} from '../data/tables';
import { cast } from '../entity/cast';
import type { IMarker, IPeople } from '../entity/roles';
import { OtherProxy } from '../rules/OtherProxy';
import { TaskManager } from '../rules/TaskManager';
import type { Population } from './Population';
import type { Scene } from './Scene';

/** How strongly police keep away from them. */
const AVOIDED: Record<string, number> = { Building_23: 4, Building_24: 4, Building_25: 4 };
const AVOID_CAR = 10;
const HORSES = ['Horse', 'Zebra', 'Horse_01'];
const COW_ROAD = 'road_5';

/** Prefabs that every level has to place. */
const REQUIRED = [
  EPrefabName.Deer,
  EPrefabName.allCarRoad,
  EPrefabName.MonsterRoad,
  EPrefabName.plane,
  EPrefabName.yuncai,
  EPrefabName.mechaTriggerDeer,
  EPrefabName.mechaTriggerCattle,
];

/** Stops the load of a level that can't be played. */
export function checkPlacements({ prefabs }: Pick<Scene, 'prefabs'>): void {
  const missing = REQUIRED.filter((prefab) => !prefabs[prefab]?.length);
  if (!missing.length) return;
  showTrouble();
  throw new Error(`The level can't start: its layout places no "${missing.join('", "')}"`);
}

/** Brings the things that the level file has placed to life. The deer comes first: others look for it. */
export function populate(level: Population, scene: Scene): void {
  const one = (prefab: string): Node3 => scene.prefabs[prefab][0];
  const carRoads = one(EPrefabName.allCarRoad);
  const airRoads = one(EPrefabName.MonsterRoad);

  if (cast.Deer) {
    level.deer = new cast.Deer();
    level.deer.initDisplay(one(EPrefabName.Deer));
  }
  for (const row of BuildConfig.dataList)
    for (const node of scene.prefabs[row.prefabName] ?? []) {
      putBuilding(level, row, node);
      showWithin(node, row.viewDis);
    }
  for (const row of CarConfig.dataList)
    for (const node of scene.prefabs[row.carPrefabName] ?? []) {
      putCar(level, row, node, carRoads, airRoads);
      showWithin(node, row.viewDis);
    }
  for (const row of MonsterConfig.dataList)
    for (const node of scene.prefabs[row.prefabName] ?? []) putCreature(level, row, node, airRoads);

  for (const ground of one(EPrefabName.plane).children) {
    const collider = Utils.getPhysicComponent(ground);
    if (collider) collider.group = LayerDefine.Plane;
  }
  for (const node of scene.prefabs[EPrefabName.PoliceBorn] ?? []) {
    if (!cast.PoliceBorn) break;
    const station = new cast.PoliceBorn();
    station.initDisplay(node);
    level.policeBorns.push(station);
  }
  for (const cloud of one(EPrefabName.yuncai).children) cloud.layer = 0;

  level.mechaTriggerDeer = marker(cast.MechaTriggerDeer, one(EPrefabName.mechaTriggerDeer));
  level.mechaTriggerCattle = marker(cast.MechaTriggerCattle, one(EPrefabName.mechaTriggerCattle));
}

function putBuilding(level: Population, row: BuildRow, node: Node3): void {
  if (!cast.Build) return;
  const build = new cast.Build();
  build.initDisplay(node);
  build.__avoid = AVOIDED[row.prefabName];
  if (build.__avoid) level.avoidLS.push(build);
  build.setBuildConfig(row);
  level.builds.push(build);
  if (build.isBlock) level.blockBuilds.push(build);
}

function putCreature(level: Population, row: MonsterRow, node: Node3, airRoads: Node3 | null): void {
  const creature = level.getMonsterByType(row.type, node);
  if (!creature) return;
  if (row.type === EMonsterType.People) level.peoples.push(creature as IPeople);
  else if (row.type === EMonsterType.cattle) level.cattles.push(creature);
  else level.otherMonster.push(creature);
  level.initMonster.push(creature);
  void creature.setMonsterVo(OtherProxy.instance.getMonsterVoById(row.id));
  creature.setFlyRoute?.(routeOf(node, airRoads));
}

function putCar(
  level: Population,
  row: CarRow,
  node: Node3,
  carRoads: Node3 | null,
  airRoads: Node3 | null,
): void {
  const name = row.carPrefabName;
  const isHorse = HORSES.includes(name);
  const Kind = isHorse
    ? cast.Horse
    : name === 'cattle'
      ? cast.FlyCattle
      : name === 'Mecha'
        ? cast.Mecha
        : cast.Car;
  if (!Kind) return;
  const car = new Kind();
  car.initDisplay(node);
  if (Kind === cast.Car) {
    car.__avoid = AVOID_CAR;
    level.avoidLS.push(car);
    car.setRoute?.(routeOf(node, carRoads));
  }
  car.setCarConfig(row);
  if (Kind === cast.FlyCattle) car.setRoute?.(airRoads?.child(COW_ROAD) ?? null);
  if (Kind === cast.Mecha) node.active = mayRideMecha();
  // Horses end with the level's scene.
  if (!isHorse) level.cars.push(car);
}

/** It has to be won, and the first tasks are done without it. A task that begins with it lends it to all others. */
function mayRideMecha(): boolean {
  if (TaskManager.instance.lent(ETaskReward.mecha)) return true;
  const task = TaskManager.instance.taskVo?.taskConfig;
  return GameData.instance.isHaveMecha && (!task || task.taskType >= ETaskType.killKoala);
}

/** "…sport…7" goes along "road_7"; all others stay where they are. */
function routeOf(node: Node3, roads: Node3 | null): Node3 | null {
  return node.name.includes('sport') ? (roads?.child(`road_${node.name.at(-1)}`) ?? null) : null;
}

function marker(Kind: (new () => IMarker) | undefined, node: Node3): IMarker | null {
  if (!Kind) return null;
  const made = new Kind();
  made.initDisplay(node);
  return made;
}

/** Further away it isn't drawn; -1 = always. */
function showWithin(thing: Node3, viewDis: number): void {
  if (viewDis < 0) return;
  for (const node of thing.all()) {
    const [from, to] = node.range ?? [0, Number.POSITIVE_INFINITY];
    if (to > viewDis) node.range = [from, Math.max(from, viewDis)];
  }
}

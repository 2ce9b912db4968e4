import type { Need, Needs } from '#content/model/needs';
import { EMonsterType } from '../world/data/enums';
import { ESoundName } from '../world/sound/ESoundName';
import BUILDS from './tables/BuildConfig.json';
import CARS from './tables/CarConfig.json';
import MONSTERS from './tables/MonsterConfig.json';
import WEAPONS from './tables/WeaponConfig.json';

const prefab = (name: string): string => `Prefabs*/Conventional/${name}.lh`;
const nodes = (...names: string[]): Record<string, Need> =>
  Object.fromEntries(names.map((name) => [name, {}]));
/** Files that only have to be there. */
const files = (names: string[]): Needs => Object.fromEntries(names.filter(Boolean).map((name) => [name, {}]));

// ---- Whatever the tables name

const FIGURES: Record<number, Record<string, Need>> = {
  [EMonsterType.Sheep]: {
    sheep: { has: ['animator'] },
    baton: { has: ['animator', 'collider'], clips: ['att'], children: 1 },
    attEff: { has: ['particles'] },
  },
  [EMonsterType.Bear]: {
    body: { clips: ['att', 'idle', 'hou', 'down', 'up', 'atted', 'die', 'walk'] },
    paw: { has: ['collider'], children: 1 },
  },
  [EMonsterType.Rabbit]: {
    tu_mox: { clips: ['idle', 'walk', 'run', 'att', 'die'] },
    ...nodes('sniper/muzzle', 'sniper/ray'),
  },
  [EMonsterType.People]: {
    body: {
      clips: ['dance', 'sayHallo', 'atted2', 'Caught', 'idle', 'walk', 'run', 'die', 'dao', 'paxia', 'qi'],
    },
    ...nodes('shadow', 'Antlers'),
  },
  [EMonsterType.Fly]: nodes('gun/muzzle'),
  [EMonsterType.Kun]: { body: { clips: ['att'] } },
  [EMonsterType.Elephant]: nodes('trunk/muzzle'),
  [EMonsterType.Panda]: {
    body: { has: ['animator', 'collider'], clips: ['att', 'idle'] },
    ...nodes(
      ...['laser1', 'laser2'].flatMap((eye) => ['jiguang', 'baoza', 'yan'].map((part) => `${eye}/${part}`)),
    ),
  },
  [EMonsterType.cattle]: { body: { clips: ['walk', 'idle', 'die'] } },
  [EMonsterType.dogBoss]: {
    body: {
      has: ['animator', 'collider'],
      clips: ['att', 'idle', 'qili', 'atted', 'die', 'walk', 'idleAtt', 'attPuase'],
    },
    'Bip002 R Forearm/Bip002 R Hand': { has: ['collider'] },
  },
};
const figures = Object.values(MONSTERS).map(({ type, prefabName }) => [prefab(prefabName), FIGURES[type]]);

const HORSE: Record<string, Need> = {
  body: { clips: ['idle', 'run', 'runL', 'runR', 'walkL', 'walkR', 'back'] },
  ...nodes('mount', 'shadow', 'leftPedal', 'rightPedal'),
  ...nodes(...['L Finger0', 'R Finger0', 'L Toe0', 'R Toe0'].map((bone) => `Bip001 ${bone}`)),
};
const CAR = nodes('tou', 'chedeng', 'FTyres', 'BTyres', 'weiqi', 'shuihua', 'center');
const RIDES: Record<string, Record<string, Need>> = {
  Horse: HORSE,
  Zebra: HORSE,
  Horse_01: HORSE,
  cattle: { body: { clips: ['idle', 'run', 'walk', 'die'] }, ...nodes('shadow', 'yan') },
  Mecha: {
    Mecha: { clips: ['idle', 'walk', 'down', 'flight'] },
    ...nodes('mount', 'shadow', 'leftPedal', 'rightPedal', 'muzzle', 'muzzle1', 'qy', 'qy1', 'jijiayan'),
  },
  car2: { ...CAR, ride: {} },
};
const rides = Object.values(CARS).map(({ carPrefabName }) => [
  prefab(carPrefabName),
  RIDES[carPrefabName] ?? CAR,
]);

const guns = Object.values(WEAPONS)
  .filter(({ weaponPrefabName }) => weaponPrefabName)
  .map(({ weaponPrefabName, type }) => [
    prefab(weaponPrefabName),
    {
      [weaponPrefabName]: { has: ['collider'] },
      ...nodes('guangyun', ...(type === 7 ? [] : ['muzzle', 'qy', 'zdke'])),
    },
  ]);

const named = [
  ...Object.values(BUILDS).flatMap(({ prefabName, breakPrefabName }) => [prefabName, breakPrefabName]),
  ...Object.values(CARS).map(({ breakPrefabName }) => breakPrefabName),
  ...Object.values(WEAPONS).map(({ prefabName }) => prefabName),
  'whale_break',
  'panda_break',
].filter(Boolean);

// ---- Sounds; of some there are several, told apart by a number

const SEVERAL: Partial<Record<ESoundName, number>> = { deerDie: 7, deerSun: 2, footstep: 4 };
const sounds = [
  ...Object.values(ESoundName)
    .filter((name) => !name.startsWith('BGM'))
    .flatMap((name) =>
      SEVERAL[name] ? Array.from({ length: SEVERAL[name] }, (_, i) => `${name}${i + 1}`) : [name],
    ),
  ...Object.values(WEAPONS).map(({ sound }) => sound),
  'rifle',
  'laser',
];

/** What the code looks up in the town and in everybody who lives there. */
export const WORLD_NEEDS: Needs = {
  ...files(named.map(prefab)),
  ...files([...new Set(sounds)].map((name) => `res/audio/${name}.mp3`)),
  ...files(['BGM01', 'BGM02'].map((name) => `res/url/music/${name}.mp3`)),
  ...Object.fromEntries(guns),
  ...Object.fromEntries(figures),
  ...Object.fromEntries(rides),
  [prefab('policeBorn')]: nodes('policeBorn/doorLeft', 'policeBorn/doorRight', 'policeBorn/upPlane'),
  [prefab('mechaBorn')]: nodes('mechaBorn/init'),
  [prefab('grenade')]: { grenade: { has: ['collider'] }, ...nodes('cases', 'guangyun') },
  [prefab('allCarRoad')]: Object.fromEntries(
    [3, 4, 5, 6, 7, 8, 9].map((digit) => [`allCarRoad/road_${digit}`, { children: 3 }]),
  ),
  [prefab('monsterRoad')]: { 'monsterRoad/road_5': { children: 2 } },
  'res/LayaScene_GameScene/Conventional/GameScene.ls': {
    ...Object.fromEntries(
      ['Gift', 'LaserGun', 'AidBox'].flatMap((name) => [
        [name, { has: ['collider'], children: 1 }],
        [`${name}Balloon`, {}],
      ]),
    ),
    ...nodes('LaserGun/model/muzzle'),
  },
};

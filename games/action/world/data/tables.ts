/** One of the game's tables. The start fills them all before anybody reads one. */
export interface Table<Row> {
  readonly path: string;
  /** The file as it is: rows by key. */
  data: Record<string | number, Row>;
  /** All rows; whole-number keys first and rising, then the others as written. */
  dataList: Row[];
  lastData?: Row;
}

/** Flags may also be written 0 and 1. */
type Flag = boolean | number;

const table = <Row>(name: string): Table<Row> => ({
  path: `res/config/${name}.json`,
  data: {},
  dataList: [],
});

export interface EffectRow {
  id: number;
  /** Loaded with the game, and drawn once before it starts. */
  need_preload: Flag;
  /** The name of its prefab, and of its recipe in `world/effects/recipes.ts`. */
  model_path: string;
}

export interface SignRow {
  id: number;
  icon: string;
  type: number;
  title: string;
  value: number;
  money: number;
}

export interface SkinRow {
  id: number;
  skinName: string;
  nameIcon: string;
  titleIcon2: string;
  /** The deer in all six parts. */
  wholeIcon: string;
  skinDesc: string;
  effectDesc: string;
  antler: string;
  collar: string;
  clothes: string;
  legs: string;
  feet: string;
  tail: string;
  /** Percent each part gives. */
  anterBuff: number;
  collarBuff: number;
  clothesBuff: number;
  legsBuff: number;
  feetBuff: number;
  tailBuff: number;
}

export interface LevelRow {
  id: number;
  /** Chapter, and the level's place in it. */
  lv: number;
  smallLv: number;
  sceneName: string;
  /** 0: free play. */
  taskId?: number;
  /** Where the deer stands at first, and where it looks; otherwise where the scene has it. */
  start?: readonly [x: number, z: number, heading: number];
}

export interface TaskRow {
  id: number;
  /** `ETaskType`. */
  taskType: number;
  taskTimes: number;
  /** Seconds; 0 = no limit. */
  time: number;
  desc: string;
  /** What the level lends the player: 1 health, 2 hooves, 3 bullets, 4 weapons, 5 speed, 6 the mecha. */
  rewardType: number;
  reward: number;
  rewardtxt: string;
  icon: string;
  open: Flag;
}

export interface DeerRow {
  hp: number;
  att: number;
  dff: number;
  weaponId: number;
  crazyWeaponId: number;
  crazyTwoWeaponId: number;
}

export interface CarRow {
  carPrefabName: string;
  hp: number;
  dff: number;
  killIntegral: number;
  breakPrefabName: string;
  addSpeed: number;
  fSpeed: number;
  bSpeed: number;
  rotateSpeed: number;
  maxRAngle: number;
  /** Metres a tick along its route. */
  autoSpeed: number;
  radius: number;
  viewDis: number;
}

export interface WeaponRow {
  id: number;
  /** `EWeaponType`: chooses the class in `cast.ts`, and is the inventory slot. The deer wears one weapon of each type. */
  type: number;
  /** The weapon's own prefab, and the name of its place on the deer's head. Empty for a part of its owner's model. */
  weaponPrefabName: string;
  /** The prefab of its projectile. Empty for weapons that hit by touch. */
  prefabName: string;
  /** For a weapon without a prefab of its own: the node of its owner's model that is the weapon. */
  weaponNode: string;
  /** The deer's wild form can take it in its hand. */
  putInHand: Flag;
  /** The deer can pick it up with the button and wear it in its antlers. */
  putInHead: Flag;
  /** Damage of one hit, before bonuses and the target's defence. */
  att: number;
  /** ms from the end of one attack until the next may start. */
  attInterval: number;
  /** ms from the start of an attack until it strikes or fires. */
  attStartTime: number;
  /** ms from the start of an attack until it stops striking. */
  attEndTime: number;
  /** Metres from the deer within which police and bosses attack with it. Not used for the deer's weapons. */
  attRange: number;
  /** Metres a second of its bullets. */
  speed: number;
  /** Played when it strikes or fires. */
  sound: string;
  /** It may drop from a destroyed building or car. */
  burstOut: Flag;
}

export interface BuildRow {
  prefabName: string;
  /** `EBuild`. */
  type: number;
  hp: number;
  dff: number;
  killIntegral: number;
  destory: Flag;
  breakPrefabName: string;
  /** -1 = always drawn. */
  viewDis: number;
}

export interface RiskRow {
  id: number;
  riskDesc: string;
  needIntegral: number;
  /** JSON: monster id → how many come. */
  monsters: string;
  viewPolice: number;
}

export interface MonsterRow {
  id: number;
  /** `EMonsterType`. */
  type: number;
  prefabName: string;
  weaponId: number;
  isAtt: Flag;
  hpLimit: number;
  dff: number;
  killIntegral: number;
  att: number;
  radius: number;
  warning: number;
  slowRange: number;
  moveSpeed: number;
  slowMoveSpeed: number;
  /** JSON: four corners [x, z]. */
  moveRange: string;
}

export interface GuideRow {
  /** `EGuideType`. */
  type: number;
  force: Flag;
  linkGuide: Flag;
}

export const EffectConfig = table<EffectRow>('EffectConfig');
export const GameConst = table<string>('GameConst');
export const PackConst = table<string | string[]>('PackConst');
export const EggConfig = table<object>('EggConfig');
export const SignConfig = table<SignRow>('SignConfig');
export const SkinConfig = table<SkinRow>('SkinConfig');
export const LevelConfig = table<LevelRow>('LevelConfig');
export const TaskConfig = table<TaskRow>('TaskConfig');
export const DeerConfig = table<DeerRow>('DeerConfig');
export const CarConfig = table<CarRow>('CarConfig');
export const WeaponConfig = table<WeaponRow>('WeaponConfig');
export const BuildConfig = table<BuildRow>('BuildConfig');
export const RiskConfig = table<RiskRow>('RiskConfig');
export const MonsterConfig = table<MonsterRow>('MonsterConfig');
export const GuideConfig = table<GuideRow>('GuideConfig');

/** Prefab names under which a level's placed things are found. */
export enum EPrefabName {
  Deer = 'deer',
  Tree = 'tree',
  plane = 'plane',
  allCarRoad = 'allCarRoad',
  MonsterRoad = 'monsterRoad',
  PoliceBorn = 'policeBorn',
  SL_baozha = 'SL_baozha',
  yuncai = 'yuncai',
  mechaTriggerDeer = 'Building_58',
  mechaTriggerCattle = 'Building_57',
}

/** Only the other side gets hurt. */
export enum EFaction {
  friendly,
  enemy,
}

/** What a living thing is doing; for most of them also the name of the clip they play meanwhile. */
export enum ELifeState {
  none = 'none',
  idle = 'idle',
  idleAtt = 'idleAtt',
  walkAtt = 'moveAtt',
  runAtt = 'runAtt',
  att = 'att',
  atted = 'atted',
  dying = 'dying',
  run = 'run',
  runL = 'runL',
  runR = 'runR',
  jump = 'jump',
  neck = 'neck',
  die = 'die',
  walk = 'walk',
  walkL = 'walkL',
  walkR = 'walkR',
  walkBack = 'back',
  /** The deer changes its form. */
  bs = 'bs',
  bsIdle = 'bsIdle',
  riding = 'riding',
  flight = 'flight',
  down = 'down',
  attPuase = 'attPuase',
  reAtt = 'reAtt',
}

/** How the deer's model is moved. */
export enum EMoveType {
  force = 1,
  pos,
  velocity,
  /** By the engine's walker. */
  character,
}

/** Steps of the tutorial; also the saved progress and the rows of its table. */
export enum EGuideType {
  None,
  guanqiaanniu,
  fristLv,
  yaogan,
  slideScreen,
  jump,
  longNeck,
  neckToJump,
  bs,
  att,
  task,
  guanqiaanniu2,
  twoLv,
  breakLv,
  lv,
}

/** What a task lends to the player while it runs, in percent if nothing else is said; also the names of its pictures. */
export enum ETaskReward {
  health = 1,
  fists,
  bullets,
  /** So many of them, to begin with. */
  weapons,
  speed,
  /** The level begins inside it. */
  mecha,
}

/** Kinds of tasks, and the deeds that count for them. */
export enum ETaskType {
  None,
  killFiveCar,
  deerOnePeople,
  killTenTree,
  killSheep,
  killCarByKnife,
  killBear,
  gotoKoalaBuild,
  rabbitPolice,
  alloyDeer,
  killKoala,
}

/** Letters of the wanted level. */
export enum ERiskType {
  A,
  B,
  C,
  D,
  E,
}

export enum EBuild {
  None,
  Tree,
  House,
  /** One walks on it; it counts as ground. */
  Plane,
}

export enum EMonsterType {
  None,
  Sheep,
  Bear,
  Rabbit,
  People,
  Fly,
  Kun,
  Elephant,
  Panda,
  cattle,
  dogBoss,
}

/** Rows of the effect table. */
export enum EEffectType {
  shazi = 1,
  ptRunSwimEf,
  SL_baozha,
  ptRunEf,
  bulletEf,
  buildBoom,
  bsAtt2,
  attacked0,
  attacked1,
  attacked2,
  attacked3,
  die,
}

export enum EDogBossAniName {
  att = 'att',
  idle = 'idle',
  up = 'qili',
  atted = 'atted',
  die = 'die',
  walk = 'walk',
  idleAtt = 'idleAtt',
  attPuase = 'attPuase',
  reAtt = 'reAtt',
}

export enum EPeopleAction {
  none = '',
  dance = 'dance',
  sayHallo = 'sayHallo',
  atted = 'atted2',
  Caught = 'Caught',
  idle = 'idle',
  walk = 'walk',
  die = 'die',
  /** Falls over, lies, gets up. */
  dao = 'dao',
  paxia = 'paxia',
  qi = 'qi',
}

/** What the context button offers; also its pages. */
export enum EDropOCar {
  canDrop,
  /** Held for a while, it drops the last weapon. */
  turnOff,
  canCar,
  carOff,
  canHorse,
  carOffHorse,
  canMecha,
  carOffMecha,
  CanFlyCattle,
  carOffFlyCattle,
}

export enum EWeaponType {
  None,
  NearFight,
  DeerFist,
  handGun,
  cases,
  selfWeapon,
  AK,
  sword,
  machine,
  Rifle,
  laser,
  snipe,
  bullet,
  LaserGun,
}

export enum EPoolName {
  bullet = 'bullet',
  cases = 'cases',
}

export enum EBulletType {
  LINE = 1,
}

export enum EDeerTurnDire {
  None,
  left,
  right,
  center,
}

export enum EDeerForm {
  Normal,
  Crazy,
}

export enum ViewType {
  Normal,
  Car,
  Crazy,
  Ride,
  Mecha,
}

export enum EBearAniName {
  att = 'att',
  idle = 'idle',
  /** Roars after a hit. */
  hou = 'hou',
  down = 'down',
  up = 'up',
  atted = 'atted',
  die = 'die',
  walk = 'walk',
}

import { dogBoss } from './enemies/bosses/dogBoss';
import { Elephant } from './enemies/bosses/Elephant';
import { Fly } from './enemies/bosses/Fly';
import { Panda } from './enemies/bosses/Panda';
import { Whale } from './enemies/bosses/Whale';
import { Build } from './enemies/buildings/Build';
import { Cattle } from './enemies/people/Cattle';
import { People } from './enemies/people/People';
import { Bear } from './enemies/police/Bear';
import { PoliceBorn } from './enemies/police/PoliceBorn';
import { Rabbit } from './enemies/police/Rabbit';
import { Sheep } from './enemies/police/Sheep';
import { AK } from './enemies/weapons/AK';
import { Bullet } from './enemies/weapons/Bullet';
import { Cases } from './enemies/weapons/Cases';
import { DeerFist } from './enemies/weapons/DeerFist';
import { HandGun } from './enemies/weapons/HandGun';
import { Laser } from './enemies/weapons/Laser';
import { LaserGun } from './enemies/weapons/LaserGun';
import { Machine } from './enemies/weapons/Machine';
import { NearFight } from './enemies/weapons/NearFight';
import { Rifle } from './enemies/weapons/Rifle';
import { SnipeGun } from './enemies/weapons/SnipeGun';
import { Sword } from './enemies/weapons/Sword';
import { Deer } from './player/deer/Deer';
import { OimoManager } from './player/physics/OimoManager';
import { Car } from './player/rides/Car';
import { CarManager } from './player/rides/CarManager';
import { FlyCattle } from './player/rides/FlyCattle';
import { Horse } from './player/rides/Horse';
import { Mecha } from './player/rides/Mecha';
import { MechaBorn } from './player/rides/MechaBorn';
import { MechaTriggerCattle } from './player/rides/MechaTriggerCattle';
import { MechaTriggerDeer } from './player/rides/MechaTriggerDeer';
import { GuideManager } from './screens/guide/GuideManager';
import { BloodBar } from './screens/hud/BloodBar';
import { UI_GameUIMediator } from './screens/hud/UI_GameUIMediator';
import { LevelItem } from './screens/menus/LevelItem';
import { UI_LoadMediator } from './screens/menus/UI_LoadMediator';
import { UI_MainMediator } from './screens/menus/UI_MainMediator';
import { UI_DropItemMediator } from './screens/popups/UI_DropItemMediator';
import { EMonsterType, EWeaponType } from './world/data/enums';
import { cast } from './world/entity/cast';
import { dropItemManager } from './world/pickups/dropItemManager';
import { CameraManager } from './world/view/CameraManager';
import { RockerView } from './world/view/RockerView';

// Signs in everybody whom the world makes or opens.

Object.assign(cast, {
  Deer,
  Car,
  Horse,
  Mecha,
  FlyCattle,
  MechaTriggerCattle,
  MechaTriggerDeer,
  MechaBorn,
  CarManager,
  CameraManager,
  OimoManager,
  Build,
  Bullet,
  PoliceBorn,
  UI_MainMediator,
  UI_LoadMediator,
  UI_GameUIMediator,
  UI_DropItemMediator,
  dropItemManager,
  GuideManager,
} satisfies Partial<typeof cast>);

Object.assign(cast.views, { bloodBar: BloodBar, levelItem: LevelItem, RockerCom: RockerView });

Object.assign(cast.weapons, {
  [EWeaponType.NearFight]: NearFight,
  [EWeaponType.DeerFist]: DeerFist,
  [EWeaponType.handGun]: HandGun,
  [EWeaponType.cases]: Cases,
  [EWeaponType.AK]: AK,
  [EWeaponType.sword]: Sword,
  [EWeaponType.machine]: Machine,
  [EWeaponType.Rifle]: Rifle,
  [EWeaponType.laser]: Laser,
  [EWeaponType.snipe]: SnipeGun,
  [EWeaponType.LaserGun]: LaserGun,
} satisfies typeof cast.weapons);

Object.assign(cast.monsters, {
  [EMonsterType.Sheep]: Sheep,
  [EMonsterType.Bear]: Bear,
  [EMonsterType.Rabbit]: Rabbit,
  [EMonsterType.People]: People,
  [EMonsterType.cattle]: Cattle,
  [EMonsterType.Fly]: Fly,
  [EMonsterType.Elephant]: Elephant,
  [EMonsterType.Kun]: Whale,
  [EMonsterType.Panda]: Panda,
  [EMonsterType.dogBoss]: dogBoss,
} satisfies typeof cast.monsters);

import { BreakScript } from './enemies/buildings/BreakScript';
import { Build } from './enemies/buildings/Build';
import { Gun } from './enemies/weapons/Gun';
import { Laser } from './enemies/weapons/Laser';
import { NearFight } from './enemies/weapons/NearFight';
import { SnipeGun } from './enemies/weapons/SnipeGun';
import { Sword } from './enemies/weapons/Sword';
import { EWeaponType } from './world/data/enums';
import { cast } from './world/entity/cast';

// Signs in everybody whom the world makes or opens.

Object.assign(cast, { Build, BreakScript });

Object.assign(cast.weapons, {
  [EWeaponType.NearFight]: NearFight,
  [EWeaponType.DeerFist]: NearFight,
  [EWeaponType.handGun]: Gun,
  [EWeaponType.AK]: Gun,
  [EWeaponType.sword]: Sword,
  [EWeaponType.machine]: Gun,
  [EWeaponType.Rifle]: Gun,
  [EWeaponType.laser]: Laser,
  [EWeaponType.snipe]: SnipeGun,
  [EWeaponType.LaserGun]: Gun,
} satisfies typeof cast.weapons);

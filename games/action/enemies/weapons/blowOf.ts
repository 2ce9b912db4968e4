import { EWeaponType } from '../../world/data/enums';
import type { WeaponRow } from '../../world/data/tables';
import { BLOWS, type BlowName } from '../../world/effects/blows';

/** Only the wild deer's hooves hit as hard as this. */
const CRAZY_DAMAGE = 40;

/** How a hit of this weapon feels. */
export function blowOf({ type, att, weaponPrefabName }: WeaponRow): BlowName {
  if (type === EWeaponType.DeerFist) return att >= CRAZY_DAMAGE ? 'crazy' : 'hooves';
  if (type === EWeaponType.NearFight) return 'baton';
  if (type === EWeaponType.cases) return 'grenade';
  if (type === EWeaponType.snipe) return 'sniper';
  return weaponPrefabName in BLOWS ? (weaponPrefabName as BlowName) : 'handGun';
}

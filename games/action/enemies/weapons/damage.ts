import { EFaction, ETaskReward, EWeaponType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import type { WeaponRow } from '../../world/data/tables';
import type { IDeer } from '../../world/entity/roles';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';

/** Houses shrug off most of a blow. */
const HOUSE_FACTOR = 1 / 3;
/** How much more a weapon does while the deer wears two of its kind. */
const PAIR_FACTOR = 1.2;

/** A second weapon of a kind makes the first one stronger. */
const PAIRS: Record<string, (deer: IDeer) => boolean> = {
  handGun: (deer) => deer.isHandGunUp,
  AK: (deer) => deer.isAKUp,
  machine: (deer) => deer.isMachineUp,
  rifle: (deer) => deer.isRifleUp,
  LaserGun: (deer) => deer.isLaserGunUp,
  cases: (deer) => deer.isCasesUp,
};

/** Percent that the running task lends, if it lends this. Only the player gets it, not the police. */
const lent = (kind: ETaskReward, faction: EFaction): number =>
  faction === EFaction.friendly ? TaskManager.instance.lent(kind) : 0;

/** What hooves, batons and swords do. */
export function blowDamage({ att, type }: WeaponRow, faction: EFaction, onHouse: boolean): number {
  const isFist = type === EWeaponType.NearFight || type === EWeaponType.DeerFist;
  const skin = faction === EFaction.friendly ? GameData.instance.skinNormalAttBuff : 0;
  const more = isFist ? lent(ETaskReward.fists, faction) + skin : 0;
  return Math.ceil(hundredths(att * (onHouse ? HOUSE_FACTOR : 1) * (1 + more / 100)));
}

/** What bullets do. */
export function shotDamage(row: WeaponRow, faction: EFaction): number {
  const skin = faction === EFaction.friendly ? GameData.instance.skinWeaponBuff : 0;
  const damage = Math.ceil(hundredths(row.att * (1 + (lent(ETaskReward.bullets, faction) + skin) / 100)));
  return Math.ceil(hundredths(damage * pairBonus(row, faction)));
}

/** Damage of a grenade's blast. */
export const blastDamage = (row: WeaponRow, faction: EFaction): number => row.att * pairBonus(row, faction);

function pairBonus({ weaponPrefabName }: WeaponRow, faction: EFaction): number {
  const { deer } = Game3d.instance;
  return faction === EFaction.friendly && deer && PAIRS[weaponPrefabName]?.(deer) ? PAIR_FACTOR : 1;
}

/** 10 × 1.1 is a hair above 11, and would be rounded up to 12. */
const hundredths = (value: number): number => Math.round(value * 1e6) / 1e6;

import { MonsterConfig, type MonsterRow, WeaponConfig, type WeaponRow } from '../data/tables';

export class MonsterVo {
  readonly monsterConfig: MonsterRow;
  readonly weaponConfig?: WeaponRow;
  /** Corners [x, z] of where it walks. */
  readonly range?: [x: number, z: number][];

  constructor(monsterId: number | string) {
    const row = MonsterConfig.data[monsterId];
    this.monsterConfig = row;
    if (row?.weaponId) this.weaponConfig = WeaponConfig.data[row.weaponId];
    if (row?.moveRange) this.range = JSON.parse(row.moveRange);
  }
}

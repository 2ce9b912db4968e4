import { MathEx } from '../../framework/utils/MathEx';
import { BuildConfig, type BuildRow, RiskConfig, WeaponConfig, type WeaponRow } from '../data/tables';
import { DeerVo } from './DeerVo';
import { MonsterVo } from './MonsterVo';
import { RiskVo } from './RiskVo';

/** What the world looks up all the time. */
export class OtherProxy {
  private static made: OtherProxy | null = null;
  readonly riskVos: Record<number, RiskVo> = {};
  readonly canBurstOutWeapon: WeaponRow[] = WeaponConfig.dataList.filter((row) => row.burstOut);
  readonly buildConfigByPrefab: Record<string, BuildRow> = {};
  private readonly deerVos: Record<string, DeerVo> = {};
  private readonly monsterVos: Record<string, MonsterVo> = {};

  static get instance(): OtherProxy {
    OtherProxy.made ??= new OtherProxy();
    return OtherProxy.made;
  }

  private constructor() {
    for (const row of RiskConfig.dataList) this.riskVos[row.id] = new RiskVo(row.id);
    for (const row of BuildConfig.dataList) this.buildConfigByPrefab[row.prefabName] = row;
  }

  getDeerVoById(id: number): DeerVo {
    this.deerVos[id] ??= new DeerVo(id);
    return this.deerVos[id];
  }

  getMonsterVoById(id: number): MonsterVo {
    this.monsterVos[id] ??= new MonsterVo(id);
    return this.monsterVos[id];
  }

  /** Police have the same number as their kind. */
  getMonsterVoByType(type: number): MonsterVo {
    return this.getMonsterVoById(type);
  }

  getRandomDropWeapon(): WeaponRow | undefined {
    return MathEx.RandomFromArray(this.canBurstOutWeapon);
  }
}

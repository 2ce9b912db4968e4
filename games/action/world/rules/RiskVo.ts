import { MonsterConfig, type MonsterRow, RiskConfig, type RiskRow } from '../data/tables';
import { MonsterVo } from './MonsterVo';

/** A wanted level, and the police that come when it has been passed. */
export class RiskVo {
  readonly riskData: RiskRow;
  readonly monsterVos: MonsterVo[] = [];
  /** Prefabs of the wave's officers, each named once. */
  readonly monsterRes: string[] = [];
  /** The officer whom the station introduces. */
  readonly viewPolice: MonsterRow | undefined;

  constructor(riskId: number | string) {
    this.riskData = RiskConfig.data[riskId];
    const counts: Record<string, number> = JSON.parse(this.riskData.monsters || '{}');
    for (const [id, count] of Object.entries(counts)) {
      if (!count) continue;
      for (let i = 0; i < count; i++) this.monsterVos.push(new MonsterVo(id));
      const row = MonsterConfig.data[id];
      if (row) this.monsterRes.push(row.prefabName);
    }
    this.viewPolice = MonsterConfig.data[this.riskData.viewPolice];
  }
}

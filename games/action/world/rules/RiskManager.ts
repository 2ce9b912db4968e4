import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { ERiskType } from '../data/enums';
import { EEventScene } from '../events/EEventScene';
import { MesManager } from '../events/MesManager';
import { LevelProxy } from './LevelProxy';
import { OtherProxy } from './OtherProxy';
import type { RiskVo } from './RiskVo';

/** The first levels are peaceful. */
export const isPeaceful = (levelId: number): boolean => levelId > 1 && levelId <= 4;

/** The more is broken, the more police come. */
export class RiskManager {
  private static made: RiskManager | null = null;
  /** Points within the present level. */
  nowIntegral = 0;
  /** None once the last one has been passed. */
  nowRiskVo: RiskVo | undefined;
  /** The one just passed: its police are on their way. */
  lastRiskVo: RiskVo | undefined;

  static get instance(): RiskManager {
    if (!RiskManager.made) {
      RiskManager.made = new RiskManager();
      RiskManager.made.setRiskLv(1);
    }
    return RiskManager.made;
  }

  getNowRiskType(): ERiskType | undefined {
    return ERiskType[this.nowRiskVo?.riskData.riskDesc as keyof typeof ERiskType];
  }

  /** 0..1, and above when a single blow was worth more than a level. */
  getNowPro(): number | undefined {
    return this.nowRiskVo && this.nowIntegral / this.nowRiskVo.riskData.needIntegral;
  }

  setRiskLv(level: number): void {
    // What was too much for the level before counts for this one.
    this.nowIntegral = level === 1 ? 0 : this.nowIntegral - (this.nowRiskVo?.riskData.needIntegral ?? 0);
    this.lastRiskVo = this.nowRiskVo;
    this.nowRiskVo = OtherProxy.instance.riskVos[level];
    // Those who will come when it is passed are loaded meanwhile.
    if (this.nowRiskVo) void ZNRes.LoadAsync(ResUrl.prefab_urls(this.nowRiskVo.monsterRes));
  }

  addIntegral(num: number): void {
    if (isPeaceful(LevelProxy.instance.nowLevelId()) || !this.nowRiskVo) return;
    this.nowIntegral += num;
    const { id, needIntegral } = this.nowRiskVo.riskData;
    if (this.nowIntegral >= needIntegral) {
      this.setRiskLv(id + 1);
      MesManager.instance.event3d(EEventScene.RiskLvAdd);
    }
    MesManager.instance.event3d(EEventScene.RiskIntegralChange);
  }
}

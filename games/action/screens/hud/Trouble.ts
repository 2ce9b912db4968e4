import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { MechaBorn } from '../../player/rides/MechaBorn';
import { EMonsterType, ERiskType } from '../../world/data/enums';
import { MonsterConfig } from '../../world/data/tables';
import { EEventScene } from '../../world/events/EEventScene';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { RiskManager } from '../../world/rules/RiskManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { EHudMode } from './EHudMode';
import { HudPart } from './HudPart';
import { changeHealth, setHealth } from './health';

/** Bosses by the number that their events carry. */
const BOSSES = [EMonsterType.dogBoss, EMonsterType.Panda];

/** Who is after the deer: the wanted level, the police on their way, the boss. */
export class Trouble extends HudPart {
  constructor(ui: UI_GameUI) {
    super(ui);
    ui.m_bossBar.visible = false;
    this.hear(EEventScene.RiskIntegralChange, this.showProgress);
    this.hear(EEventScene.RiskLvAdd, this.rise);
    this.hear(EEventScene.startViewPolice, this.startShow);
    this.hear(EEventScene.viewPolice, this.showPolice);
    this.hear(EEventScene.endViewPolice, this.endShow);
    this.hear(EEventScene.bossStartAtt, this.meetBoss);
    this.hear(EEventScene.bossHpChange, this.hurtBoss);
    this.hear(EEventScene.bossEndAtt, this.leaveBoss);
    this.hear(EEventUI.ZhengYiWin, this.cheer);
    ui.m_btn_skip.on('click', () => MesManager.instance.event3d(EEventScene.skipBornAni));
    this.showLevel();
    this.showProgress();
  }

  private showLevel(): ERiskType | undefined {
    const type = RiskManager.instance.getNowRiskType();
    if (type !== undefined) this.ui.m_riskCom.m_lv.index = type;
    return type;
  }

  private showProgress(): void {
    const type = RiskManager.instance.getNowRiskType();
    if (type === undefined) return;
    const { m_value0, m_value1, m_value2, m_value3, m_value4 } = this.ui.m_riskCom;
    const star = [m_value0, m_value1, m_value2, m_value3, m_value4][type];
    if (star) star.fillAmount = RiskManager.instance.getNowPro() ?? 0;
  }

  private rise(): void {
    const type = this.showLevel();
    if (type !== undefined && type < ERiskType.E) this.ui.m_warningAni.play();
  }

  private startShow(): void {
    const { m_type: mode, m_policeView: view } = this.ui;
    MesManager.instance.eventUI(EEventUI.MechaDisAtt);
    if (!TaskManager.instance.taskVo) MesManager.instance.eventUI(EEventUI.DeerDisAtt);
    mode.index = EHudMode.cinematic;
    view.m_policeType.name = 'none';
    view.m_edges.visible = !MechaBorn.isPlaying; // red and blue are the police's
    AudioManager.instance.playSound(ESoundName.police);
  }

  private showPolice(kind: number): void {
    this.ui.m_policeView.m_policeType.index = kind;
  }

  /** `ContextButton` brings the controls back. */
  private endShow(): void {
    this.ui.m_policeView.m_policeType.name = 'none';
    AudioManager.instance.stopSound(ESoundName.police);
  }

  private meetBoss(boss: number): void {
    const { m_bossBar: bar } = this.ui;
    bar.m_bossName.index = boss;
    const hp = MonsterConfig.dataList.find(({ type }) => type === BOSSES[boss])?.hpLimit ?? bar.max;
    setHealth(bar, hp, hp);
    bar.visible = true;
  }

  private hurtBoss(hp: number): void {
    const { m_bossBar: bar } = this.ui;
    changeHealth(bar, hp);
    if (hp <= 0) bar.visible = false;
  }

  private leaveBoss(): void {
    this.ui.m_bossBar.visible = false;
  }

  private cheer(): void {
    this.ui.m_winCom.play();
    this.ui.m_winComa.m_t0.play();
  }
}

import type { UI_GameUI } from '../../framework/bindings/mainViews';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { EEventScene } from '../../world/events/EEventScene';
import { Game3d } from '../../world/scene/Game3d';
import { HudPart } from './HudPart';
import { changeHealth, setHealth } from './health';

/** How the hero fares: its bar, its face, and a red edge at every hit. */
export class DeerLife extends HudPart {
  constructor(ui: UI_GameUI) {
    super(ui);
    this.hear(EEventScene.HpChange, this.change);
    this.hear(EEventScene.ClearHPBar, this.change);
    this.hear(EEventScene.DeerAttacked, () => ui.m_attacked.play());
    this.hear(EEventScene.GameFail, this.fall);
    this.hear(EEventScene.TaskFail, this.fall);
  }

  /** The health itself comes from the deer, which reports it when it is set up and when it is revived. */
  showAlive(): void {
    this.ui.m_deerBlood.m_stat.name = 'live';
  }

  private change(life: LifeSprite): void {
    if (life !== Game3d.instance.deer) return;
    if (life.hp === life.hpLimit) setHealth(this.ui.m_deerBlood, life.hpLimit, life.hp);
    else changeHealth(this.ui.m_deerBlood, life.hp);
    this.showMood(life.hp);
  }

  private showMood(hp: number): void {
    const bar = this.ui.m_deerBlood;
    const part = hp / bar.max;
    bar.m_mood.name = part > 0.5 ? 'well' : part > 0.25 ? 'hurt' : 'weak';
    this.ui.m_danger.name = bar.m_mood.name === 'weak' && hp > 0 ? 'yes' : 'no';
    bar.m_number.text = String(Math.ceil(hp));
  }

  private fall(): void {
    this.ui.m_deerBlood.m_stat.name = 'fail';
  }
}

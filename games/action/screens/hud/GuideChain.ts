import { type Node, timer } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EGuideType } from '../../world/data/enums';
import { GuideConfig } from '../../world/data/tables';
import { EEventUI } from '../../world/events/EEventUI';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { GuideManager } from '../guide/GuideManager';
import { EHudMode } from './EHudMode';
import { HudPart } from './HudPart';
import type { TaskPanel } from './TaskPanel';

const FIRST_MS = 3000;
const NEXT_MS = 2000;
const AGAIN_MS = 500;

/** Asks for the tutorial's steps, one after the other. The neck's own are asked for by the deer and its aim. */
export class GuideChain extends HudPart {
  constructor(
    ui: UI_GameUI,
    private readonly task: TaskPanel,
  ) {
    super(ui);
    this.hear(EEventUI.GuideFinish, this.next);
    timer.once(FIRST_MS, this, this.begin);
  }

  /** Whoever walks already needs no lesson in it: that counts as done a moment after the stick was touched. */
  private begin(): void {
    const walks = !!GlobalUnit.rocker?.dire.lengthSq();
    if (walks && GuideManager.instance.nowGuideId === EGuideType.yaogan) return;
    this.trigger(EGuideType.yaogan, this.ui.m_rockerCom);
  }

  private trigger(step: EGuideType, target?: Node): void {
    // Lessons take turns with the game's other screens; and nobody at the wheel can press what isn't there.
    const isHidden = target && (this.ui.m_type.index !== EHudMode.foot || !target.visible);
    if (GlobalUnit.gameOverOrPause || isHidden) timer.once(AGAIN_MS, this, this.trigger, step, target);
    else GuideManager.instance.triggerGuide(step, target);
  }

  private next(): void {
    timer.clear(this, this.begin);
    const step = GuideManager.instance.nowGuideId;
    if (GuideConfig.data[step]?.linkGuide) timer.once(NEXT_MS, this, this.show, step);
  }

  private show(step: EGuideType): void {
    const { m_jump, m_bs, m_att } = this.ui;
    const targets: Partial<Record<EGuideType, Node | undefined>> = {
      [EGuideType.slideScreen]: undefined,
      [EGuideType.jump]: m_jump,
      [EGuideType.bs]: m_bs,
      [EGuideType.att]: m_att,
      [EGuideType.task]: undefined,
    };
    if (!(step in targets)) return;
    this.trigger(step, targets[step]);
    // The clock waits for the tutorial.
    if (step === EGuideType.task) this.task.startCountDown();
  }
}

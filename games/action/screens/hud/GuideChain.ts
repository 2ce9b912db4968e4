import { type Node, timer } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import type { Deer } from '../../player/deer/Deer';
import { EDeerForm, EGuideType, ELifeState } from '../../world/data/enums';
import { GuideConfig } from '../../world/data/tables';
import { EEventUI } from '../../world/events/EEventUI';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { GuideManager } from '../guide/GuideManager';
import { NeckLesson } from '../guide/NeckLesson';
import type { Reminder } from '../guide/UI_GuideMediator';
import { EHudMode } from './EHudMode';
import { HudPart } from './HudPart';
import type { TaskPanel } from './TaskPanel';

const FIRST_MS = 3000;
const NEXT_MS = 2000;
/** From the jump to the neck's lesson, which also waits for the landing. */
const JUMP_MS = 1200;
const WALK_MS = 1000;

/** Asks for the tutorial's steps, one after the other. Getting up after the throw is asked for by the deer. */
export class GuideChain extends HudPart {
  /** The step that is shown, or is to be shown as soon as the player can do it. */
  private due: EGuideType | null = null;
  private hasWalked = false;
  private readonly neck = new NeckLesson();
  private readonly targets: Partial<Record<EGuideType, Node>>;

  constructor(
    ui: UI_GameUI,
    private readonly task: TaskPanel,
  ) {
    super(ui);
    this.targets = {
      [EGuideType.yaogan]: ui.m_rockerCom,
      [EGuideType.jump]: ui.m_jump,
      [EGuideType.longNeck]: ui.m_longNeck,
      [EGuideType.bs]: ui.m_bs,
      [EGuideType.att]: ui.m_att,
    };
    this.hear(EEventUI.GuideFinish, this.next);
    if (!GuideManager.instance.isGuide()) return;
    timer.once(FIRST_MS, this, this.begin);
    timer.everyFrame(this, this.update);
  }

  /** Whoever walks already needs no lesson in it. */
  private begin(): void {
    if (!this.hasWalked) this.ask(EGuideType.yaogan);
  }

  private next(): void {
    timer.clear(this, this.begin);
    timer.clear(this, this.ask);
    this.due = null;
    const step = GuideManager.instance.nowGuideId;
    if (step === EGuideType.longNeck) timer.once(JUMP_MS, this, this.ask, step);
    else if (GuideConfig.data[step]?.linkGuide) timer.once(NEXT_MS, this, this.ask, step);
  }

  private ask(step: EGuideType): void {
    this.due = step;
    // The clock waits for the tutorial.
    if (step === EGuideType.task) this.task.startCountDown();
  }

  /** Also brings a lesson back that a pop-up has replaced. */
  private update(): void {
    const guide = GuideManager.instance;
    if (GlobalUnit.gameOverOrPause || !guide.isGuide()) return;
    this.noticeWalking();
    const hasLanded =
      guide.nowGuideId === EGuideType.neckToJump ? guide.guideing : guide.nowGuideId === EGuideType.bs;
    if (hasLanded && Game3d.instance.deer) this.neck.lookBack(Game3d.instance.deer as Deer);
    const { due } = this;
    if (due === null) return;
    const obstacle = this.obstacleTo(due);
    if (obstacle === null) guide.triggerGuide(due, this.targets[due]);
    else if (obstacle === 'wait') guide.endReminder();
    else guide.remind(obstacle);
  }

  /** The keys move the stick without touching it. */
  private noticeWalking(): void {
    const guide = GuideManager.instance;
    if (this.hasWalked || guide.nowGuideId !== EGuideType.yaogan || !GlobalUnit.rocker?.dire.lengthSq())
      return;
    this.hasWalked = true;
    timer.once(WALK_MS, this, () => guide.finishGuide(EGuideType.yaogan));
  }

  /** What the player has to do before the step's button works; 'wait' if it only takes a moment. */
  private obstacleTo(step: EGuideType): Reminder | 'wait' | null {
    const { ui } = this;
    const target = this.targets[step];
    const deer = Game3d.instance.deer as Deer | null;
    if (!target) return null;
    if (ui.m_type.index === EHudMode.cinematic || !deer) return 'wait';
    if (ui.m_type.index !== EHudMode.foot) return { words: 'getOut', target: ui.m_dropOrCarCom };
    if (deer.openBuwawa && target !== ui.m_jump) return { words: 'throw', target: ui.m_jump };
    if (!target.visible) return 'wait';
    if (step !== EGuideType.longNeck) return null;
    if (deer.deerForm === EDeerForm.Crazy) return { words: 'turnBack', target: ui.m_bs };
    if (deer.lifeState === ELifeState.jump) return 'wait';
    const aim = this.neck.aim(deer);
    return aim === 'ready' ? null : aim === 'turning' ? 'wait' : { words: 'findHouse' };
  }
}

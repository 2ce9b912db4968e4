import { type Node, timer } from '#engine';
import { EGuideType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { GuideConfig } from '../../world/data/tables';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { type Reminder, UI_GuideMediator } from './UI_GuideMediator';

/** Steps that needn't be done end by themselves. */
const SHOWN_MS = 3000;

/** Which step of the tutorial comes, and whether it may be shown. The saved step is the first that isn't done yet. */
export class GuideManager {
  private static made: GuideManager | null = null;
  /** Shown now, or next. */
  nowGuideId = GameData.instance.guideId;
  private shown: EGuideType | null = null;
  private reminder: Reminder | null = null;

  static get instance(): GuideManager {
    GuideManager.made ??= new GuideManager();
    return GuideManager.made;
  }

  /** It is still running. */
  isGuide(): boolean {
    return GameData.instance.guideId <= EGuideType.task;
  }

  /** A step is on the screen. One that another screen has closed blocks nobody. */
  get guideing(): boolean {
    return this.shown !== null && UI_GuideMediator.instance.isShow;
  }

  /** Asks for a step, framed on its button; `copy` is laid over the dark instead of cutting a hole. */
  triggerGuide(step: EGuideType, target?: Node, copy?: Node): void {
    const { guideId } = GameData.instance;
    if (this.guideing || step === EGuideType.lv || step > guideId || !GuideConfig.data[guideId]) return;
    if (!this.isGuide() && step < guideId) return;
    // It would replace the pause screen or the one that ends the level.
    if (GlobalUnit.gameOverOrPause) return;
    this.shown = step;
    this.reminder = null;
    this.nowGuideId = step;
    UI_GuideMediator.instance.Hide();
    UI_GuideMediator.instance.Show({ step, target, copy, onSkip: () => this.skip() });
    MesManager.instance.eventUI(EEventUI.GuideStart);
    if (!GuideConfig.data[step]?.force) timer.once(SHOWN_MS, this, this.finishGuide, step);
  }

  /** Says what the next step waits for. It blocks no touch, and a step that is asked for takes its place. */
  remind(reminder: Reminder): void {
    const screen = UI_GuideMediator.instance;
    if (screen.isShow && this.reminder?.words === reminder.words) return;
    this.shown = null;
    this.reminder = reminder;
    screen.Hide();
    screen.Show({ ...reminder, onSkip: () => this.skip() });
  }

  endReminder(): void {
    if (this.reminder) UI_GuideMediator.instance.Hide();
    this.reminder = null;
  }

  /** The player did what a step asks for. Told at every such deed, whether the step is there or not. */
  finishGuide(step: EGuideType): void {
    const row = GuideConfig.data[this.nowGuideId];
    if (row && row.type !== step) return;
    timer.clear(this, this.finishGuide);
    this.nowGuideId++;
    this.shown = null;
    const data = GameData.instance;
    if (step === data.guideId) {
      data.guideId++;
      GameData.SaveToDisk();
    }
    if (!row) return;
    UI_GuideMediator.instance.Hide();
    MesManager.instance.eventUI(EEventUI.GuideFinish);
  }

  /** The player knows it all. */
  skip(): void {
    UI_GuideMediator.instance.Hide();
    this.finishGuide(GameData.instance.guideId);
    GameData.instance.guideId = EGuideType.guanqiaanniu2;
    GameData.SaveToDisk();
    this.shown = null;
    this.nowGuideId = EGuideType.task;
    MesManager.instance.eventUI(EEventUI.GuideFinish);
  }
}

import { timer } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { GameData } from '../../world/data/GameData';
import { EEventScene } from '../../world/events/EEventScene';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { UI_ReviveMediator } from '../ends/UI_ReviveMediator';
import { UI_SettlementMediator } from '../ends/UI_SettlementMediator';
import { HudPart } from './HudPart';
import type { TaskPanel } from './TaskPanel';

const TASKS = 11;
/** Who has done this one may wreck the town freely. */
const OPENS_BREAK_MODE = 2;
/** The last blow, or the last fall, is the best one: nothing covers it yet. */
const LAST_BLOW_MS = 1000;

/** The level ends once: with its task done, with the deer's death, or with the time. */
export class LevelEnd extends HudPart {
  private over = false;

  constructor(
    ui: UI_GameUI,
    private readonly task: TaskPanel,
    private readonly onRevive: () => void,
  ) {
    super(ui);
    this.hear(EEventScene.TaskFinish, this.win);
    this.hear(EEventScene.GameFail, () => this.lose(false));
    this.hear(EEventScene.TaskFail, () => this.lose(true));
  }

  /** After a revival the clock goes on; when it had run out, it begins anew. */
  goOn(): void {
    this.over = false;
    this.ui.visible = true;
    if (this.task.timeIsUp) this.task.startCountDown();
    else this.task.goOn();
  }

  /** False when the level was over already. */
  private finish(): boolean {
    if (this.over) return false;
    this.over = true;
    GlobalUnit.gameOver = true;
    // What comes now needs the whole screen.
    this.ui.visible = false;
    return true;
  }

  private win(): void {
    if (!this.finish()) return;
    MesManager.instance.eventUI(EEventUI.CloseTimer);
    this.openNextTask();
    timer.once(LAST_BLOW_MS, this, () => UI_SettlementMediator.instance.Show());
  }

  private lose(late: boolean): void {
    if (!this.finish()) return;
    this.task.stop();
    const offer = (): void => UI_ReviveMediator.instance.Show({ late, onRevive: this.onRevive });
    if (late) offer();
    else timer.once(LAST_BLOW_MS, this, offer);
  }

  private openNextTask(): void {
    const data = GameData.instance;
    const done = TaskManager.instance.taskVo?.taskConfig.id;
    if (done === undefined || done !== data.taskPro) return;
    if (done === OPENS_BREAK_MODE) data.lockBreak = false;
    for (let id = 1; id <= TASKS; id++) {
      if (data.taskDic[id]) continue;
      data.taskDic[id] = true;
      data.taskPro = id;
      break;
    }
    GameData.SaveToDisk();
  }
}

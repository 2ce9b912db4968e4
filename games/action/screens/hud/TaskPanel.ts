import { Ease, type Node, stopTweens, timer, tween } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { Awaiters } from '../../framework/utils/Awaiters';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { ResDefine } from '../../world/data/ResDefine';
import { EEventScene } from '../../world/events/EEventScene';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { HudPart } from './HudPart';

const SECOND = 1000;
/** With so many seconds left the clock turns red. */
const LATE = 10;
/** A new task is read in the middle of the screen first. */
const TOLD = { scale: 1.45, top: 110, ms: 2200 };

/** What to do, how much of it is done, and how much time is left. */
export class TaskPanel extends HudPart {
  private secondsLeft = 0;
  private readonly panel: Node;
  /** Place and size of the panel in its corner. */
  private readonly corner: { left: number; top: number; scaleX: number; scaleY: number };
  private place = {};

  constructor(ui: UI_GameUI) {
    super(ui);
    ui.m_des.text = '';
    this.panel = ui.m_des.parent!;
    const { left = 0, top = 0 } = this.panel;
    this.corner = { left, top, scaleX: 1, scaleY: 1 };
    const task = this.task?.taskConfig;
    ui.m_jiangli.parent!.visible = task !== undefined;
    if (task) {
      ui.m_jiangli.skin = ResDefine.lvIconPath(task.rewardType);
      ui.m_jiangliText.text = task.rewardtxt;
    }
    this.hear(EEventScene.TaskChange, this.count);
    this.hear(EEventUI.CloseTimer, this.hideClock);
  }

  private get task() {
    return TaskManager.instance.taskVo;
  }

  /** The task is told, and its time begins anew. */
  startCountDown(): void {
    const { ui, task } = this;
    console.log('任务开始');
    ui.m_task.index = 0;
    if (!task) return;
    const { id, desc, time } = task.taskConfig;
    ui.m_task.index = id;
    ui.m_des.text = desc;
    this.showProgress();
    this.tell();
    if (time <= 0) return;
    this.secondsLeft = time;
    this.goOn();
  }

  /** Shows the task large, and then moves it to its corner. */
  private tell(): void {
    const { panel, corner, ui } = this;
    const { scale, top, ms } = TOLD;
    const place = { left: (ui.width - panel.width * scale) / 2, top, scaleX: scale, scaleY: scale };
    const put = (): void => void Object.assign(panel, place);
    put();
    stopTweens(this.place);
    this.place = place;
    tween(place, corner, 350, { delay: ms, ease: Ease.quadInOut, onUpdate: put });
  }

  get timeIsUp(): boolean {
    return !!this.task?.taskConfig.time && this.secondsLeft <= 0;
  }

  /** After a moment in which time stood still. */
  goOn(): void {
    if (this.secondsLeft <= 0) return;
    this.ui.m_clock.visible = true;
    this.showTime();
    timer.loop(SECOND, this, this.tick);
  }

  stop(): void {
    timer.clear(this, this.tick);
  }

  override dispose(): void {
    stopTweens(this.place);
    super.dispose();
  }

  private tick(): void {
    this.secondsLeft--;
    this.showTime();
    if (this.secondsLeft > 0) return;
    this.stop();
    MesManager.instance.event3d(EEventScene.TaskFail);
  }

  private showTime(): void {
    const { m_countDown: text, m_hurry: hurry } = this.ui;
    text.text = ZNUtils.makeTimeLeftString(this.secondsLeft);
    const late = this.secondsLeft <= LATE;
    hurry.name = late ? 'late' : 'calm';
    if (late) beat(text);
  }

  private hideClock(): void {
    this.ui.m_countDown.visible = false;
    this.ui.m_clock.visible = false;
  }

  /** The world counts the deed in the same event. */
  private async count(): Promise<void> {
    await Awaiters.NextFrame();
    if (!this.task || this.ui.destroyed) return;
    this.showProgress();
    beat(this.ui.m_taskPro);
  }

  private showProgress(): void {
    const { taskTimes = 0, pro = 0 } = this.task ?? {};
    this.ui.m_taskPro.text = taskTimes > 0 ? `${pro}/${taskTimes}` : '';
    this.ui.m_taskBar.max = Math.max(1, taskTimes);
    this.ui.m_taskBar.value = pro;
  }
}

/** Draws the eye to what has just changed. */
function beat(text: { scaleX: number; scaleY: number }): void {
  stopTweens(text);
  Object.assign(text, { scaleX: 1.25, scaleY: 1.25 });
  tween(text, { scaleX: 1, scaleY: 1 }, 250, { ease: Ease.backOut });
}

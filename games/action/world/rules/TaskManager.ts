import { type ETaskReward, ETaskType } from '../data/enums';
import { EEventScene } from '../events/EEventScene';
import { MesManager } from '../events/MesManager';
import type { TaskVo } from './TaskVo';

/** Counts the deeds that the level asks for. */
export class TaskManager {
  private static made: TaskManager | null = null;
  /** The running level's; its reward is lent to the player meanwhile. */
  taskVo: TaskVo | null = null;
  private _nowTask = ETaskType.None;

  static get instance(): TaskManager {
    TaskManager.made ??= new TaskManager();
    return TaskManager.made;
  }

  startTask(taskVo: TaskVo | null | undefined): void {
    this.taskVo = taskVo ?? null;
    if (!taskVo) return;
    this._nowTask = taskVo.taskConfig.taskType;
    console.log('任务', this._nowTask);
    MesManager.instance.on3d(EEventScene.TaskChange, this, this.count);
  }

  resetTask(): void {
    this._nowTask = ETaskType.None;
    this.taskVo = null;
  }

  /** How much of this the running task lends to the player; 0 = nothing. */
  lent(kind: ETaskReward): number {
    const task = this.taskVo?.taskConfig;
    return task?.rewardType === kind ? task.reward : 0;
  }

  private count(type: ETaskType): void {
    if (!this.taskVo || type !== this._nowTask) return;
    this.taskVo.pro++;
    if (this.taskVo.pro >= this.taskVo.taskTimes) MesManager.instance.event3d(EEventScene.TaskFinish);
  }
}

import { TaskConfig, type TaskRow } from '../data/tables';

/** A task and how much of it is done. */
export class TaskVo {
  readonly taskConfig: TaskRow;
  pro = 0;

  constructor(taskId: number | string) {
    this.taskConfig = TaskConfig.data[taskId];
  }

  get taskTimes(): number {
    return this.taskConfig.taskTimes;
  }

  get isDone(): boolean {
    return this.pro > 0 && this.pro >= this.taskTimes;
  }

  reset(): void {
    this.pro = 0;
  }
}

import { LevelConfig, type LevelRow } from '../data/tables';
import { TaskVo } from './TaskVo';

export class LevelVo {
  readonly levelData: LevelRow;
  readonly taskVo?: TaskVo;

  constructor(levelId: number | string) {
    this.levelData = LevelConfig.data[levelId];
    if (this.levelData.taskId) this.taskVo = new TaskVo(this.levelData.taskId);
  }
}

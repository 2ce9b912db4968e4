import { quvoSdk } from '#sdk';
import { UI_levelItem } from '../../framework/bindings/mainViews';
import { GameData } from '../../world/data/GameData';
import { ResDefine } from '../../world/data/ResDefine';
import type { LevelVo } from '../../world/rules/LevelVo';

/** A level's card: what it is about, what it lends, and whether it is open. */
export class LevelItem extends UI_levelItem {
  levelVo!: LevelVo;

  setData(levelVo: LevelVo): void {
    this.levelVo = levelVo;
    const task = levelVo.taskVo!.taskConfig;
    const bold = quvoSdk.isStrengthen();
    this.m_taskText.visible = !bold;
    this.m_suo.visible = !bold;
    this.m_taskText.text = task.desc;
    this.m_c2.index = task.id - 1;
    this.m_jiangli.skin = ResDefine.lvIconPath(task.rewardType);
    this.m_jiangliText.text = task.rewardtxt;
    this.m_lvImg.m_lvImg.skin = ResDefine.lvIconPath(task.icon);
    const { taskDic, taskPro, wonTasks } = GameData.instance;
    this.m_c1.name = taskDic[task.id] ? 'open' : 'locked';
    this.m_mark.name = wonTasks.includes(task.id) ? 'done' : task.id === taskPro ? 'now' : 'none';
  }

  canPlay(): boolean {
    return this.m_c1.name === 'open' && !!this.levelVo.taskVo?.taskConfig.open;
  }
}

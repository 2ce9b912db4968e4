import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { LevelConfig, type LevelRow } from '../data/tables';
import { LevelVo } from './LevelVo';

/** The levels by chapter, and which one is being played. */
export class LevelProxy {
  private static made: LevelProxy | null = null;
  /** By chapter and place in it. Kept, so that everybody sees the same task. */
  readonly levelVos: Record<string, LevelVo> = {};
  readonly level_data: Record<number, LevelRow[]> = {};
  /** Levels with a task: the level list shows them. */
  readonly taskLvs: LevelRow[] = [];
  /** The level that this page has started. The saved id is shared with other pages, which may change it. */
  private startedId: number | null = null;

  static get instance(): LevelProxy {
    LevelProxy.made ??= new LevelProxy();
    return LevelProxy.made;
  }

  private constructor() {
    this.initData();
  }

  initData(): void {
    for (const row of LevelConfig.dataList) {
      this.level_data[row.lv] ??= [];
      this.level_data[row.lv].push(row);
      if (row.taskId) this.taskLvs.push(row);
    }
  }

  levelVoByLv(lv: number, smallLv: number): LevelVo | null {
    const row = this.getLevelConfigByLv(lv, smallLv);
    if (!row) return null;
    const key = `${lv}_${smallLv}`;
    this.levelVos[key] ??= new LevelVo(row.id);
    return this.levelVos[key];
  }

  levelVoById(id: number | string): LevelVo | null {
    const row = LevelConfig.data[id];
    return row ? this.levelVoByLv(row.lv, row.smallLv) : null;
  }

  /** Counts from 1, in the order of the table. */
  getLevelConfigByLv(level: number, minilevel: number): LevelRow | undefined {
    return this.get_level_datas(level)[minilevel - 1];
  }

  get_level_datas(level?: number): LevelRow[] {
    return this.level_data[level || 1] ?? [];
  }

  nowLevelVo(): LevelVo {
    return this.levelVoById(this.nowLevelId())!;
  }

  /** After the last one it stays. */
  nextLevelVo(): LevelVo {
    return this.levelVoById(this.nowLevelId() + 1) ?? this.nowLevelVo();
  }

  nowLevelId(): number {
    return this.startedId ?? CommonSaveData.instance.levelId;
  }

  setNowLevelId(id: number): void {
    this.startedId = id;
    CommonSaveData.instance.levelId = id;
    CommonSaveData.SaveToDisk();
  }

  nextLevelId(): number {
    return this.nextLevelVo().levelData.id;
  }
}

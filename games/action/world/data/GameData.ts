import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { readRecord, writeRecord } from '../../framework/start/records';
import { EEventUI } from '../events/EEventUI';
import { MesManager } from '../events/MesManager';
import { SaveData } from './SaveData';

const PATH = 'game01.sav';

/** The player's saved game. Whoever changes it saves it. */
export class GameData {
  private static record: SaveData | null = null;

  static get instance(): SaveData {
    GameData.record ??= readRecord(PATH, new SaveData());
    return GameData.record;
  }

  /** Never leaves less than none. */
  static addCoin(num: number): void {
    const data = GameData.instance;
    data.coinCount = Math.max(0, data.coinCount + num);
    MesManager.instance.event(EEventUI.COINCHANGE);
    GameData.SaveToDisk();
  }

  /** With the framework's own record. */
  static SaveToDisk(): void {
    if (!GameData.record) return;
    writeRecord(PATH, GameData.record);
    CommonSaveData.SaveToDisk();
  }
}

import { amount, type Checks, flag, listOf, type StoredRecord, whole, words } from '#engine';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { openRecord } from '../../framework/start/openRecord';
import { EEventUI } from '../events/EEventUI';
import { MesManager } from '../events/MesManager';
import { SaveData } from './SaveData';

/** Rows that the tables have: without its row there is no deer, no level, no suit. */
const [DEER, LEVELS, SUITS] = [1, 11, 3];
/** Percent; no suit gives more. */
const bonus = amount(0, 100);

const CHECKS: Checks<SaveData> = {
  coinCount: amount(),
  choseDeerId: whole(1, DEER),
  sensitivity: amount(0, 100),
  visualangle: whole(0, 2),
  taskPro: whole(1, LEVELS),
  taskDic: (value) =>
    typeof value === 'object' && !Array.isArray(value) ? (value as SaveData['taskDic']) : undefined,
  guideId: whole(),
  lastLevel: whole(1, LEVELS),
  currentSkinId: whole(1, SUITS),
  getSkinPart: listOf(words()),
  skinGetNum: whole(0, 6),
  skinHPBuff: bonus,
  skinSpeedBuff: bonus,
  skinWeaponBuff: bonus,
  skinNormalAttBuff: bonus,
  isHaveMecha: flag,
  firstGame: flag,
  wonTasks: listOf(whole(1, LEVELS)),
};

/** The player's saved game. Whoever changes it saves it. */
export class GameData {
  private static record: StoredRecord<SaveData> | null = null;

  static get instance(): SaveData {
    GameData.record ??= openRecord('game01.sav', new SaveData(), CHECKS);
    return GameData.record.data;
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
    GameData.record.save();
    CommonSaveData.SaveToDisk();
  }
}

import { type Checks, flag, type StoredRecord, whole } from '#engine';
import { dayOf } from '../utils/calendar';
import { CommonSaveRecord } from './CommonSaveRecord';
import { openRecord } from './openRecord';

const CHECKS: Checks<CommonSaveRecord> = {
  lastOpenTick: whole(),
  isMusicOn: flag,
  isSoundOn: flag,
  isShakeOn: flag,
  levelId: whole(1),
  signDayCount: whole(0, 7),
  freeRollCount: whole(),
  ExSkinAdCount: whole(),
};

/** The framework's saved record. Whoever changes it saves it. */
export class CommonSaveData {
  private static record: StoredRecord<CommonSaveRecord> | null = null;

  static get instance(): CommonSaveRecord {
    if (!CommonSaveData.record) {
      CommonSaveData.record = openRecord('zng-common-save.sav', new CommonSaveRecord(), CHECKS);
      beginDay(CommonSaveData.record.data);
      CommonSaveData.SaveToDisk();
    }
    return CommonSaveData.record.data;
  }

  static SaveToDisk(): void {
    CommonSaveData.record?.save();
  }
}

/** Days change at midnight UTC; a clock that was set back counts, too. */
function beginDay(record: CommonSaveRecord): void {
  const now = Date.now();
  record.isNewDay = record.lastOpenTick === 0 || dayOf(record.lastOpenTick) !== dayOf(now);
  if (record.isNewDay) {
    record.isSigned = false;
    record.freeRollCount = 1;
    record.interstitialCount = 0;
  }
  record.lastOpenTick = now;
}

import { dayOf } from '../utils/calendar';
import { CommonSaveRecord } from './CommonSaveRecord';
import { readRecord, writeRecord } from './records';

const PATH = 'zng-common-save.sav';

/** The framework's saved record. Whoever changes it saves it. */
export class CommonSaveData {
  private static record: CommonSaveRecord | null = null;

  static get instance(): CommonSaveRecord {
    if (!CommonSaveData.record) {
      CommonSaveData.record = readRecord(PATH, new CommonSaveRecord());
      beginDay(CommonSaveData.record);
      CommonSaveData.SaveToDisk();
    }
    return CommonSaveData.record;
  }

  static SaveToDisk(): void {
    if (CommonSaveData.record) writeRecord(PATH, CommonSaveData.record);
  }
}

/** Days change at midnight UTC; a clock that was set back counts, too. */
function beginDay(record: CommonSaveRecord): void {
  const now = Date.now();
  const sameDay = dayOf(record.lastOpenTick) === dayOf(now);
  record.isNewDay = record.lastOpenTick === 0 || !sameDay;
  if (record.isNewDay) {
    record.isSigned = false;
    record.freeRollCount = 1;
    record.interstitialCount = 0;
  }
  record.lastOpenTick = now;
}

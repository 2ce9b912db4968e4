import { Node } from '#engine';
import { type AdCalls, type AdQueueRecord, type QueuedAd, usualCalls } from '../adSlots/AdQueueRecord';
import { AdSource, adShowType, adSourceType, ShowType } from '../constants';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';

/** What becomes of two ads that meet. */
const Verdict = { none: 0, hideOlder: 1, closeOlder: 2, dropNewer: 3, deferNewer: 4 } as const;

/** These are small, and may be shown beside any other ad. */
const SMALL: readonly number[] = [ShowType.sideBar, ShowType.icon, ShowType.button];
/** Interstitials from these sources are never cut short. */
const PROTECTED: readonly number[] = [
  AdSource.hostSpot,
  AdSource.recomBox,
  AdSource.native,
  AdSource.template,
];

type Holder = Record<string, AdQueueRecord | undefined>;
const recordOf = (ad: QueuedAd): AdQueueRecord | undefined => (ad as unknown as Holder)[facade._adQueueKey];
const nameOf = (record: AdQueueRecord): string => record.ad.name ?? '';
const kindOf = ({ show, source }: AdQueueRecord): string => `${adShowType[show]}_${adSourceType[source]}`;

/**
 * All ads that are on the screen or want to be, the newest on top. Whenever one joins or leaves, the newest is held
 * against the others: they make room for it, or it has to wait.
 */
export const adQueueMembers = {
  addAdQueue(ad: QueuedAd, show: number, source: number, calls?: AdCalls): void {
    facade.rmvAdQueue(ad);
    facade.logInfo(`添加广告队列：${ad.name}`);
    facade._adQueue.push(facade.getAdQueueObj(ad, show, source, calls));
    facade.startCheckAdQ();
  },

  /** The ad's record, which it keeps for good; calls that aren't given stay as they were. */
  getAdQueueObj(ad: QueuedAd, show: number, source: number, calls: AdCalls = {}): AdQueueRecord {
    const record = recordOf(ad) ?? { ad, show, source };
    (ad as unknown as Holder)[facade._adQueueKey] = record;
    const usual = usualCalls(ad);
    record.showCall = calls.show ?? record.showCall ?? usual.show;
    record.hideCall = calls.hide ?? record.hideCall ?? usual.hide;
    record.closeCall = calls.close ?? record.closeCall ?? usual.close;
    return Object.assign(record, { show, source });
  },

  rmvAdQueue(ad: QueuedAd): void {
    const record = recordOf(ad);
    if (!record || !facade._adQueue.includes(record)) return;
    SdkUtils.removeItem(facade._adQueue, record);
    facade.logInfo(`移除广告队列：${ad.name}`);
    facade.startCheckAdQ();
  },

  isInAdQueue(ad: QueuedAd): boolean | undefined {
    const record = recordOf(ad);
    return record && facade._adQueue.includes(record);
  },

  /** Puts an ad that has left back to the bottom. */
  resumeAdQueue(ad: QueuedAd): boolean | undefined {
    const record = recordOf(ad);
    if (!record || facade._adQueue.includes(record)) return undefined;
    facade._adQueue.unshift(record);
    facade.startCheckAdQ();
    return true;
  },

  rmvAllAdQueue(): void {
    for (let top = facade._adQueue.at(-1); top; top = facade._adQueue.at(-1)) {
      if (top.ad instanceof Node) top.ad.visible = false;
      else top.ad.hide?.();
      facade.rmvAdQueue(top.ad);
    }
  },

  startCheckAdQ(): void {
    facade.checkAdQueue();
  },

  /** What becomes of the two (`Verdict`). The first rule that fits counts. */
  checkMutex(older: AdQueueRecord, newer: AdQueueRecord): number {
    const { show: was, source } = older;
    const { show: is } = newer;
    if (SMALL.includes(was) || SMALL.includes(is)) return Verdict.none;
    if (was === ShowType.spot && PROTECTED.includes(source))
      return is === ShowType.banner || is === ShowType.box ? Verdict.deferNewer : Verdict.dropNewer;
    if (was === ShowType.box && is === ShowType.banner)
      return newer.source === AdSource.recomBox ? Verdict.hideOlder : Verdict.deferNewer;
    if (was === ShowType.banner && is === ShowType.box)
      return source === AdSource.recomBox ? Verdict.deferNewer : Verdict.hideOlder;
    if (was === is) return source === AdSource.recomBox ? Verdict.dropNewer : Verdict.closeOlder;
    return source === AdSource.recomBox && newer.source === AdSource.recomBox
      ? Verdict.closeOlder
      : Verdict.hideOlder;
  },

  checkAdQueue(): void {
    const newest = facade._adQueue.at(-1);
    if (newest) {
      facade.logInfo('---检测互斥---', nameOf(newest));
      if (makeRoom(facade._adQueue, newest)) newest.showCall?.();
      else if (newest.ad instanceof Node) newest.hideCall?.();
    }
    facade.logInfo('当前队列：', facade._adQueue.map(nameOf));
  },
};

/** Holds the newest against the others, from the top down. May it be shown? */
function makeRoom(queue: AdQueueRecord[], newest: AdQueueRecord): boolean {
  for (let i = queue.length - 2; i >= 0; i--) {
    const older = queue[i];
    // A call of the one before may have emptied the queue.
    if (!older || older === newest) continue;
    const verdict = facade.checkMutex(older, newest);
    const [was, is] = [kindOf(older), kindOf(newest)];
    facade.logInfo(`${nameOf(older)} vs ${nameOf(newest)}：${verdict}  ${was}  VS  ${is}`);
    if (verdict === Verdict.deferNewer) {
      defer(queue, newest, i);
      return false;
    }
    if (verdict === Verdict.dropNewer) {
      SdkUtils.removeItem(queue, newest);
      return false;
    }
    if (verdict === Verdict.hideOlder) older.hideCall?.();
    if (verdict === Verdict.closeOlder) {
      SdkUtils.removeItem(queue, older);
      older.closeCall?.();
      facade.logInfo(`移除广告：${nameOf(older)}`);
    }
    if (verdict === Verdict.none && i <= 1) {
      older.showCall?.();
      return true;
    }
  }
  return true;
}

/** Below the ad it has to wait for, and below the next one further down for which that holds, too. */
function defer(queue: AdQueueRecord[], newest: AdQueueRecord, below: number): void {
  const moveTo = (place: number): void => {
    SdkUtils.removeItem(queue, newest);
    queue.splice(place, 0, newest);
  };
  moveTo(below);
  facade.logInfo(`延迟广告：${nameOf(newest)}`);
  const further = queue
    .slice(0, below)
    .findLastIndex((older) => facade.checkMutex(older, newest) === Verdict.deferNewer);
  if (further < 0) return;
  facade.logInfo(`延迟广告2：${nameOf(queue[further])}`);
  moveTo(further);
}

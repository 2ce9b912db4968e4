import { SdkCache } from '../core/SdkCache';
import { SdkNetUtils } from '../core/SdkNetUtils';
import { facade } from '../facade';

const QUEUE_KEY = 'vksdk_adTrackPustdata';
const BATCH = 10;
const PAUSE_MS = 30_000;
/** A back end that is away for long must not fill the phone's memory. */
const QUEUE_LIMIT = 200;

/** What `SdkReport` knows of the batches. */
interface Batches {
  /** The next one may go out at once; false for a while after each. */
  _adTrackPust: boolean;
  /** Ends that while. */
  _adTrackPustEvent: ReturnType<typeof setTimeout> | undefined;
}
/** The last batch came back: the next one waits out the pause, full or not. */
let hasFailed = false;

/** Reports an ad event: videos at once, all others in batches that survive the page. */
export async function reportAdRecord(
  batches: Batches,
  action: string,
  type: string,
  advertId: string,
  eventCostTime: number,
): Promise<void> {
  if (!SdkNetUtils.getHttpUrl()) return;
  const record = {
    action,
    clickLocation: '',
    location: '',
    advertId,
    type,
    eventCostTime,
    gameVersion: facade.getVersion(),
    bundleId: SdkCache.getItem('bundleId', 0),
    bundleName: SdkCache.getItem('bundleName', ''),
  };
  if (type === 'video') {
    await facade.sdk?.setDataForHttpPust(
      `${SdkNetUtils.getHttpUrl()}/mini/events/adRecord`,
      JSON.stringify(record),
    );
    return;
  }
  const queue = [...readQueue(), JSON.stringify({ ...record, clientTime: Date.now() })];
  if (!batches._adTrackPust && (queue.length < BATCH || hasFailed)) return writeQueue(queue);

  writeQueue([]);
  batches._adTrackPust = false;
  clearTimeout(batches._adTrackPustEvent);
  batches._adTrackPustEvent = setTimeout(() => {
    batches._adTrackPust = true;
  }, PAUSE_MS);
  const body = JSON.stringify({ jsonData: JSON.stringify(queue) });
  const url = `${SdkNetUtils.getHttpUrl()}/mini/events/batchAdRecord`;
  hasFailed = !(await facade.sdk?.setDataForHttpPust(url, body));
  if (hasFailed) writeQueue([...queue, ...readQueue()]);
}

function readQueue(): string[] {
  try {
    const queue = JSON.parse(SdkCache.getItem(QUEUE_KEY, '[]'));
    return Array.isArray(queue) ? queue : [];
  } catch {
    return [];
  }
}

function writeQueue(queue: string[]): void {
  SdkCache.setItem(QUEUE_KEY, JSON.stringify(queue.slice(-QUEUE_LIMIT)));
}

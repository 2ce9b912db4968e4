import { queryMap } from '../../constants';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import { isOppoGame } from '../runtime';
import { type HostAd, type HostFunctions, listenAlone, succeeds } from './hostCalls';

/**
 * A launch that an advertisement bought can begin with rewarded videos, one after the other. They earn nothing, and the
 * SDK's start waits for the last one; the game doesn't.
 */

/** Settles after the last video; there only while videos were asked for and can be shown. */
let launchVideoPromise: Promise<void> | null = null;
let videoADs: HostAd | null = null;
let _videoResolver: (() => void) | null = null;

const host = (): HostFunctions => (globalThis as unknown as { qg: HostFunctions }).qg;

export async function launchVideosOver(): Promise<void> {
  await launchVideoPromise;
  launchVideoPromise = null;
}

export async function oppoGameInit(): Promise<void> {
  const wait = SdkUtils.withResolvers();
  try {
    const query = isOppoGame() ? host().getEnterOptionsSync?.()?.query : undefined;
    const count = query?.launchVideo || query?.[queryMap.launchVideo];
    if (!count) return;
    loadVideoADs();
    if (videoADs) launchVideoPromise = wait.promise;
    for (let i = 0; i < Number(count); i++) await showVideoADs(i);
  } catch (error) {
    facade.logInfo('launch videos:', error);
  } finally {
    wait.resolve();
  }
}

export function loadVideoADs(): void {
  const id = globalThis.quvoAd?.oppo?.awardid?.[0];
  if (videoADs || !id || !host().createRewardedVideoAd) return;
  const ad: HostAd | undefined = host().createRewardedVideoAd({ adUnitId: id });
  if (!ad) return;
  listenAlone(ad, { close: videoResolver, error: videoResolver, load: () => void succeeds(() => ad.show()) });
  videoADs = ad;
}

export async function showVideoADs(index: number): Promise<void> {
  const ad = videoADs;
  if (!ad) return;
  facade.logInfo('launch video', index);
  await new Promise<void>((release) => {
    _videoResolver = release;
    void succeeds(() => ad.load());
  });
}

function videoResolver(): void {
  _videoResolver?.();
  _videoResolver = null;
}

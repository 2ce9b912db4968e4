// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { PortalAds } from '../lib/portal';

type RewardedCalls = Parameters<PortalAds['showRewarded']>[0];

const START = new Date('2026-01-01T00:00:00Z').getTime();
const showReward = vi.fn();
const showSpot = vi.fn();
const analytics = vi.fn();
/**
 * The call-backs of the latest rewarded request to the portal, kept so that a test can play the
 * portal's part and answer.
 */
let rewarded: RewardedCalls | undefined;
let interstitials = 0;
// biome-ignore lint/suspicious/noExplicitAny: the page's globals, as the game and the phone see them
const page = window as any;

/**
 * Loads a fresh ravo.ts. The globals have to stand before the import, because the module connects
 * to the portal and asks for its first interstitial while it loads.
 */
async function loadGlue({ portal = false } = {}): Promise<void> {
  rewarded = undefined;
  interstitials = 0;
  Object.assign(window, {
    showReward,
    showSpot,
    analytics,
    PortalAds: portal
      ? class {
          isReady = () => true;
          showRewarded(calls: RewardedCalls) {
            rewarded = calls;
          }
          showInterstitial() {
            interstitials++;
          }
        }
      : undefined,
  });
  // Without this the import would hand back the module already loaded, with the last test's
  // `ravo_s` and its memory of a game start that was sent.
  vi.resetModules();
  await import('./ravo');
}

beforeEach(() => {
  // ravo.ts reads the clock as it loads, so its 30 seconds count from START in every test.
  vi.useFakeTimers({ now: START });
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
});

it('without a portal: fails at once, and still pays when the phone grants, once', async () => {
  await loadGlue();
  const success = vi.fn();
  const failure = vi.fn();
  page.RAVO_showRewardedVideoAd(success, failure);
  expect(showReward).toHaveBeenCalledOnce();
  expect(failure).toHaveBeenCalledOnce();

  // 2300 leaves both call-backs in place. Then `'1'` pays, since the flag is compared as a number,
  // and clears `RAVO_success`, so the second grant finds nobody to pay.
  page.cpp_Calljs(2300, 1);
  expect(success).not.toHaveBeenCalled();
  page.cpp_Calljs(2200, '1');
  page.cpp_Calljs(2200, 1);
  expect(success).toHaveBeenCalledOnce();
});

it('a refusal is told once, and a video that was watched after all pays', async () => {
  await loadGlue();
  const success = vi.fn();
  const refused = vi.fn();
  page.RAVO_showRewardedVideoAd(success, vi.fn(), refused);
  // The first refusal clears `RAVO_failure`, so the second one reaches nobody. `RAVO_success`
  // stays, which is what lets the later grant pay.
  for (const flag of ['0', 0]) page.cpp_Calljs(2200, flag);
  expect([success.mock.calls.length, refused.mock.calls.length]).toEqual([0, 1]);
  page.cpp_Calljs(2200, 1);
  expect(success).toHaveBeenCalledOnce();
});

it.each([
  ['portal', 'phone'],
  ['phone', 'portal'],
])('pays once when the %s answers before the %s', async (first, second) => {
  await loadGlue({ portal: true });
  const success = vi.fn();
  page.RAVO_showRewardedVideoAd(success, vi.fn());
  // Both ways lead to the same `once` wrapper: `viewed` calls it directly, the phone through
  // `RAVO_success`. Whichever comes second finds it used up.
  for (const who of [first, second]) {
    if (who === 'phone') page.cpp_Calljs(2200, 1);
    else rewarded?.viewed();
  }
  expect(success).toHaveBeenCalledOnce();
});

it.each(['dismissed', 'error'] as const)(
  'when the portal’s video ends in "%s" the game hears of it, and the phone may still pay',
  async (end) => {
    await loadGlue({ portal: true });
    const [success, failure] = [vi.fn(), vi.fn()];
    page.RAVO_showRewardedVideoAd(success, failure);
    // Either ending calls only `failure` and leaves `RAVO_success` set for the phone.
    rewarded?.[end]('no ad');
    expect([success.mock.calls.length, failure.mock.calls.length]).toEqual([0, 1]);
    page.cpp_Calljs(2200, 1);
    expect(success).toHaveBeenCalledOnce();
  },
);

it('a grant that asks for the next video keeps that request', async () => {
  await loadGlue();
  const next = vi.fn();
  // `cpp_Calljs` clears `RAVO_success` before it pays. The other way round, it would wipe out the
  // request that the reward has just made, and `next` would never be called.
  page.RAVO_showRewardedVideoAd(() => page.RAVO_showRewardedVideoAd(next));
  page.cpp_Calljs(2200, 1);
  page.cpp_Calljs(2200, 1);
  expect(next).toHaveBeenCalledOnce();
});

it('asks the phone for every interstitial, the portal at most every 30 seconds', async () => {
  await loadGlue({ portal: true });
  // Loading the page has already shown one interstitial, which doesn't count against the interval.
  const atLoad = interstitials;
  const seen: number[] = [];
  // At 29 the interval isn't over. At 40 an ad is shown and counting starts again from there: 50
  // is only 10 later, while 70 is exactly 30 later, which is enough.
  for (const second of [29, 40, 50, 70]) {
    vi.setSystemTime(START + second * 1000);
    page.RAVO_showInterstitialAd();
    seen.push(interstitials - atLoad);
  }
  expect(seen).toEqual([0, 1, 1, 2]);
  // The phone is asked before the interval is checked, so all four requests reach it.
  expect(showSpot).toHaveBeenCalledTimes(4);
});

// Each row holds the event, the arguments after its name, and the details expected besides the two
// common ones. `level_next` drops its argument.
it.each([
  ['level_start', [3], { level_name: 3 }],
  ['level_end', [3, 'Pass'], { level_name: 3, success: 1 }],
  ['level_end', [3, 'Fail'], { level_name: 3, success: 0 }],
  ['game_play_time', [30], { play_time: 30 }],
  ['level_next', [3], {}],
])('reports %s%j', async (name, args, details) => {
  await loadGlue();
  document.title = 'Paw Haven';
  page.vu_Sdk.ga(name, ...args);
  expect(analytics).toHaveBeenCalledExactlyOnceWith('event', name, {
    game_name: 'Paw Haven',
    dev_name: 'toybox',
    ...details,
  });
});

it('reports the end of loading once, and play time from then on', async () => {
  await loadGlue();
  // Comes after ravo.ts, as page.ts sends `loading_begin` through `vu_Sdk` while it loads.
  await import('./page');
  page.RAVO_setLoadingProgress(99);
  page.RAVO_setLoadingProgress('100');
  page.RAVO_setLoadingProgress(100);
  // The end of loading is reported after 1 second, and play time every 30 from then: at 31 and at
  // 61, hence two reports.
  vi.advanceTimersByTime(61_000);
  expect(analytics.mock.calls.map(([, name]) => name)).toEqual([
    'loading_begin',
    'loading_end',
    'game_page',
    'game_start',
    'game_play_time',
    'game_play_time',
  ]);
});

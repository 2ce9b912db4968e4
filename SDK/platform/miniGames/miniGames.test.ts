// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ticker } from '#engine';
import { SdkUser } from '../../ads/SdkUser';
import { VideoAdState } from '../../constants';
import { SdkCache } from '../../core/SdkCache';
import { SdkUtils } from '../../core/SdkUtils';
import type { OnlineData } from '../../online/OnlineData';
import { SdkManager } from '../../SdkManager';
import { findHost } from '../hosts';
import type { PlatformBase } from '../PlatformBase';
import { isVersionFrom } from './appVersion';
import { type FakeAd, fakeHost } from './fakeHost';
import { HuaweiPlatform } from './HuaweiPlatform';
import { KuaishouPlatform } from './KuaishouPlatform';
import { OppoPlatform } from './OppoPlatform';
import { QqPlatform } from './QqPlatform';
import { TtPlatform } from './TtPlatform';
import { VivoPlatform } from './VivoPlatform';
import { WxPlatform } from './WxPlatform';

/**
 * `page` is the global under which a host's functions lie. Three hosts share `qg`, so the global
 * alone can't tell them apart; `agent` is the user agent that goes with each.
 */
const HOSTS = {
  oppo: { Adapter: OppoPlatform, page: 'qg', agent: 'OPPO' },
  vivo: { Adapter: VivoPlatform, page: 'qg', agent: 'VVGame' },
  huawei: { Adapter: HuaweiPlatform, page: 'qg', agent: '' },
  kuaishou: { Adapter: KuaishouPlatform, page: 'ks', agent: 'Android' },
  tt: { Adapter: TtPlatform, page: 'tt', agent: '' },
  qq: { Adapter: QqPlatform, page: 'qq', agent: '' },
  wx: { Adapter: WxPlatform, page: 'wx', agent: 'MiniGame' },
};
type HostName = keyof typeof HOSTS;

const SYSTEM = {
  screenWidth: 360,
  screenHeight: 800,
  windowWidth: 360,
  windowHeight: 800,
  version: '12.20.1',
};
/**
 * What every host answers unless a test says otherwise. The recorder's `onStop` does nothing, so
 * listening to it doesn't throw.
 */
const answers = { getSystemInfoSync: SYSTEM, getGameRecorderManager: { onStop() {} } };
/**
 * Moves no time on, but lets timers that are already due and pending promise callbacks run.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

/**
 * Ids come in the order in which the ads were made, and an ad shown twice is listed once.
 */
const shown = (ads: FakeAd[]): string[] =>
  ads.filter(({ asked }) => asked.includes('show')).map(({ adUnitId }) => adUnitId);

/** Both clocks, the page's and the engine's. */
async function wait(seconds: number): Promise<void> {
  // Sixty small steps a second keep the clocks together. Moving the page's clock in one go would
  // leave the engine's ticker standing still.
  for (let tick = 0; tick < seconds * 60; tick++) {
    await vi.advanceTimersByTimeAsync(1000 / 60);
    ticker.step();
  }
}

/**
 * Sets up the user agent and the host before the adapter is built, so that its constructor finds
 * both. Answers in `more` replace the common ones of the same name.
 */
function arrive(name: HostName, more: Record<string, unknown> = {}) {
  const { Adapter, page, agent } = HOSTS[name];
  vi.stubGlobal('navigator', { userAgent: agent });
  const host = fakeHost(
    page,
    'createRewardedVideoAd createInterstitialAd createBannerAd getNetworkType addShortcut addCommonUse',
    { ...answers, ...more },
  );
  const sdk = new Adapter();
  // Code that reaches the SDK through the manager must find this adapter and not the one of an
  // earlier test.
  SdkManager.sdk = sdk;
  return { ...host, sdk: sdk as PlatformBase };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Two ids of each kind, so that taking turns can be seen.
  const ids = { awardid: ['v1', 'v2'], spoid: ['s1', 's2'], bid: ['b1', 'b2'] };
  vi.stubGlobal('quvoAd', Object.fromEntries(Object.keys(HOSTS).map((name) => [name, ids])));
  // The cache and the user belong to the modules and outlive a test; left alone, one test's counts
  // and player type would leak into the next.
  SdkCache.clear();
  SdkUser.resetUser();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // Pending timers are dropped while the clock is still the fake one, before the real one returns.
  vi.clearAllTimers();
  vi.useRealTimers();
});

test.each(Object.keys(HOSTS) as HostName[])('a game in %s gets that host’s adapter', (name) => {
  const { Adapter, page, agent } = HOSTS[name];
  vi.stubGlobal('navigator', { userAgent: agent });
  // Huawei is the exception: it is recognised here by the global `hbs`, although its functions are
  // later looked for under `qg`.
  vi.stubGlobal(name === 'huawei' ? 'hbs' : page, {});
  expect(findHost({ isWebSub: true }).Adapter).toBe(Adapter);
});

describe('a rewarded video', () => {
  const { complete, uncomplete, error, noParameters } = VideoAdState;
  const watched = { isEnded: true };
  const left = { isEnded: false };

  // What the player did, what an older host says when it says nothing, and a failure.
  test.each<[HostName, ...VideoAdState[]]>([
    ['oppo', complete, uncomplete, complete, error],
    ['vivo', complete, uncomplete, uncomplete, error],
    ['huawei', complete, uncomplete, complete, error],
    ['kuaishou', complete, uncomplete, uncomplete, error],
    ['tt', complete, uncomplete, complete, error],
    ['wx', complete, uncomplete, complete, error],
  ])('on %s pays only who has watched it', async (name, ...expected) => {
    const { sdk, ads } = arrive(name);
    sdk.loadVideoADs();
    const states: VideoAdState[] = [];
    // One telling for each expected state, in the same order. A close without news counts as
    // watched on oppo, huawei, tt and wx, but as left on vivo and kuaishou.
    const tellings = [
      ['Close', watched],
      ['Close', left],
      ['Close'],
      ['Error', { errMsg: 'no fill' }],
    ] as const;
    for (const [event, news] of tellings) {
      // Not awaited, because the answer comes only with the event told below. The same first ad
      // serves all four rounds.
      void sdk.showVideo((state) => states.push(state));
      await settle();
      ads[0].tell(event, news);
      await settle();
    }
    expect(states).toEqual(expected);
  });

  test('without an ad-unit id answers at once', async () => {
    // Takes away the ids that the setup put in place for every host.
    vi.stubGlobal('quvoAd', {});
    const { sdk } = arrive('tt');
    const answer = vi.fn();
    sdk.loadVideoADs();
    void sdk.showVideo(answer);
    await settle();
    expect(answer).toHaveBeenCalledWith(noParameters);
  });
});

test.each<HostName>(['oppo', 'vivo', 'tt', 'kuaishou'])(
  'on %s the interstitials take turns',
  async (name) => {
    const { sdk, ads } = arrive(name);
    sdk.loadSoptADs();
    for (let i = 0; i < 2; i++) {
      expect(await sdk.showSysSpot()).toBe(true);
      // Each spot is closed before the next is asked for, so the one found on screen is the one
      // just shown.
      ads.find((ad) => ad.isOnScreen)!.tell('Close');
    }
    expect(shown(ads)).toEqual(['s1', 's2']);
  },
);

test('on quick games a banner that the player closes comes back later, and only then', async () => {
  const { sdk, ads } = arrive('vivo');
  sdk.showBanner();
  ads[0].tell('Close');
  // Asking again right after the close must not bring the banner back.
  sdk.showBanner();
  // After 58 seconds there is still only `b1`; after 62 the next id has had its turn, so the
  // return falls in between.
  await wait(58);
  expect(shown(ads)).toEqual(['b1']);
  await wait(4);
  expect(shown(ads)).toEqual(['b1', 'b2']);
});

test.each<[HostName, string, Record<string, unknown>, boolean]>([
  ['oppo', 'an advertisement', { getEnterOptionsSync: { query: { isAduser: '1' } } }, true],
  ['oppo', 'the desktop', { getEnterOptionsSync: { query: {} } }, false],
  ['vivo', 'a bought link', { getEnterOptionsSync: { referrerInfo: { extraData: { ad: 7 } } } }, true],
  ['vivo', 'another link', { getEnterOptionsSync: { referrerInfo: { extraData: { ad: 8 } } } }, false],
  ['tt', 'an advertisement', { getLaunchOptionsSync: { scene: '021036', query: {} } }, true],
  ['tt', 'the chat', { getLaunchOptionsSync: { scene: '1', query: {} } }, false],
  ['kuaishou', 'an advertisement', { getLaunchOptionsSync: { from: 'dsp', query: {} } }, true],
  ['kuaishou', 'the search', { getLaunchOptionsSync: { from: 'search', query: {} } }, false],
])('on %s a player who comes from %s', (name, _, launch, isPromoted) => {
  const { sdk } = arrive(name, launch);
  // Only vivo's rows depend on this rule. The link carries the number 7 and the rule the text "7",
  // and the two must match; 8 must not.
  const rules = { vivoAdUserParam: { key: 'ad', value: '7' } };
  sdk.setOnlineData({ gameConfig: { PromoteUserParam: rules } } as unknown as OnlineData);
  expect(SdkUser.isPromoteUser()).toBe(isPromoted);
});

test('a launch that was bought begins with its videos, and the login waits for the last', async () => {
  const { sdk, latest } = arrive('oppo', { getEnterOptionsSync: { query: { launchVideo: '2' } } });
  sdk.init({});
  const done = vi.fn();
  // Not awaited, so that the test can check that the login is still waiting while the videos run.
  void sdk.login().then(done);
  // `launchVideo` is "2", so there are two rounds: the first video ends by a close, the second by
  // an error. Both count as over, and only then may the login finish.
  for (const event of ['Close', 'Error'] as const) {
    await settle();
    expect(done).not.toHaveBeenCalled();
    latest().tell(event);
  }
  await settle();
  expect(done).toHaveBeenCalled();
});

test('WeChat’s login brings the player’s id; without an answer the start goes on', async () => {
  const login = { login: { code: 'c' }, request: { data: { code: 200, data: { openid: 'player' } } } };
  await arrive('wx', login).sdk.login();
  expect(SdkUtils.getOpenid()).toBe('player');
  // A host that refuses the login. There is nothing to expect afterwards: the test passes if the
  // second login settles without throwing.
  const refuse = ({ fail }: { fail(): void }) => fail();
  await arrive('wx', { login: refuse }).sdk.login();
});

test('Kuaishou asks for the desktop icon and the favourites in turn, each as often as it may', async () => {
  const { sdk, asked } = arrive('kuaishou', { checkShortcut: {}, checkCommonUse: {} });
  const installShortcut = { installShortcut: 1, addCommonUse: 1, installShortcutNum: 1, addCommonUseNum: 1 };
  sdk.setOnlineData({ gameConfig: { installShortcut } } as unknown as OnlineData);
  // Four calls, but each prompt may come once: the first two bring the icon and the favourites,
  // the rest add nothing.
  for (let i = 0; i < 4; i++) await sdk.installShortcut();
  expect(asked.filter((name) => name.startsWith('add'))).toEqual(['addShortcut', 'addCommonUse']);
});

// Parts are compared as numbers, so 12.10 is later than 12.9 although "1" sorts before "9" as
// text. A part left out counts as zero, and an equal version is enough.
test.each([
  ['12.10.30', '12.9.40', true],
  ['12.9.40', '12.10.30', false],
  ['12.10', '12.10.0', true],
  ['', '1', false],
])('is version %s from %s on? %s', (version, least, expected) => {
  expect(isVersionFrom(version, least)).toBe(expected);
});

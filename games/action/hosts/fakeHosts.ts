import { expect, vi } from 'vitest';
import { ticker } from '#engine';
import type { Answer } from '#sdk';
import { type FakeAd, fakeHost } from '#sdk/platform/miniGames/fakeHost';
import { ZNPlatformData } from '../framework/platforms/ZNPlatformData';
import { BDPlatform } from './BDPlatform';
import { QQPlatform } from './QQPlatform';
import { QTTPlatform } from './QTTPlatform';
import { TTPlatform } from './TTPlatform';
import { WXPlatform } from './WXPlatform';
import { ZNOppoPlatform } from './ZNOppoPlatform';

const BASICS = 'onShow onHide showToast createBannerAd createRewardedVideoAd';
const LIKE_WECHAT = `${BASICS} showModal showShareMenu onShareAppMessage shareAppMessage`;

/** By page global: the adapter, and the functions that this host has besides those that `startOn` gives an answer. */
const HOSTS = {
  wx: [WXPlatform, `${LIKE_WECHAT} createInterstitialAd navigateToMiniProgram aldSendEvent`],
  qq: [QQPlatform, `${LIKE_WECHAT} createInterstitialAd aldSendEvent createAppBox createBlockAd`],
  tt: [
    TTPlatform,
    `${LIKE_WECHAT} createInterstitialAd reportAnalytics showMoreGamesModal vibrateLong vibrateShort`,
  ],
  swan: [BDPlatform, `${LIKE_WECHAT} reportAnalytics hideLoading`],
  qttGame: [QTTPlatform, 'showBanner hideBanner showVideo showHDReward'],
  qg: [
    ZNOppoPlatform,
    `${BASICS} createNativeAd initAdService reportMonitor installShortcut navigateToMiniGame`,
  ],
} as const;
export type HostName = keyof typeof HOSTS;
export const HOST_NAMES = Object.keys(HOSTS) as HostName[];

export const SYSTEM = {
  platform: 'android',
  SDKVersion: '2.0.0',
  platformVersion: 1060,
  screenWidth: 400,
  screenHeight: 700,
  windowWidth: 400,
  windowHeight: 700,
  statusBarHeight: 20,
  safeArea: { top: 44, bottom: 666, width: 400, height: 622 },
};

/** A host object with these methods, all of them mocks. `tell` calls what was given to one of its `on…` methods. */
export function mocksOf(names: string) {
  const mocks = Object.fromEntries(names.split(' ').map((name) => [name, vi.fn()]));
  return { mocks, tell: (name: string, news: object = {}): void => mocks[name].mock.lastCall![0](news) };
}

/** Lets the host answer, and one frame pass. */
export async function settle(): Promise<void> {
  await new Promise((done) => setTimeout(done));
  ticker.step();
  await new Promise((done) => setTimeout(done));
}

interface Options {
  /** Instead of the host's usual answers; see `fakeHost`. */
  answers?: Record<string, unknown>;
  ids?: Partial<ZNPlatformData>;
  cacheVideo?: boolean;
}

/** For tests: starts an adapter on a fake of its host. */
export function startOn<Name extends HostName>(
  name: Name,
  { answers, ids, cacheVideo = false }: Options = {},
) {
  const [Adapter, functions] = HOSTS[name];
  const updates = mocksOf('onCheckForUpdate onUpdateReady onUpdateFailed applyUpdate');
  const download = mocksOf('onProgressUpdate');
  const recorder = mocksOf('start stop pause resume recordClip onStart onStop onError onPause onResume');
  const stored = new Map<string, string>();
  const login = async ({ success, complete }: Answer): Promise<void> => {
    success(await Promise.resolve(name === 'qg' ? { token: 'secret' } : { code: 'secret' }));
    complete();
  };
  const host = fakeHost(name, functions, {
    ...(name !== 'qttGame' && {
      getLaunchOptionsSync: { query: { channel: 'poster' }, referrerInfo: { appId: 'friend' } },
      getSystemInfoSync: SYSTEM,
      getStorageSync: (key: string) => stored.get(key) ?? '',
      setStorageSync: (key: string, text: string) => stored.set(key, text),
      loadSubpackage: () => download.mocks,
    }),
    ...(functions.includes('showModal') && { getUpdateManager: updates.mocks }),
    ...(['wx', 'qq', 'qg'].includes(name) && { login }),
    ...(name === 'tt' && { getGameRecorderManager: recorder.mocks }),
    ...(name === 'qg' && { getSystemInfo: { ...SYSTEM, brand: 'late' }, hasShortcutInstalled: false }),
    ...answers,
  });
  const platform = new Adapter() as InstanceType<(typeof HOSTS)[Name][0]>;
  platform._cacheVideoAD = cacheVideo;
  const units = { bannerId: 'banner', rewardVideoId: 'video', interstitialId: 'between' };
  platform.Init({
    ...new ZNPlatformData(),
    appId: 'app',
    ...units,
    nativeBannerIds: ['n1', 'n2', 'n3'],
    ...ids,
  });

  const adsOf = (id: string): FakeAd[] => host.ads.filter(({ adUnitId }) => adUnitId === id);
  const ad = (id: string): FakeAd => adsOf(id).pop()!;
  /** The player closes the video that is on the screen. */
  const closeVideo = (isEnded: boolean): void => {
    if (name !== 'qttGame') ad('video').tell('Close', { isEnded });
    else {
      expect(host.args.showVideo).toBeDefined();
      host.args.showVideo![0](isEnded ? 1 : 0);
      delete host.args.showVideo;
    }
  };
  return { ...host, platform, updates, download, recorder, ad, adsOf, closeVideo };
}

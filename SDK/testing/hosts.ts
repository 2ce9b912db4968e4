import { vi } from 'vitest';
import type { HostAdConfig } from '../platform/HostAdConfig';
import { fakeHost } from '../platform/miniGames/fakeHost';
import type { Answer } from '../platform/miniGames/hostCalls';

/** Every host gets the same ad-unit ids; an id starts with the kind of its ad. */
export const AD_IDS: HostAdConfig = {
  awardid: ['video1', 'video2'],
  spoid: ['spot1', 'spot2'],
  bid: ['banner1', 'banner2'],
  template: ['template1', 'template2'],
  boxBanner: ['box1'],
  boxPort: ['portal1'],
  boxDrawer: ['drawer1'],
  nativeid: ['native1'],
  custom1: ['template1', 'template2'],
  custom2: ['row1'],
  custom3: ['column1'],
  custom4: ['icon1'],
};

const SYSTEM = { screenWidth: 360, screenHeight: 640, windowWidth: 360, windowHeight: 640 };
const ADS = 'createRewardedVideoAd createInterstitialAd createBannerAd';
const PHONE = 'showToast vibrateShort vibrateLong';
const QUICK_GAME = `${ADS} ${PHONE} setClipboardData installShortcut hasShortcutInstalled exitApplication`;

/** Douyin's screen recorder. It reports a recording when it is stopped while it runs. */
function fakeRecorder(asked: string[]) {
  let onStop: (recording: object) => void;
  let isRunning = false;
  return {
    onStop(handler: typeof onStop) {
      onStop = handler;
    },
    start({ duration }: { duration: number }) {
      asked.push(`start ${duration}`);
      isRunning = true;
    },
    pause: () => asked.push('pause'),
    resume: () => asked.push('resume'),
    stop() {
      asked.push('stop');
      if (isRunning) queueMicrotask(() => onStop({ videoPath: 'recording.mp4' }));
      isRunning = false;
    },
  };
}

/** The mini-game apps: their page global, their user agent, their functions, and what those answer by default. */
const MINI_GAMES = {
  oppo: {
    globalName: 'qg',
    agent: 'OPPO',
    names: `${QUICK_GAME} reportMonitor createCustomAd createGameBannerAd createGamePortalAd createGameDrawerAd`,
    answers: { getSystemInfoSync: SYSTEM, getEnterOptionsSync: {}, getNetworkType: { networkType: 'wifi' } },
  },
  vivo: {
    globalName: 'qg',
    agent: 'VVGame',
    names: `${QUICK_GAME} createCustomAd createBoxBannerAd createBoxPortalAd`,
    answers: { getSystemInfoSync: SYSTEM, getEnterOptionsSync: {}, getNetworkType: { type: 'wifi' } },
  },
  huawei: {
    globalName: 'qg',
    agent: '',
    names: `${QUICK_GAME} gameLoginWithReal createNativeAd onShow showModal`,
    answers: { getSystemInfoSync: SYSTEM, getLaunchOptionsSync: {} },
  },
  kuaishou: {
    globalName: 'ks',
    agent: 'Android',
    names: `${ADS} ${PHONE} onShow onHide addShortcut addCommonUse exitMiniProgram shareAppMessage`,
    answers: {
      getSystemInfoSync: { ...SYSTEM, version: '12.20.1' },
      getLaunchOptionsSync: {},
      login: { code: 'c' },
      checkShortcut: { installed: false },
      checkCommonUse: { isCommonUse: false },
    },
  },
  tt: {
    globalName: 'tt',
    agent: '',
    names: `${ADS} ${PHONE} onShow setClipboardData addShortcut showFavoriteGuide onFavoriteStateChange exitMiniProgram
      showMoreGamesModal shareAppMessage setUserCloudStorage navigateToScene`,
    answers: {
      getSystemInfoSync: SYSTEM,
      getLaunchOptionsSync: {},
      getNetworkType: { networkType: 'wifi' },
      login: { code: 'c', anonymousCode: 'a' },
      checkShortcut: { status: { exist: false } },
      checkScene: { isExist: true },
    },
  },
  qq: {
    globalName: 'qq',
    agent: '',
    names: `showShareMenu addColorSign onShareAppMessage setClipboardData getClipboardData exitMiniProgram
      setUserCloudStorage`,
    answers: {},
  },
  wx: {
    globalName: 'wx',
    agent: 'MiniGame',
    names: `${ADS} ${PHONE} createCustomAd showShareMenu onShareAppMessage setClipboardData exitMiniProgram
      setUserCloudStorage shareAppMessage reportScene`,
    answers: {
      getSystemInfoSync: SYSTEM,
      getLaunchOptionsSync: {},
      login: { code: 'c' },
      request: { data: { code: 200, data: { openid: 'player' } } },
    },
  },
};

/** The native shells' classes and their static methods. */
const SHELLS = {
  android: {
    'com/util/JsUtil': `callAndroid callPay showOtherSpotsAd showPauseAd showResultAd getValue2 getStringValue
      startProtocol gameEvent callLevel gameAction gameCustomEvent Vibrate`,
    'com/util/JniUtil': 'getLoginData',
  },
  ios: {
    MyManager: `callAndroid: callPay: showInterstitial getValue2: getStringValue: OpenYinsiOrUser:type: gameEvent:
      callLevel:level:action: showBanner hideBanner showRewarded vibrateShort vibrateLong`,
    // The footer asks this class on both systems.
    'com/util/JsUtil': 'getStringValue',
  },
};

/** The page functions of the app's bridge script. */
const BRIDGE =
  'showPauseSpot showResultSpot showBanner hideBanner showReward vibrate h5back updateStatusInfo';

export type HostName = keyof typeof MINI_GAMES | keyof typeof SHELLS | 'websub' | 'web';

/**
 * Makes the page look as it does in that host. `answers` go to `fakeHost`; in a native shell they are the values of its
 * switches, by key. `online` is the reply for hosts that hand out the online parameters themselves.
 */
export function enterHost(name: HostName, answers: Record<string, unknown>, online: string) {
  const app = MINI_GAMES[name as keyof typeof MINI_GAMES];
  /** Calls that reached a native shell, the app's bridge or Douyin's recorder: the name, then the arguments. */
  const calls: string[] = [];
  const note = (...call: unknown[]): void => void calls.push(call.join(' '));
  vi.stubGlobal('navigator', { userAgent: app?.agent ?? '', platform: 'test' });

  if (name === 'huawei') vi.stubGlobal('hbs', {});
  if (name === 'android' || name === 'ios') {
    const classes: Record<string, string> = SHELLS[name];
    const getClass = (className: string) => ({
      call(method: string, ...args: Answer[]): unknown {
        if (!classes[className]?.split(/\s+/).includes(method)) throw new Error(`no ${className}.${method}`);
        if (method === 'getLoginData') return online;
        return method.startsWith('get') ? answers[args[0]] : note(method, ...args);
      },
    });
    vi.stubGlobal('nativeRuntime', { system: name, getClass, exit: () => note('exit') });
  }
  if (name === 'websub') {
    // The bridge is on the page already, so its scripts only have to arrive.
    vi.spyOn(document.head, 'append').mockImplementation((script) => {
      (script as HTMLScriptElement).dispatchEvent(new Event('load'));
    });
    vi.stubGlobal('hybrid', { exec: (...call: Answer[]) => note(call[3], ...call[4]) });
    vi.stubGlobal('getLoginData', (take: (text: string) => void) => take(online));
    for (const action of BRIDGE.split(' '))
      vi.stubGlobal(action, (...args: unknown[]) => note(action, ...args));
  }

  const recorder = name === 'tt' && { getGameRecorderManager: () => fakeRecorder(calls) };
  const host = app
    ? fakeHost(app.globalName, app.names, { ...app.answers, ...recorder, ...answers })
    : fakeHost('noMiniGameHost', '');
  return {
    ...host,
    calls,
    /** The ids of the ads that are on the screen. */
    onScreen: () => host.ads.filter((ad) => ad.isOnScreen).map((ad) => ad.adUnitId),
    /** The newest ad with this id. */
    ad(id: string) {
      const ad = host.ads.findLast(({ adUnitId }) => adUnitId === id);
      if (!ad) throw new Error(`the host has made no ad "${id}"`);
      return ad;
    },
  };
}

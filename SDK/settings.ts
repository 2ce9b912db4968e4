import type { Node } from '#engine';
import type { AdQueueRecord, NativeNode } from './adSlots/AdQueueRecord';
import type { AdvertFrame } from './adSlots/AdvertFrame';
import { adShowType, adSourceType, PlatformFlags, SdkVersion } from './constants';
import type { NativeDatum } from './members/nativeAds';
import type { SdkRecommend } from './moreGames/SdkRecommend';
import type { OnlineData } from './online/OnlineData';
import type { HostSystemInfo, PlatformBase } from './platform/PlatformBase';
import type { LuPingBtn } from './res/sdk/LuPingBtn';
import type { SdkDebug } from './res/sdk/SdkDebug';
import type { SdkDebugDev } from './res/sdk/SdkDebugDev';

/** Timing of interstitials. A schedule replaces the record whole, so any field may be missing: that means 0. */
export interface SpotTiming {
  /** Seconds between a request and its first interstitial. */
  delTime?: number | string;
  /** Strengthened: this many interstitials per request, `typeDelTime` seconds apart. */
  addTempSpotNum?: number | string;
  typeDelTime?: number | string;
  /** Seconds between automatic interstitials; 0 none, -1 stops a running series. */
  autoShowTime?: number | string;
  /** Seconds from the online parameters to the start of the automatic series. */
  autoSpotDelay?: number | string;
  autoSpotNum?: number | string;
  autoCloseTime?: number | string;
  tempADTop?: number | string;
  tempADScale?: number | string;
  isGamePage?: number | string;
  bannerDelay?: number | string;
  launchVideo?: number | string;
  spotDelay?: number | string;
}

/** The grid of nine chests. A record from the online parameters may lack any field. */
interface GridChestSettings {
  /** Missing: on. */
  showGridChest?: boolean | number;
  showCount?: number;
  /** Seconds; 0 leaves it open. */
  autoCloseTime?: number;
  /** Free chests are drawn between 1 and this. */
  freeCount?: number;
  /** Chests for one video. */
  adGetCount?: number;
  showProbability?: boolean | number;
  adMarkType?: number;
}

/** Every tunable of the SDK with its default. Online parameters, the debug menu and tests write them by name. */
export const settings = {
  // Modes
  /** No ads, no consent or age screens; rewarded videos complete at once. */
  isPure: false,
  /** Review mode by the online parameters. In the web view `isShenhe()` answers the host's switch instead. */
  _isShenhe: true,
  /** 0 off, 1 on outside review mode, 2 always. */
  strengthenMode: 0,
  _isStrengthen: false,
  /** 1 lets the developer menu open. */
  isLog: 0,
  isTestMode: 0,
  /** Debug: rewarded videos complete after 100 ms without an ad. */
  isNoVideo: false,
  /** Debug: rewarded videos fail at once. */
  isVideoFail: false,
  isFakeAd: false,

  // First shows and the interstitial schedule
  firstBanner: true,
  bannerDelayCallback: null as (() => void) | null,
  /** The agreement that the player reads. A banner would lie on its close button, so it waits. */
  agreement: null as Node | null,
  isBannerWanted: false,
  firstSpot: true,
  _refreshBannerTime: 60,
  spots: [] as string[],
  autoSpots: [] as string[],
  /** 0 switches off interstitials of the moment "other". */
  otherspot: 1,
  opSpotNew: {
    addTempSpotNum: 0,
    autoShowTime: 0,
    autoSpotNum: 0,
    autoSpotDelay: 0,
    autoCloseTime: 0,
    delTime: 0,
    tempADTop: 0,
    tempADScale: 0.8,
    typeDelTime: 0,
    isGamePage: 0,
  } as SpotTiming,
  /** When the last interstitial was shown, ms since the epoch. */
  _lastSpotTime: 0,
  spot_first_ad: '',

  // Rewarded videos and reward widgets
  /** Seconds between chance videos at level starts; below 10 there are none. */
  chanceVideo: 0,
  /** Offer the reward widgets also to players who are not promoted. */
  adControlsShow: true,
  /** Milliseconds before a delayed button pops in. */
  pushDelayDisplay: 0,
  /** Percent chance that a video mark shows late, how late (ms), and how opaque then (0 to 255). */
  videoMark_delay_rate: 100,
  videoMark_delay_time: 0,
  videoMark_alpha: 255,
  videoMark_rate: 0,
  adReceiveCheckBox: {
    showBox: false,
    checkCount: 0,
    changeBtnCount: 0,
    adMarkType: -1,
  } as { showBox?: boolean | number; checkCount?: number; changeBtnCount?: number; adMarkType?: number },
  adProbabilisticBtn: { probability: 0, count: 5, time: [9, 19] },
  adGridChest: {
    showGridChest: false,
    showCount: 1,
    autoCloseTime: 10,
    freeCount: 3,
    adGetCount: 3,
    showProbability: true,
    adMarkType: 1,
  } as GridChestSettings,
  /** Wishes for the chest grid so far; only every `showCount`-th is granted. */
  callAdGridChestCount: 0,
  adChestDialog: {
    showChest: false,
    showCount: 1,
    hasProgress: false,
    clickCount: 0,
    autoCloseTime: 0,
    adMarkType: 1,
    btnPos: [0, 0.5],
    videoProgress: 0,
    videoClickCount: 0,
  } as Record<string, unknown>,
  sliderBarHasReward: true,
  isSliderBarPageShow: false,

  // Consent, age notice, identity
  /** 1 no consent screen, 0 binding consent, else consent that may be refused. */
  isProtocol: 1,
  /** Which of the three agreement texts, 1 to 3. */
  protocoltype: 1,
  protocol_display: true as boolean | number,
  /** Code of the age notice: 0 none, 1 to 6 for 8, 12, 16, 3, 7, 18 years. */
  ageAppropriate: 5,
  isVerified: false as boolean | number,

  // Reports
  adTrackLog: false as unknown,
  /** Percent of new players whose levels are reported. */
  trackNum: 100,
  reportFlag: 0,
  geReportFlag: 0,
  geOpen: false,

  // Add to desktop
  canShowShortcut: true,
  shortcutSpace: 60,
  shortcutStartTime: 0,
  _canAutoShortcut: false,
  /** The last prompt was less than `shortcutSpace` ago. */
  _isShortcutResting: false,

  // Screen recording: 0 idle, 1 recording, 2 paused
  _luPingSt: 0,
  _onLuPingStop: (() => {}) as () => void,
  _luPingBtn: null as LuPingBtn | null,

  // Read by hosts other than the web view, or by games
  _nativeDelayShowTime: 0,
  _nativeForceAd: 0,
  _pushButtonTransparency: 255,
  gameCustomData: null as unknown,
  /** How `loadUrl` knows an address of the web. */
  httpReg: /https?:\/\//,
  /** Shared by all questions for a place on the screen. */
  _tmpVec: { x: 0, y: 0 },
  /** See `addFlaseContacts`. */
  fContacts: 0,
  _contacts: {} as Record<string, number>,
  autoVideoLevelConfig: undefined as { startLevel?: number; levelInterval?: number } | undefined,
  autoTemplateLevelConfig: undefined as unknown,
  mgType: 0,
  canShowNativeSpot: undefined as boolean | number | undefined,
  showNativeBoxAdBtn: undefined as number | undefined,
  showNonNativeBoxAdBtn: undefined as number | undefined,
  canShowMoreGameGrid: true as unknown,
  buttonDelay: 0,
  AdBtnImg: 1,
  AdBtnFlag: 100,
  AdBtnImgCustom: [] as string[],
  Native_icon_refresh_interval: 30,
  Native_icon_close_alpha: 160,
  Native_icon_close_range: 35,
  Native_icon_close_size: 35,
  closeIconNative: false as boolean | number,
  closeChickNative: false as boolean | number,
  closeChickNative_Icon: true as boolean | number,
  boxAD_display_rate: 0,
  bannerStartTime: 40 as number | undefined,
  nativeStartTime: 40 as number | undefined,
  nativeSpace: 10,
  closeShowMoreGameBtnOppo: false as boolean | number,
  nativeTriggerMode: 0,

  // Nothing here reads these; games may
  gameVersion: -1,
  mgShowNum: 7,
  mgRunList: false,
  mgRefreshTime: 3,
  mgMainSwitch: 0,
  mgIconPlay: [] as unknown[],
  mgBannerPlay: [] as unknown[],
  mgMorePlay: [] as unknown[],
  showNativeSpotTime: 10,
  bannerHeight: 115,
  nBannerClose: { show: true, alpha: 120, range: 40, size: 35 },
  nSpotClose: { show: true, alpha: 255, range: 50, size: 35 },
  nativeDelayDestroyTime: 0,
  nativeCloseDisplay: 0,
  isCustomFast: false,
  callShowChestCount: 0,

  _urlCache: {} as Record<string, unknown>,
  _asyncTag: {} as Record<string, unknown>,
  _lastBannerTime: 0,
  _videoAdTimeOut: 0,

  // Ads on the screen, see `members/adQueue.ts`. Slots and nodes are there once somebody supplies them
  _adQueue: [] as AdQueueRecord[],
  _adQueueKey: '$_queue_$',
  _adBanner: null as AdvertFrame | null,
  _adSpot: null as AdvertFrame | null,
  _adVideo: null as AdvertFrame | null,
  _adBlock: null as AdvertFrame | null,
  _adBPortal: null as AdvertFrame | null,
  _adBDrawer: null as AdvertFrame | null,
  _adAppBox: null as AdvertFrame | null,
  _adNative: null as AdvertFrame | null,
  _adCustoms: [] as (AdvertFrame | undefined)[],
  spotShowAppBox: true,
  _tNativeBanner: null as NativeNode | null,
  _tNativeBox: null as NativeNode | null,
  _tNativeIcon: null as NativeNode | null,
  _tNativeSpot: null as NativeNode | null,
  _tNativeCustomBox: null as NativeNode | null,
  nativeBannerBtn: null as Node | null,
  _nativeBannerTo: undefined as ReturnType<typeof setTimeout> | undefined,
  _nativeBoxTo: undefined as ReturnType<typeof setTimeout> | undefined,
  _nativeIconTo: undefined as ReturnType<typeof setTimeout> | undefined,
  /** What is known of native ads: fresh, and shown before. */
  _nativeArr0: [] as NativeDatum[],
  _nativeArr1: [] as NativeDatum[],
  _hasNativeData: false,
  _mgBoxType: 0,
  /** Scenes that WeChat has heard of. */
  wxReportSceneFlag: [] as number[],

  // The host, known once `init` has run
  sdk: null as PlatformBase | null,
  isWeb: false,
  isWx: false,
  isQq: false,
  isTt: false,
  isOppo: false,
  isVivo: false,
  isIos: false,
  isAndroid: false,
  isHuawei: false,
  isKuaishou: false,
  isXiaomi: false,
  isAlipay: false,
  isBilibili: false,
  isWebsub: false,
  _curPtId: 0,
  _qGameId: '',
  _sysInfo: null as HostSystemInfo | null,
  appName: undefined as string | undefined,
  _screenScale: 1,
  _gameScale: 1,
  newPlayer: false,
  Recom: undefined as typeof SdkRecommend | undefined,

  /** Who wants to hear of the game's coming and going. */
  _showCalls: [] as (() => void)[],
  _hideCalls: [] as (() => void)[],

  // Start-up state
  _inited: false,
  /** In the app: the phone's scripts have come, or were given up. */
  _loggedIn: false,
  _launchTime: 0,
  hadLaunchVideos: false,
  _logDebug: false,
  costTime: { sdkInit: 0, sdkCost: 0, total: 0 },
  onlineData: undefined as OnlineData | undefined,
  shareData: [] as unknown[],
  _sdkRoot: null as Node | null,
  /** Covers the stage and swallows touches while a rewarded video is on its way. */
  _block: null as Node | null,
  _sdkDebugDev: null as SdkDebugDev | null,
  _sdkDebug: null as SdkDebug | null,

  platformIds: PlatformFlags,
  SDKVersionString: SdkVersion,
  /** Version of what we send to the back end. */
  sdkVersion: 1,
  adShowType,
  adSourceType,
};
export type Settings = typeof settings;

/** Values that every part of the SDK agrees on. This file imports nothing, so anyone may import it. */

/** One bit per host the SDK knows, named like the adapter's `ptName`. */
export const PlatformFlags = {
  web: 1,
  wx: 2,
  qq: 4,
  tt: 8,
  oppo: 16,
  vivo: 32,
  ios: 64,
  android: 128,
  huawei: 256,
  kuaishou: 512,
  xiaomi: 1024,
  alipay: 2048,
  websub: 4096,
} as const;
export type PlatformName = keyof typeof PlatformFlags;

/** How a rewarded video ended. Only `complete` earns the reward. */
export const VideoAdState = {
  complete: 0,
  uncomplete: 1,
  error: 2,
  unloaded: 3,
  noParameters: 4,
} as const;
export type VideoAdState = (typeof VideoAdState)[keyof typeof VideoAdState];

/** The player's class for the ad schedule: came through an advertisement or not, has stayed or not. */
export const SdkUserType = { normal: 0, remain: 1, promote: 2, promoteRemain: 3 } as const;
export type SdkUserType = (typeof SdkUserType)[keyof typeof SdkUserType];

export const isPromoteType = (type: SdkUserType): boolean =>
  type === SdkUserType.promote || type === SdkUserType.promoteRemain;
export const isRemainType = (type: SdkUserType): boolean =>
  type === SdkUserType.remain || type === SdkUserType.promoteRemain;

/** The moment of the game at which an interstitial is asked for. */
export const SpotMoment = { other: 0, begin: 1, pause: 2, result: 3 } as const;
export type SpotMoment = (typeof SpotMoment)[keyof typeof SpotMoment];

export const SdkEventType = { onGameShow: 'QUVOSDK_ONGAMESHOW' } as const;

export const SdkVersion = 'v0.0.3.0';

/** When the script that holds the SDK ran, in milliseconds. */
export const launchTime = Date.now();

/** A launch query may spell these keys in full or by one letter. */
export const queryMap = {
  isAduser: 'a',
  _FORCE_UPDATE_: 'b',
  time: 'c',
  spots: 'd',
  autoSpots: 'e',
  autoSpotNum: 'f',
  autoShowTime: 'g',
  nightSpots: 'h',
  nightAutoSpots: 'i',
  nightAutoSpotNum: 'j',
  nightAutoShowTime: 'k',
  launchVideo: 'l',
  bannerDelay: 'm',
} as const;

/** How an ad in the display queue is shown. */
export const ShowType = { banner: 1, spot: 2, grid: 3, sideBar: 4, icon: 5, button: 6, box: 7 } as const;
/** Who makes it. The first two and templates are the host's; `recom…` show other games of the maker. */
export const AdSource = {
  hostBanner: 1,
  hostSpot: 2,
  recomCustom: 3,
  recomBox: 4,
  native: 5,
  template: 6,
} as const;

/** Their labels in log lines. */
export const adShowType: Record<number, string> = {
  [ShowType.banner]: '横幅',
  [ShowType.spot]: '插屏',
  [ShowType.grid]: '九宫格',
  [ShowType.sideBar]: '侧边栏',
  [ShowType.icon]: '图标',
  [ShowType.button]: '按钮',
  [ShowType.box]: '盒子',
};
export const adSourceType: Record<number, string> = {
  [AdSource.hostBanner]: '系统横幅',
  [AdSource.hostSpot]: '系统插屏',
  [AdSource.recomCustom]: '互推自定义',
  [AdSource.recomBox]: '互推盒子',
  [AdSource.native]: '原生',
  [AdSource.template]: '原生模板',
};

/** Switches that the host keeps for us. */
export const KEY_IS_SHENHE = 'isAudit';
export const KEY_OPEN_VIDEO = 'isOpenVideo';
/** Actions of native shells: ask for a rating, save a picture, save a scan. */
export const ACTION_RATE = 1201;
export const ACTION_SAVE_IMAGE = 1404;
export const ACTION_SAVE_SCAN = 1405;

/** Parts of a game that some hosts load on demand, see `PlatformT.LoadSubPKG`. */
export const LoadSubpackagesConfig = {
  subpackages: [
    { name: 'Scene', root: 'res/Scene/' },
    { name: 'Sound', root: 'Sound/' },
  ],
};

export const oneDayMs = 86_400_000;

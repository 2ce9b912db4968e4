import { isPromoteType, SdkUserType, SpotMoment } from '../constants';
import { splitList } from '../core/lists';
import { SdkCache } from '../core/SdkCache';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';
import type { SpotTiming } from '../settings';
import { applyLaunchQuery, type LaunchQueryData } from './launchQuery';
import { SdkNativeConfig } from './SdkNativeConfig';

/** The interstitial schedule of one user class. */
export interface SpotConfig {
  type: SdkUserType;
  otherspot?: number | string;
  /** Comma-separated type tokens. */
  spots?: string;
  opSpotNew?: SpotTiming;
}

/** What replaces a promoted player's schedule at night. */
export interface NightConfig {
  time?: string;
  spots?: string;
  autoSpots?: string;
  autoSpotNum?: number | string;
  autoShowTime?: number | string;
}

export interface SpotRate {
  name: string;
  rate: number;
  index: number;
}

export interface RemainParam {
  normalUser?: Partial<SpotConfig>;
  promoteUser?: Partial<SpotConfig>;
  checkRemain?: { video?: number };
}

const SPOT_COUNT_KEYS: Record<number, string> = {
  [SpotMoment.other]: 'SdkConfig_Spot_Ohter',
  [SpotMoment.begin]: 'SdkConfig_Spot_Begin',
  [SpotMoment.pause]: 'SdkConfig_Spot_Pause',
  [SpotMoment.result]: 'SdkConfig_Spot_Result',
};

/** Who sees interstitials when: one schedule per user class, and the rules that space them. */
export class SdkConfig {
  static readonly localKey = 'sdkQueryData';
  static readonly SpotCountKey = SPOT_COUNT_KEYS;

  static Native: typeof SdkNativeConfig;
  static _spotConfig: Partial<Record<SdkUserType, SpotConfig>> = {};
  static adInterval: { interval?: number; rates?: SpotRate[] } | undefined = {
    interval: 1,
    rates: [
      { name: 'pause', rate: 1, index: 1 },
      { name: 'result', rate: 1, index: 1 },
    ],
  };
  /** Seconds; stands before `adInterval.interval` unless 0. */
  static spotInterval = 1;
  /** Seconds after launch before the first banner, and before interstitials are accepted. */
  static bannerDelay = 0;
  static spotDelay = 0;
  /** Rewarded videos in a row at launch, for promoted players. */
  static launchVideo = 0;
  /** First and last hour of the night, both included. */
  static opSpotNightTime = [23, 7];
  static opSpotNight: NightConfig | undefined;
  /** 0 switches banners off outside the web view. */
  static ad_offer = 1;
  static spotPostVideo: unknown = 0;
  static remainCheckParam: { video?: number } | undefined;
  static _queryGameCustom: unknown;
  private static _applingSpotConfig: object | undefined;

  static init(): void {
    SdkConfig.Native = SdkNativeConfig;
  }

  /** Must an interstitial of this moment be left out? In count mode every question counts as a request. */
  static isSpotInterval(type: number): boolean {
    if (!SdkConfig.adInterval && !SdkConfig.spotInterval) return false;
    const interval = SdkConfig.getSpotInterval();
    const tooEarly = !SdkUtils.checkInterval(facade.lastSpotTime, interval);
    if (interval >= 11) return !SdkUtils.checkInterval(facade.getLaunchTime(), interval) || tooEarly;

    const name = { [SpotMoment.pause]: 'pause', [SpotMoment.result]: 'result' }[type];
    const rule = SdkConfig.adInterval?.rates?.find((rate) => rate.name === name);
    if (!rule) return tooEarly;
    SdkConfig.addSpotCount(type);
    const past = SdkConfig.getSpotCount(type) - rule.index;
    return past < 0 || (past > 0 && !(rule.rate && past % rule.rate === 0));
  }

  static getSpotCount(type: number): number {
    const key = SPOT_COUNT_KEYS[type];
    return key ? SdkCache.getItem(key, 0) : 0;
  }

  static addSpotCount(type: number): void {
    const key = SPOT_COUNT_KEYS[type];
    if (key) SdkCache.setItem(key, SdkConfig.getSpotCount(type) + 1);
  }

  static getSpotInterval(): number {
    return SdkConfig.spotInterval || SdkConfig.adInterval?.interval || 1;
  }

  static addSpotConfig(type: SdkUserType, config?: Partial<SpotConfig>): void {
    if (config) SdkConfig._spotConfig[type] = { ...config, type };
  }

  static addRemainSpotConfig(config?: RemainParam): void {
    if (!config) return;
    SdkConfig.addSpotConfig(SdkUserType.remain, config.normalUser);
    SdkConfig.addSpotConfig(SdkUserType.promoteRemain, config.promoteUser);
    SdkConfig.remainCheckParam = config.checkRemain;
  }

  static getSpotConfig(type: SdkUserType): SpotConfig | undefined {
    return SdkConfig._spotConfig[type];
  }

  /** Puts a class's schedule in force; a class without one takes the promoted or the normal players'. */
  static applySpotConfig(type: SdkUserType = facade.getUserType()): void {
    let config = SdkConfig.getSpotConfig(type);
    const isEmpty =
      !config || Object.entries(config).every(([key, value]) => key === 'type' || value == null);
    if (isEmpty) {
      console.error('插屏配置缺失: ', JSON.stringify(config));
      config = SdkConfig.getSpotConfig(isPromoted() ? SdkUserType.promote : SdkUserType.normal);
    }
    SdkConfig.setSpotConfig(config);
  }

  static setSpotConfig(config?: SpotConfig): void {
    if (!config) return;
    const { otherspot, spots, opSpotNew } = config;
    if (otherspot != null) facade.otherspot = Number(otherspot);
    if (spots) facade.spots = splitList(spots);
    if (opSpotNew) {
      facade.opSpotNew = opSpotNew;
      if (isPromoted()) {
        if (opSpotNew.bannerDelay != null) SdkConfig.bannerDelay = Number(opSpotNew.bannerDelay);
        if (opSpotNew.launchVideo != null) SdkConfig.launchVideo = Number(opSpotNew.launchVideo);
        if (opSpotNew.spotDelay != null) SdkConfig.spotDelay = Number(opSpotNew.spotDelay);
        SdkConfig.setNightSpotConfig();
      }
    }
    SdkConfig._applingSpotConfig = {
      type: config.type,
      otherspot: facade.otherspot,
      spots: facade.spots.join(','),
      opSpotNew: facade.opSpotNew,
    };
    SdkConfig.setFirstAdType();
    facade.logInfo('===自动插屏配置=opSpotNew:', JSON.stringify(facade.opSpotNew));
  }

  /** The hour is looked at now; crossing into the night changes nothing until the next application. */
  static setNightSpotConfig(): void {
    if (!SdkUtils.checkInTimePeriod(SdkConfig.opSpotNightTime)) return;
    facade.logInfo('夜间模式');
    const night = SdkConfig.opSpotNight;
    if (!night) return;
    if (night.spots != null) facade.spots = splitList(night.spots);
    if (night.autoSpots != null) facade.autoSpots = splitList(night.autoSpots);
    if (night.autoSpotNum != null) facade.opSpotNew.autoSpotNum = night.autoSpotNum;
    if (night.autoShowTime != null) facade.opSpotNew.autoShowTime = night.autoShowTime;
  }

  static setFirstAdType(): void {
    if (facade.spots[0]) {
      const kind = facade.spots[0].replace(facade.getPtName(), '');
      facade.spot_first_ad = { '': 'sys', nat: 'native' }[kind] ?? '';
    }
    facade.logInfo('===插屏配置器=spots:', facade.spots);
  }

  static setQueryData(queryData?: LaunchQueryData): void {
    if (!queryData) return;
    const promote = SdkConfig._spotConfig[SdkUserType.promote] ?? { type: SdkUserType.promote };
    SdkConfig._spotConfig[SdkUserType.promote] = promote;
    applyLaunchQuery(SdkConfig.setLocalQueryData(queryData), SdkConfig, promote);
  }

  /** The stored query with the new one laid over it. A query marked "local" is the one stored from now on. */
  static setLocalQueryData(queryData: LaunchQueryData): LaunchQueryData {
    const merged = { ...SdkConfig.getLocalQueryData(), ...queryData };
    if (queryData.local) SdkCache.setItem(SdkConfig.localKey, queryData);
    return merged;
  }

  static getLocalQueryData(): LaunchQueryData {
    // To the cache a stored null is a record, too.
    return SdkCache.getItem<LaunchQueryData | null>(SdkConfig.localKey, {}) ?? {};
  }

  static getQueryGameCustom(): unknown {
    return SdkConfig._queryGameCustom;
  }

  static getApplingSpotConfig(): string {
    return JSON.stringify(SdkConfig._applingSpotConfig, null, 4);
  }
}

const isPromoted = (): boolean => isPromoteType(facade.getUserType());

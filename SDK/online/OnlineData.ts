import type { NightConfig, RemainParam, SpotConfig, SpotRate } from '../ads/SdkConfig';
import type { MoreGame } from '../moreGames/SdkRecommend';
import type { VivoAdUserRule } from '../platform/miniGames/VivoPlatform';
import type { SpotTiming } from '../settings';

/** The back end's answer to the request for online parameters. */
export interface LoginResponse {
  /** Seconds before the back end wants to be asked again. */
  sp?: number;
  data?: OnlineData;
}

/** The online parameters: they come from the phone inside the app, else from the back end. */
export interface OnlineData {
  /** 0 or missing: nothing new, use what is stored. */
  gameDataVersion?: number;
  gameConfig?: OnlineGameConfig;
  adConfig?: unknown;
  /** Other games of the maker, and how they may be offered. */
  recommendGameData?: { dataPlay?: MoreGame[]; baseUrl?: string; isRun?: unknown };
  crossSwitch?: {
    mainSwitch?: unknown;
    showGameNum?: number | string;
    refreshTime?: number | string;
    iconPlay?: unknown;
    bannerPlay?: unknown;
    morePlay?: unknown;
  };
  userTag?: string;
}

/** The keys with a rule of their own; the plain ones stand in `applyGameConfig.ts`. */
export interface OnlineGameConfig {
  serverVersion?: unknown;
  strengthenMode?: unknown;
  otherspot?: number | string;
  spots?: string;
  opSpotNew?: SpotTiming;
  PromoteUserParam?: Partial<SpotConfig> & {
    opSpotNight?: NightConfig;
    spotPostVideo?: unknown;
    vivoAdUserParam?: VivoAdUserRule | VivoAdUserRule[];
  };
  remainUserParam?: RemainParam;
  adControls?: {
    show?: boolean;
    adReceiveCheckBox?: object;
    adChestDialog?: object;
    adGridChest?: object;
    adProbabilisticBtn?: { probability?: number; count?: number; time?: string };
  };
  ad_interval?: { interval?: number; rates?: SpotRate[] };
  [key: string]: unknown;
}

import type { NightConfig, RemainParam, SpotConfig, SpotRate } from '../ads/SdkConfig';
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
  recommendGameData?: unknown;
  crossSwitch?: unknown;
  userTag?: string;
}

/** The keys with a rule of their own; the plain ones stand in `applyGameConfig.ts`. */
export interface OnlineGameConfig {
  serverVersion?: unknown;
  strengthenMode?: unknown;
  otherspot?: number | string;
  spots?: string;
  opSpotNew?: SpotTiming;
  PromoteUserParam?: Partial<SpotConfig> & { opSpotNight?: NightConfig; spotPostVideo?: unknown };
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

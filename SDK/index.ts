/** The one door for games; `README.md` tells what is behind it. */
import type { GameSdk } from './GameSdk';
import { SdkManager } from './SdkManager';

export { LoadSubpackagesConfig, SpotMoment } from './constants';
export { copyAd, getKeys } from './core/records';
export { SdkNativeUtils } from './core/SdkNativeUtils';
export type { GameSdk } from './GameSdk';
export { LayaNode, TimerOp, TxtOp } from './helpers';
export {
  type AdEvents,
  type Answer,
  agrees,
  ask,
  type HostAd,
  type HostFunctions,
  listen,
  listenAlone,
  succeeds,
  tell,
} from './platform/miniGames/hostCalls';
export { qgTools } from './platform/miniGames/qgTools';
export { type AudioInfo, PlatformT } from './platform/PlatformT';
export { registerSdk } from './registerSdk';
export { type EndWheelOptions, endWheel } from './res/sdk/endWheel';
export { FastDelayDisplay } from './res/sdk/FastDelayDisplay';
export { FastLinkAdReceiveCheckBox } from './res/sdk/FastLinkAdReceiveCheckBox';

/** The same object that stands on the page under this name once `init` has run; here it is there from the start. */
export const quvoSdk: GameSdk = SdkManager;

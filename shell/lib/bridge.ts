import { ask, logError, logSuccess, send } from './device';

/** The phone refuses to show a video, so it will report no outcome. Told later: the game has still to say who waits. */
function reportNoVideo(reason: unknown): void {
  logError(reason);
  setTimeout(() => window.cpp_Calljs?.(2200, 0));
}

/** The page functions through which games reach the phone. Each sends one action. */
export const bridge = {
  showSpot: () => send('showSpot'),
  showPauseSpot: () => send('showPauseSpot'),
  showResultSpot: () => send('showResultSpot'),
  showBanner: () => send('showBanner'),
  hideBanner: () => send('hideBanner'),
  showReward: () => send('showReward', [], logSuccess, reportNoVideo),
  showH5spot: () => send('showH5spot'),
  getValue2: (key: string) => ask('getValue2', [key]),
  getHeader: () => ask('getHeader'),
  getLoginData: () => ask('getLoginData'),
  loadH5Url: (url: string) => send('loadH5Url', [url]),
  loadLocationAdr: (location: string) => send('loadLocationAdr', [location]),
  h5back: () => send('goBack'),
  vibrate: (milliseconds: number) => send('vibrate', [milliseconds]),
  setOrientation: (flag: unknown) => send('setOrientation', [flag]),
};

/** What the hosted games know of it. */
const { showSpot, showPauseSpot, showResultSpot, showBanner, showReward, showH5spot, h5back } = bridge;
export const hostedBridge = {
  showSpot,
  showPauseSpot,
  showResultSpot,
  showBanner,
  showReward,
  showH5spot,
  h5back,
};

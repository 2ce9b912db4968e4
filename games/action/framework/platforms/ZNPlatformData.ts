/** By what a mini-game host knows the game and its places for ads. A plain web page needs none of it. */
export class ZNPlatformData {
  appId = '';
  appKey = '';
  bannerId = '';
  rewardVideoId = '';
  interstitialId = '';
  nativeId = '';
  nativeBannerIds: string[] = [];
  nativeIconIds: string[] = [];
  nativeinterstitialIds: string[] = [];
  nativeinpageIds: string[] = [];
}

import { type Banner, onHost } from '../../framework/host';
import { SystemInfo } from '../../framework/records';

/** A banner that was shown this often makes room for a fresh one. */
const SHOWS = 6;
const HEIGHT = 80;

let bannerAd: Banner | null = null;
let showBannerCount = 0;

export function showBanner(): void {
  onHost('QWxSDK.showBannerAd', (host) => {
    if (bannerAd && showBannerCount % SHOWS === 0) {
      showBannerCount = 0;
      bannerAd.destroy();
      bannerAd = null;
    }
    showBannerCount++;
    const { windowWidth: width, windowHeight } = host.getSystemInfoSync();
    bannerAd ??= host.createBannerAd({
      adUnitId: SystemInfo.bannerAdUnitId,
      style: { left: 0, top: windowHeight - HEIGHT, width },
    });
    const banner = bannerAd;
    banner.show();
    banner.onResize(() => {
      banner.style.top = windowHeight - banner.style.realHeight;
    });
  });
}

export function hideBanner(): void {
  bannerAd?.hide();
}

import { type HostAd, listen } from '#sdk';
import { EPlatformType } from '../framework/platforms/IPlatform';
import { WXPlatform } from './WXPlatform';

/** Baidu: nobody logs in, and a banner is made when it is wanted. */
export class BDPlatform extends WXPlatform {
  override readonly platform = EPlatformType.BD;
  protected override readonly pageName = 'swan';
  /** By which Baidu pays for ads. */
  sid?: string;

  protected override begin(): void {
    this._InitLauchOption();
    this._InitShareInfo();
    this._InitSystemInfo();
  }

  protected override _CreateBannerAd(): void {
    if (!this.data.bannerId) {
      console.log('无有效的banner广告ID,取消加载');
      return;
    }
    const { windowWidth: width, windowHeight } = this.host.getSystemInfoSync();
    const banner: HostAd = this.host.createBannerAd({
      adUnitId: this.data.bannerId,
      appSid: this.sid,
      style: { left: 0, top: 0, width },
    });
    this.banner = banner;
    listen(banner, {
      load: () => {
        if (this.banner !== banner) return; // hidden meanwhile
        this.isBannerLoaded = true;
        banner.style.top = windowHeight - banner.style.height!;
        banner.show();
      },
      error: (error) => console.error('banner广告加载失败', error),
    });
  }

  override ShowBannerAd(): void {
    if (!this.banner) this._CreateBannerAd();
  }

  override HideBannerAd(): void {
    this.banner?.destroy();
    this.banner = null;
    this.isBannerLoaded = false;
  }

  protected override videoFor(adUnitId: string): HostAd {
    return this.host.createRewardedVideoAd({ adUnitId, appSid: this.sid });
  }

  override RecordEvent(eventId: string, param: object | null = null): void {
    this.host.reportAnalytics(eventId, param);
  }
}

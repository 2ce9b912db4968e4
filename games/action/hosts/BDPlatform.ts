/*
 * Runs the flow of `WXPlatform` on the host object `swan`, with its own startup steps and ad
 * calls. A banner is made by `ShowBannerAd`, appears once it has loaded, and is destroyed by
 * `HideBannerAd`. `sid` is read at the moment an ad is made.
 */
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
    this._CreateVideoAd();
  }

  protected override _CreateBannerAd(): void {
    const window = this.bannerWindow();
    if (!window) return;
    const banner = this.makeBanner({ left: 0, top: 0, width: window.width }, { appSid: this.sid });
    listen(banner, {
      load: () => {
        if (this.banner !== banner) return; // hidden meanwhile
        // The height is read only after loading. In a window 600 high, a banner of 90 gets top 510
        // and so ends at the lower edge.
        banner.style.top = window.height - banner.style.height!;
        banner.show();
      },
      // The next `ShowBannerAd` makes a new one.
      error: () => {
        // A late error of an older banner must not remove its successor.
        if (this.banner === banner) this.HideBannerAd();
      },
    });
  }

  override ShowBannerAd(): void {
    if (!this.banner) this._CreateBannerAd();
  }

  override HideBannerAd(): void {
    this.banner?.destroy();
    // Null lets the next `ShowBannerAd` make a banner, and makes late callbacks of the old one do
    // nothing.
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

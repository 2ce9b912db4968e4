import { actionGameOnQQ } from '#deployment';
import { stage, timer } from '#engine';
import { type Answer, type HostAd, listen, succeeds } from '#sdk';
import { EPlatformType } from '../framework/platforms/IPlatform';
import type { SafeArea } from '../framework/ui/FGuiEx';
import { WXPlatform } from './WXPlatform';

const BANNER = { width: 300, height: 80 };
const NEW_BANNER_MS = 15_000;
const BLOCK_LEFT = 55;

/** QQ: a small banner that is exchanged often, a box of games, and ads made of blocks. */
export class QQPlatform extends WXPlatform {
  override readonly platform = EPlatformType.QQ;
  protected override readonly pageName = 'qq';
  isBannerShowing = false;
  private appBox: HostAd | null = null;
  private blockAd: HostAd | null = null;

  protected override safeAreaOf({ windowWidth, windowHeight, statusBarHeight }: Answer): SafeArea {
    return { width: windowWidth, height: windowHeight, top: statusBarHeight, bottom: 0 };
  }

  // ---- Banner

  /** Low in the middle, whatever size the app chooses. */
  protected override _CreateBannerAd(show = false): void {
    const window = this.bannerWindow();
    if (!window) return;
    const place = { top: window.height - BANNER.height, left: (window.width - BANNER.width) / 2 };
    const banner = this.makeBanner({ ...place, width: BANNER.width });
    listen(banner, {
      load: () => {
        if (show && this.isBannerShowing && this.banner === banner) banner.show();
      },
      resize: () => Object.assign(banner.style, place),
    });
  }

  override ShowBannerAd(): void {
    if (!this.isBannerLoaded) return;
    this.banner?.show();
    this.isBannerShowing = true;
    timer.loop(NEW_BANNER_MS, this, this.refreshBanner);
  }

  refreshBanner(): void {
    if (!this.isBannerShowing) return;
    this.banner?.hide?.();
    this._CreateBannerAd(true);
  }

  /** The next one is prepared at once. */
  override HideBannerAd(): void {
    if (!this.isBannerShowing) return;
    this.banner?.hide?.();
    this.isBannerShowing = false;
    timer.clear(this, this.refreshBanner);
    this._CreateBannerAd();
  }

  // ---- Videos: one is made, and shown again and again

  protected override videoFor(adUnitId: string): HostAd {
    return this.video ?? super.videoFor(adUnitId);
  }

  protected override async play(video: HostAd): Promise<void> {
    if (!(await succeeds(() => video.show()))) await super.play(video);
  }

  // ---- Other games

  createAppBox(show = false): void {
    if (!this.appBox) {
      this.appBox = this.host.createAppBox({ adUnitId: actionGameOnQQ.appBoxId }) as HostAd;
      listen(this.appBox, { close: () => console.log('关闭盒子') });
    }
    const box = this.appBox;
    void succeeds(async () => {
      await box.load();
      if (show) await box.show();
    });
  }

  showAppBox(): void {
    this.appBox?.show();
  }
  override OpenGameBox(): void {
    this.showAppBox();
  }
  hideAppBox(): void {
    this.appBox?.destroy();
    this.appBox = null;
  }

  showBlockAd(size = 1): void {
    const ad: HostAd = this.host.createBlockAd({
      adUnitId: actionGameOnQQ.blockAdId,
      style: { left: BLOCK_LEFT, top: stage.height / 2 },
      size,
      orientation: 'vertical',
    });
    this.blockAd = ad;
    listen(ad, {
      load: () => void succeeds(() => ad.show()),
      error: (error) => console.error('积木广告加载错误', error),
    });
  }

  hideBlockAd(): void {
    this.blockAd?.hide?.();
    this.blockAd?.destroy();
    this.blockAd = null;
  }
}

import { SdkUtils } from '../../core/SdkUtils';
import type { HostSystemInfo } from '../PlatformBase';
import { tell } from './hostCalls';
import { MiniGamePlatform } from './MiniGamePlatform';

/** QQ mini games. They have no advertisements, and a video that is asked for is never heard of again. */
export class QqPlatform extends MiniGamePlatform {
  constructor() {
    super('qq', 'qq');
  }

  /** What the host can do and the adapter can't becomes the adapter's, too. */
  override init(): void {
    SdkUtils.copyTo(this, this.host);
    tell(this.host, 'showShareMenu', {});
    tell(this.host, 'addColorSign');
    tell(this.host, 'onShareAppMessage', () => ({
      title: globalThis.vorlek_qqShareTitle,
      imageUrl: globalThis.vorlek_qqShareImageUrl,
    }));
  }

  override getSystemInfoSync(): HostSystemInfo {
    return {} as HostSystemInfo;
  }

  override loadVideoADs(): void {}
  override showRewardedVideoAd(): void {}
  override async showSysSpot(): Promise<boolean> {
    return false;
  }
  override showBanner(): void {}
  override hideBanner(): void {}

  override vibrateShort(): void {}
  override vibrateLong(): void {}
  override showToast(): void {}
  override async hasShortcutInstalled(): Promise<boolean> {
    return false;
  }
  override setRankingData(key: string, score: number, extend?: unknown): void {
    this.storeRanking('qqgame', key, score, extend);
  }
}

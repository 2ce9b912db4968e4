import type { Node } from '#engine';
import { SdkUser } from '../../ads/SdkUser';
import { SdkCache } from '../../core/SdkCache';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import { MoreGameBoxComponent } from '../../moreGames/MoreGameBoxComponent';
import { type HostSystemInfo, inTurn } from '../PlatformBase';
import { type Answer, agrees, ask, type HostAd, listenAlone, succeeds, tell } from './hostCalls';
import { type AdMap, destroyAll, MiniGamePlatform } from './MiniGamePlatform';

/** What the quick games of OPPO and vivo share: both talk to `qg`, and their banners come back by themselves. */
export abstract class QuickGamePlatform extends MiniGamePlatform {
  networkType = '';
  templateADs: AdMap = {};
  boxBannerCount = 0;
  /** The player closed the banner; the next one comes after a while. */
  bannerCb: (() => void) | null = null;

  constructor(name: 'oppo' | 'vivo') {
    super(name, 'qg');
  }

  /** How the host calls the network in its answer. */
  protected abstract readonly networkKey: string;
  /** The event by which the host tells that a banner has gone. */
  protected abstract readonly bannerGone: 'hide' | 'close';

  override async login(): Promise<void> {
    await this.getNetworkType();
  }

  /** Never fails: without an answer the type stays unknown. */
  override getNetworkType(): Promise<void> {
    return new Promise((complete) => {
      const success = (answer: Answer): void => {
        this.networkType = answer[this.networkKey] ?? '';
      };
      succeeds(() => this.host.getNetworkType({ success, complete })).then(
        (isAsked) => isAsked || complete(),
      );
    });
  }

  override getSystemInfoSync(): HostSystemInfo {
    return { ...this.host.getSystemInfoSync?.(), networkType: this.networkType };
  }

  /** Who once came through an advertisement is treated so at every later start. */
  protected rememberPromoted(isNew: boolean): void {
    const key = `vk${this.ptName.toUpperCase()}_isAduser`;
    if (isNew) SdkCache.setItem(key, 1);
    if (SdkCache.getItem<number>(key, 0) === 1) SdkUser.setPromote();
  }

  // Banners

  override loadBannerADs(): void {
    this.bannerADs ??= this.makeAds(
      'createBannerAd',
      this.ptAdConfig.bid,
      (id, ad) => ({
        load: () => facade.adTrackPust('show', 'banner', id),
        [this.bannerGone]: () => {
          if (this.bannerADs?.[id] === ad) this.restartBanner();
        },
      }),
      { adIntervals: facade.refreshBannerTime, style: {} },
    );
  }

  override showBanner(): void {
    if (this.bannerCb) this.hasBanner = true;
    else super.showBanner();
  }

  restartBanner(): void {
    if (this.bannerCb) return;
    this.bannerCb = () => {
      this.bannerCb = null;
      if (this.hasBanner) this.showBanner();
    };
    SdkUtils.scheduleOnce(this.bannerCb, facade.refreshBannerTime);
  }

  // Template ads

  abstract createCustomAd(id: string): HostAd | undefined;

  protected showNextTemplate(): Promise<boolean> {
    const id = this.getTemplateID();
    this.templateCount++;
    return this.present('custom', id, this.createCustomAd(id));
  }

  protected keepTemplate(id: string, style: object): HostAd | undefined {
    const ad: HostAd | undefined = this.host.createCustomAd?.({ adUnitId: id, style });
    if (!ad) return undefined;
    listenAlone(ad, { error: (error) => facade.logInfo('template ad:', error) });
    this.templateADs[id] = ad;
    return ad;
  }

  override hideTemplateSpot(): void {
    destroyAll(this.templateADs);
    this.templateADs = {};
  }

  // A box of other games in the banner's place

  getBoxBannerId(): string {
    return inTurn(this.ptAdConfig.boxBanner, this.boxBannerCount);
  }

  protected abstract createBoxBanner(id: string): HostAd | undefined;
  protected abstract readonly hasBoxBanner: boolean;

  /** Shows the box for as long as the node is there; then the ordinary banner comes back. */
  override async showMoreGameBanner(node?: Node): Promise<boolean> {
    if (!node || !this.hasBoxBanner) return false;
    const holder = node.getScript(MoreGameBoxComponent) ?? node.addScript(MoreGameBoxComponent);
    holder.destroyBox();
    const id = this.getBoxBannerId();
    this.boxBannerCount++;
    const ad = this.createBoxBanner(id);
    if (!id || !ad) return false;

    let isShown = false;
    const gone = SdkUtils.withResolvers();
    gone.promise.then(
      () => isShown && this.showBanner(),
      () => {},
    );
    holder.moreGameBox = ad;
    holder.resolve = gone.resolve;
    const failed = new Promise<false>((fail) => {
      const error = (): void => {
        gone.reject();
        fail(false);
      };
      listenAlone(ad, this.bannerGone === 'close' ? { error, close: gone.resolve } : { error });
    });
    const shown = this.present('boxBanner', id, ad).then((isUp) => {
      if (!isUp) gone.resolve();
      else {
        this.hideBanner();
        isShown = true;
      }
      return isUp;
    });
    return Promise.race([failed, shown]);
  }

  // The phone

  override vibrateLong(): void {
    tell(this.host, 'vibrateLong');
  }
  override installShortcut(): Promise<boolean> {
    return agrees(this.host, 'installShortcut');
  }
  override hasShortcutInstalled(): Promise<boolean> {
    return ask(this.host, 'hasShortcutInstalled').catch(() => false);
  }
  override quitGame(): void {
    tell(this.host, 'exitApplication');
  }
  override needsHttps(): boolean {
    return false;
  }
}

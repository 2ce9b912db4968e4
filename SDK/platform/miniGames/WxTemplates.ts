import { type Node, type Point, stage } from '#engine';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import { type HostSystemInfo, inTurn } from '../PlatformBase';
import { type HostAd, listen, succeeds } from './hostCalls';
import { MiniGamePlatform } from './MiniGamePlatform';

/** Template ads in window units: a row of games, and a column of them. */
const ROW = { width: 360, height: 106 };
const COLUMN = { width: 72, height: 410 };
/** Prepared interstitials that were never shown add up; with this many, all are given back. */
const POOL_LIMIT = 10;

type Edge = 'left' | 'right' | 'top' | 'bottom';
type TemplateType = 'horizontal' | 'vertical';
type TemplateList = 'banner1' | 'banner2' | 'icon';
/** Which template goes along which edge, unless the caller names one. */
const TYPE_AT: Record<string, TemplateType> = {
  left: 'vertical',
  right: 'vertical',
  top: 'horizontal',
  bottom: 'horizontal',
};
const KINDS: Record<TemplateList, string> = {
  banner1: 'customBanner1',
  banner2: 'customBanner2',
  icon: 'customIcon',
};

interface WindowSize {
  windowWidth: number;
  windowHeight: number;
}

/** Ads that WeChat draws by templates: interstitials, rows and columns of games, single icons. */
export abstract class WxTemplates extends MiniGamePlatform {
  customSpotCount = 0;
  customBannerCount1 = 0;
  customBannerCount2 = 0;
  customIconCount = 0;
  /** The template interstitial that is shown next. */
  customSpot: HostAd | null = null;
  predestroyCustomSpotsAds: HostAd[] = [];
  _customAdList: Record<TemplateList, HostAd[]> = { banner1: [], banner2: [], icon: [] };

  override getSystemInfoSync(): HostSystemInfo & WindowSize {
    return this.host.getSystemInfoSync();
  }

  // Interstitials: one is always ready

  override loadTemplateADs(): void {
    this.loadCustomSpot();
  }

  /** Prepares the next template interstitial. */
  loadCustomSpot(): void {
    const id = this.getCustomSpotId();
    if (!id) return;
    if (this.predestroyCustomSpotsAds.length >= POOL_LIMIT) this.clearCustomSpot();
    const { windowWidth, windowHeight } = this.getSystemInfoSync();
    const style = { left: 0, top: (windowHeight - windowWidth * 1.2) / 2, width: windowWidth };
    const ad: HostAd | undefined = this.host.createCustomAd({ adUnitId: id, style });
    if (!ad) return;
    facade.adTrackPust('request', 'customSpot', id);
    const drop = (): void => this.destroyCustomSpot(ad);
    listen(ad, { close: drop, error: drop, hide: drop });
    this.customSpot = ad;
    this.predestroyCustomSpotsAds.push(ad);
  }

  getCustomSpotId(): string {
    return inTurn(this.ptAdConfig.custom1, this.customSpotCount);
  }

  override async showTemplateSpot(): Promise<boolean> {
    const id = this.getCustomSpotId();
    this.customSpotCount++;
    const ad = this.customSpot;
    if (!id || !ad) return false;
    const shown = succeeds(() => ad.show());
    this.loadCustomSpot();
    if (!(await shown)) return false;
    facade.adTrackPust('show', 'customSpot', id);
    return true;
  }

  override hideTemplateSpot(): void {
    this.clearCustomSpot();
    this.loadCustomSpot();
  }

  destroyCustomSpot(ad: HostAd): void {
    this.destroyCustom(this.predestroyCustomSpotsAds, ad);
  }

  clearCustomSpot(): void {
    for (const ad of this.predestroyCustomSpotsAds.splice(0)) void succeeds(() => ad.destroy());
  }

  destroyCustom(list: HostAd[], ad?: HostAd): void {
    if (!ad) return;
    SdkUtils.removeItem(list, ad);
    void succeeds(() => ad.destroy());
  }

  // Template banners and icons. Whoever gives a parent owns the ad, and destroys it.

  override showTemplateBanner(
    position: Edge | Point = 'top',
    type?: TemplateType,
    parent?: unknown,
  ): HostAd | undefined {
    const edge = typeof position === 'string' ? position : undefined;
    const lies = type ?? (edge && TYPE_AT[edge]);
    const [id, list] =
      lies === 'horizontal'
        ? ([this.getCustomBannerId1(), 'banner1'] as const)
        : lies === 'vertical'
          ? ([this.getCustomBannerId2(), 'banner2'] as const)
          : ['', undefined];
    if (list === 'banner1') this.customBannerCount1++;
    if (list === 'banner2') this.customBannerCount2++;
    const place = edge ? this.placeAt(edge) : this.getWindowPosition(position as Point);
    const ad = list && this._createCustomAd(id, place, list, parent);
    if (!ad || !list) {
      console.error('创建原生模版格子横幅失败');
      return undefined;
    }
    this.showCustom(ad, list, id);
    return parent ? ad : undefined;
  }

  getCustomBannerId1(): string {
    return inTurn(this.ptAdConfig.custom2, this.customBannerCount1);
  }
  getCustomBannerId2(): string {
    return inTurn(this.ptAdConfig.custom3, this.customBannerCount2);
  }
  override hideTemplateBanner(): void {
    this.destroyList('banner1');
    this.destroyList('banner2');
  }

  override showTemplateIcon(node: Node): HostAd | undefined {
    const id = this.getCustomIconId();
    const ad = this._createCustomAd(id, this.getWindowPosition(node), 'icon', node);
    if (ad) this.showCustom(ad, 'icon', id);
    else console.error('创建原生模版单格子失败');
    return ad;
  }
  getCustomIconId(): string {
    return inTurn(this.ptAdConfig.custom4, this.customIconCount);
  }
  override hideTemplateIcon(): void {
    this.destroyList('icon');
  }

  _createCustomAd(id: string, style: object, list: TemplateList, parent?: unknown): HostAd | undefined {
    if (!id) return undefined;
    const ad: HostAd | undefined = this.host.createCustomAd({ adUnitId: id, style });
    if (!ad) {
      console.error('创建原生模版广告失败', id, list);
      return undefined;
    }
    this.reportCustomAd('request', list, id);
    if (parent) return ad;
    const drop = (): void => this._destroyCustomAd(list, ad);
    listen(ad, { close: drop, error: drop });
    this._customAdList[list].push(ad);
    return ad;
  }

  _destroyCustomAd(list: TemplateList, ad: HostAd): void {
    this.destroyCustom(this._customAdList[list], ad);
  }

  reportCustomAd(action: string, list: TemplateList, id: string): void {
    facade.adTrackPust(action, KINDS[list], id);
  }

  private showCustom(ad: HostAd, list: TemplateList, id: string): void {
    void succeeds(() => ad.show()).then((isShown) => isShown && this.reportCustomAd('show', list, id));
  }

  private destroyList(list: TemplateList): void {
    for (const ad of this._customAdList[list].splice(0)) void succeeds(() => ad.destroy());
  }

  private placeAt(edge: Edge): { left: number; top: number } {
    const { windowWidth, windowHeight } = this.getSystemInfoSync();
    const middle = { left: (windowWidth - ROW.width) / 2, top: (windowHeight - COLUMN.height) / 2 };
    const places = {
      left: { left: 0, top: middle.top },
      right: { left: windowWidth - COLUMN.width, top: middle.top },
      top: { left: middle.left, top: 0 },
      bottom: { left: middle.left, top: windowHeight - ROW.height },
    };
    return places[edge] ?? { left: 0, top: 0 };
  }

  /** A place counted from the middle of the stage, upwards, in the host's window units. */
  getWindowPosition({ x, y }: Point): { left: number; top: number } {
    const { windowWidth, windowHeight } = this.getSystemInfoSync();
    return {
      left: (windowWidth * (x + stage.width / 2)) / stage.width,
      top: (windowHeight * (stage.height / 2 - y)) / stage.height,
    };
  }
}

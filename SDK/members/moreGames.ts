import { Node } from '#engine';
import { PlatformFlags } from '../constants';
import { SdkCache } from '../core/SdkCache';
import { facade } from '../facade';
import { SdkRecommend } from '../moreGames/SdkRecommend';

/** A node, or a record that holds it. */
type Place = Node | { node?: Node };
const nodeOf = (place?: Place): Node | undefined => (place instanceof Node ? place : place?.node);

const nothing = (): void => {};
const yes = (): true => true;

/** Offers of the maker's other games. The host may have its own way of showing them. */
export const moreGameMembers = {
  async showMoreGameSpot(): Promise<boolean | undefined> {
    return SdkRecommend.showMoreGameSpot();
  },
  async showMoreGameBtn(place?: Place): Promise<void> {
    const node = nodeOf(place);
    return node && SdkRecommend.showMoreGameBtn(node);
  },
  async showMoreGameIcon(place?: Place): Promise<boolean | undefined> {
    const node = nodeOf(place);
    return node && SdkRecommend.showMoreGameIcon(node);
  },
  /** Hides all icons, or those under the parent. */
  hideRecomIcon(parent?: Node): void {
    const before = facade._tRecomIcons;
    SdkRecommend.hideRecomIcon(parent);
    for (const icon of before) if (icon.destroyed) facade.rmvAdQueue(icon);
  },
  hideMoreGameIcon(): void {
    facade.hideRecomIcon();
  },
  get _tRecomIcons(): Node[] {
    return SdkRecommend._recomIcons;
  },

  async showMoreGameBanner(node?: Node): Promise<boolean | undefined> {
    return SdkRecommend.showMoreGameBanner(node);
  },
  hideMoreGameBanner(): unknown {
    return SdkRecommend.hideMoreGameBanner();
  },
  showBoxBanner(node?: Node): Promise<boolean | undefined> {
    return facade.showMoreGameBanner(node);
  },
  hideBoxBanner(): unknown {
    return facade.hideMoreGameBanner();
  },
  hideMoreGameSpot(): void {
    facade.hideMoreGameBanner();
  },
  hideMoreGameBox(): void {
    facade.hideMoreGameBanner();
  },
  async showMoreGameSide(options?: object): Promise<boolean | undefined> {
    return SdkRecommend.showMoreGameSide(options);
  },
  hideMoreGameSide(): unknown {
    return SdkRecommend.hideMoreGameSide();
  },

  /** Two looks of the box take turns on WeChat. */
  nextMgBoxType(): boolean {
    if (!facade.isPlatform(PlatformFlags.wx)) return false;
    facade._mgBoxType = 1 - facade._mgBoxType;
    return facade._mgBoxType === 1;
  },
  /** Where the player left the side bar of other games. */
  setSideCache(y: number, isRight: boolean): void {
    SdkCache.setItem(SdkCache.MG_SIDE_CACHE, [y + (facade.sdkRoot?.height ?? 0) / 2, isRight]);
  },

  // Older names of offers that are gone; games may still ask for them.

  showRecomBanner: yes,
  showRecomSpot: yes,
  showRecomPage: yes,
  showRecomIcon: yes,
  showRecomBox: nothing,
  showRecomSide: nothing,
  showAutoRecomPage: nothing,
  hideRecomBanner: nothing,
  hideRecomSpot: nothing,
  hideRecomBox: nothing,
  hideRecomSide: nothing,
  setMoreGameIcons: nothing,
};

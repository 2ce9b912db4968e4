import type { Node } from '#engine';
import { createFromPrefab } from '../core/prefab';
import { SdkCache } from '../core/SdkCache';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';
import type { OnlineData } from '../online/OnlineData';
import { fillBox, fillIcon } from './fillWidgets';
import { MoreGameBoxComponent } from './MoreGameBoxComponent';

/** Another game of the maker. The back end's other fields are handed on as they come. */
export interface MoreGame {
  id: string;
  /** Address of its picture. */
  uri: string;
  /** How the host finds it. */
  jumpData?: unknown;
  [field: string]: unknown;
}

/** The widgets that are there once at most. */
type Widget = '_recomBanner' | '_recomSpot' | '_recomBox' | '_recomSide';

const MOST_GAMES = 10;
const isWebAddress = /^http/;

/**
 * Offers the maker's other games. The widgets are the SDK's own; a host that can do it better replaces the adapter's
 * operations, by way of which the façade asks.
 */
export class SdkRecommend {
  static dataPlay: MoreGame[] = [];
  static isRun = true;
  static mainSwitch = false;
  static showGameNum = 7;
  static refreshTime = 3;
  static iconPlay = false;
  static bannerPlay = false;
  static morePlay = false;
  static MoreGameBox?: typeof MoreGameBoxComponent;

  static _recomBanner?: Promise<Node | null>;
  static _recomSpot?: Promise<Node | null>;
  static _recomBox?: Promise<Node | null>;
  static _recomSide?: Promise<Node | null>;
  static _recomPage?: Promise<Node | null>;
  static _recomIcons: Node[] = [];

  static init({ recommendGameData: games, crossSwitch: switches }: OnlineData): void {
    SdkRecommend.MoreGameBox = MoreGameBoxComponent;
    if (games) {
      const list = SdkUtils.radomSort([...(games.dataPlay ?? [])]).slice(0, MOST_GAMES);
      const base = games.baseUrl?.replace(/^http:/, 'https:');
      SdkRecommend.dataPlay = list.map((game) =>
        base && !isWebAddress.test(game.uri) ? { ...game, uri: base + game.uri } : game,
      );
      SdkRecommend.isRun = !!games.isRun;
      SdkRecommend.showGameNum = Math.max(SdkRecommend.showGameNum, list.length);
    }
    if (!switches) return;
    SdkRecommend.mainSwitch = !!switches.mainSwitch;
    SdkRecommend.showGameNum = Math.max(SdkRecommend.showGameNum, Number(switches.showGameNum) || 0);
    SdkRecommend.refreshTime = Number(switches.refreshTime);
    SdkRecommend.iconPlay = !!switches.iconPlay;
    SdkRecommend.bannerPlay = !!switches.bannerPlay;
    SdkRecommend.morePlay = !!switches.morePlay;
  }

  static canShowRecom(): boolean {
    return SdkRecommend.mainSwitch && SdkRecommend.dataPlay.length > 0;
  }

  /** What the player hasn't tried yet comes first. */
  static getRecomDatas(): MoreGame[] {
    const isTried = ({ id }: MoreGame): boolean => SdkCache.getItem(SdkCache.MG_ICON_CLICK + id, false);
    const games = SdkUtils.radomSort([...SdkRecommend.dataPlay]);
    return [...games.filter((game) => !isTried(game)), ...games.filter(isTried)];
  }

  static async createNode(name: string): Promise<Node | null> {
    return createFromPrefab(`sdkPref/recom/${name}.json`);
  }

  // The widgets

  static async showRecomBtn(parent?: Node, isRun = false): Promise<boolean | undefined> {
    if (!parent) return false;
    const button = await SdkRecommend.createNode('MoreGameBtn');
    if (!button) return undefined;
    parent.add(button);
    if (isRun) facade.wobbleAni(button);
    return true;
  }

  static async showRecomBanner(): Promise<boolean> {
    const banner = await showOnce('_recomBanner', 'MoreGameBanner', 'banner');
    if (!banner) return false;
    // Below the host's own.
    banner.y = banner.height + 10;
    return true;
  }
  static async showRecomSpot(_isAuto = false): Promise<boolean> {
    return !!(await showOnce('_recomSpot', 'MoreGameMore', 'spot'));
  }
  static async showRecomBox(): Promise<boolean> {
    const box = await showOnce('_recomBox', 'MoreGameBox', 'box');
    if (box) fillBox(box, SdkRecommend.getRecomDatas());
    return !!box;
  }
  static async showRecomSide(_options?: object): Promise<boolean> {
    return !!(await showOnce('_recomSide', 'MoreGameSide', 'side'));
  }

  static async showRecomIcon(node?: Node): Promise<boolean> {
    if (!SdkRecommend.canShowRecom()) return false;
    const icon = await SdkRecommend.createNode('MoreGameIcon');
    if (!icon) {
      console.error('recom icon 加载失败');
      return false;
    }
    fillIcon(icon, SdkRecommend.getRecomDatas()[0]);
    node?.add(icon);
    SdkRecommend._recomIcons.push(icon);
    return true;
  }

  static async showRecomPage(): Promise<void> {}
  static async hideRecomPage(): Promise<void> {}

  static hideRecomBanner(): Promise<void> {
    return hide('_recomBanner');
  }
  static hideRecomSpot(): Promise<void> {
    return hide('_recomSpot');
  }
  static hideRecomBox(): Promise<void> {
    return hide('_recomBox');
  }
  static hideRecomSide(): Promise<void> {
    return hide('_recomSide');
  }
  /** Those under the parent, or all. */
  static hideRecomIcon(parent?: Node): void {
    const gone = SdkRecommend._recomIcons.filter((icon) => !parent || icon.parent === parent);
    SdkRecommend._recomIcons = SdkRecommend._recomIcons.filter((icon) => !gone.includes(icon));
    for (const icon of gone) icon.destroy();
  }

  // By way of the host

  static async showMoreGameSpot(isAuto = false): Promise<boolean | undefined> {
    return facade.sdk?.showMoreGameSpot(isAuto);
  }
  static hideMoreGameSpot(): unknown {
    return facade.sdk?.hideMoreGameSpot();
  }
  static async showMoreGameBanner(node?: Node): Promise<boolean | undefined> {
    return facade.sdk?.showMoreGameBanner(node);
  }
  static hideMoreGameBanner(): unknown {
    return facade.sdk?.hideMoreGameBanner();
  }
  static async showMoreGameBox(): Promise<boolean | undefined> {
    return facade.sdk?.showMoreGameBox();
  }
  static hideMoreGameBox(): unknown {
    return facade.sdk?.hideMoreGameBox();
  }
  static async showMoreGameSide(options?: object): Promise<boolean | undefined> {
    return facade.sdk?.showMoreGameSide(options);
  }
  static hideMoreGameSide(): unknown {
    return facade.sdk?.hideMoreGameSide();
  }
  static async showMoreGameIcon(node?: Node): Promise<boolean | undefined> {
    return facade.sdk?.showMoreGameIcon(node);
  }
  static hideMoreGameIcon(): unknown {
    return facade.sdk?.hideMoreGameIcon();
  }
  static async showMoreGameBtn(parent?: Node, isRun = false): Promise<void> {
    void facade.sdk?.showMoreGameBtn(parent, isRun);
  }
}

/** Whoever asks while the widget is on its way gets the same one. */
async function showOnce(field: Widget, prefab: string, kind: string): Promise<Node | null> {
  if (!SdkRecommend.canShowRecom()) return null;
  SdkRecommend[field] ??= SdkRecommend.createNode(prefab);
  const node = await SdkRecommend[field];
  if (node) return facade.sdkRoot?.add(node) ?? null;
  console.error(`recom ${kind} 加载失败`);
  return null;
}

async function hide(field: Widget): Promise<void> {
  const widget = SdkRecommend[field];
  SdkRecommend[field] = undefined;
  (await widget)?.destroy();
}

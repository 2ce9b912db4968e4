import { Image, type Node } from '#engine';
import { isSeen, type NativeModel, type NativeNode } from '../adSlots/AdQueueRecord';
import { AdSource, PlatformFlags } from '../constants';
import { createFromPrefab } from '../core/prefab';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';

/** One native ad as a host hands it out. */
export interface NativeDatum {
  adId: string;
  imgUrlList?: string | string[];
  icon?: string | string[];
  iconUrlList?: string | string[];
  usedCount?: number;
  [field: string]: unknown;
}

/** A datum is fresh until it was shown this often. */
const FRESH_SHOWS = 2;
/** With fewer fresh data new ones are loaded. */
const ENOUGH = 4;

/** Ads that the SDK draws itself, of what a host knows about them. Nothing is shown until slots, nodes and data are there. */
export const nativeAdMembers = {
  canShowNative(): boolean {
    if (facade.isHuawei) return false;
    const isHere = facade.sdk?.ptType !== 4 || facade.isFakeAd;
    return !!facade._adNative?.enable && !facade.isShenhe() && facade._hasNativeData && isHere;
  },

  showNativeModel(_data?: unknown): boolean {
    return false;
  },

  showNativeCustom(
    node: NativeNode,
    model: NativeModel,
    data: {
      type: number;
      vec?: { x?: number; y?: number };
      scale?: number;
      track?: string;
      delayShow?: number;
      delayClose?: number;
    },
  ): boolean | undefined {
    if (!facade.canShowNative()) return undefined;
    const { delayShow, delayClose } = data;
    Object.assign(model, { delayShow, delayClose, track: model.track ?? data.track ?? 'native_custom' });
    model.closeCall ??= () => node.destroy();
    if (!facade.setNativeData(node, model)) {
      facade.hideNative(node);
      return undefined;
    }
    const { vec = {}, scale = 1 } = data;
    Object.assign(node, { x: vec.x ?? 0, y: vec.y ?? 0, scaleX: scale, scaleY: scale });
    facade.addAdQueue(node, data.type, AdSource.native, { close: () => facade.hideNative(node) });
    return true;
  },

  // The three that stay: each takes new data now and then, for as long as it is seen

  refreshNativeBanner(): void {
    const again = (): void => facade.refreshNativeBanner();
    facade._nativeBannerTo = refreshLater(
      facade._tNativeBanner,
      facade._nativeBannerTo,
      facade.refreshBannerTime,
      again,
    );
  },
  refreshNativeBox(): void {
    const again = (): void => facade.refreshNativeBox();
    const seconds = facade.Native_icon_refresh_interval;
    facade._nativeBoxTo = refreshLater(facade._tNativeBox, facade._nativeBoxTo, seconds, again);
  },
  refreshNativeIcon(): void {
    const again = (): void => facade.refreshNativeIcon();
    const seconds = facade.Native_icon_refresh_interval;
    facade._nativeIconTo = refreshLater(facade._tNativeIcon, facade._nativeIconTo, seconds, again);
  },

  hideNative(node?: NativeNode | null): void {
    const model = node?.$model;
    if (!node || !model) return;
    if (node === facade._tNativeBanner) clearTimeout(facade._nativeBannerTo);
    model.closeCall?.();
    for (const button of model.clickBtns ?? []) button.visible = false;
    facade.rmvAdQueue(node);
  },
  hideNativeBanner(): void {
    facade.hideNative(facade._tNativeBanner);
  },
  hideNativeSpot(): void {
    facade.hideNative(facade._tNativeSpot);
  },
  hideNativeBox(): void {
    facade.hideNative(facade._tNativeBox);
  },
  hideNativeCustomBox(): void {
    facade.hideNative(facade._tNativeCustomBox);
  },
  hideNativeIcon(): void {
    facade.hideNative(facade._tNativeIcon);
  },

  showNativeBanner(_options?: unknown): void {},
  showNativeCustomBox(_options?: unknown): void {},
  showNativeBox(_options?: unknown): false | undefined {
    return facade.isPlatform(PlatformFlags.vivo) && facade.isShenhe() ? false : undefined;
  },
  showNativeIcon(_options?: unknown): false | undefined {
    return facade.closeIconNative ? false : undefined;
  },
  setNativeBannerBtn(_button?: Node): void {},
  clearNativeBannerBtn(): void {},

  // Data: each is shown twice while it is fresh, then in turn with the used ones

  addNativeData(result?: { adList?: NativeDatum[] }): void {
    const datum = result?.adList?.pop();
    if (!datum) return;
    facade._nativeArr0.push(Object.assign(datum, { usedCount: 0 }));
    const pictures = [datum.imgUrlList, datum.icon, datum.iconUrlList].flat().filter((url) => !!url);
    for (const url of new Set(pictures)) void facade.loadUrl(String(url), 'picture');
    facade._hasNativeData = true;
  },

  getNativeData(): NativeDatum | undefined {
    const { _nativeArr0: fresh, _nativeArr1: used } = facade;
    const datum = fresh.shift();
    const next = datum ?? used.shift();
    if (datum) datum.usedCount = (datum.usedCount ?? 0) + 1;
    if (next) (datum && (datum.usedCount ?? 0) < FRESH_SHOWS ? fresh : used).push(next);
    if (facade.isHuawei) {
      fresh.length = 0;
      used.length = 0;
    }
    return next;
  },

  setNativeData(_node?: unknown, _model?: unknown): true | undefined {
    return facade.getNativeData() ? true : undefined;
  },

  needLoadNative(): boolean {
    return facade._nativeArr0.length < ENOUGH;
  },

  reportAdClick(adId: string): void {
    const ad = facade._adNative?.curAd;
    if (typeof ad?.reportAdClick === 'function') {
      ad.reportAdClick({ adId });
      facade.logInfo(`原生广告点击：${adId}`);
    }
    const datum = facade._nativeArr0.findLast((one) => one.adId === adId);
    if (!datum) return;
    SdkUtils.removeItem(facade._nativeArr0, datum);
    facade._nativeArr1.push(datum);
  },

  // The button that all native ads share

  setAdBtnImgCustom(pictures: string[] = []): void {
    facade.AdBtnImgCustom = pictures;
  },

  async renderNativeBtn(model: NativeModel, button: Node): Promise<void> {
    const text = button.children[0];
    model.clickBtnTxt = text ?? null;
    model.clickBtnImg = text ? null : button;
    if (!text && facade.AdBtnImg !== 0) {
      const path = `sdkRes/native/adBtnImg/text_${facade.AdBtnImg}`;
      const { width, height } = button;
      const skin = facade.AdBtnImgCustom[facade.AdBtnImg - 1] ?? `${path}.png`;
      if (button instanceof Image) Object.assign(button, { skin, width, height });
      facade.logInfo(path);
    }
    const alpha = facade.AdBtnFlag / 255;
    if (model.logo && !model.logo.destroyed) model.logo.alpha = alpha;
    const holder = text ?? button;
    if (holder.destroyed) return;
    const mark =
      holder.child('NativeBoxBtnLogo') ?? (await createFromPrefab('sdkPref/native/NativeBoxBtnLogo.json'));
    if (!mark || holder.destroyed) return;
    mark.alpha = alpha;
    if (!mark.parent) holder.add(mark);
  },
};

type Timer = ReturnType<typeof setTimeout> | undefined;

function refreshLater(node: NativeNode | null, last: Timer, seconds: number, again: () => void): Timer {
  if (facade.isHuawei || !node) return last;
  clearTimeout(last);
  return setTimeout(() => {
    if (!isSeen(node)) return;
    const { track = '', adId } = node.$model ?? {};
    facade.adTrackPust('request', track, adId);
    facade.setNativeData(node, node.$model);
    facade.adTrackPust('show', track, adId);
    again();
  }, seconds * 1000);
}

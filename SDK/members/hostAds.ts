import { Node, stage } from '#engine';
import type { AdvertFrame, ShowOptions } from '../adSlots/AdvertFrame';
import { bindAd } from '../adSlots/BindBtnCtrl';
import { SdkAD } from '../ads/SdkAD';
import { SdkConfig } from '../ads/SdkConfig';
import { AdSource, PlatformFlags, ShowType, SpotMoment, VideoAdState } from '../constants';
import { facade } from '../facade';
import type { HostFunctions } from '../platform/miniGames/hostCalls';

const { wx, qq, tt, oppo, vivo } = PlatformFlags;

const DRAWER_RETRY_MS = 15_000;
const nothing = (): void => {};
const after = (seconds: number, work: () => void): void => void setTimeout(work, seconds * 1000);

interface CustomStyle {
  top?: number;
  left?: number;
}

/**
 * Ads that a host makes: banner, templates, portal and drawer. Each is a slot on the façade (`_adBanner`, `_adCustoms` …);
 * where a slot is missing there is nothing to show. The display queue decides whose turn it is.
 */
export const hostAdMembers = {
  /** A rewarded video now and then at a level's end, by the online parameters. */
  showAutoVideo(level: number): boolean {
    if (isResting()) return false;
    const { startLevel, levelInterval } = facade.autoVideoLevelConfig ?? {};
    const isDue =
      startLevel !== undefined &&
      !!levelInterval &&
      level >= startLevel &&
      (level - startLevel) % levelInterval === 0;
    if (!isDue || !facade.isStrengthen()) return false;
    after(facade.nativeDelayShowTime, () => {
      if (SdkAD.isVideoPending) return;
      facade.showVideo((state) => {
        if (state !== VideoAdState.complete) facade.showSpot(SpotMoment.result);
      });
    });
    facade.lastSpotTime = Date.now();
    return true;
  },

  /** Always yes, which keeps those who ask first from showing anything. */
  hasShowType(_type?: number): boolean {
    return true;
  },

  showSysBanner({ node }: { node?: Node } = {}): true | undefined {
    const slot = facade._adBanner;
    if (!slot?.enable) return undefined;
    if (facade.isPlatform(tt)) slot.hide();
    if (node) bindAd(node, () => globalThis.quvoSdk?.hideBanner());
    facade.addAdQueue(slot, ShowType.banner, AdSource.hostBanner, {
      show: () => slot.show({ param: { style: {} } }),
    });
    facade.adTrackPust('show', 'sys_banner');
    return true;
  },
  hideSysBanner(): void {
    takeOff(facade._adBanner);
  },
  hideSysSpot(): void {
    takeOff(facade._adSpot);
  },

  /** The host's own wish to be among the favourites. */
  showFavoriteGuide(type = 'customize'): void {
    const { tt: host } = globalThis as unknown as { tt?: HostFunctions };
    if (!facade.isPlatform(tt) || !host) return;
    host.showFavoriteGuide({
      type,
      success: (answer?: { isFavorited?: boolean }) => facade.logInfo('isFavorited', answer?.isFavorited),
      fail: () => facade.logInfo('自定义弹窗展示失败'),
    });
  },

  showBoxPortal(force = false): true | undefined {
    if (facade.isPlatform(oppo)) {
      facade.logInfo('==========showBoxPortalOPPO=========');
      (facade.sdk as { showGamePortalAd?(): void } | null)?.showGamePortalAd?.();
      return true;
    }
    const isDue = force || (Math.random() < facade.boxAD_display_rate / 100 && facade.isStrengthen());
    const slot = facade._adBPortal;
    if (!isDue || !slot?.enable || facade.hasShowType(ShowType.spot)) return undefined;
    slot.errorCall = nothing;
    after(force ? 0 : facade.nativeDelayShowTime, () =>
      facade.addAdQueue(slot, ShowType.spot, AdSource.recomBox),
    );
    return true;
  },
  hideBoxPortal(): void {
    takeOff(facade._adBPortal);
    if (facade.isPlatform(vivo)) (facade.sdk as { closeBoxPortalAd?(): void } | null)?.closeBoxPortalAd?.();
  },
  showBoxPortalVIVO(_number?: number): void {},

  showBoxDrawer(options: { y?: number; isRight?: number; sideType_right?: boolean } = {}): true | undefined {
    const slot = facade._adBDrawer;
    if (!slot?.enable) return undefined;
    const y = options.y || stage.height * 0.65;
    const edge = options.sideType_right ? (facade._sysInfo?.screenWidth ?? 0) - 40 : 0;
    const style = { top: (stage.height - y) * facade._screenScale, left: options.isRight ?? edge };
    // Before the show: an ad keeps the error call that was set when it was made.
    slot.errorCall = () => {
      slot.errorCall = nothing;
      slot.cancelReshow();
      setTimeout(() => facade.showBoxDrawer(options), DRAWER_RETRY_MS);
    };
    slot.show({ param: { style } });
    facade.addAdQueue(slot, ShowType.button, AdSource.recomBox);
    return true;
  },
  hideBoxDrawer(): void {
    takeOff(facade._adBDrawer);
  },

  showAppBox(close?: () => void): true | undefined {
    const slot = facade._adAppBox;
    if (!slot?.enable || !facade.spotShowAppBox) return undefined;
    slot.show({ close });
    facade.addAdQueue(slot, ShowType.spot, AdSource.recomBox);
    return true;
  },
  hideAppBox(): void {
    takeOff(facade._adAppBox);
  },
  showBlock(_options?: unknown): void {},
  hideBlock(): void {},

  // Template ads. Type: 0 small, 1 medium, 2 large. Style: 0 a banner below, 1 an interstitial in the middle.

  showCustom(type = 0, style = 0, close: () => void = nothing, isAuto = false): boolean | undefined {
    if (facade.isPlatform(wx)) {
      if (type !== 2) return facade.showCustomWx(style);
      const middle = new Node();
      Object.assign(middle, { x: stage.width / 2, y: stage.height / 2 });
      return facade.showCustomIconWx(middle);
    }
    if (facade.isPlatform(oppo) && style === 0) {
      facade.sdk?.showBanner();
      return undefined;
    }
    if (style === 1 && !isAuto && isResting()) return false;

    const { screenWidth, screenHeight } = screen();
    const width = Math.min(screenWidth, screenHeight, 1280);
    const [index, height] = templateFor(type, width);
    const place: CustomStyle = { top: (screenHeight - height) / 2, left: (screenWidth - width) / 2 };
    if (facade.isPlatform(oppo)) delete place.left;
    const options: ShowOptions = { close, ...(style === 1 && { param: { style: place } }) };
    const slot = facade._adCustoms[index];
    if (!slot?.enable || facade.hasShowType(style === 1 ? ShowType.spot : ShowType.banner)) return false;
    slot.refresh = style === 1 ? 999 : facade.refreshBannerTime;
    if (style === 0 && facade.isPlatform(vivo)) slot.loop = false;
    queueTemplate(slot, style, options, isAuto);
    return true;
  },

  showCustomWx(style: number): boolean {
    if (!facade.isPlatform(wx)) return false;
    if (style === 0) facade.hideBanner();
    else if (isResting()) return false;
    const { screenWidth, screenHeight } = screen();
    const place: CustomStyle =
      style === 0
        ? { top: screenHeight - 106, left: (screenWidth - 360) / 2 }
        : { top: (screenHeight - (screenWidth * 352) / 360) / 2, left: 0 };
    const slot = facade._adCustoms[style];
    if (!slot?.enable || facade.hasShowType(style === 1 ? ShowType.spot : ShowType.banner)) return false;
    if (style === 0) slot.loop = false;
    queueTemplate(slot, style, { param: { style: place } }, false, () => facade.hideCustom(style));
    return true;
  },

  /** An icon of the host where the node is. */
  showCustomIconWx(node?: Node): boolean {
    const slot = facade._adCustoms[2];
    if (!facade.isPlatform(wx | qq) || !slot || !node) return false;
    const rate = stage.width / (facade._sysInfo?.screenWidth ?? stage.width);
    const { x = 0, y = 0 } = facade.getWorldPos(node, { x: 0, y: 0 });
    const hide = (): void => facade.hideCustom(2);
    bindAd(node, () => globalThis.quvoSdk?.hideCustom(2));
    if (!slot.enable) return false;
    const style = { top: (stage.height - y - 53 * rate) / rate, left: (x - 36 * rate) / rate };
    const options = { param: { style } };
    slot.loop = false;
    if (slot.checkOptChange(options)) slot.close();
    facade.addAdQueue(slot, ShowType.icon, AdSource.template, {
      show: () => slot.show(options),
      hide,
      close: hide,
    });
    return true;
  },

  /** The host's templates with other games. */
  showCustomRecom(index: number): boolean {
    const slot = facade._adCustoms[index];
    if (!slot?.enable || facade.hasShowType(ShowType.banner)) return false;
    facade.addAdQueue(slot, index === 0 ? ShowType.icon : ShowType.grid, AdSource.template);
    return true;
  },
  hideCustom(_index?: number): void {},
};

const screen = (): { screenWidth: number; screenHeight: number } =>
  facade.sdk?.getSystemInfoSync() ?? { screenWidth: 0, screenHeight: 0 };

/** Between two interstitials at level ends nothing else comes, either. */
function isResting(): boolean {
  if (!SdkConfig.isSpotInterval(SpotMoment.result)) return false;
  facade.logInfo('插屏间隔中');
  return true;
}

function takeOff(slot?: AdvertFrame | null): void {
  if (!slot) return;
  slot.hide();
  facade.rmvAdQueue(slot);
}

/** Which of the host's templates, and how high it is for its width. Of two alike one is drawn. */
function templateFor(type: number, width: number): [index: number, height: number] {
  const oneOf = (first: number, second: number): number => (Math.random() > 0.5 ? first : second);
  if (facade.isPlatform(vivo)) {
    if (type === 0) return [oneOf(2, 3), (width * 300) / 720];
    return type === 1 ? [4, (width * 525) / 720] : [oneOf(0, 1), (width * 630) / 720];
  }
  if (!facade.isPlatform(oppo)) return [0, 0];
  return type === 0 ? [0, width / 4] : [oneOf(1, 2), (width * 525) / 720];
}

/** A template that fails is replaced once, by an ordinary ad of its kind. */
function queueTemplate(
  slot: AdvertFrame,
  style: number,
  options: ShowOptions,
  isAuto: boolean,
  hide?: () => void,
): void {
  if (slot.checkOptChange(options)) slot.close();
  slot.errorCall = () => {
    slot.errorCall = nothing;
    if (style === 0) return facade.showBanner();
    facade.lastSpotTime = 0;
    facade.showSpot();
  };
  const show = (): void => {
    if (style === 0) {
      slot.show(options);
      return;
    }
    if (!isAuto) facade.lastSpotTime = Date.now();
    after(facade.nativeDelayShowTime, () => {
      slot.show(options);
      const seconds = Number(facade.opSpotNew.autoCloseTime) || 0;
      if (!isAuto || seconds <= 0) return;
      facade.logInfo('自动模板调用成功, 设置自动关闭');
      after(seconds, () => {
        facade.logInfo('自动模板调用成功, 自动关闭');
        facade.hideCustom();
      });
    });
  };
  facade.addAdQueue(slot, style === 1 ? ShowType.spot : ShowType.banner, AdSource.template, {
    show,
    hide,
    close: hide,
  });
}

import { SdkCache } from '../core/SdkCache';
import { facade } from '../facade';

/**
 * Members for hosts that this build has no adapter for: their own ad slots, cross-promotion, side bar, recording button.
 * Games that also run there may call them anywhere; here nothing is shown, and each answers as one does whose host
 * has nothing to offer.
 */

type Answer<Name extends string, T> = Record<Name, (...args: unknown[]) => T>;

function all<Name extends string, T>(names: readonly Name[], answer: () => T): Answer<Name, T> {
  return Object.fromEntries(names.map((name) => [name, answer])) as Answer<Name, T>;
}

const SHOW_NOTHING = [
  // Host ad slots
  'hideSysBanner',
  'hideSysSpot',
  'showBoxPortal',
  'hideBoxPortal',
  'showBoxPortalVIVO',
  'showBoxDrawer',
  'hideBoxDrawer',
  'showAppBox',
  'hideAppBox',
  'showBlock',
  'hideBlock',
  'hideCustom',
  'showFavoriteGuide',
  // Self-drawn native ads
  'showNativeBanner',
  'hideNativeBanner',
  'setNativeBannerBtn',
  'clearNativeBannerBtn',
  'hideNativeSpot',
  'showNativeBox',
  'hideNativeBox',
  'showNativeCustomBox',
  'hideNativeCustomBox',
  'showNativeIcon',
  'hideNativeIcon',
  'hideNative',
  'refreshNativeBanner',
  'refreshNativeBox',
  'refreshNativeIcon',
  'renderNativeBtn',
  'addNativeData',
  'getNativeData',
  'setNativeData',
  'reportAdClick',
  // The ad display queue, which stays empty
  'addAdQueue',
  'rmvAdQueue',
  'rmvAllAdQueue',
  'resumeAdQueue',
  'startCheckAdQ',
  'checkAdQueue',
  'checkMutex',
  'getAdQueueObj',
  // Cross-promotion
  'hideMoreGameSpot',
  'hideMoreGameBanner',
  'hideMoreGameBox',
  'hideMoreGameSide',
  'hideMoreGameIcon',
  'hideBoxBanner',
  'showRecomBox',
  'showRecomSide',
  'showAutoRecomPage',
  'hideRecomBanner',
  'hideRecomSpot',
  'hideRecomBox',
  'hideRecomSide',
  'hideRecomIcon',
  'setMoreGameIcons',
  // Entries of mini-game hosts
  'showForum',
  'closeForum',
  'addLuPingBtn',
  'showShareVideo',
  'showSliderBarPage',
  'setSliderBarConfig',
  'jumpSliderBar',
  'wxReportScene',
  'saveImageToPhotosAlbum',
  // Old members that games may still call
  'addTestMenu',
  'setBtnDelay',
  'showLaunchReward',
] as const;

const ANSWER_FALSE = [
  'showSysBanner',
  'showCustom',
  'showCustomWx',
  'showCustomIconWx',
  'showCustomRecom',
  'showNativeModel',
  'showNativeCustom',
  'showAutoVideo',
  'isInAdQueue',
  'canShowNative',
  'nextMgBoxType',
  'isSliderBarLaunch',
  'canJumpSliderBar',
] as const;

const ANSWER_TRUE = [
  'hasShowType',
  'needLoadNative',
  'isInScene',
  'showRecomBanner',
  'showRecomSpot',
  'showRecomPage',
  'showRecomIcon',
] as const;

const PROMISE_FALSE = [
  'showMoreGameSpot',
  'showMoreGameBtn',
  'showMoreGameIcon',
  'showMoreGameBanner',
  'showMoreGameSide',
  'showBoxBanner',
  'checkSliderBarIsAvaliable',
] as const;

const PROMISE_NOTHING = [
  'showAdGridChest',
  'addClearDataBtn',
  'showShortcutLaunchReward',
  'showGameCenterLaunchReward',
  'initSdkForceMoveToNative',
] as const;

export const otherHostMembers = {
  ...all(SHOW_NOTHING, (): undefined => undefined),
  ...all(ANSWER_FALSE, () => false),
  ...all(ANSWER_TRUE, () => true),
  ...all(PROMISE_FALSE, async () => false),
  ...all(PROMISE_NOTHING, async (): Promise<void> => {}),
  ...all(['getScreenPos', 'getLocalPos'], () => ({})),
  ...all(['getScreenshot'], () => null),

  /** Looks for the native ads' button. */
  setAdBtnImgCustom(pictures: unknown[] = []): void {
    facade.AdBtnImgCustom = pictures;
  },

  /** Where the player left the side bar of other games. */
  setSideCache(y: number, isRight: boolean): void {
    SdkCache.setItem(SdkCache.MG_SIDE_CACHE, [y + (facade.sdkRoot?.height ?? 0) / 2, isRight]);
  },

  /** Start-up scenes that one host wants to hear of. */
  reportScene: all(['load', 'home', 'start'], (): undefined => undefined),

  /** The side bar belongs to hosts that have one: its holder disappears. */
  async showSliderBarBtn(parent: { visible: boolean }, _hasReward?: boolean): Promise<void> {
    parent.visible = false;
  },
};

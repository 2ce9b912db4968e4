import { ticker } from '#engine';
import { SpotMoment, VideoAdState } from '../constants';
import { SdkNativeUtils } from '../core/SdkNativeUtils';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';
import { callBridge } from '../platform/bridge';
import { SdkConfig } from './SdkConfig';
import { SdkNativeAD } from './SdkNativeAD';
import { SdkUser } from './SdkUser';

type Seconds = number | string | undefined;
const milliseconds = (seconds: Seconds): number => Math.max(0, Number(seconds) || 0) * 1000;

/** A rewarded video that the phone doesn't take over keeps the player waiting no longer than this. */
export const VIDEO_PATIENCE_MS = 8000;
/** No video is longer. One whose end is never told must not keep the game for good. */
const LONGEST_VIDEO_MS = 120_000;

/** What a host is called inside interstitial tokens. Hosts without an entry use the tokens as they stand. */
const TOKEN_CODES: Record<string, string> = {
  oppo: 'oppo',
  vivo: 'vivo',
  kuaishou: 'ks',
  huawei: 'hw',
  xiaomi: 'mi',
  alipay: 'al',
  tt: 'tt',
  wx: 'wx',
};

/** Every ad request passes here on its way to the host. */
export class SdkAD {
  static readonly ptName = TOKEN_CODES;
  /** Draws native interstitials. */
  static Native: typeof SdkNativeAD | undefined;
  /** Lifts the block layer when the host never takes a video over. */
  static _videoAdTimeOut: ReturnType<typeof setTimeout> | undefined;
  /** Gives the game back when the host has taken a video over and never reports its end. */
  private static rescueTimeOut: ReturnType<typeof setTimeout> | undefined;
  static autoSpotTimerCallBack: (() => void) | null = null;
  static _spotCount = 0;
  static _autoSpotCount = 0;

  static init(): void {
    SdkAD.Native = SdkNativeAD;
  }

  static showBanner(): unknown {
    return facade.sdk?.showBanner();
  }

  static hideBanner(): unknown {
    return facade.sdk?.hideBanner();
  }

  static hideSpot(): void {
    facade.sdk?.hideSpot();
  }

  // Interstitials

  static showSpot(type: number): void {
    if (SdkNativeUtils.isNative) SdkNativeUtils.showSpot(type);
    else if (facade.isWebsub) SdkAD.showWebSubSpot(type);
    else if (type === SpotMoment.other) SdkAD.showSpotByOther();
    else if (type === SpotMoment.begin) SdkAD.showSpotByBegin();
    else if (type === SpotMoment.pause) SdkAD.showSpotByPause();
    else if (type === SpotMoment.result) SdkAD.showSpotByFinish();
  }

  /** In the web view the phone shows the interstitial itself and tells nothing back. */
  static showWebSubSpot(type: number): void {
    if (type === SpotMoment.result) {
      facade.logInfo('h5-结束插屏');
      if (facade.h5BridgeLoaded) callBridge('showResultSpot');
    } else if (type === SpotMoment.other || type === SpotMoment.begin || type === SpotMoment.pause) {
      facade.logInfo('h5-暂停插屏');
      if (facade.h5BridgeLoaded) callBridge('showPauseSpot');
    }
  }

  static showSpotByOther(): void {
    if (facade.isShenhe() || !facade.isStrengthen()) return;
    if (!facade.otherspot) {
      facade.logInfo('showSpotByOther 插屏關閉');
      return;
    }
    facade.logInfo('插屏 其他');
    SdkAD.addSpotCarouselNum();
  }

  static showSpotByBegin(): void {
    SdkAD.addSpotCarouselNum();
  }

  static showSpotByPause(): void {
    if (SdkConfig.isSpotInterval(SpotMoment.pause)) {
      facade.logInfo('暂停插屏间隔中');
      return;
    }
    facade.logInfo('插屏 暂停 ');
    SdkAD.addSpotCarouselNum();
  }

  static showSpotByFinish(): void {
    if (SdkConfig.isSpotInterval(SpotMoment.result)) {
      facade.logInfo('结算插屏间隔中');
      return;
    }
    facade.logInfo('插屏 结算 ');
    SdkAD.addSpotCarouselNum();
    setTimeout(async () => {
      await facade.installShortcut();
      await facade.installCommonUse();
    }, 1000);
  }

  /** One request shows one interstitial, or several in a row when strengthened. */
  static addSpotCarouselNum(): void {
    const show = (token: string): void => {
      facade.logInfo('spt', token);
      SdkAD.showSpotCarousel(token);
    };
    setTimeout(() => {
      const { addTempSpotNum, typeDelTime } = facade.opSpotNew;
      const count = Number(addTempSpotNum) || 0;
      if (count <= 0 || !facade.isStrengthen()) return show(SdkAD.getSpotType());
      for (let i = 0; i < count; i++) setTimeout(show, i * milliseconds(typeDelTime), SdkAD.getSpotType());
    }, milliseconds(facade.opSpotNew.delTime));
  }

  /** A token is the host's code, then the kind of interstitial. */
  static async showSpotCarousel(token: string): Promise<void> {
    const shown = await SdkAD.startSpot(token.replace(TOKEN_CODES[facade.getPtName()] ?? '', ''));
    if (shown) facade.lastSpotTime = Date.now();
  }

  private static async startSpot(kind: string): Promise<boolean | undefined> {
    if (kind === '') return SdkAD.showSysSpot();
    if (kind === 'tnat') return SdkAD.showTemplateSpot();
    if (kind === 'nat') return SdkAD.showNativeSpot();
    if (kind === '9') return facade.showMoreGameSpot();
    if (kind === 'v' && !SdkAD.isVideoPending)
      return new Promise((done) => SdkAD.showVideo(() => done(true)));
    return false;
  }

  static async showSysSpot(): Promise<boolean | undefined> {
    return facade.sdk?.showSysSpot();
  }

  static async showTemplateSpot(): Promise<boolean | undefined> {
    return facade.sdk?.showTemplateSpot();
  }

  static async showNativeSpot(): Promise<boolean | undefined> {
    return facade.sdk?.showNativeSpot();
  }

  static getSpotType(): string {
    return SdkAD.getCycleParam(facade.spots, SdkAD._spotCount++);
  }

  static getAutoSpotType(): string {
    return SdkAD.getCycleParam(facade.autoSpots, SdkAD._autoSpotCount++);
  }

  static getCycleParam(list: string[] | undefined, count: number): string {
    return list?.length ? list[count % list.length] : '';
  }

  // Rewarded videos

  /** While this holds the SDK starts no video by itself: a new request would take the pending one's reward. */
  static get isVideoPending(): boolean {
    return facade.sdk?.isVideoPending ?? false;
  }

  /**
   * Asks the host for a rewarded video. Until the outcome comes, nothing under the block layer can be touched; a host
   * that doesn't take the request over loses the layer after a while, but its outcome still counts, however late.
   */
  static showVideo(callback?: (state: VideoAdState) => void, isAuto = false): void {
    if (!isAuto) SdkAD.clearAutoSpotTimer();
    facade.showBlockNode();
    clearTimeout(SdkAD.rescueTimeOut);
    SdkAD._videoAdTimeOut = setTimeout(hideBlock, VIDEO_PATIENCE_MS);
    facade.sdk?.showVideo((state) => {
      // Else the next one has been asked for in this very moment.
      if (!SdkAD.isVideoPending) {
        clearTimeout(SdkAD._videoAdTimeOut);
        clearTimeout(SdkAD.rescueTimeOut);
        hideBlock();
      }
      if (state === VideoAdState.complete) SdkUser.addVideoCount();
      if (!isAuto) SdkAD.startAutoSpotTimer();
      callback?.(state);
    });
  }

  /** The host plays the video: from now on its outcome lifts the block layer. */
  static videoTakenOver(): void {
    clearTimeout(SdkAD._videoAdTimeOut);
    clearTimeout(SdkAD.rescueTimeOut);
    if (!SdkAD.isVideoPending) return;
    SdkAD.rescueTimeOut = setTimeout(() => {
      hideBlock();
      // The host stopped the game's time for the video.
      ticker.resume();
    }, LONGEST_VIDEO_MS);
  }

  // Automatic interstitials

  static startAutoSpotTimer(): void {
    const seconds = Number(facade.opSpotNew.autoShowTime);
    if (!(seconds > 0)) return;
    SdkAD.clearAutoSpotTimer();
    SdkAD.autoSpotTimerCallBack = SdkAD.autoShowSpot;
    SdkUtils.scheduleOnce(SdkAD.autoShowSpot, seconds);
  }

  static clearAutoSpotTimer(): void {
    SdkUtils.unschedule(SdkAD.autoSpotTimerCallBack);
    SdkAD.autoSpotTimerCallBack = null;
  }

  static autoShowSpot(): void {
    SdkAD.autoSpotTimerCallBack = null;
    if (!facade.isStrengthen()) return;
    const { autoShowTime } = facade.opSpotNew;
    facade.logInfo(facade.opSpotNew);
    if (Number(autoShowTime) === -1) return;
    SdkAD.hideSpot();
    const token = SdkAD.getAutoSpotType();
    facade.logInfo('=========autoShowSpot autoShowTime:', autoShowTime, token);
    SdkAD.showSpotCarousel(token);
    // The end of a video, this one or the one that was pending, starts the next round.
    if (token !== 'v') SdkAD.startAutoSpotTimer();
  }
}

function hideBlock(): void {
  if (facade._block) facade._block.visible = false;
}

/*
 * Answers the calls of a mini-game host without doing what they ask. Calls that need no answer are
 * filled in on the prototype at the end of the module; the others return a fixed value or report
 * at once through their callback. Advertisement requests go through slots kept by kind: showAds
 * registers the callbacks in a slot, then a video or interstitial is closed straight away without
 * a reward. Pausing is real, as it can stop the engine's ticker.
 */
import { ticker } from '#engine';
import { AdKind } from './AdKind';
import { AdSlotData } from './AdSlotData';
import { PlatformKind } from './kinds';
import { PlatformAdConfig } from './PlatformAdConfig';

/** What other hosts do something about, and the app nothing. */
const SILENT = [
  'init',
  'share',
  'playVibrative',
  'reportAnalytics',
  'startRecord',
  'shareRecordVideo',
  'stopRecording',
  'reportMonitor',
  'reportMonitorEx',
  'reportAdClick',
  'reportAdShow',
  'installShortcut',
  'showGamePortal',
  'enterGameScene',
  'exitGameScene',
  'createNative_OPPO',
  'setKeepScreenOn',
  'showVivoCustomAd',
  'hideVivoCustomAd',
  'startLevel',
  'endLevel',
  'initAds',
  'createVideoAds',
  'preloadVedioAds',
  'createInstalAds',
  'preloadInstalAds',
  'showBanner',
  'hideBanner',
  'showBannergw',
  'hideBannergw',
  'beginMistake',
  'endMistake',
  'hide_banner',
  'bannerMoveBy',
  'bannerMoveTo',
  'showAppBoxAd',
  'hideBlockAd',
  'destroyBlockAd',
  'showCustomAd',
  'hideCustomAd',
  'hide_CustomAd',
  'hideBoxPortal',
  'destroyBoxPortal',
  'showBoxBanner',
  'hideBoxBanner',
  'destroyBoxBanner',
] as const;

/** The salon's own way to a mini-game host. The app is none: everything is there, and no advertisement rewards. */
export interface StubPlatform extends Record<(typeof SILENT)[number], (...details: unknown[]) => void> {}

// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the silent calls are put on the prototype below
export class StubPlatform {
  /**
   * A kind has no entry until it is first asked for; after that its list holds at least one slot.
   */
  private readonly _adsList = new Map<AdKind, AdSlotData[]>();
  readonly version = '1.0';
  /** The host's configuration; the app has none. */
  cfg: unknown = null;
  openId = '';
  bannerhided = true;
  private _isUseGW = false;
  private _isPauseGame = false;

  get ver(): string {
    return this.version;
  }

  get userId(): string {
    return this.openId;
  }
  setUserId(id: string): void {
    this.openId = id;
  }

  getappId(): string {
    return PlatformAdConfig[PlatformKind.WX].appId;
  }

  get isUseGW(): boolean {
    return this._isUseGW;
  }
  setUseGW(): void {
    this._isUseGW = true;
  }

  /** Tells of each part, then of the end, all at once. */
  loadSubpackage(names: readonly string[], onDone?: () => void, onProgress?: (index: number) => void): void {
    // Progress carries the position, not the name: three names report 0, 1 and 2 before the end.
    // An empty list goes straight to onDone.
    for (const index of names.keys()) onProgress?.(index);
    onDone?.();
  }

  getLaunchOptionsSync(): object {
    return {};
  }
  getSystemInfoSync(): object {
    return {};
  }
  getRightMenuRectInfo(): Record<'width' | 'height' | 'top' | 'right' | 'bottom' | 'left', number> {
    return { width: 0, height: 0, top: 0, right: 0, bottom: 0, left: 0 };
  }
  getNativeData(): null {
    return null;
  }
  getCustomAdY(): number {
    return 0;
  }
  supportGamePortal(): boolean {
    return false;
  }
  showBlockAd(_show = true, _offset = 0): boolean {
    return false;
  }
  showBoxPortal(): boolean {
    return false;
  }

  /**
   * Reports completion although nothing was opened, so that a caller waiting for it goes on. The
   * callback runs before this call returns, as do those of the methods below.
   */
  navigateToMiniProgram(_target: unknown, _a?: unknown, _b?: unknown, onComplete?: () => void): void {
    onComplete?.();
  }
  showMoreGamesModal(
    _target: unknown,
    _a?: unknown,
    _b?: unknown,
    _c?: unknown,
    onResult?: (result: number) => void,
  ): void {
    onResult?.(2);
  }
  chooseVideo(onDone: (chosen: boolean) => void): void {
    onDone(false);
  }
  shareAppMessage(_title = '', _image = '', onDone?: (shared: boolean) => void): void {
    onDone?.(false);
  }
  getopenId(onDone: () => void): void {
    onDone();
  }

  /**
   * The first request for a kind makes one slot, so index 0 is there from then on. A higher index
   * is undefined until createAdsData has been called often enough for that kind.
   */
  getAdsData(kind: AdKind, index = 0): AdSlotData | undefined {
    if (!this._adsList.has(kind)) this.createAdsData(kind);
    return this._adsList.get(kind)![index];
  }

  createAdsData(kind: AdKind): AdSlotData {
    const slot = new AdSlotData(kind);
    // Appends in a new array, so earlier slots keep their index.
    this._adsList.set(kind, [...(this._adsList.get(kind) ?? []), slot]);
    return slot;
  }

  showVideo(slot: AdSlotData): void {
    slot.close(false);
  }
  showInstal(slot: AdSlotData): void {
    slot.close(false);
  }

  /**
   * No caller is passed to setAds, so the callbacks run with `this` undefined. For a video or
   * interstitial onClose has been called with false by the time this returns, and onShow is not
   * called.
   */
  showAds(kind: AdKind, ...[onShow, onClose, data]: Parameters<AdSlotData['setAds']>): void {
    const slot = this.getAdsData(kind)!;
    slot.setAds(onShow, onClose, data);
    // Must come before the dispatch: close sets the flag back to false within the same call, and
    // setting it afterwards would leave a finished video marked as showing.
    slot.isShow = true;
    if (kind === AdKind.VIDEO) this.showVideo(slot);
    else if (kind === AdKind.INTERSTITIAL) this.showInstal(slot);
    else if (kind === AdKind.GAME_PORTAL) this.showGamePortal(slot);
  }

  get isPauseGame(): boolean {
    return this._isPauseGame;
  }

  /**
   * Pauses are not counted: after two of them a single resumeGame is enough. Nothing remembers
   * whether the ticker was stopped, so a caller that passes false here should pass false to
   * resumeGame as well.
   */
  pauseGame(stopTimers = true): void {
    console.log('暂停游戏');
    if (this._isPauseGame) return;
    this._isPauseGame = true;
    if (stopTimers) ticker.pause();
  }

  resumeGame(startTimers = true): void {
    console.log('恢复游戏');
    if (!this._isPauseGame) return;
    this._isPauseGame = false;
    if (startTimers) ticker.resume();
  }
}

// Supplies the bodies that the merged interface promises. This runs once as the module loads and
// would overwrite a class method of the same name, so a call that gets a real body must leave the
// list.
for (const name of SILENT) StubPlatform.prototype[name] = () => {};

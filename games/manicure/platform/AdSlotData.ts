/*
 * Holds the state of one advertisement slot and hands its outcome to whoever asked for it. setAds
 * stores two callbacks and the `this` they run on; show and close each take their own callback out
 * of its field before calling it, so a repeated report finds nothing left to call.
 */
import { AdKind } from './AdKind';
import { AdScreen } from './kinds';

type AdCall = (this: unknown, outcome: boolean, info?: unknown) => void;

/** One place for an advertisement, and who is told of it. */
export class AdSlotData {
  caller: unknown;
  _cbShow: AdCall | null = null;
  _cbClose: AdCall | null = null;
  isShow = false;
  isbannerSee = false;
  bannerMistake = false;
  bannerCompleteDisplayCount = 0;
  bannerShowCount = 0;
  bannerExposureTime = 0;
  data: unknown;
  /** The host's own object, when it makes one. */
  adInstance: { destroy?(): void } | null = null;
  isLoaded = false;
  isLoading = false;
  adData: unknown;
  adsId = '';
  adsIndex = AdScreen.SCREEN_NONE;
  neespreLoad = true;
  loadCount = 0;
  nativeShowed = false;
  style = { width: 600, height: 100, realWidth: 600, realHeight: 100, top: 0, left: 0 };

  constructor(public adType = AdKind.NONE) {}

  /**
   * Both callbacks are replaced together, and one that is left out becomes null, so no callback of
   * an earlier request can answer for this one.
   */
  setAds(onShow?: AdCall, onClose?: AdCall, data?: unknown, caller?: unknown): void {
    this._cbShow = onShow ?? null;
    this._cbClose = onClose ?? null;
    this.data = data;
    this.caller = caller;
  }

  setAdsData(content: unknown): void {
    this.adData = content;
  }

  /** It is on the screen, or it could not be shown; then nobody waits for its end any more. */
  show(shown: boolean, info?: unknown): void {
    const told = this._cbShow;
    // With no callback waiting, isShow and isLoaded keep their values.
    if (!told) return;
    this._cbShow = null;
    told.call(this.caller, shown, info);
    this.isShow = shown;
    if (shown) return;
    this._cbClose = null;
    this.isLoaded = false;
  }

  close(rewarded: boolean, info?: unknown): void {
    this.isShow = false;
    const told = this._cbClose;
    if (!told) return;
    this._cbClose = null;
    told.call(this.caller, rewarded, info);
    // The callback has already run and still saw the old value. A close that nobody waits for
    // changes isShow alone.
    this.isLoaded = false;
  }

  setShowCall(call: AdCall): void {
    this._cbShow = call;
  }
  setCloseCall(call: AdCall): void {
    this._cbClose = call;
  }

  adsLoad(loaded: boolean): void {
    this.isLoaded = loaded;
  }

  /**
   * A host object without a destroy method stays in its field and gives false; after a success a
   * second call gives false too.
   */
  destroyAdsIns(): boolean {
    if (!this.adInstance?.destroy) return false;
    this.adInstance.destroy();
    this.adInstance = null;
    return true;
  }
}

import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';
import type { Answer, HostAd } from '../platform/miniGames/hostCalls';
import * as habits from './hostHabits';
import { LoadState, SlotAd } from './SlotAd';

const LOAD_PATIENCE_MS = 3000;
/** Seconds of rest after a failed banner: in effect until somebody asks for it again. */
const LONG_REST = 999;
/** Kinds of slots that differ from the others, by the number that their makers give them. */
const SlotType = { showsOnce: 2, needsNoLoading: 3 } as const;

type Timer = ReturnType<typeof setTimeout> | undefined;
type Tunable = 'type' | 'first' | 'refresh' | 'space' | 'loop' | 'preload' | 'loadCall' | 'errorCall';
type AdvertOptions = Pick<AdvertFrame, 'name'> & Partial<Pick<AdvertFrame, Tunable>>;

export interface ShowOptions {
  /** For the host: where the ad goes. */
  param?: object;
  close?: (result?: Answer) => void;
}

/**
 * A place for one kind of host ad. It has the ad made, loaded, shown and shown again, and rests after errors, so that who
 * uses it only says `show` and `hide`. The display queue decides whose turn it is.
 *
 * show → load → on the screen, refreshed now and then → closed or failed → rest → the next ad, loaded ahead if wanted
 */
export class AdvertFrame {
  /**
   * Also the ad's kind in reports. These have rules of their own: "native", "spot", "banner", "video", "box_banner",
   * "box_portal", "box_drawer", and all that contain "custom".
   */
  name: string;
  /** `SlotType`, or nothing for an ordinary slot. */
  type?: number;
  /** Seconds before the first showing, between refreshes, and of rest after each showing. */
  first = 0;
  refresh = 0;
  space = 0;
  /** A refresh shows the same ad again instead of a new one. */
  loop = false;
  /** The next ad is loaded ahead. */
  preload = false;
  loadCall?: (result?: Answer) => void;
  errorCall?: (isShow: boolean, error?: Answer) => void;

  _enable: boolean;
  _isDelay = false;
  _isShow = false;
  _isSpace = false;
  _showOpt?: ShowOptions;
  _curAd: SlotAd | null = null;
  private _timeShow: Timer;
  private _timeSpace: Timer;
  private _timeCreate: Timer;
  private readonly param: Record<string, unknown>;

  constructor(
    private readonly factory: (param: object) => HostAd | null | undefined,
    readonly id: string,
    options: AdvertOptions,
  ) {
    this.name = options.name;
    Object.assign(this, options);
    if (this.type === SlotType.showsOnce) this.loop = false;
    if (this.type === SlotType.needsNoLoading) this.preload = false;
    this._enable = !!id;
    this.param = { adUnitId: id, posId: id };
    if (!this._enable || !(this.first > 0)) return;
    this._isDelay = true;
    setTimeout(() => {
      this._isDelay = false;
      if (this._isShow) this.onShow();
    }, this.first * 1000);
  }

  get curAd(): HostAd | null {
    return this._curAd?.host ?? null;
  }
  get isShow(): boolean {
    return this._isShow || this.isNative;
  }
  get isValid(): boolean {
    const isReady = this.type === SlotType.needsNoLoading || this._curAd?.loadState === LoadState.loaded;
    return this._enable && !this._isDelay && isReady;
  }
  /** May it be shown now? One that rests leaves the queue. */
  get enable(): boolean {
    if (!this._isSpace) return this._enable;
    this.logInfo('正在间隔中');
    facade.rmvAdQueue(this);
    return false;
  }
  private get isNative(): boolean {
    return this.name === 'native';
  }

  // What others ask for

  show(options: ShowOptions = {}): void {
    if (!this.enable) return;
    this._showOpt = options;
    if (habits.staysReady(this.name)) {
      this._isShow = false;
      if (this._curAd) this._curAd.loadState = LoadState.loaded;
      this.checkSpace();
    }
    this.logInfo('调用展示', this._isShow);
    if (!this._isShow) {
      this._isShow = true;
      if (!this._isDelay) this.onShow();
      return;
    }
    this._curAd?.place(options.param);
    if (this.name === 'spot' && this._curAd?.loadState !== LoadState.loading) this._isShow = false;
  }

  /** `isClosed`: the host has taken the ad off already. */
  hide(isClosed = false): void {
    clearTimeout(this._timeShow);
    if (!this._isShow) return;
    this._isShow = false;
    this.checkSpace();
    this.logInfo('触发隐藏');
    const ad = this._curAd;
    if (!ad) return;
    const { loadState: before } = ad;
    if (this._enable && !this.loop) {
      this.close(before === LoadState.none ? 3 : 0);
      return;
    }
    this.logInfo('隐藏检测 ', ad.isUp, this.type, before);
    ad.loadState = LoadState.none;
    ad.isUp = false;
    if (isClosed) this.logInfo('已关闭，不再隐藏');
    else {
      ad.hide();
      this.logInfo('隐藏成功');
    }
    if (before === LoadState.none) this.reload(3);
    else if (before === LoadState.loaded && this.type !== SlotType.needsNoLoading) {
      this.logInfo('触发重新加载');
      this.loadAd(ad);
    }
  }

  /** Stops the timer that would show the ad again. */
  cancelReshow(): void {
    clearTimeout(this._timeShow);
  }

  /** Gives the ad up; another is made after a while. */
  close(delay = 0.1): void {
    const ad = this._curAd;
    if (!ad) return;
    this.logInfo('销毁');
    this._curAd = null;
    this._isShow = false;
    ad.destroy();
    this.checkSpace();
    this.reload(delay);
  }

  reload(delay: number): void {
    if (!this._enable) return;
    clearTimeout(this._timeCreate);
    this._timeCreate = setTimeout(() => this.preCreate(), delay * 1000);
  }

  /** Has the next ad ready, if the slot works ahead. */
  preCreate(): void {
    if (!this.preload || !this._enable) return;
    this.logInfo('预加载');
    this._isShow = false;
    this._curAd = this.create();
    if (this._curAd && !habits.loadsItself(this.name)) this.loadAd(this._curAd);
  }

  /** Only whether there are options counts, not what they say. */
  checkOptChange(options?: ShowOptions): boolean {
    return !!options !== !!this._showOpt;
  }

  logInfo(first: unknown, ...more: unknown[]): void {
    facade.logInfo(`${this.name}广告${first}`, ...more);
  }

  // Its life with the host

  private create(options?: ShowOptions): SlotAd | null {
    if (!this.id) {
      options?.close?.();
      return null;
    }
    SdkUtils.copyTo(this.param, options?.param ?? {});
    const made = this.factory(this.param);
    clearTimeout(this._timeCreate);
    if (!made) {
      this._enable = false;
      this._isShow = false;
      options?.close?.();
      return null;
    }
    const ad = new SlotAd(made);
    const { errorCall } = this;
    const close = (result?: Answer): void => this.onClose(result);
    ad.listen({
      load: (result) => this.onLoad(result),
      close,
      error: (reason) => this.onError(reason, errorCall),
      ...(habits.closesByHiding(this.name) && { hide: close }),
    });
    this.logInfo('创建');
    return ad;
  }

  private onShow(): void {
    this.logInfo('开始展示');
    if (this._curAd) this._curAd.place(this._showOpt?.param);
    else this._curAd = this.create(this._showOpt);
    const ad = this._curAd;
    if (!ad) {
      this._isShow = false;
      return;
    }
    this.logInfo('加载状态', ad.loadState);
    // One that is still loading is shown by its load event.
    if (ad.loadState === LoadState.loading) return;
    ad.isUp = false;
    if (ad.loadState === LoadState.loaded || this.type === SlotType.needsNoLoading) this.showAd(ad);
    else this.loadAd(ad);
    if (!habits.refreshesItself(this.name)) this.laterShow();
  }

  private async loadAd(ad: SlotAd): Promise<void> {
    ad.loadState = LoadState.loading;
    const patience = setTimeout(() => {
      if (this._curAd !== ad) return;
      this.logInfo('加载超时');
      facade.rmvAdQueue(this);
      this.close();
    }, LOAD_PATIENCE_MS);
    try {
      const loading = ad.host.load();
      // Without an answer the host tells by the load event.
      if (!loading || this.name === 'spot') {
        this.logInfo('内置加载');
        clearTimeout(patience);
        await loading; // only for its refusal
        return;
      }
      const result = await loading;
      this.logInfo('Promise加载成功');
      if (habits.answersInsteadOfEvent(this.name)) this.onLoad(result);
    } catch (error) {
      this.onRefusal(ad, error);
    } finally {
      clearTimeout(patience);
    }
  }

  private onLoad(result?: Answer): void {
    const ad = this._curAd;
    if (!ad) return;
    if (!this.isNative) facade.adTrackPust('request', this.name, this.id);
    this.logInfo('加载触发');
    if (this.type === SlotType.needsNoLoading) {
      ad.isUp = true;
      if (this._isShow) return;
      ad.hide();
      this.logInfo('不需要显示');
      return;
    }
    if (!this.isNative && ad.loadState === LoadState.loaded) return;
    ad.loadState = LoadState.loaded;
    this.loadCall?.(result);
    if (ad.isUp !== this._isShow) {
      ad.isUp = this._isShow;
      if (ad.isUp) this.showAd(ad);
      else ad.hide();
    }
    this.logInfo('加载状态为可用');
    if (this.isNative && !facade.isPure) this.laterShow();
  }

  private async showAd(ad: SlotAd): Promise<void> {
    // A template may only be seen while it is in the queue.
    const isUnwanted = (): boolean => habits.isTemplate(this.name) && !facade.isInAdQueue(this);
    if (isUnwanted()) {
      this.logInfo('不在队列里，取消展示');
      this._isShow = false;
      return;
    }
    try {
      const showing = ad.host.show();
      if (this.name === 'box_drawer') facade.adTrackPust('request', this.name, this.id);
      if (showing) {
        await showing;
        if (isUnwanted()) {
          ad.hide();
          this.logInfo('Promise展示但不在队列里,隐藏');
          return;
        }
      }
      if (!this.isNative) facade.adTrackPust('show', this.name, this.id);
      this.logInfo(showing ? 'Promise展示' : '展示', Date.now());
      if (showing && habits.needsNudge(this.name)) setTimeout(() => ad.nudge(), 100);
    } catch (error) {
      this.onRefusal(ad, error);
    }
  }

  private onRefusal(ad: SlotAd, error: Answer): void {
    this.logInfo('Promise展示错误', error);
    if (this._curAd === ad) this.onError(error, this.errorCall);
    this._isShow = false;
  }

  private onClose(result?: Answer): void {
    this.logInfo('关闭', result);
    clearTimeout(this._timeShow);
    if (habits.leadsToPortal(this.name)) {
      if (this.name === 'box_portal') this._isShow = false;
      setTimeout(() => facade._adBPortal?.show(), 1000);
    }
    this.leaveScreen();
    this._showOpt?.close?.(result);
    facade.rmvAdQueue(this);
    this.goOn(false);
  }

  private onError(error: Answer, errorCall: AdvertFrame['errorCall']): void {
    this.logInfo('报错', JSON.stringify(error));
    this.leaveScreen();
    facade.rmvAdQueue(this);
    if (this._curAd) this._curAd.loadState = LoadState.none;
    errorCall?.(this.isShow, error ?? {});
    if (facade.sdk?.errCodes?.includes(error?.errCode ?? error?.code)) this._enable = false;
    this.goOn(true);
  }

  private leaveScreen(): void {
    if (this._curAd) this._curAd.isUp = false;
    this._isShow = false;
  }

  // Showing again, and resting

  private goOn(hasFailed: boolean): void {
    this.checkSpace();
    const next = habits.afterEnd(this.name, hasFailed);
    if (next === 'hide') this.hide(!hasFailed);
    else if (next === 'rest') this.restBanner();
    else if (next !== 'refresh') this.close(next);
    else if (this._enable) this.laterShow();
  }

  private restBanner(): void {
    this.close(LONG_REST);
    clearTimeout(this._timeShow);
    this._timeShow = setTimeout(() => {
      this._isSpace = false;
      if (!this._isShow) return;
      this.logInfo('报错后刷新');
      facade.showBanner();
    }, habits.bannerRestMs());
  }

  private laterShow(): void {
    if (!(this.refresh > 0)) return;
    clearTimeout(this._timeShow);
    this._timeShow = setTimeout(() => {
      if (this.isNative) {
        const isShort = facade.needLoadNative();
        this.logInfo('原生检测', isShort);
        if (!isShort) return this.laterShow();
      }
      this.reshow();
    }, this.refresh * 1000);
  }

  private reshow(): void {
    const ad = this._curAd;
    if (!ad || !(this.isNative || this._enable)) return;
    this.logInfo('自动刷新');
    if (this.loop) {
      if (habits.hidesToRefresh(this.name)) ad.hide();
      this._isSpace = false;
      this.onShow();
      return;
    }
    this.hide();
    this._isSpace = false;
    this.show(this._showOpt);
  }

  private checkSpace(): void {
    if (!(this.space > 0) || this._isSpace) return;
    this._isSpace = true;
    clearTimeout(this._timeSpace);
    this._timeSpace = setTimeout(() => {
      this._isSpace = false;
    }, this.space * 1000);
  }
}

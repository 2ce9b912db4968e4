import { PlatformFlags } from '../constants';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';
import { type AdEvents, type Answer, type HostAd, listen, unlisten } from '../platform/miniGames/hostCalls';
import { initAd } from './initAd';

const { wx, qq, tt, oppo, vivo, huawei } = PlatformFlags;

/** How far the host has come with an ad. */
const LoadState = { none: 0, loading: 1, loaded: 2 } as const;
const LOAD_PATIENCE_MS = 3000;

export interface AdvertOptions {
  /**
   * Also the ad's kind in reports. These have rules of their own: "native", "spot", "banner", "video", "box_banner",
   * "box_portal", "box_drawer", and all that contain "custom".
   */
  name: string;
  /** 2: no refresh. 3: shown without being loaded first. */
  type?: number;
  /** Seconds before the first showing, between refreshes, and of rest after each showing. */
  first?: number;
  refresh?: number;
  space?: number;
  /** A refresh shows the same ad again instead of a new one. */
  loop?: boolean;
  /** The next ad is loaded ahead. */
  preload?: boolean;
  loadCall?: (result?: Answer) => void;
  errorCall?: (isShow: boolean, error?: Answer) => void;
}

export interface ShowOptions {
  /** For the host: where the ad goes. */
  param?: object;
  close?: (result?: Answer) => void;
}

/** What the slot notes on the host's ad. */
interface SlotAd extends HostAd {
  hide: HostAd['show'];
  setParam: HostAd['show'];
}

type Timer = ReturnType<typeof setTimeout> | undefined;

/**
 * A place for one kind of host ad. It has the ad made, loaded, shown and shown again, and rests after errors, so that who
 * uses it only says `show` and `hide`. The display queue decides whose turn it is.
 */
export class AdvertFrame implements AdvertOptions {
  name = '';
  type?: number;
  first?: number;
  refresh?: number;
  space?: number;
  loop?: boolean;
  preload?: boolean;
  loadCall?: AdvertOptions['loadCall'];
  errorCall?: AdvertOptions['errorCall'];

  _enable: boolean;
  _isDelay = false;
  _isShow = false;
  _isSpace = false;
  _showOpt?: ShowOptions;
  _curAd: SlotAd | null = null;
  private loadState: number = LoadState.none;
  /** The host has it on the screen. */
  private isUp = false;
  private _timeShow: Timer;
  private _timeSpace: Timer;
  private _timeCreate: Timer;
  private events: AdEvents = {};
  private readonly param: Record<string, unknown>;

  constructor(
    private readonly factory: (param: object) => HostAd | null | undefined,
    readonly id: string,
    options: AdvertOptions,
  ) {
    if (options.type === 2) this.loop = false;
    if (options.type === 3) this.preload = false;
    this.name = options.name;
    SdkUtils.copyTo(this, options);
    this._enable = !!id;
    this.param = { adUnitId: id, posId: id };
    if (!this._enable || !((this.first ?? 0) > 0)) return;
    this._isDelay = true;
    setTimeout(
      () => {
        this._isDelay = false;
        if (this._isShow) this.onShow();
      },
      (this.first ?? 0) * 1000,
    );
  }

  get curAd(): HostAd | null {
    return this._curAd;
  }
  get isShow(): boolean {
    return this._isShow || this.isNative;
  }
  get isValid(): boolean {
    return (
      this._enable &&
      !this._isDelay &&
      (this.type === 3 || (!!this._curAd && this.loadState === LoadState.loaded))
    );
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
  private get isCustom(): boolean {
    return this.name.includes('custom');
  }

  // What others ask for

  show(options: ShowOptions = {}): void {
    if (!this.enable) return;
    this._showOpt = options;
    if (this.name === 'spot' && facade.isPlatform(wx)) {
      this._isShow = false;
      if (this._curAd) this.loadState = LoadState.loaded;
      this.checkSpace();
    }
    this.logInfo('调用展示', this._isShow);
    if (!this._isShow) {
      this._isShow = true;
      if (!this._isDelay) this.onShow();
      return;
    }
    this._curAd?.setParam(options.param);
    if (this.name === 'spot' && this.loadState !== LoadState.loading) this._isShow = false;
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
    const before = this.loadState;
    if (this._enable && !this.loop) {
      this.close(before === LoadState.none ? 3 : 0);
      return;
    }
    this.logInfo('隐藏检测 ', this.isUp, this.type, before);
    this.loadState = LoadState.none;
    this.isUp = false;
    if (isClosed) this.logInfo('已关闭，不再隐藏');
    else {
      ad.hide();
      this.logInfo('隐藏成功');
    }
    if (before === LoadState.none) this.reload(3);
    else if (before === LoadState.loaded && this.type !== 3) {
      this.logInfo('触发重新加载');
      this.loadAd(ad);
    }
  }

  /** Gives the ad up; another is made after a while. */
  close(delay = 0.1): void {
    const ad = this._curAd;
    if (!ad) return;
    this.logInfo('销毁');
    this._curAd = null;
    this._isShow = false;
    unlisten(ad, this.events);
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
    const ad = this.create();
    this._isShow = false;
    this._curAd = ad;
    const loadsItself = (this.name === 'video' && facade.isPlatform(vivo)) || this.type === 3;
    if (ad && !loadsItself) this.loadAd(ad);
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
    const ad = initAd(this.factory(this.param)) as SlotAd | null | undefined;
    clearTimeout(this._timeCreate);
    if (!ad) {
      this._enable = false;
      this._isShow = false;
      options?.close?.();
      return null;
    }
    this.loadState = LoadState.none;
    this.isUp = false;
    const { errorCall } = this;
    const close = (result?: Answer): void => this.onClose(result);
    const hides = this.name.startsWith('custom') && facade.isPlatform(wx);
    this.events = {
      load: (result) => this.onLoad(result),
      close,
      error: (reason) => this.onError(reason, errorCall),
      ...(hides && { hide: close }),
    };
    listen(ad, this.events);
    this.logInfo('创建');
    return ad;
  }

  private onShow(): void {
    this.logInfo('开始展示');
    if (this._curAd) this._curAd.setParam(this._showOpt?.param);
    else this._curAd = this.create(this._showOpt);
    const ad = this._curAd;
    if (!ad) {
      this._isShow = false;
      return;
    }
    this.logInfo('加载状态', this.loadState);
    // One that is still loading is shown by its load event.
    if (this.loadState === LoadState.loading) return;
    this.isUp = false;
    if (this.loadState === LoadState.loaded || this.type === 3) this.showAd(ad);
    else this.loadAd(ad);
    const refreshesItself = this.name === 'banner' && facade.isPlatform(huawei | vivo | oppo | tt);
    if (!refreshesItself) this.laterShow();
  }

  private async loadAd(ad: SlotAd): Promise<void> {
    this.loadState = LoadState.loading;
    const patience = setTimeout(() => {
      if (this._curAd !== ad) return;
      this.logInfo('加载超时');
      facade.rmvAdQueue(this);
      this.close();
    }, LOAD_PATIENCE_MS);
    try {
      const loading = ad.load();
      // Without an answer the host tells by the load event.
      if (!loading || this.name === 'spot') {
        clearTimeout(patience);
        this.logInfo('内置加载');
        return;
      }
      const result = await loading;
      this.logInfo('Promise加载成功');
      if (this.name === 'box_portal' && facade.isPlatform(qq)) this.onLoad(result);
    } catch (error) {
      this.logInfo('Promise展示错误', error);
      if (this._curAd === ad) this.onError(error, this.errorCall);
      this._isShow = false;
    }
    clearTimeout(patience);
  }

  private onLoad(result?: Answer): void {
    const ad = this._curAd;
    if (!ad) return;
    if (!this.isNative) facade.adTrackPust('request', this.name, this.id);
    this.logInfo('加载触发');
    if (this.type === 3) {
      this.isUp = true;
      if (this._isShow) return;
      ad.hide();
      this.logInfo('不需要显示');
      return;
    }
    if (!this.isNative && this.loadState === LoadState.loaded) return;
    this.loadState = LoadState.loaded;
    this.loadCall?.(result);
    if (this.isUp !== this._isShow) {
      this.isUp = this._isShow;
      if (this.isUp) this.showAd(ad);
      else ad.hide();
    }
    this.logInfo('加载状态为可用');
    if (this.isNative && !facade.isPure) this.laterShow();
  }

  private async showAd(ad: SlotAd): Promise<void> {
    if (this.isCustom && !facade.isInAdQueue(this)) {
      this.logInfo('不在队列里，取消展示');
      this._isShow = false;
      return;
    }
    try {
      const showing = ad.show();
      if (this.name === 'box_drawer') facade.adTrackPust('request', this.name, this.id);
      if (showing) {
        await showing;
        if (this.isCustom && !facade.isInAdQueue(this)) {
          ad.hide();
          this.logInfo('Promise展示但不在队列里,隐藏');
          return;
        }
      }
      if (!this.isNative) facade.adTrackPust('show', this.name, this.id);
      this.logInfo(showing ? 'Promise展示' : '展示', Date.now());
      if (showing && this.name === 'banner' && facade.isPlatform(tt)) setTimeout(() => nudge(ad), 100);
    } catch (error) {
      this.logInfo('Promise展示错误', error);
      if (this._curAd === ad) this.onError(error, this.errorCall);
      this._isShow = false;
    }
  }

  private onClose(result?: Answer): void {
    this.logInfo('关闭', result);
    clearTimeout(this._timeShow);
    if (facade.isPlatform(vivo) && (this.name === 'box_banner' || this.name === 'box_portal')) {
      if (this.name === 'box_portal') this._isShow = false;
      setTimeout(() => facade._adBPortal?.show(), 1000);
    }
    this.end(result);
  }

  private onError(error: Answer, errorCall: AdvertOptions['errorCall']): void {
    this.logInfo('报错', JSON.stringify(error));
    this.end(undefined, error ?? {}, errorCall);
  }

  private end(result?: Answer, error?: Answer, errorCall?: AdvertOptions['errorCall']): void {
    this.isUp = false;
    this._isShow = false;
    if (!error) this._showOpt?.close?.(result);
    facade.rmvAdQueue(this);
    if (error) {
      this.loadState = LoadState.none;
      errorCall?.(this.isShow, error);
      if (facade.sdk?.errCodes?.includes(error.errCode ?? error.code)) this._enable = false;
    }
    this.checkSpace();

    const isHostBanner = this.name === 'banner' && facade.isPlatform(oppo | vivo);
    if (this.isNative || (this.name === 'banner' && !isHostBanner)) {
      if (facade.isPlatform(huawei)) this.close();
      else if (this._enable) this.laterShow(this.refresh);
    } else if (error && this.name === 'banner') this.restBanner();
    else if (error && (this.isCustom || this.name === 'spot' || this.name === 'box_banner')) this.close(10);
    else if ((this.isCustom || this.name === 'spot') && facade.isPlatform(vivo | huawei)) this.close(5);
    else this.hide(!error);
  }

  /** After an error a banner is left alone for long, unless somebody asks for it again. */
  private restBanner(): void {
    this.close(999);
    clearTimeout(this._timeShow);
    this._timeShow = setTimeout(
      () => {
        this._isSpace = false;
        if (!this._isShow) return;
        this.logInfo('报错后刷新');
        facade.showBanner();
      },
      facade.isPlatform(oppo) ? 15_000 : 10_000,
    );
  }

  // Showing again, and resting

  private laterShow(seconds = this.refresh): void {
    if (!((seconds ?? 0) > 0)) return;
    clearTimeout(this._timeShow);
    this._timeShow = setTimeout(
      () => {
        if (this.isNative) {
          const isShort = facade.needLoadNative();
          this.logInfo('原生检测', isShort);
          if (!isShort) return this.laterShow();
        }
        this.reshow();
      },
      (seconds ?? 0) * 1000,
    );
  }

  private reshow(): void {
    const ad = this._curAd;
    if (!ad || !(this.isNative || this._enable)) return;
    this.logInfo('自动刷新');
    if (this.loop) {
      const hidesFirst = this.name === 'banner' || this.name.startsWith('custom');
      if (hidesFirst && facade.isPlatform(vivo)) ad.hide();
      this._isSpace = false;
      this.onShow();
      return;
    }
    this.hide();
    this._isSpace = false;
    this.show(this._showOpt);
  }

  private checkSpace(): void {
    const { space = 0 } = this;
    if (!(space > 0) || this._isSpace) return;
    this._isSpace = true;
    clearTimeout(this._timeSpace);
    this._timeSpace = setTimeout(() => {
      this._isSpace = false;
    }, space * 1000);
  }
}

/** Makes the host lay the banner out again. */
function nudge(ad: HostAd): void {
  ad.style.width += 1;
  ad.style.width -= 1;
}

/*
 * Answers the framework's calls to its host with what a browser page can do. Ads and toasts go to
 * the overlay screens, storage to the engine and sub-packages to the SDK; several other calls only
 * write a log line. `Init` starts a timer that ends a pretended login. Showing a rewarded video
 * returns before there is an outcome, which comes later through one of two callbacks.
 */
import { storage, timer } from '#engine';
import { PlatformT } from '#sdk';
import { UI_CommomToastMediator } from '../overlays/UI_CommomToastMediator';
import { UI_FakeBannerVMediator } from '../overlays/UI_FakeBannerVMediator';
import { UI_FakeInterstitalMediator } from '../overlays/UI_FakeInterstitalMediator';
import { UI_FakeRewardADMediator } from '../overlays/UI_FakeRewardADMediator';
import { DefaultDevice } from './DefaultDevice';
import { type CallBack, EPlatformType, type IPlatform } from './IPlatform';
import type { ShareInfo } from './ShareManager';
import { WebRecordManager } from './WebRecordManager';

const LOGIN_MS = 500;

/** A plain web page, as the app's web view is: nobody logs in, and ads are played by screens of our own. */
export class DefaultPlatform implements IPlatform {
  readonly platform = EPlatformType.Web;
  readonly safeArea = null;
  /**
   * Gets the adapter itself, because the recorder reads `platform` from it for its log lines.
   */
  readonly recordManager: WebRecordManager = new WebRecordManager(this);
  readonly device = new DefaultDevice();
  readonly systemInfo = null;
  readonly isSupportJumpOther = true;
  appId: string | null = null;
  /**
   * Stays logged out: the end of the pretended login calls the listener and changes nothing here.
   */
  loginState = { isLogin: false, code: null };
  onLoginEnd: CallBack = null;
  onResume = null;
  onPause = null;

  Init(): void {
    // The delay leaves the caller time to set `onLoginEnd` after `Init`. A listener set later than
    // that isn't called.
    timer.once(LOGIN_MS, this, this._FakeLoginEnd);
  }

  GetFromAppId(): string | null {
    return null;
  }

  // ---- Ads

  IsBannerAvaliable(): boolean {
    return false;
  }
  IsVideoAvaliable(): boolean {
    return true;
  }
  IsInterstitalAvaliable(): boolean {
    return false;
  }

  ShowBannerAd(): void {
    console.log('调用ShowBannerAd');
    UI_FakeBannerVMediator.instance.Show();
  }
  HideBannerAd(): void {
    console.log('调用HideBannerAd');
    UI_FakeBannerVMediator.instance.Hide();
  }

  ShowRewardVideoAd(onSuccess: CallBack, onSkipped: CallBack): void {
    console.log('调用ShowRewardVideoAd');
    UI_FakeRewardADMediator.instance.Show([onSuccess, onSkipped]);
  }
  /**
   * A package that can't be loaded resolves this to false as well, since the overlay then calls
   * `onSkipped`.
   */
  ShowRewardVideoAdAsync(): Promise<boolean> {
    return new Promise((end) =>
      this.ShowRewardVideoAd(
        () => end(true),
        () => end(false),
      ),
    );
  }

  ShowInterstitalAd(): void {
    console.log('调用ShowInterstitalAd');
    // Opened without a callback, so closing it tells nobody.
    UI_FakeInterstitalMediator.instance.Show();
  }

  // ---- Host services

  ShareAppMessage(obj: ShareInfo, onSuccess: CallBack): void {
    console.log('分享消息', obj);
    // Nothing is really shared, so success is reported at once, before this method returns.
    onSuccess?.();
  }

  LoadSubpackage(name: string, onSuccess: CallBack, onFailed: CallBack): void {
    // Both handlers belong to one `then`, so an error thrown by `onSuccess` doesn't also call
    // `onFailed`.
    PlatformT.LoadSubPKG(name).then(
      () => onSuccess?.(),
      () => onFailed?.(),
    );
  }

  RecordEvent(eventId: string, param: object | null = null): void {
    console.log('记录事件', eventId, param);
  }

  ShareVideoInfo(): void {
    console.log('网页', '暂未实现录屏功能');
  }

  /** A web page is always loaded in its newest version. */
  _CheckUpdate(): void {}

  ShowToast(str: string): void {
    UI_CommomToastMediator.instance.Show(str);
  }

  OpenGameBox(): void {
    console.error('当前平台', '网页', '暂不支持互推游戏盒子');
  }

  /**
   * Resolves false instead of rejecting, so callers need no special case for the web.
   */
  async NavigateToApp(appid: string): Promise<boolean> {
    console.error('当前平台', '网页', '暂不支持小程序跳转appid:', appid);
    return false;
  }

  createShortcut(): void {
    console.log('创建桌面图标');
  }

  GetStorage(key: string): string | null {
    return storage.get(key);
  }

  SetStorage(key: string, data: string): void {
    storage.set(key, data);
  }

  /**
   * Looks up the listener only now, so the one that was set last is called.
   */
  private _FakeLoginEnd(): void {
    this.onLoginEnd?.();
  }
}

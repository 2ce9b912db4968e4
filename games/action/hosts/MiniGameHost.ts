/*
 * Connects the game with the functions that a mini-game app puts on the global object. `Init`
 * looks that object up by `pageName`, keeps it as `host` and leaves it to the subclass's `begin`
 * which startup steps run, and in what order. From then on the app's show and hide callbacks
 * become game events and calls of `onResume` and `onPause`. Most other methods hand a request to
 * `host` and turn its answer into a callback, a promise or a field. They use `host` unchecked, so
 * `Init` must have found it first.
 */
import { stage } from '#engine';
import { type Answer, type HostFunctions, tell } from '#sdk';
import { DefaultDevice } from '../framework/platforms/DefaultDevice';
import { DefaultRecordManager } from '../framework/platforms/DefaultRecordManager';
import { type CallBack, EPlatformType, type LaunchOption } from '../framework/platforms/IPlatform';
import { type ShareInfo, ShareManager } from '../framework/platforms/ShareManager';
import { ZNPlatform } from '../framework/platforms/ZNPlatform';
import type { ZNPlatformData } from '../framework/platforms/ZNPlatformData';
import type { SafeArea } from '../framework/ui/FGuiEx';
import { Awaiters } from '../framework/utils/Awaiters';
import { UI_GameCenterMediator } from '../screens/offers/UI_GameCenterMediator';
import { ZNUI } from '../screens/offers/ZNUI';
import { EEventUI } from '../world/events/EEventUI';
import { MesManager } from '../world/events/MesManager';

const TOAST_MS = 2000;
/** What a shared film shows: its last minute. */
const FILM = { tick: 1, bgm: '', timeRange: [[0, 60_000]] };

/** Everything of an app with mini games but its ads: who plays, and what the app does for the game. Named as in WeChat. */
export abstract class MiniGameHost {
  readonly platform: EPlatformType = EPlatformType.WX;
  safeArea: SafeArea | null = null;
  recordManager: DefaultRecordManager = new DefaultRecordManager(this);
  device = new DefaultDevice();
  isSupportJumpOther = true;
  appId: string | null = null;
  loginState: { isLogin: boolean; code: string | null } = { isLogin: false, code: '' };
  loginCode: string | null = null;
  lauchOption?: LaunchOption;
  systemInfo: Answer = null;
  /**
   * Gets no result; whoever listens reads `loginState` to learn how it went.
   */
  onLoginEnd: CallBack = null;
  onResume: ((how: LaunchOption) => void) | null = null;
  onPause: ((why: unknown) => void) | null = null;
  platformData!: ZNPlatformData;
  /** Runs whenever the game is hidden, until it is shown again: set it before a jump to learn that the player left. */
  NavigateToAppSuccess: CallBack = null;
  /**
   * Unset until `Init` has found the app's object.
   */
  protected host!: HostFunctions;
  private filmButton?: HostFunctions;

  /** The name under which the app puts its functions on the page. */
  protected abstract readonly pageName: string;

  Init(platformData: ZNPlatformData): void {
    const host = (globalThis as unknown as Record<string, HostFunctions | undefined>)[this.pageName];
    // Outside the app nothing is started: `host` stays unset and `begin` doesn't run.
    if (!host) {
      console.error('平台初始化错误', this.name);
      return;
    }
    this.host = host;
    // Set before `begin`, so that the startup steps can already read it.
    this.platformData = platformData;
    this.begin();
    Object.assign(globalThis, { iplatform: this });
  }

  protected abstract begin(): void;

  protected get name(): string {
    return ZNPlatform.GetPlatformStr(this.platform);
  }

  // ---- Coming and going

  protected _InitLauchOption(): void {
    this.host.onShow((how: LaunchOption) => this._OnShow(how));
    this.host.onHide((why: unknown) => this._OnHide(why));
    // The launch is treated as the first show, so `lauchOption` is filled before any later return
    // to the game.
    this._OnShow(this.host.getLaunchOptionsSync());
  }

  protected _OnShow(how: LaunchOption): void {
    console.log(this.name, 'OnShow', how);
    MesManager.instance.eventUI(EEventUI.GameResume);
    this.lauchOption = how;
    this._CheckUpdate();
    // The player is back, so a later hide must not count as the jump that was waited for.
    this.NavigateToAppSuccess = null;
    // The handler is looked up only after the next frame. One that is set just after startup still
    // hears of the launch.
    void Awaiters.NextFrame().then(() => this.onResume?.(how));
  }

  protected _OnHide(why: unknown): void {
    console.log(this.name, 'OnHide', why);
    MesManager.instance.eventUI(EEventUI.GamePause);
    this.onPause?.(why);
    this.NavigateToAppSuccess?.();
  }

  GetFromAppId(): string | null {
    // An empty id counts as none, like a missing referrer.
    return this.lauchOption?.referrerInfo?.appId || null;
  }

  /** A newer game is offered as soon as the app has it. */
  _CheckUpdate(): void {
    // An app without an update manager skips the whole check.
    const updates = this.host.getUpdateManager?.();
    if (!updates) return;
    updates.onCheckForUpdate(({ hasUpdate }: Answer) => {
      if (hasUpdate) this.host.showToast({ title: '即将有更新请留意' });
    });
    updates.onUpdateReady(() =>
      this.host.showModal({
        title: '更新提示',
        content: '新版本已经准备好，是否立即使用？',
        success: ({ confirm }: Answer) => {
          if (confirm) updates.applyUpdate();
          else this.host.showToast({ icon: 'none', title: '小程序下一次「冷启动」时会使用新版本' });
        },
      }),
    );
    updates.onUpdateFailed(() => this.host.showToast({ title: '更新失败，下次启动继续...' }));
  }

  // ---- Who plays, and where

  protected _Login(): void {
    // Reset before asking, so an earlier login doesn't pass for this one while the answer is
    // awaited.
    this.loginState = { isLogin: false, code: '' };
    this.host.login({
      success: (answer: Answer) => this._OnLoginSuccess(answer),
      fail: (answer: Answer) => console.error(this.name, '登录失败', answer),
      complete: () => this.onLoginEnd?.(),
    });
  }

  protected _OnLoginSuccess({ code }: Answer): void {
    console.log(this.name, '登录成功');
    ZNUI.Toast('登录成功');
    this.loginCode = code;
    this.loginState = { isLogin: true, code };
  }

  protected _InitSystemInfo(): void {
    // A failure here doesn't stop the startup. `safeArea` then keeps its value, at first null, and
    // so does `systemInfo` if the call itself threw.
    try {
      this.systemInfo = this.host.getSystemInfoSync();
      this.safeArea = this.safeAreaOf(this.systemInfo);
    } catch (error) {
      console.error('获取设备信息失败,执行默认初始化', error);
    }
  }

  /** The host's `bottom` is the y of the area's lower edge; the screens want the inset. */
  protected safeAreaOf({ safeArea, screenHeight }: Answer): SafeArea | null {
    if (!safeArea) return null;
    const { top, bottom, width, height } = safeArea;
    // With a screen 800 high and a lower edge at 766 the inset is 34. If the screen's height is
    // unknown, the inset is 0.
    return { top, bottom: (screenHeight ?? bottom) - bottom, width, height };
  }

  // ---- Sharing

  protected _InitShareInfo(): void {
    tell(this.host, 'showShareMenu', { withShareTicket: true });
    // The share info is fetched when the player shares, not now, so it is the one current at that
    // moment.
    this.host.onShareAppMessage(() => MiniGameHost._WrapShareInfo(ShareManager.instance.GetShareInfo()));
  }

  /** As the app wants it. */
  static _WrapShareInfo({ shareTitle, shareImg, sharePath }: ShareInfo): Record<string, unknown> {
    // "page?a=1&b=2" gives "a=1" and "b=2", and below them { a: '1', b: '2' }. Without a question
    // mark there is no query, and the key is left out.
    const query = sharePath?.split('?')[1]?.split('&');
    return {
      ...(shareTitle && { title: shareTitle }),
      ...(shareImg && { imageUrl: shareImg }),
      ...(query && { query: Object.fromEntries(query.map((part) => part.split('=').slice(0, 2))) }),
    };
  }

  /** The app doesn't tell whether it came to it. */
  ShareAppMessage(shareInfo: ShareInfo, onSuccess: CallBack, _onFailed: CallBack): void {
    this.host.shareAppMessage(MiniGameHost._WrapShareInfo(shareInfo));
    // Success means only that the request was handed over; the failure callback is not used.
    onSuccess?.();
  }

  /** Shares the recorder's film; in stage units. */
  CreateShareVideoBtn(x: number, y: number, width: number, height: number): void {
    // Turns stage units into the app's: a screen 375 wide and a stage 750 wide give 0.5, so x 100
    // becomes 50. `_InitSystemInfo` must have succeeded before.
    const scale = this.systemInfo.screenWidth / stage.width;
    const style = { left: x * scale, top: y * scale, width: width * scale, height: height * scale };
    // One button is made and kept; `HideShareVideoBtn` only hides it, so it can be shown again.
    if (this.filmButton) this.filmButton.show();
    else this.filmButton = this.host.createGameRecorderShareButton({ style, share: { query: FILM } });
  }

  HideShareVideoBtn(): void {
    this.filmButton?.hide();
  }

  // ---- Services

  LoadSubpackage(
    name: string,
    onSuccess: CallBack,
    onFailed: CallBack,
    onProgress?: (fraction: number) => void,
  ): void {
    // Without this function there is nothing to wait for. It counts as success, so the caller goes
    // on as usual.
    if (!this.host.loadSubpackage) {
      console.log('无加载子包方法,跳过加载子包', name);
      onSuccess?.();
      return;
    }
    const task = this.host.loadSubpackage({
      name,
      success: () => onSuccess?.(),
      fail: () => {
        console.error('分包加载失败', name);
        onFailed?.();
      },
    });
    // Both forms of progress become a fraction: a percentage of 45 gives 0.45, and 30 loaded of
    // 120 gives 0.25. An app that returns no task, or one without progress, just reports none.
    task?.onProgressUpdate?.(({ progress, loaded, total }: Answer) =>
      onProgress?.(progress === undefined ? loaded / total : progress / 100),
    );
  }

  /** Goes to the statistics plug-in, which puts its function among the app's. */
  RecordEvent(eventId: string, param: object | null = null): void {
    if (!this.host.aldSendEvent) console.error('阿拉丁sdk尚未接入,请检查配置');
    else if (param) this.host.aldSendEvent(eventId, param);
    else this.host.aldSendEvent(eventId);
  }

  ShowToast(title: string): void {
    this.host.showToast({ title, duration: TOAST_MS });
  }

  OpenGameBox(_appIds: readonly string[] = []): void {
    console.error('当前平台', this.name, '暂不支持互推游戏盒子');
  }

  /** If it is refused, with `showGC` the player may choose from other games. */
  NavigateToApp(appId: string, path = '', extraData: object | null = null, showGC = false): Promise<boolean> {
    // Resolves with true or rejects with false. It never resolves with false, so a caller has to
    // catch a refusal.
    return new Promise((done, refuse) =>
      this.host.navigateToMiniProgram({
        appId,
        path,
        extraData,
        envVersion: '',
        success: () => done(true),
        fail: () => {
          console.log('小游戏跳转失败：', appId);
          refuse(false);
          if (showGC) UI_GameCenterMediator.instance.Show();
        },
      }),
    );
  }

  createShortcut(): unknown {
    return console.log('暂未实现');
  }

  GetStorage(key: string): string | null {
    try {
      // A stored empty text reads as null, just like a missing key or a failed read.
      return this.host.getStorageSync(key) || null;
    } catch (error) {
      console.error('getStorageSync error: ', error);
      return null;
    }
  }

  SetStorage(key: string, data: string): void {
    tell(this.host, 'setStorageSync', key, data);
  }
}

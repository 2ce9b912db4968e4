import { SdkConfig } from '../../ads/SdkConfig';
import { SdkUser } from '../../ads/SdkUser';
import { SdkEventType } from '../../constants';
import { SdkEvent } from '../../core/SdkEvent';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import type { OnlineData } from '../../online/OnlineData';
import type { HostSystemInfo } from '../PlatformBase';
import {
  type AdEvents,
  type Answer,
  agrees,
  ask,
  type HostAd,
  type HostFunctions,
  listen,
  succeeds,
  tell,
} from './hostCalls';
import { MiniGamePlatform } from './MiniGamePlatform';
import { SIDE_BAR_SCENE, sceneList } from './promotedScenes';
import { type ShortcutConfig, shortcutDefaults } from './shortcutConfig';

/** How the sharing of a recording ended. */
const Shared = { done: 0, tooShort: 1, notReady: 2, cancelled: 3 } as const;
const BANNER_HEIGHT = 100;

/** Douyin mini games. The one host that records the screen. */
export class TtPlatform extends MiniGamePlatform {
  shortcutConfig: ShortcutConfig = { ...shortcutDefaults };
  countCommUse = 0;
  networkType = '';
  videoTopics?: string[];
  anonymous_openid?: string;
  unionid?: string;
  private _recorderMgr?: HostFunctions;
  private _videoPath?: string;

  constructor() {
    super('tt', 'tt');
  }

  override init(): void {
    this._recorderMgr = this.host.getGameRecorderManager() as HostFunctions;
    this._recorderMgr.onStop((recording?: { videoPath?: string }) => {
      this._videoPath = recording?.videoPath;
      facade.logInfo('onStop 录屏地址', this._videoPath);
      const stopped = facade._onLuPingStop;
      facade._onLuPingStop = () => {};
      stopped();
      facade.luPingSt = 0;
    });
    this.checkIsSliderBarLaunch(this.getLaunchOptions().scene);
  }

  override onShow(): void {
    this.host.onShow((news?: { scene?: string }) => {
      this.checkIsSliderBarLaunch(news?.scene);
      SdkEvent.emit(SdkEventType.onGameShow);
    });
  }

  override getLaunchOptions(): Record<string, unknown> {
    return this.host.getLaunchOptionsSync?.() ?? {};
  }

  override getSystemInfoSync(): HostSystemInfo {
    return { ...this.host.getSystemInfoSync(), networkType: this.networkType };
  }

  // Who plays

  override async login(): Promise<void> {
    await this.getNetworkType();
    const result = await this._login();
    if (result) await this.getOpenId(result);
  }

  override async getNetworkType(): Promise<void> {
    const answer = await ask(this.host, 'getNetworkType').catch(() => undefined);
    this.networkType = answer?.networkType ?? this.networkType;
  }

  _login(): Promise<Answer> {
    return ask(this.host, 'login').catch(() => undefined);
  }

  async getOpenId({ code, anonymousCode }: { code: string; anonymousCode: string }): Promise<void> {
    const player = await this.fetchPlayer(`code=${code}&anonymityCode=${anonymousCode}`);
    if (!player) return;
    SdkUtils.setOpenid(player.openId);
    this.anonymous_openid = player.anonymous_openid;
    this.unionid = player.unionid;
  }

  override setOnlineData({ gameConfig }: OnlineData): void {
    if (gameConfig) {
      this.videoTopics = (gameConfig.shareVideoTopics as string[] | undefined) ?? [];
      this.shortcutConfig = (gameConfig.installShortcut as ShortcutConfig | undefined) ?? this.shortcutConfig;
    }
    this.checkPromoteUser();
  }

  override checkPromoteUser(): void {
    if (!this.host.getLaunchOptionsSync) return;
    const { query, scene } = this.getLaunchOptions();
    SdkConfig.setQueryData(query as Parameters<typeof SdkConfig.setQueryData>[0]);
    this.setUserType(String(scene));
  }

  setUserType(scene: string): void {
    if (sceneList.includes(scene)) SdkUser.setPromote();
    else if (SdkUser.isPromoteUser()) SdkUser.resetUser();
  }

  // Advertisements

  protected override bind(ad: HostAd, events: AdEvents): void {
    listen(ad, events);
  }

  override showRewardedVideoAd(): void {
    const ad = this.nextVideo();
    if (ad)
      void succeeds(async () => {
        await ad.load();
        await ad.show();
        this.analyzeWatched();
      });
    this.analyzeShown();
  }

  override loadSoptADs(): void {
    this.spotADs ??= this.makeAds('createInterstitialAd', this.ptAdConfig.spoid, () => ({
      error: (error) => facade.logInfo('spot err', error?.errMsg),
    }));
  }

  override showSysSpot(): Promise<boolean> {
    return this.showFreshSpot(true);
  }

  /** A new one for each showing. */
  protected override bannerFor(id: string): HostAd | undefined {
    const { screenWidth, screenHeight } = this.getSystemInfoSync();
    const ad: HostAd | undefined = this.host.createBannerAd({
      adUnitId: id,
      adIntervals: facade.refreshBannerTime,
      style: { width: screenWidth, top: screenHeight - BANNER_HEIGHT, left: 0 },
    });
    if (ad) this.bannerADs = { [id]: ad };
    return ad;
  }

  protected override raiseBanner(id: string, ad: HostAd): void {
    facade.adTrackPust('request', 'banner', id);
    this.bind(ad, {
      load: () => {
        if (this.bannerADs?.[id] !== ad) return;
        facade.adTrackPust('show', 'banner', id);
        void succeeds(() => ad.show());
      },
    });
  }

  // Screen recording

  override startLuPing(seconds: number): void {
    this._recorderMgr?.stop();
    this._recorderMgr?.start({ duration: seconds });
  }
  override pauseLuPing(): void {
    this._recorderMgr?.pause();
  }
  override resumeLuPing(): void {
    this._recorderMgr?.resume();
  }
  override stopLuPing(): void {
    this._recorderMgr?.stop();
  }

  /** Shares the last recording. */
  override async shareLuPing(callback?: (result: number) => void): Promise<void> {
    facade.logInfo('录屏地址', this._videoPath);
    facade.showBlockNode();
    const result = this._videoPath ? await this.shareRecording(this._videoPath) : Shared.notReady;
    if (facade._block) facade._block.visible = false;
    callback?.(result);
  }

  private async shareRecording(videoPath: string): Promise<number> {
    try {
      const extra = { videoPath, videoTopics: this.videoTopics };
      await ask(this.host, 'shareAppMessage', { channel: 'video', extra });
      this._videoPath = undefined;
      return Shared.done;
    } catch (error) {
      const message = String((error as Answer)?.errMsg);
      facade.logInfo('录屏异常', message);
      const [told, result] = /cancel|unknown/.test(message)
        ? ['取消分享', Shared.cancelled]
        : message.includes('short')
          ? ['录制时间应大于3秒', Shared.tooShort]
          : ['录制处理中,稍后再试', Shared.notReady];
      facade.logInfo(told);
      return result;
    }
  }

  // Coming back: desktop icon, favourites, side bar

  override async installShortcut(): Promise<boolean> {
    return !!this.host.addShortcut && agrees(this.host, 'addShortcut');
  }

  override async hasShortcutInstalled(): Promise<boolean> {
    if (this.shortcutConfig.installShortcut !== 1 || !this.host.checkShortcut) return true;
    const answer = await ask(this.host, 'checkShortcut').catch(() => undefined);
    return !!answer?.status && !answer.status.needUpdate && !!answer.status.exist;
  }

  override async installCommonUse(): Promise<boolean | undefined> {
    const { addCommonUse, addCommonUseNum = 0 } = this.shortcutConfig;
    if (addCommonUse !== 1) return undefined;
    if (this.countCommUse >= addCommonUseNum) {
      facade.logInfo(`超出收藏计数: ${this.countCommUse}/${addCommonUseNum}`);
      return undefined;
    }
    this.countCommUse++;
    return this.showFavoriteGuide();
  }

  async showFavoriteGuide(type = 'customize'): Promise<boolean> {
    facade.logInfo('开始收藏');
    try {
      return (await ask(this.host, 'showFavoriteGuide', { type }))?.isFavorited ?? true;
    } catch {
      facade.logInfo('收藏失败');
      return false;
    }
  }

  onFavoriteStateChange(): boolean {
    tell(this.host, 'onFavoriteStateChange', (state: unknown) => facade.logInfo('favourite:', state));
    return false;
  }

  checkIsSliderBarLaunch(scene: unknown): void {
    this._isSliderBarLaunch = scene === SIDE_BAR_SCENE;
  }
  override async checkSliderBarIsAvaliable(): Promise<boolean> {
    if (!this.host.checkScene) return false;
    return !!(await ask(this.host, 'checkScene', { scene: 'sidebar' }).catch(() => undefined))?.isExist;
  }
  override canJumpSliderBar(): boolean {
    return !!this.host.navigateToScene;
  }
  override jumpSliderBar(): void {
    tell(this.host, 'navigateToScene', { scene: 'sidebar' });
  }

  // The phone

  /** Opens the host's list of other games. On iOS there is none. */
  override async jumpApp(jumpData: unknown): Promise<boolean> {
    const { appId, path } = jumpData as { appId: string; path: string };
    if (this.host.getSystemInfoSync().platform === 'ios') return false;
    return agrees(this.host, 'showMoreGamesModal', {
      appLaunchOptions: [{ appId, query: path, extraData: {} }],
    });
  }
  override shareAppMessage(): Promise<boolean> {
    return agrees(this.host, 'shareAppMessage', { desc: this.ptAdConfig.qqShareTitle ?? '' });
  }
  override setRankingData(key: string, score: number, extend?: unknown): void {
    this.storeRanking('ttgame', key, score, extend);
  }
  override showToast(message: string): void {
    tell(this.host, 'showToast', { title: message });
  }
  override vibrateShort(): void {
    tell(this.host, 'vibrateShort');
  }
  override vibrateLong(): void {
    tell(this.host, 'vibrateLong');
  }
  override quitGame(): void {
    if (this.host.exitMiniProgram) tell(this.host, 'exitMiniProgram', { isFullExit: true });
  }
}

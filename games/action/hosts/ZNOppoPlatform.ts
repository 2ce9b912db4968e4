import { type Answer, ask, type HostAd, succeeds } from '#sdk';
import { UI_ImageBannerMediator } from '../framework/overlays/UI_ImageBannerMediator';
import { EPlatformType } from '../framework/platforms/IPlatform';
import { ECheckState } from '../framework/start/SDK_Default';
import { ZNSDK } from '../framework/start/ZNSDK';
import { WXPlatform } from './WXPlatform';

/** Versions of the app: older ones want their ads started, newer ones want to know when the game is seen. */
const ADS_START_THEMSELVES = 1051;
const IS_TOLD = 1060;
/** What an ad answers that is there. */
const FINE = 0;

/** OPPO: where there is no banner, an ad made of pictures takes its place. */
export class ZNOppoPlatform extends WXPlatform {
  override readonly platform = EPlatformType.Oppo;
  protected override readonly pageName = 'qg';
  /** Counts the calls of `HideBannerAd`: each ends the attempt to show a banner that is under way. */
  private hides = 0;

  protected override begin(): void {
    this._InitLauchOption();
    this._Login();
    this._InitSystemInfo();
    this.getSystemInfo();
    if (this.version >= ADS_START_THEMSELVES) this._CreateVideoAd();
    else
      ask(this.host, 'initAdService', { appId: this.platformData.appId, isDebug: true }).then(
        () => this._CreateVideoAd(),
        () => console.error('oppo广告', '初始化广告服务失败'),
      );
  }

  /** Replaces `systemInfo` when the host answers. */
  getSystemInfo(): void {
    void succeeds(async () => {
      this.systemInfo = await ask(this.host, 'getSystemInfo');
    });
  }

  private get version(): number {
    return this.systemInfo?.platformVersion ?? 0;
  }

  protected override _OnLoginSuccess({ token }: Answer): void {
    this.loginState = { isLogin: true, code: token };
  }

  /** The game's first picture is there. */
  reportMonitor(): void {
    if (this.version >= IS_TOLD) this.host.reportMonitor('game_scene', 0);
  }

  // ---- Banner

  override async ShowBannerAd(): Promise<void> {
    const { bannerId, nativeBannerIds } = this.platformData;
    if (ZNSDK.instance?.checkState === ECheckState.InCheck) console.log('审核中');
    else if (!bannerId) console.log('无有效的banner广告ID,取消加载');
    else if (this.banner) {
      console.log('展示已有banner');
      await succeeds(() => this.banner!.show?.()); // a native ad has no display of its own
    } else {
      const { hides } = this;
      const banner: HostAd = this.host.createBannerAd({ adUnitId: bannerId });
      if (await this.holds(banner, () => banner.show())) return;
      for (const index of nativeBannerIds.keys())
        if (this.hides !== hides || this.banner || (await this._ShowNativeBanner(index))) return;
    }
  }

  /** Makes an ad the current banner, and returns the host's answer if the ad arrives before anybody hides it. */
  private async holds(ad: HostAd, arrive: () => Promise<Answer>): Promise<Answer | null> {
    this.banner = ad;
    const answer = await arrive().catch(() => null);
    if (this.banner !== ad) return null;
    if (answer?.code === FINE) return answer;
    this.dropBanner();
    return null;
  }

  private dropBanner(): void {
    this.banner?.destroy();
    this.banner = null;
  }

  private async _ShowNativeBanner(index: number): Promise<boolean> {
    const adUnitId = this.platformData.nativeBannerIds[index];
    const owner: HostAd = this.host.createNativeAd({ adUnitId });
    const answer = await this.holds(owner, () => owner.load());
    const ad = answer?.adList?.[0];
    if (!ad) {
      console.error('native banner加载失败', adUnitId);
      if (answer) this.dropBanner();
      return false;
    }
    const { adId, imgUrlList, icon: iconPath, logoUrl: noticePath } = ad;
    UI_ImageBannerMediator.instance.Show({
      adId,
      imgPath: imgUrlList?.[0],
      iconPath,
      noticePath,
      owner: owner as never,
    });
    return true;
  }

  override HideBannerAd(): void {
    this.hides++;
    this.dropBanner();
    UI_ImageBannerMediator.instance.Hide();
  }

  protected override videoFor(adUnitId: string): HostAd {
    this.video?.destroy();
    return super.videoFor(adUnitId);
  }

  // ---- What this app does otherwise, or not at all

  override _CheckUpdate(): void {}
  override ShareAppMessage(): void {}
  override CreateShareVideoBtn(): void {}
  override RecordEvent(eventId: string, param: object | null = null): void {
    console.log('[记录事件]', eventId, param);
  }

  canCreateShortcut(): Promise<boolean> {
    return ask(this.host, 'hasShortcutInstalled');
  }
  override async createShortcut(): Promise<void> {
    if (!(await this.canCreateShortcut())) await ask(this.host, 'installShortcut');
  }
  /** Games know the operation by this name, too. */
  CreatShortcut(): Promise<void> {
    return this.createShortcut();
  }

  override async NavigateToApp(
    pkgName: string,
    path = '',
    extraData: object | null = null,
  ): Promise<boolean> {
    await ask(this.host, 'navigateToMiniGame', { pkgName, path, extraData }).catch((error) => {
      console.log('oppo小游戏跳转失败：', error);
      throw false;
    });
    return true;
  }
}

import { type Answer, ask, type HostAd, tell } from '#sdk';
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

  protected override begin(): void {
    this._InitLauchOption();
    this._Login();
    this._InitSystemInfo();
    if (this.version < ADS_START_THEMSELVES)
      tell(this.host, 'initAdService', { appId: this.data.appId, isDebug: true });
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
    if (ZNSDK.instance?.checkState === ECheckState.InCheck) return;
    if (!this.data.bannerId) {
      console.log('无有效的banner广告ID,取消加载');
      return;
    }
    if (this.banner) {
      this.banner.show?.();
      return;
    }
    const banner: HostAd = this.host.createBannerAd({ adUnitId: this.data.bannerId });
    if (await this.holds(banner, () => banner.show())) return;
    for (const adUnitId of this.data.nativeBannerIds)
      if (this.banner || (await this._ShowNativeBanner(adUnitId))) return;
  }

  /** Keeps an ad only if it comes, and if nobody has hidden it meanwhile. */
  private async holds(ad: HostAd, arrive: () => Promise<Answer>): Promise<Answer | null> {
    this.banner = ad;
    const answer = await arrive().catch(() => null);
    if (answer?.code === FINE && this.banner === ad) return answer;
    if (this.banner === ad) this.banner = null;
    ad.destroy();
    return null;
  }

  private async _ShowNativeBanner(adUnitId: string): Promise<boolean> {
    const owner: HostAd = this.host.createNativeAd({ adUnitId });
    const answer = await this.holds(owner, () => owner.load());
    const ad = answer?.adList?.[0];
    if (!ad) {
      console.error('native banner加载失败', adUnitId);
      if (answer) this.HideBannerAd();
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
    this.banner?.destroy();
    this.banner = null;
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

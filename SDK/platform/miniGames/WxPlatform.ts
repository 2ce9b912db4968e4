import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import { ask, type HostAd, type HostFunctions, listen, succeeds, tell } from './hostCalls';
import { WxTemplates } from './WxTemplates';

const BANNER_WIDTH = (375 / 130.5) * 100;

/** WeChat mini games. */
export class WxPlatform extends WxTemplates {
  interstitialAd: HostAd | null = null;
  private _clubBtn?: HostFunctions;

  constructor() {
    super('wx', 'wx');
  }

  override init(): void {
    this.setShareOption();
  }

  setShareOption(): void {
    tell(this.host, 'showShareMenu', { withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
    tell(this.host, 'onShareAppMessage', () => ({
      title: globalThis.vorlek_qqShareTitle,
      imageUrl: globalThis.vorlek_qqShareImageUrl,
    }));
  }

  override getLaunchOptions(): Record<string, unknown> {
    return this.host.getLaunchOptionsSync();
  }

  // Who plays

  override async login(): Promise<void> {
    const code = await this._login();
    if (code) await this.getOpenId(code);
  }

  async _login(): Promise<string | null> {
    try {
      return (await ask(this.host, 'login')).code;
    } catch (error) {
      console.error('login:', error);
      return null;
    }
  }

  async getOpenId(code: string): Promise<void> {
    if (!SdkUtils.getHttpUrl()) return;
    const header = {
      uuid: facade.getOpenIdUuid(),
      platform: this.ptType,
      umid: facade.getQGameId(),
      code,
      channel: this.ptName,
    };
    try {
      const reply = await ask(this.host, 'request', {
        url: `${SdkUtils.getHttpUrl()}/wx/code2Session`,
        header,
      });
      const { code: answer, msg, data } = reply.data ?? {};
      if (answer === 200 && data) SdkUtils.setOpenid(data.openid);
      else console.error('open id:', msg);
    } catch (error) {
      console.error('open id:', error);
    }
  }

  // Rewarded videos

  override showRewardedVideoAd(): void {
    const ad = this.nextVideo();
    if (!ad) return;
    void succeeds(async () => {
      await ad.load();
      this.analyzeShown();
      await ad.show();
    });
  }

  // Banners

  override loadBannerADs(): void {
    if (this.bannerADs || !this.host.createBannerAd) return;
    const { windowWidth, windowHeight } = this.getSystemInfoSync();
    this.bannerADs = this.makeAds(
      'createBannerAd',
      this.ptAdConfig.bid,
      (_, ad) => ({
        // Only now its real size is known.
        resize: () => {
          ad.style.top = windowHeight - ad.style.realHeight;
          ad.style.left = (windowWidth - ad.style.realWidth) / 2;
        },
      }),
      {
        adIntervals: facade.refreshBannerTime,
        style: { left: (windowWidth - BANNER_WIDTH) / 2, top: 0, width: BANNER_WIDTH },
      },
    );
  }

  protected override raiseBanner(id: string, ad: HostAd): void {
    void this.present('banner', id, ad);
  }

  // Interstitials, with template ads in their place when there is none

  override async showSysSpot(): Promise<boolean> {
    return (await this._showSysSpot()) || this.showTemplateSpot();
  }

  /** A new one for each showing. */
  async _showSysSpot(): Promise<boolean> {
    this.hideSysSpot();
    const id = this.getSoptSysID();
    this.spotSysCount++;
    if (!id) return false;
    facade.adTrackPust('request', 'spot', id);
    const ad: HostAd = this.host.createInterstitialAd({ adUnitId: id });
    this.interstitialAd = ad;
    return new Promise((answer) => {
      const drop = (): void => {
        if (this.interstitialAd === ad) this.hideSysSpot();
      };
      listen(ad, {
        load: async () => {
          const isShown = await succeeds(() => ad.show());
          if (isShown) facade.adTrackPust('show', 'spot', id);
          answer(isShown);
        },
        close: drop,
        error: () => {
          drop();
          answer(false);
        },
      });
    });
  }

  override hideSysSpot(): void {
    const ad = this.interstitialAd;
    this.interstitialAd = null;
    if (ad) void succeeds(() => ad.destroy());
  }

  // The phone

  override showForum(options: unknown): void {
    if (!this._clubBtn && this.host.createGameClubButton)
      this._clubBtn = this.host.createGameClubButton(options);
    else if (this._clubBtn) tell(this._clubBtn, 'show');
  }
  override closeForum(): void {
    if (this._clubBtn) tell(this._clubBtn, 'hide');
  }

  override async shareAppMessage(): Promise<boolean> {
    if (!this.host.shareAppMessage) return false;
    const { qqShareTitle: title, qqShareImageUrl: imageUrl } = this.ptAdConfig;
    tell(this.host, 'shareAppMessage', { title, imageUrl });
    return true;
  }
  override setRankingData(key: string, score: number, extend?: unknown): void {
    this.storeRanking('wxgame', key, score, extend);
  }
  override vibrateShort(): void {
    if (this.host.vibrateShort) tell(this.host, 'vibrateShort', { type: 'medium' });
  }
  override vibrateLong(): void {
    if (this.host.vibrateLong) tell(this.host, 'vibrateLong');
  }
  override quitGame(): void {
    if (this.host.exitMiniProgram) tell(this.host, 'exitMiniProgram');
  }
}

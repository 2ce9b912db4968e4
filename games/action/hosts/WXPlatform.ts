import { type AdEvents, type HostAd, listen, listenAlone } from '#sdk';
import type { CallBack, IPlatform } from '../framework/platforms/IPlatform';
import { Awaiters } from '../framework/utils/Awaiters';
import { ZNUI } from '../screens/offers/ZNUI';
import { MiniGameHost } from './MiniGameHost';

const BANNER_WIDTH = 300;
/** Seconds. */
const NEW_BANNER_AFTER = 30;
const MOST_TRIES = 10;

/** WeChat; other apps have much in common with it. */
export class WXPlatform extends MiniGameHost implements IPlatform {
  protected readonly pageName: string = 'wx';
  protected banner: HostAd | null = null;
  protected isBannerLoaded = false;
  protected video: HostAd | null = null;
  private isVideoLoaded = false;
  private interstitial: HostAd | null = null;
  private isInterstitialLoaded = false;

  protected begin(): void {
    this._InitLauchOption();
    this._Login();
    this._InitShareInfo();
    this._InitSystemInfo();
    this._CreateBannerAd();
    this._CreateInterstitalAd();
  }

  // ---- Banner

  protected _CreateBannerAd(): void {
    const { windowWidth, windowHeight } = this.host.getSystemInfoSync();
    this.makeBanner(BANNER_WIDTH, (banner) => ({
      load: () => {
        this.isBannerLoaded = true;
        banner.style.top = windowHeight - banner.style.realHeight!;
        banner.style.left = (windowWidth - banner.style.realWidth!) / 2;
      },
    }));
  }

  /** Where it stands is known only once the app has told how large it is. */
  protected makeBanner(width: number, events: (banner: HostAd) => AdEvents): void {
    if (!this.data.bannerId) {
      console.log('无有效的banner广告ID,取消加载');
      return;
    }
    const banner: HostAd = this.host.createBannerAd({
      adUnitId: this.data.bannerId,
      adIntervals: NEW_BANNER_AFTER,
      style: { left: 0, top: 0, width },
    });
    this.banner = banner;
    this.isBannerLoaded = false;
    listen(banner, { error: (error) => console.error('banner广告加载失败', error), ...events(banner) });
  }

  IsBannerAvaliable(): boolean {
    return this.isBannerLoaded;
  }

  ShowBannerAd(): void {
    if (this.IsBannerAvaliable()) this.banner?.show();
  }

  HideBannerAd(): void {
    this.banner?.hide?.();
  }

  // ---- Between levels

  protected _CreateInterstitalAd(): void {
    if (!this.data.interstitialId) {
      console.log('无有效的插页广告ID,取消加载');
      return;
    }
    let failures = 0;
    const ad: HostAd = this.host.createInterstitialAd({ adUnitId: this.data.interstitialId });
    this.interstitial = ad;
    listen(ad, {
      load: () => {
        this.isInterstitialLoaded = true;
      },
      error: (error) => {
        console.error('插页广告加载失败', error);
        if (++failures <= MOST_TRIES) ad.load();
      },
    });
  }

  IsInterstitalAvaliable(): boolean {
    return this.isInterstitialLoaded;
  }

  ShowInterstitalAd(): void {
    if (this.IsInterstitalAvaliable()) this.interstitial?.show();
    else console.error('插页广告尚未加载好');
  }

  // ---- Videos that earn something

  IsVideoAvaliable(): boolean {
    return this.isVideoLoaded;
  }

  ShowRewardVideoAd(onSuccess: CallBack, onSkipped: CallBack): void {
    const { rewardVideoId: adUnitId } = this.data;
    if (!adUnitId) console.log('无有效的视频广告ID,取消加载');
    else if (!this.host.createRewardedVideoAd) console.error('无createRewardedVideoAd方法,跳过初始化');
    else {
      this.ask(this.videoFor(adUnitId), onSuccess, onSkipped);
      return;
    }
    onSkipped?.();
  }

  ShowRewardVideoAdAsync(): Promise<boolean> {
    return new Promise((end) =>
      this.ShowRewardVideoAd(
        () => end(true),
        () => end(false),
      ),
    );
  }

  /** A new one each time. */
  protected videoFor(adUnitId: string): HostAd {
    return this.host.createRewardedVideoAd({ adUnitId });
  }

  /** One of the two is called, once; the game has a picture to itself first. */
  private ask(video: HostAd, onSuccess: CallBack, onSkipped: CallBack): void {
    let isOpen = true;
    const answer = async (isWatched: boolean): Promise<void> => {
      if (!isOpen) return;
      isOpen = false;
      ZNUI.HideLoading();
      await Awaiters.NextFrame();
      (isWatched ? onSuccess : onSkipped)?.();
    };
    this.video = video;
    ZNUI.ShowLoading('广告拉取中...');
    // The app may hand out the same video again: whoever asked before is forgotten.
    listenAlone(video, {
      load: () => {
        this.isVideoLoaded = true;
      },
      error: (error) => {
        console.error('视频广告加载失败', error);
        void answer(false);
      },
      close: ({ isEnded }) => void answer(isEnded),
    });
    this.play(video).then(
      () => ZNUI.HideLoading(),
      (error) => {
        console.log('视频广告展示失败', error);
        if (isOpen) ZNUI.Toast('视频加载失败，请稍后再试！');
        void answer(false);
      },
    );
  }

  protected async play(video: HostAd): Promise<void> {
    await video.load();
    await video.show();
  }
}

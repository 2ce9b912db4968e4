import { UI_ImageBanner } from '../bindings/overlayViews';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { Overlay } from './Overlay';

/** Over ordinary screens, under everything that asks for an answer. */
const ORDER = 500;

/** An ad that the host hands out as pictures, and the host's object that wants to know what becomes of it. */
export interface FakeBannerData {
  adId: string;
  imgPath: string;
  iconPath?: string;
  /** The mark that tells that it is an ad. */
  noticePath: string;
  owner: { reportAdShow(ad: { adId: string }): void; reportAdClick(ad: { adId: string }): void };
}

/** A banner drawn by ourselves. */
export class UI_ImageBannerMediator extends Overlay<UI_ImageBanner, FakeBannerData> {
  static readonly instance = new UI_ImageBannerMediator();
  protected readonly _classDefine = UI_ImageBanner;

  constructor() {
    super(ORDER);
  }

  protected override _OnShow(): void {
    const { ui } = this;
    const { adId, imgPath, noticePath, owner } = this._openParam!;
    ui.m_img_banner.skin = imgPath;
    ui.m_img_adnotice.skin = noticePath;
    ui.m_img_banner.on('click', () => {
      console.log('点击banner', this._openParam);
      owner.reportAdClick({ adId });
      ZNPlatform.instance?.ShowBannerAd();
    });
    ui.m_btn_close.on('click', () => {
      console.log('点击关闭banner', this._openParam);
      this.Hide();
    });
    owner.reportAdShow({ adId });
  }
}

import { adPictureHost } from '#deployment';
import { type Label, loader, type Node, type Picture, Script } from '#engine';
import { SdkNativeConfig } from '../../ads/SdkNativeConfig';
import { SdkUtils } from '../../core/SdkUtils';
import { fillParent, shield } from '../../core/shield';
import { facade } from '../../facade';
import { isOppoGame } from '../../platform/runtime';

/** One native ad, as an adapter has got it from its host. */
export interface NativeSpotData {
  touchCallBack?: () => void;
  closeCallBack?: () => void;
  showCallBack?: () => void;
  title?: string;
  desc?: string;
  clickBtnTxt?: string;
  iconUrlList?: string[];
  imgUrlList?: string[];
  /** The ad network's mark. */
  logoUrl?: string;
  icon?: unknown;
  advertId?: string;
}

/** A full-screen interstitial that the SDK draws for a native ad. */
export class NativeSpot extends Script {
  isSpot = true;
  data?: NativeSpotData;
  showCallBack?: () => void;

  override onAwake(): void {
    fillParent(this.owner);
    shield(this.owner);
    if (!SdkNativeConfig.SDKNativeAdLoadServerRes || !adPictureHost) return;
    void this.show(`${adPictureHost}/oppo/q_ad/touch.png`, this.node('click'));
    void this.show(`${adPictureHost}/oppo/q_ad/close.png`, this.closeMark);
  }

  /** Once, after the node has woken. */
  init(data: NativeSpotData): void {
    this.data = data;
    this.showCallBack = data.showCallBack;
    const touch = SdkNativeConfig.triggerMode === 0 ? 'click' : 'press';
    for (const name of ['touch', 'click']) this.node(name).on(touch, this.follow, this);
    this.placeCloseButton();
    this.write('titleLabel', data.title);
    this.write('desc', data.desc);
    this.write('text', isOppoGame() ? '查看广告' : data.clickBtnTxt);

    const picture = SdkUtils.randomItem(data.imgUrlList);
    const icon = SdkUtils.randomItem(data.iconUrlList);
    if (picture) void this.show(picture, this.node('image'));
    else if (icon) void this.show(icon, this.node('icon'), true);
    if (data.logoUrl) void this.show(data.logoUrl, this.node('titleLabel'));
  }

  override onDestroy(): void {
    console.log('native spot node destroy');
  }

  private follow(): void {
    facade.adTrackPust('onclick', 'native_spot', this.data?.advertId);
    this.data?.touchCallBack?.();
  }

  private placeCloseButton(): void {
    const { clickClose, closeAlpha, closeRange, closeSize } = SdkNativeConfig.getSpot();
    const range = Number(closeRange);
    const size = Number(closeSize);
    const area = this.node('close');
    Object.assign(area, {
      visible: !!clickClose,
      alpha: Number(closeAlpha) / 255,
      width: range,
      height: range,
    });
    Object.assign(this.closeMark, { width: size, height: size });
    area.on('press', this.owner.destroy, this.owner);
  }

  private write(name: string, text?: string): void {
    if (text) (this.node(name) as Label).text = text;
  }

  private async show(url: string, node: Node, fits = false): Promise<void> {
    const picture = await loader.load<Picture>(url, { type: 'picture' });
    if (!picture) facade.logInfo('===========资源加载失败========', url);
    if (!picture || node.destroyed) return;
    const shape = picture.height / picture.width;
    if (fits && facade.isHuawei) {
      const { width } = this.node('image');
      Object.assign(node, this.isSpot ? { width, height: width * shape } : { width: node.height / shape });
    }
    node.clearDrawing();
    node.setPicture(picture);
  }

  private get closeMark(): Node {
    return this.node('close').child('close') ?? this.node('close');
  }

  private node(name: string): Node {
    const node = this.owner.find(name);
    if (!node) throw new Error(`the native interstitial has no "${name}"`);
    return node;
  }
}

import type { VideoAdState } from '../../constants';
import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { facade } from '../../facade';
import { PlatformBase } from '../PlatformBase';
import { passOn } from './shellAnswer';

const call = (method: string): unknown => SdkNativeUtils.callStaticMethod('MyManager', method);

/** The app shell on iOS: it shows the ads itself and calls the page back. */
export class IOSPlatform extends PlatformBase {
  override ptName = 'ios';
  override ptType: number | string = 3;

  override init(): void {
    Object.assign(globalThis, {
      vorlek_oc_Calljs(type: unknown, flag: unknown) {
        facade.logInfo(`=====vorlek_oc_Calljs===================${type}  ${flag}`);
        passOn(!!Number.parseInt(String(flag), 10), flag as number);
      },
      vorlek_oc_CallByLost() {},
      vorlek_ios_sound_on: () => console.log(' vorlek----vorlek_ios_sound_on  '),
      vorlek_ios_sound_off: () => console.log(' vorlek----vorlek_ios_sound_off  '),
    });
  }

  override showBanner(): void {
    facade.logInfo('show banner');
    call('showBanner');
  }
  override hideBanner(): void {
    facade.logInfo('hide banner');
    call('hideBanner');
  }
  override showRewardedVideoAd(): void {
    facade.logInfo('视频广告调用');
    SdkNativeUtils.androidPlayVDCallBack = (state) => this.videoResolver(state as VideoAdState);
    call('showRewarded');
  }

  override vibrateShort(): void {
    call('vibrateShort');
  }
  override vibrateLong(): void {
    call('vibrateLong');
  }
  /** Apps don't end themselves there. */
  override quitGame(): void {}
}

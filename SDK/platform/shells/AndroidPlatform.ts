import { SdkAD } from '../../ads/SdkAD';
import { VideoAdState } from '../../constants';
import { SdkCache } from '../../core/SdkCache';
import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { facade } from '../../facade';
import { LONG_MS, PlatformBase, SHORT_MS } from '../PlatformBase';
import { passOn } from './shellAnswer';

/** What the page can ask of the shell by number; games read them from the page. */
const ACTIONS = {
  ACTION_SHARE: 1100,
  ACTION_AD_WATCH: 2200,
  ACTION_BANNER_SHOW: 2102,
  ACTION_BANNER_HIDE: 2103,
  ACTION_BANNER_SHOW_TOP: 2104,
  ACTION_EXIT: 1301,
  ACTION_EXIT_BACK: 1302,
};
/** The shell tells that it plays the video. */
const VIDEO_BEGINS = 2300;
const BACK_KEYS = [6, 27];
/** Builds for testers have no videos. */
const TEST_CHANNELS = ['assess', 'android_test'];
const EVENT_CODES = ['900', '901', '902'];

const call = (method: string, text: string): unknown =>
  SdkNativeUtils.callStaticMethod('com/util/JsUtil', method, text);

/** The app shell on Android: it shows the ads itself, keeps the reports, and calls the page back. */
export class AndroidPlatform extends PlatformBase {
  override ptName = 'android';
  override ptType: number | string = 2;

  override init(): void {
    Object.assign(globalThis, ACTIONS, {
      vorlek_SmallGamePath2: '',
      cpp_Calljs(type: number | string, flag: unknown) {
        SdkNativeUtils.JSLog(`=====vorlek_oc_Calljs===================${type}  ${flag}`);
        if (Number(type) !== VIDEO_BEGINS) return passOn(!!Number(flag), 0);
        if (facade._block) facade._block.visible = false;
        clearTimeout(SdkAD._videoAdTimeOut);
      },
      cpp_CallByLost() {},
    });
    this.addListenerBackKey();
  }

  addListenerBackKey(): void {
    document.addEventListener('keydown', ({ keyCode }) => {
      if (!BACK_KEYS.includes(keyCode)) return;
      console.log('back');
      SdkNativeUtils.callAndroid(ACTIONS.ACTION_EXIT_BACK);
    });
  }

  override showBanner(): void {
    SdkNativeUtils.JSLog('show banner');
    SdkNativeUtils.callAndroid(ACTIONS.ACTION_BANNER_SHOW);
  }
  override hideBanner(): void {
    SdkNativeUtils.JSLog('hide banner');
    SdkNativeUtils.callAndroid(ACTIONS.ACTION_BANNER_HIDE);
  }
  override showRewardedVideoAd(): void {
    SdkNativeUtils.JSLog('show RewardedVideoAd');
    if (TEST_CHANNELS.includes(facade.getNativeSys())) this.videoResolver(VideoAdState.complete);
    else
      SdkNativeUtils.callAndroid_2(ACTIONS.ACTION_AD_WATCH, (state) =>
        this.videoResolver(state as VideoAdState),
      );
  }

  override vibrateShort(): void {
    this.vibrateCustom(SHORT_MS);
  }
  override vibrateLong(): void {
    this.vibrateCustom(LONG_MS);
  }
  vibrateCustom(milliseconds: number): void {
    if (SdkNativeUtils.isAndroid) call('Vibrate', String(milliseconds));
  }

  override quitGame(): void {
    SdkNativeUtils.platformClass?.exit?.();
  }
  gotoSmallGame(_name: string): void {}
  gameAction(name: string): void {
    call('gameAction', name);
  }

  // Reports go to the shell, not to the back end

  override setCustomEvent(
    eventCode: string,
    _eventName?: string,
    options: { bundleId?: number; bundleName?: string } = {},
  ): void {
    if (facade.reportFlag !== 1) return;
    const record = { ...bundle(), ...options, eventCode, action: eventCode, type: '' };
    call('gameCustomEvent', JSON.stringify(record));
  }

  override jniLevel(level: number, mode: string, action: number): void {
    facade.logInfo('========native jniLevel = ', ' mode = ', mode, ' level = ', level, ' action = ', action);
    this._jniCallLevel(level, mode, action);
  }

  private _jniCallLevel(level: number, mode: string, action: number): void {
    const text = JSON.stringify({
      level,
      type: action,
      model: mode,
      eventCode: EVENT_CODES[action],
      ...bundle(),
    });
    call('callLevel', text);
    console.log('jniLevelCall:', text);
  }
}

const bundle = (): { bundleId: number; bundleName: string } => ({
  bundleId: SdkCache.getItem('bundleId', 0),
  bundleName: SdkCache.getItem('bundleName', ''),
});

import { SdkConfig } from '../ads/SdkConfig';
import { SpotMoment } from '../constants';
import { facade } from '../facade';

/** What the native runtime of an Android or iOS build gives its page. In the app's web view it is absent. */
interface NativeRuntime {
  system: 'ios' | 'android';
  getClass(name: string): NativeClass;
  /** Ends the app. */
  exit?(): void;
}
interface NativeClass {
  call(method: string, ...args: unknown[]): unknown;
  callWithBack(back: (result: unknown) => void, method: string, ...args: unknown[]): void;
}
declare global {
  var nativeRuntime: NativeRuntime | undefined;
}

const JS_UTIL = 'com/util/JsUtil';
const MANAGER = 'MyManager';

/** Calls into the native classes of an Android or iOS build; everywhere else they log and answer nothing. */
export class SdkNativeUtils {
  static platformClass = globalThis.nativeRuntime;
  /** The pending rewarded video's call-back; the shell answers 0 (reward) or 1. */
  static androidPlayVDCallBack: ((state: number) => void) | null = null;
  static androidPayCallBack: ((state: number) => void) | null = null;

  static get isNative(): boolean {
    return !!SdkNativeUtils.platformClass;
  }

  static get isIOS(): boolean {
    return SdkNativeUtils.platformClass?.system === 'ios';
  }

  static get isAndroid(): boolean {
    return SdkNativeUtils.platformClass?.system === 'android';
  }

  static callStaticMethod(className: string, methodName: string, ...args: unknown[]): unknown {
    const runtime = SdkNativeUtils.platformClass;
    if (!runtime) {
      SdkNativeUtils.JSLog('非代理环境:PlatformClass is not exist---------methodName:', methodName);
      return undefined;
    }
    SdkNativeUtils.JSLog('callStaticMethod:', className, methodName, ...args);
    const result = runtime.getClass(className).call(methodName, ...args);
    SdkNativeUtils.JSLog('callMethod:', result);
    return result;
  }

  static callStaticMethodWithBack(className: string, methodName: string, ...args: unknown[]): void {
    const back = (result: unknown): void => SdkNativeUtils.JSLog('callMethod:', result);
    SdkNativeUtils.platformClass?.getClass(className).callWithBack(back, methodName, ...args);
  }

  /** Calls the same service on whichever shell runs: the class and method names differ. */
  static callShell(ios: [string, ...unknown[]], android: [string, ...unknown[]]): unknown {
    if (SdkNativeUtils.isIOS) return SdkNativeUtils.callStaticMethod(MANAGER, ...ios);
    if (SdkNativeUtils.isAndroid) return SdkNativeUtils.callStaticMethod(JS_UTIL, ...android);
    return undefined;
  }

  static callAndroid(action: number): void {
    facade.logInfo('======== native callAndroid action = ', action);
    SdkNativeUtils.callShell(['callAndroid:', action], ['callAndroid', String(action)]);
  }

  static callAndroid_2(action: number, funS: (state: number) => void): void {
    facade.logInfo('======== native callAndroid_2 action = ', action);
    SdkNativeUtils.androidPlayVDCallBack = funS;
    SdkNativeUtils.callShell(['callPay:', action], ['callPay', String(action)]);
  }

  static showSpot(type: number): boolean | undefined {
    if (SdkNativeUtils.isIOS) return SdkNativeUtils.showIOSSpot(type);
    if (SdkNativeUtils.isAndroid) return SdkNativeUtils.showAndroidSpot(type);
    return undefined;
  }

  static showAndroidSpot(type: number): boolean {
    if (type === SpotMoment.other) {
      facade.logInfo('插屏 其他');
      SdkNativeUtils.callStaticMethod(JS_UTIL, 'showOtherSpotsAd', 'Other');
    } else if (type === SpotMoment.begin || type === SpotMoment.pause) {
      facade.logInfo('插屏 暂停');
      SdkNativeUtils.callStaticMethod(JS_UTIL, 'showPauseAd', false, 0);
    } else if (type === SpotMoment.result) {
      facade.logInfo('插屏 结算');
      SdkNativeUtils.callStaticMethod(JS_UTIL, 'showResultAd', false, 0);
    }
    return true;
  }

  /** iOS shows interstitials at level ends only, spaced like all others. */
  static showIOSSpot(type: number): boolean {
    if (type !== SpotMoment.result) return false;
    facade.logInfo('插屏', type);
    if (facade.time - facade.lastSpotTime < SdkConfig.getSpotInterval() * 1000) {
      facade.logInfo('插屏间隔中');
      return false;
    }
    SdkNativeUtils.callStaticMethod(MANAGER, 'showInterstitial');
    facade.lastSpotTime = facade.time;
    return true;
  }

  /** For developers: how does the runtime want classes to be called? */
  static Test(): void {
    const runtime = SdkNativeUtils.platformClass;
    if (!runtime) SdkNativeUtils.JSLog('PlatformClass is not exist');
    else for (const name of ['com.util.JsUtil', JS_UTIL]) SdkNativeUtils.JSLog(name, runtime.getClass(name));
  }

  static JSLog(...values: unknown[]): void {
    console.log(`native runtime, from the page: ${JSON.stringify(values)}`);
  }
}

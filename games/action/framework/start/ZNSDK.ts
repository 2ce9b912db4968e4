import { EPlatformType } from '../platforms/IPlatform';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { current } from './currentSdk';
import type { SDK_Default } from './SDK_Default';

const CHANNEL_KEY = 'user_from_channel';
const OWN_CHANNEL = 'own';

/** Holds the framework's services. */
export class ZNSDK {
  static get instance(): SDK_Default | null {
    if (!current.sdk) console.error('sdk尚未初始化,请先调用CreateInstance进行初始化');
    return current.sdk;
  }

  static get isInited(): boolean {
    return current.sdk !== null;
  }

  static CreateInstace(Sdk: new () => SDK_Default, identifyId: string, appId: string): SDK_Default {
    if (current.sdk) {
      console.error('SDK不能反复进行初始化');
      return current.sdk;
    }
    const sdk = new Sdk();
    current.sdk = sdk;
    sdk.Init(identifyId, ZNSDK.getChannel(), appId);
    const platform = ZNPlatform.instance!;
    platform.onLoginEnd = () => {
      const { loginCode, loginState } = platform;
      if (platform.platform === EPlatformType.WX) {
        if (loginCode) sdk.Login(loginCode, platform.GetFromAppId());
        else console.log('wx平台未登录,跳过登录sdk');
      } else if (loginState.isLogin) sdk.Login(loginState.code, platform.GetFromAppId());
      else console.log('平台未登录,跳过登录sdk');
    };
    return sdk;
  }

  /** Once known it stays. */
  static getChannel(): string {
    const platform = ZNPlatform.instance!;
    const known = platform.GetStorage(CHANNEL_KEY);
    if (known) return known;
    const channel = platform.lauchOption?.query?.channel || OWN_CHANNEL;
    platform.SetStorage(CHANNEL_KEY, channel);
    return channel;
  }
}

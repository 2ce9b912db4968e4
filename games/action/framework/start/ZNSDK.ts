import { ZNPlatform } from '../platforms/ZNPlatform';
import type { SDK_Default } from './SDK_Default';

const CHANNEL_KEY = 'user_from_channel';
const OWN_CHANNEL = 'own';

/** Holds the framework's services. */
export class ZNSDK {
  private static made: SDK_Default | null = null;

  static get instance(): SDK_Default | null {
    if (!ZNSDK.made) console.error('sdk尚未初始化,请先调用CreateInstance进行初始化');
    return ZNSDK.made;
  }

  static get isInited(): boolean {
    return ZNSDK.made !== null;
  }

  static CreateInstace(Sdk: new () => SDK_Default, identifyId: string, appId: string): SDK_Default {
    if (ZNSDK.made) {
      console.error('SDK不能反复进行初始化');
      return ZNSDK.made;
    }
    const sdk = new Sdk();
    ZNSDK.made = sdk;
    sdk.Init(identifyId, ZNSDK.getChannel(), appId);
    const platform = ZNPlatform.instance!;
    platform.onLoginEnd = () => {
      const { isLogin, code } = platform.loginState;
      if (isLogin) sdk.Login(code, platform.GetFromAppId());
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

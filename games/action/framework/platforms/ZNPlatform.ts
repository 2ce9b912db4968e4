import { EPlatformType, type IPlatform } from './IPlatform';
import { platformName } from './platformName';
import { ZNPlatformFactory } from './ZNPlatformFactory';

/** Holds the adapter of the host that the page runs in. Inside the app this is a web page like any other. */
export class ZNPlatform {
  private static made: IPlatform | null = null;

  static get instance(): IPlatform | null {
    if (!ZNPlatform.made) console.error('对象尚未初始化,请先调用CreateInstance进行初始化');
    return ZNPlatform.made;
  }

  static get platformStr(): string {
    return ZNPlatform.GetPlatformStr(ZNPlatform.made?.platform ?? EPlatformType.None);
  }

  static GetPlatformStr(platformEnum: EPlatformType): string {
    return platformName(platformEnum);
  }

  static CreateInstance(appId: string | null = null): IPlatform {
    if (ZNPlatform.made) {
      console.error('已调用过平台创建为', ZNPlatform.platformStr, '不能重复创建');
      return ZNPlatform.made;
    }
    const platform = ZNPlatformFactory.CreateInstance();
    platform.appId = appId;
    ZNPlatform.made = platform;
    console.log('平台实例创建完成', ZNPlatform.platformStr);
    Object.assign(globalThis, { ZNPlatform: platform });
    return platform;
  }
}

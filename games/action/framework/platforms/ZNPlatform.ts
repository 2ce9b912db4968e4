import { DefaultPlatform } from './DefaultPlatform';
import { EPlatformType, type IPlatform } from './IPlatform';

const NAMES: Record<EPlatformType, string> = {
  [EPlatformType.None]: '未识别',
  [EPlatformType.Web]: '网页',
  [EPlatformType.WX]: '微信',
  [EPlatformType.QQ]: 'QQ',
  [EPlatformType.BD]: '百度',
  [EPlatformType.Oppo]: 'Oppo',
  [EPlatformType.Vivo]: 'Vivo',
  [EPlatformType.TT]: '头条',
  [EPlatformType.QTT]: '趣头条',
};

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
    return NAMES[platformEnum] ?? `未定义${platformEnum}`;
  }

  static CreateInstance(appId: string | null = null): IPlatform {
    if (ZNPlatform.made) {
      console.error('已调用过平台创建为', ZNPlatform.platformStr, '不能重复创建');
      return ZNPlatform.made;
    }
    console.log('未识别平台,默认创建为web', navigator.userAgent);
    const platform = new DefaultPlatform();
    platform.appId = appId;
    ZNPlatform.made = platform;
    console.log('平台实例创建完成', ZNPlatform.platformStr);
    Object.assign(globalThis, { ZNPlatform: platform });
    return platform;
  }
}

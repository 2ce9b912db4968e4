import { DefaultPlatform } from './DefaultPlatform';
import type { IPlatform } from './IPlatform';

/** Holds the adapter of the host that the page runs in. Inside the app this is a web page like any other. */
export class ZNPlatform {
  private static made: IPlatform | null = null;

  static get instance(): IPlatform | null {
    if (!ZNPlatform.made) console.error('对象尚未初始化,请先调用CreateInstance进行初始化');
    return ZNPlatform.made;
  }

  static CreateInstance(): IPlatform {
    if (ZNPlatform.made) console.error('已调用过平台创建为网页不能重复创建');
    ZNPlatform.made ??= new DefaultPlatform();
    return ZNPlatform.made;
  }
}

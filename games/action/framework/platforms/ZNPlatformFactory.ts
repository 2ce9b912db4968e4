import { DefaultPlatform } from './DefaultPlatform';
import type { IPlatform } from './IPlatform';

/** The page globals of Douyin, WeChat, Baidu, Qutoutiao, QQ and OPPO. */
const HOST_GLOBALS = ['tt', 'wx', 'swan', 'qttGame', 'qq', 'qg'];

export const ZNPlatformFactory = {
  /**
   * Returns the web adapter on every host, so that the app's page carries no other. A build for a mini-game host returns
   * that host's adapter (`hosts/`) here.
   */
  CreateInstance(): IPlatform {
    if (!HOST_GLOBALS.some((name) => name in globalThis))
      console.log('未识别平台,默认创建为web', navigator.userAgent);
    return new DefaultPlatform();
  },
};

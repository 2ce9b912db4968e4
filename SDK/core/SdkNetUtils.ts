import { backEnd } from '#deployment';
import { facade } from '../facade';
import { SdkNativeUtils } from './SdkNativeUtils';
import { SdkUtils } from './SdkUtils';
import type { HeaderTarget } from './WebRequest';

/** Where the back end lives and how a request introduces itself. */
export class SdkNetUtils {
  static getHttpUrl(): string {
    return SdkNativeUtils.isNative ? backEnd.nativeApiHost : backEnd.apiHost;
  }

  static getLogHttpUrl(): string {
    return SdkNativeUtils.isNative ? backEnd.nativeApiHost : backEnd.logHost;
  }

  static getLoginUrl(): string {
    const version = facade.getVersion();
    return `${SdkNetUtils.getHttpUrl()}/mini/login/login?dataVersion=0&gameVersion=${version}&newArchiveVersion=1`;
  }

  /** Writes the header set onto a request; "device" only when asked for, or when a progress is to travel in it. */
  static setHttpHeader(request: HeaderTarget, device = false, progress?: number): void {
    const { device: deviceInfo, ...common } = SdkNetUtils.getHttpHeader();
    const headers: Record<string, string> = {
      ...common,
      'Content-Type': 'application/json;charset=utf-8',
      country: 'cn',
    };
    if (progress !== undefined) headers.device = JSON.stringify(SdkUtils.setXhrDeviveJson({ progress }));
    else if (device) headers.device = deviceInfo;
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
  }

  static getHttpHeader(): Record<string, string> {
    return {
      'Cache-Control': 'no-cache',
      'Content-Type': 'application/json; charset=utf-8',
      channel: SdkUtils.getChannel(),
      platform: String(facade.getPlatform()),
      umid: facade.getQGameId(),
      uuid: facade.getOpenIdUuid(),
      openid: SdkUtils.getOpenid(),
      device: JSON.stringify(SdkUtils.setXhrDeviveJson()),
      versionCode: String(facade.getVersion()),
      language: 'zh',
      userTag: facade.getUserTag(),
    };
  }

  static setDataForHttpGet(url: string, callback?: (text: string) => void): void {
    facade.sdk?.setDataForHttpGet(url, callback);
  }

  static async setDataForHttpPust(
    url: string,
    body: string,
    callback?: (result: unknown) => void,
  ): Promise<void> {
    await facade.sdk?.setDataForHttpPust(url, body, callback);
  }
}

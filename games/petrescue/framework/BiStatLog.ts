import { HttpUtil } from './HttpUtil';
import { onHost } from './host';
import { StateInfo, SystemInfo, UserInfo } from './records';
import { Util } from './Util';

const DEVICE = [
  'brand',
  'model',
  'pixelRatio',
  'screenWidth',
  'screenHeight',
  'windowWidth',
  'windowHeight',
  'language',
  'platform',
  'fontSizeSetting',
];

/** Events with all that is known of player and phone, as JSON. */
export const BiStatLog = {
  BiStatInfo: null as Record<string, unknown> | null,

  init(): void {
    BiStatLog.BiStatInfo = {};
    BiStatLog.getStaticInfo();
    BiStatLog.getXqInfo();
    BiStatLog.getLocationInfo();
    BiStatLog.getSystemInfo();
  },

  /** The server fills these in. */
  getStaticInfo(): void {
    Object.assign(BiStatLog.BiStatInfo!, { IP: '#IP', receiveTime: '#receiveTime' });
  },

  getXqInfo(): void {
    const { cloudId, gameId, appId, clientId, intClientId, wxAppId, version } = SystemInfo;
    const ids = { cloudId, gameId, appId, clientId, intClientId, wxAppId, gameVersion: version };
    Object.assign(BiStatLog.BiStatInfo!, ids, { userId: UserInfo.userId, uuid: Util.getLocalUUID() });
  },

  getUserId: (): string => UserInfo.userId,
  getNetworkType: (): string => StateInfo.networkType,

  /** `done` follows whether or not the place is known. */
  getLocationInfo(done?: () => void): void {
    onHost('BiStatLog.getLocationInfo', (host) => {
      host.getLocation({
        type: 'wgs84',
        success: ({ latitude, longitude, speed, accuracy }) =>
          Object.assign(BiStatLog.BiStatInfo!, { latitude, longitude, speed, accuracy }),
        complete: () => done?.(),
      });
    });
  },

  getSystemInfo(): void {
    onHost('BiStatLog.getSystemInfo', (host) => {
      host.getSystemInfo({
        success(phone) {
          for (const name of DEVICE) BiStatLog.BiStatInfo![name] = phone[name];
          const { version, system, SDKVersion } = phone;
          Object.assign(BiStatLog.BiStatInfo!, {
            wxVersion: version,
            systemVersion: system,
            wxSDKVersion: SDKVersion,
          });
        },
      });
    });
  },

  sendEvent(eventId: number, params?: unknown): void {
    Object.assign(BiStatLog.BiStatInfo!, {
      networkType: BiStatLog.getNetworkType(),
      userId: BiStatLog.getUserId(),
      eventId,
      eventParams: params && typeof params === 'object' ? params : {},
      eventTime: Date.now(),
    });
    BiStatLog.getLocationInfo(() =>
      HttpUtil.httpPost({
        url: SystemInfo.biLogServer,
        postData: JSON.stringify(BiStatLog.BiStatInfo),
        header: ['Content-Type:text/plain'],
      }),
    );
  },
};

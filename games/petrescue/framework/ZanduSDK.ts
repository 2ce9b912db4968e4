import { BiLog } from './BiLog';
import { clickStatEventType as clicks } from './clickStatEventType';
import { EventType } from './EventType';
import { HttpUtil } from './HttpUtil';
import { LOGE, onHost } from './host';
import { NotificationCenter } from './NotificationCenter';
import { orders } from './orders';
import { PropagateInterface } from './PropagateInterface';
import { LastShow, SystemInfo, UserInfo } from './records';
import { Util } from './Util';

const header = { 'content-type': 'application/x-www-form-urlencoded' };
const FIRST_PAUSE = 200;
const LONGEST_PAUSE = 60_000;
/** Takes the place of the host's login code in statistics and logs: with the code, others could log in as the player. */
const CODE = '***';

interface WechatUser {
  gender?: number;
  nickName?: string;
  avatarUrl?: string;
}

/** Player's account at the maker, by way of the host's login. */
export const ZanduSDK = {
  ...orders,
  SESSION_KEY: 'ZD_SESSION_STORAGE',
  /** Milliseconds until a refused login is tried again: longer each time. */
  pause: FIRST_PAUSE,

  login(): void {
    ZanduSDK.getSystemInfo();
    ZanduSDK.wechatLogin();
    PropagateInterface._doHttpGetShareConfig();
    ZanduSDK.getUserAreaInfo();
  },

  wechatLogin(): void {
    onHost('ZanduSDK.wechatLogin', (host) => {
      BiLog.clickStat(clicks.clickStatEventTypeWxLoginStart);
      host.login({
        success({ code }) {
          BiLog.clickStat(clicks.clickStatEventTypeWxLoginSuccess, [code && CODE]);
          if (!code) return;
          ZanduSDK.loginZanduWithCode(code, {});
          NotificationCenter.trigger(EventType.WEIXIN_LOGIN_SUCCESS);
        },
        fail() {
          BiLog.clickStat(clicks.clickStatEventTypeWxLoginFailed);
          NotificationCenter.trigger(EventType.WEIXIN_LOGIN_FAIL);
        },
      });
    });
  },

  loginZanduWithCode(code: string, { gender = 0, nickName, avatarUrl }: WechatUser): void {
    onHost('ZanduSDK.loginZanduWithCode', (host) => {
      const uuid = Util.getLocalUUID();
      const { appId, wxAppId, clientId, loginUrl } = SystemInfo;
      host.showShareMenu({ withShareTicket: true });
      BiLog.clickStat(clicks.clickStatEventTypeLoginSDKStart, [CODE, uuid, nickName]);
      host.request({
        url: `${loginUrl}open/v6/user/LoginBySnsIdNoVerify`,
        method: 'POST',
        header,
        data: {
          appId,
          wxAppId,
          clientId,
          snsId: `wxapp:${code}`,
          uuid,
          gender,
          scene_id: UserInfo.scene_id || '',
          scene_param: UserInfo.scene_param,
          invite_id: UserInfo.invite_id || 0,
          ...(nickName && { nickName }),
          ...(avatarUrl && { avatarUrl }),
        },
        success({ data }) {
          if (data?.error?.code === 1 || !data?.result?.userId) {
            console.log('zandu login fail...');
            setTimeout(ZanduSDK.login, ZanduSDK.pause);
            ZanduSDK.pause = Math.min(ZanduSDK.pause * 2, LONGEST_PAUSE);
            return;
          }
          ZanduSDK.pause = FIRST_PAUSE;
          keepAccount(data.result);
          BiLog.clickStat(clicks.clickStatEventTypeLoginSDKSuccess, [CODE, uuid, nickName, UserInfo.userId]);
          reportInvitation();
          ZanduSDK.initWebSocketUrl(data.result);
          NotificationCenter.trigger(EventType.SDK_LOGIN_SUCCESS);
        },
        fail() {
          BiLog.clickStat(clicks.clickStatEventTypeLoginSDKFailed, [CODE, uuid, nickName]);
          LOGE('ZANDU_SDK_LOGIN_FAIL', '');
          NotificationCenter.trigger(EventType.SDK_LOGIN_FAIL);
        },
      });
    });
  },

  /** With the token of an earlier login, if there is one. */
  loginZanduWith3rdSession(): void {
    onHost('ZanduSDK.loginZanduWith3rdSession', (host) => {
      host.getStorage({
        key: ZanduSDK.SESSION_KEY,
        success({ data: snsId }) {
          if (!snsId) {
            ZanduSDK.wechatLogin();
            return;
          }
          const { loginUrl, clientId, appId } = SystemInfo;
          host.request({
            url: `${loginUrl}open/v3/user/processSnsIdNew`,
            data: { snsId, deviceName: 'wechatGame', clientId, appId },
          });
        },
        fail: ZanduSDK.wechatLogin,
      });
    });
  },

  /** A secure service has a secure socket at its standard port. */
  initWebSocketUrl({ tcpsrv }: { tcpsrv?: { ip: string; port: number; wsport?: number } }): void {
    if (!tcpsrv) return;
    SystemInfo.webSocketUrl = SystemInfo.loginUrl.includes('https://')
      ? `wss://${tcpsrv.ip}/`
      : `ws://${tcpsrv.ip}:${tcpsrv.wsport || tcpsrv.port}/`;
  },

  getSystemInfo(): void {
    onHost('ZanduSDK.getSystemInfo', (host) => {
      host.getSystemInfo({
        success({ model, version, system, SDKVersion, platform, windowHeight }) {
          const iPhone = { 812: 2, 736: 4 }[windowHeight as number] ?? 1;
          const systemType = String(model).includes('iPhone') ? iPhone : 3;
          Object.assign(UserInfo, { systemType, wechatType: version, model, system, sdkVersion: SDKVersion });
          console.error(`基础库版本为:${SDKVersion}`);
          BiLog.clickStat(clicks.clickStatEventTypeSubmitVersionInfo, [
            version,
            SDKVersion,
            platform,
            system,
          ]);
        },
      });
    });
  },

  /** Asks for the player's name and picture, unless that was allowed before. */
  wechatAuthorize(): void {
    onHost('ZanduSDK.wechatAuthorize', (host) => {
      const scope = 'scope.userInfo';
      host.getSetting({
        success({ authSetting }) {
          if (authSetting?.[scope]) {
            NotificationCenter.trigger(EventType.START_AUTHORIZATION_SUCCESS);
            return;
          }
          BiLog.clickStat(clicks.clickStatEventTypeAuthorizationStart);
          host.authorize({
            scope,
            success() {
              BiLog.clickStat(clicks.clickStatEventTypeAuthorizationSuccess);
              NotificationCenter.trigger(EventType.START_AUTHORIZATION_SUCCESS);
            },
            fail() {
              BiLog.clickStat(clicks.clickStatEventTypeAuthorizationFailed);
              NotificationCenter.trigger(EventType.START_AUTHORIZATION_FAILED);
            },
          });
        },
      });
    });
  },

  getUserAreaInfo(): void {
    HttpUtil.httpGet({ url: `${SystemInfo.areaUrl}api/iploc5/search/city` }, (answer) => {
      if (answer?.ok === 1 && answer.loc?.length > 3) UserInfo.userArea = answer.loc[2];
    });
  },
};

function keepAccount(result: Record<string, string>): void {
  const { userId = '', userName = '', purl = '', authorCode = '', wxgame_session_key = '', token } = result;
  Object.assign(UserInfo, { userId, userName, userPic: purl, authorCode, wxgame_session_key });
  LOGE(userId && userName ? 'ZANDU_SDK_LOGIN_SUCCESS' : 'ZANDU_SDK_LOGIN_FAIL', '');
  onHost('ZanduSDK.login', (host) => host.setStorage({ key: ZanduSDK.SESSION_KEY, data: token }));
}

function reportInvitation(): void {
  const { showScene, showQuery } = LastShow;
  const { inviteCode, sourceCode, imageType } = showQuery;
  if (!sourceCode) return;
  const invitation = [showScene, inviteCode, sourceCode, imageType, 'GameStart'];
  BiLog.clickStat(clicks.clickStatEventTypeUserFrom, invitation);
}

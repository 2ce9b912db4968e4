import { EventType } from './EventType';
import { HttpUtil } from './HttpUtil';
import { LOGE } from './host';
import { NotificationCenter } from './NotificationCenter';
import { SystemInfo, UserInfo } from './records';
import { gameMark, getConfigSignStr, signedAddress } from './signature';
import { Timer } from './Timer';

interface ShareEntry {
  shareContent: string;
  sharePicUrl: string;
  sharePointId: string;
  shareSchemeId: string;
  weight: number;
}

const AGAIN_SECONDS = 10;
/** The one member of the configuration that is no share point. */
const EXTRA = 'shareExt';

const shareConfigAddress = (params: object = {}): string =>
  signedAddress({ ...params, act: 'api.getShareConfig', time: Date.now(), game_mark: gameMark() });

/** What the share service says about share cards and players. */
export const PropagateInterface = {
  _cachedShareConfig: null as Record<string, ShareEntry[]> | null,
  ShareConfig: {} as Record<string, unknown>,
  _pendingFlag: false,
  getConfigSignStr,

  getShareConfigInfo(params?: unknown): void {
    HttpUtil.httpGet(
      { url: shareConfigAddress(params && typeof params === 'object' ? params : {}) },
      (answer) => {
        LOGE('GET_SHARE_CONFIG_INFO_SUCCESS', JSON.stringify(answer));
        Object.assign(PropagateInterface.ShareConfig, answer?.retmsg);
        NotificationCenter.trigger(EventType.GET_SHARE_CONFIG_SUCCESS, answer);
      },
      (failure) => {
        LOGE('GET_SHARE_CONFIG_INFO_FAIL', JSON.stringify(failure));
        NotificationCenter.trigger(EventType.GET_SHARE_CONFIG_FAIL, failure);
      },
    );
  },

  /** One card for each share point: now, or as soon as there are any. */
  getShareConfigInfoAutoWeight(): void {
    PropagateInterface._pendingFlag = true;
    if (PropagateInterface._cachedShareConfig) PropagateInterface.answerPending();
  },

  answerPending(): void {
    if (!PropagateInterface._pendingFlag) return;
    PropagateInterface._pendingFlag = false;
    NotificationCenter.trigger(EventType.GET_SHARE_CONFIG_SUCCESS, PropagateInterface._shuffleByWeights());
  },

  _doHttpGetShareConfig(): void {
    HttpUtil.httpGet(
      { url: shareConfigAddress() },
      (answer) => {
        PropagateInterface._cachedShareConfig = answer?.retmsg ?? null;
        PropagateInterface.answerPending();
      },
      (failure) => {
        if (PropagateInterface._pendingFlag) {
          PropagateInterface._pendingFlag = false;
          NotificationCenter.trigger(EventType.GET_SHARE_CONFIG_FAIL, failure);
        }
        Timer.setTimer(PropagateInterface, PropagateInterface._doHttpGetShareConfig, AGAIN_SECONDS, 0);
      },
    );
  },

  _shuffleByWeights(): Record<string, ShareEntry | object> {
    const points = Object.entries(PropagateInterface._cachedShareConfig ?? {}).filter(
      ([key]) => key !== EXTRA,
    );
    return Object.fromEntries(points.map(([key, entries]) => [key, chooseByWeight(entries) ?? {}]));
  },

  getUserFeatureInfo(): void {
    const { cloudId, gameId } = SystemInfo;
    const url = signedAddress({
      act: 'api.getUserFeature',
      cloud_id: cloudId,
      game_id: gameId,
      user_id: UserInfo.userId,
      time: Date.now(),
    });
    HttpUtil.httpGet(
      { url },
      (answer) => NotificationCenter.trigger(EventType.GET_USER_FEATURE_SUCCESS, answer),
      (failure) => NotificationCenter.trigger(EventType.GET_USER_FEATURE_FAIL, failure),
    );
  },
};

function chooseByWeight(entries: readonly ShareEntry[]): ShareEntry | undefined {
  let left = Math.random() * entries.reduce((sum, { weight }) => sum + Number(weight), 0);
  return entries.find(({ weight }) => {
    left -= Number(weight);
    return left <= 0;
  });
}

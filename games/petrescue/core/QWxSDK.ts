import { timer } from '#engine';
import { QLanguage } from '../data/QLanguage';
import { type AdInfo, followAd } from '../framework/AdNode';
import { IsWechatPlatform, onHost } from '../framework/host';
import { StateInfo, UserInfo } from '../framework/records';
import { type QShareParam, ShareType } from '../logic/QShareParam';
import { QDebug } from '../util/QDebug';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData } from './QGameData';
import { QUIMgr, UI } from './QUIMgr';
import { hideBanner, showBanner } from './wx/banner';
import { decryptData } from './wx/decryptData';
import { clearFriendsBoard, drawFriendsBoard, keepDrawingFriendsBoard, tellFriendsBoard } from './wx/friends';

/** Functions of the pet page that run the phone's ads. */
interface AdPage {
  RAVO_showRewardedVideoAd(success: () => void, failure: () => void, refused: () => void): void;
  RAVO_showInterstitialAd?(): void;
}

const page = window as unknown as AdPage;

const ON_ITS_WAY = 'AD正在路上';
const NEXT_TIME = '下次免看视频';
/** A phone that hasn't shown its video by now won't: milliseconds. */
const PATIENCE = 8000;

/**
 * The game's way to whoever hosts it. Inside the phone's app that means ads: whether the game asks for a share or a
 * video, the player watches a video. All else belongs to a mini-game host, and nothing happens without one.
 */
export class QWxSDK {
  private static own: QWxSDK | null = null;
  static get instance(): QWxSDK {
    QWxSDK.own ??= new QWxSDK();
    return QWxSDK.own;
  }

  /** What the video that is on its way is for. There is one at a time: the page couldn't tell whose answer it gets. */
  private awaited: QShareParam | null = null;

  // Ads

  isAwaiting(what: ShareType): boolean {
    return this.awaited?.shareType === what;
  }

  shareImage(param: QShareParam): void {
    if (!this.isNetworkConnected()) return;
    this.doShareImage(param);
  }

  doShareImage(param: QShareParam): void {
    QDebug.log(`shareImage: ${param}`);
    this.watch(param, () => QEventMgr.instance.sendEvent(QEventType.SHARE_SUCCESS, param));
  }

  playVideoAd(param: QShareParam): void {
    this.watch(param, () => this.doPlayVideoAd(param));
  }

  /** The video has been watched. */
  doPlayVideoAd(param: QShareParam): void {
    QEventMgr.instance.sendEvent(QEventType.PLAY_VIDEO_AD_SUCCESS, param);
  }

  /** There is no video at all: offers turn to their other way. */
  pushAdError(): void {
    const { openShare, closeAllShare } = QGameData.instance;
    tell(openShare && !closeAllShare ? QLanguage.NO_VIDEO_AD_TRY_SHARE : QLanguage.NO_VIDEO_AD_TRY_LATER);
    QEventMgr.instance.sendEvent(QEventType.PUSH_VIDEO_AD_FAIL);
  }

  /** Nobody waits for it, and the page decides whether one is due. */
  showInterstitialAd(): void {
    page.RAVO_showInterstitialAd?.();
  }

  /**
   * The failure comes at once when no ad is ready on the page itself; the phone's own video may still pay later. So the
   * tip closes nothing. However many roads answer, the reward is paid once.
   */
  private watch(param: QShareParam, success: () => void): void {
    if (this.awaited) {
      this.tellOnItsWay();
      return;
    }
    this.awaited = param;
    timer.once(PATIENCE, this, this.stopWaiting, param);
    let paid = false;
    const pay = (): void => {
      if (paid) return;
      paid = true;
      this.stopWaiting(param);
      QUIMgr.instance.removeUI(UI.UI_RemindTips); // it is not on its way any more
      success();
    };
    const refuse = (): void => {
      this.stopWaiting(param);
      QEventMgr.instance.sendEvent(QEventType.SHARE_FAIL, param);
    };
    const data = QGameData.instance;
    if (data.owedVideos > 0) {
      data.owedVideos--;
      queueMicrotask(pay); // after the press, as from the phone
      return;
    }
    try {
      page.RAVO_showRewardedVideoAd(pay, () => this.tellOnItsWay(), refuse);
    } catch (error) {
      console.error('the rewarded video could not be asked for', error);
      tell(QLanguage.SHARE_FAIL);
      refuse();
    }
  }

  private stopWaiting(param: QShareParam): void {
    if (this.awaited === param) this.awaited = null;
  }

  tellOnItsWay(): void {
    tell(ON_ITS_WAY);
  }

  /** A watched video always pays. This one came too late: it pays nothing now, and the next request needs none. */
  payNextTime(): false {
    QGameData.instance.owedVideos++;
    tell(NEXT_TIME);
    return false;
  }

  showBannerAd = showBanner;
  hideBannerAd = hideBanner;

  clickAdIcon(index: number): void {
    const ads = QGameData.instance.jcdlAdConfig as Record<number, AdInfo> | null;
    const ad = ads?.[index];
    if (!ad) return;
    const { icon_id, toappid, togame, webpages: [first] = [] } = ad;
    const click = [icon_id, first?.config_id, first?.webpage_url, toappid, togame, first?.webpage_id, 1];
    followAd(ad, first?.webpage_url, click);
  }

  // Friends

  setUserCloudStorage(key: string, value: string): void {
    onHost('QWxSDK.setUserCloudStorage', (host) =>
      host.setUserCloudStorage({ KVDataList: [{ key, value }] }),
    );
  }

  sendMsgToSub = tellFriendsBoard;
  drawSharedCanvas = drawFriendsBoard;
  showSharedCanvas = keepDrawingFriendsBoard;
  clearSharedCanvas = clearFriendsBoard;
  decryptData = decryptData;

  /** Finds out with which group the player shared, and then grants what the share was for. */
  getShareInfo(param: QShareParam): void {
    onHost('QWxSDK.getShareInfo', (host) => {
      host.getShareInfo({
        shareTicket: param.shareTicket,
        success: ({ encryptedData, iv }) => {
          const info = decryptData(encryptedData, iv, UserInfo.wxgame_session_key);
          const paysReward = [ShareType.unlockProp, ShareType.dial, ShareType.pet, ShareType.revive];
          if (!info) {
            QEventMgr.instance.sendEvent(QEventType.SHARE_FAIL, param);
            tell(param.shareType === ShareType.groupRank ? QLanguage.VIEW_FAIL : QLanguage.SHARE_FAIL);
          } else if (paysReward.includes(param.shareType)) {
            param.openGroudId = info.openGId ?? null;
            QEventMgr.instance.sendEvent(QEventType.SHARE_SUCCESS, param);
          } else QGameData.instance.addShareGroupId(info.openGId ?? null);
        },
      });
    });
  }

  // Network

  getNetworkType(): void {
    onHost('QWxSDK.getNetworkType', (host) => {
      host.getNetworkType({
        success({ networkType }) {
          StateInfo.networkConnected = networkType !== 'none';
          StateInfo.networkType = networkType;
          QDebug.log(networkType);
        },
      });
    });
  }

  isNetworkConnected(): boolean {
    const connected = !IsWechatPlatform() || StateInfo.networkConnected;
    if (!connected) tell(QLanguage.NETWORK_NOT_CONNECTED);
    return connected;
  }
}

const tell = (text: string): void => QUIMgr.instance.createUI(UI.UI_RemindTips, text);

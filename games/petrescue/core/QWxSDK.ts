import { QLanguage } from '../data/QLanguage';
import type { QShareParam } from '../logic/QShareParam';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData } from './QGameData';
import { QUIMgr, UI } from './QUIMgr';

/** Functions of the pet page that run the phone's ads. */
interface AdPage {
  RAVO_showRewardedVideoAd(success: () => void, failure: () => void): void;
  RAVO_showInterstitialAd?(): void;
}

const page = window as unknown as AdPage;

const ON_ITS_WAY = 'AD正在路上';

/** The game's way to ads. Whether it asks for a share or a video, the player watches a video. */
export class QWxSDK {
  private static own: QWxSDK | null = null;
  static get instance(): QWxSDK {
    QWxSDK.own ??= new QWxSDK();
    return QWxSDK.own;
  }

  shareImage(param: QShareParam): void {
    this.watch(() => QEventMgr.instance.sendEvent(QEventType.SHARE_SUCCESS, param));
  }

  playVideoAd(param: QShareParam): void {
    this.watch(() => QEventMgr.instance.sendEvent(QEventType.PLAY_VIDEO_AD_SUCCESS, param));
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
   * tip closes nothing.
   */
  private watch(success: () => void): void {
    try {
      page.RAVO_showRewardedVideoAd(success, () => tell(ON_ITS_WAY));
    } catch (error) {
      console.error('the rewarded video could not be asked for', error);
      tell(QLanguage.SHARE_FAIL);
    }
  }
}

const tell = (text: string): void => QUIMgr.instance.createUI(UI.UI_RemindTips, text);

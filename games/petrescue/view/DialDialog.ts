import { type Button, Ease, type Image, type Label, tween, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QGameData } from '../core/QGameData';
import { QSoundMgr } from '../core/QSoundMgr';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { judgeShareGroupSuccess } from '../core/Rewards';
import { QBIEvent } from '../data/QBIEvent';
import { QGameConfig } from '../data/QGameConfig';
import { type QShareParam, ShareType } from '../logic/QShareParam';
import { QSequence } from '../util/QSequence';
import { QUtil } from '../util/QUtil';

class dialDialogUI extends View {
  declare imgDialBg: Image;
  declare btnShare: Button;
  declare btnVideo: Button;
  declare btnClose: Button;
  declare lblPrize0: Label;
  declare lblPrize1: Label;
  declare lblPrize2: Label;
  declare lblPrize3: Label;
  declare lblPrize4: Label;
  declare lblPrize5: Label;
  declare imgPrize0: Image;
  declare imgPrize1: Image;
  declare imgPrize2: Image;
  declare imgPrize3: Image;
  declare imgPrize4: Image;
  declare imgPrize5: Image;
}

const SLICES = [0, 1, 2, 3, 4, 5] as const;
const CHARACTER = 3;
/** Whole turns before the prize comes to the top. */
const TURNS = 8 * 360;
const MIDDLE = 375;
/** Seconds of a spin; its sound ends a little earlier. */
const SPIN = 5;
const HUSH = 3.8;

/** A wheel of six prizes. Each opening allows one spin, for a video. */
export class DialDialog extends QBaseUI<dialDialogUI> {
  private key = 1;
  private isMainView = false;
  /** The prize's row: decided before the wheel turns. */
  private prize = 0;
  private spun = false;

  constructor() {
    super('dialDialogUI', new dialDialogUI());
  }

  protected override registerEvent(): void {
    QEventMgr.instance.register(QEventType.SHARE_SUCCESS, this.shareSuccessHandler, this);
    QEventMgr.instance.register(QEventType.PLAY_VIDEO_AD_SUCCESS, this.playVideoAdSuccessHandler, this);
    QEventMgr.instance.register(QEventType.PUSH_VIDEO_AD_FAIL, this.pushVideoFail, this);
  }

  protected override unregisterEvent(): void {
    QEventMgr.instance.unregister(QEventType.SHARE_SUCCESS, this.shareSuccessHandler, this);
    QEventMgr.instance.unregister(QEventType.PLAY_VIDEO_AD_SUCCESS, this.playVideoAdSuccessHandler, this);
    QEventMgr.instance.unregister(QEventType.PUSH_VIDEO_AD_FAIL, this.pushVideoFail, this);
  }

  protected override init(): void {
    this.view.btnShare.on('click', this.onClickBtnShare, this);
    this.view.btnVideo.on('click', this.onClickBtnVideo, this);
    this.view.btnClose.on('click', () => QUIMgr.instance.removeUI(UI.UI_Dial));
  }

  /** `isMainView`: one of the day's spins; else a chest was found. */
  override setParam(key: number, isMainView: boolean): void {
    this.key = key;
    this.isMainView = isMainView;
    this.prize = QGameConfig.getIndexByDial(key);
    for (const slice of SLICES) {
      // Turning clockwise brings the rows to the top in their order.
      const [kind, count] = this.rows[(6 - slice) % 6]!;
      this.view[`imgPrize${slice}`].skin = `ui/prop_${kind}.png`;
      this.view[`lblPrize${slice}`].text = count > 1 ? `x${count}` : '';
    }
    this.initBtn();
  }

  private get rows() {
    return QGameConfig.dialDataCfg[this.key]!;
  }

  /** In a run there are two ways to a spin; else one button stands in the middle. */
  private initBtn(videoAvailable = true): void {
    const { btnShare, btnVideo } = this.view;
    const { openShare, closeAllShare } = QGameData.instance;
    const mayShare = openShare && !closeAllShare;
    if (mayShare && !this.isMainView) return;
    btnVideo.visible = videoAvailable || !mayShare;
    btnShare.visible = !btnVideo.visible;
    btnShare.x = btnVideo.x = MIDDLE;
  }

  private pushVideoFail(): void {
    this.initBtn(false);
  }

  private onClickBtnShare(): void {
    if (this.spun) return;
    QWxSDK.instance.shareImage({ shareType: ShareType.dial });
    this.report();
  }

  private onClickBtnVideo(): void {
    if (this.spun) return;
    QWxSDK.instance.playVideoAd({ shareType: ShareType.dial });
    this.report();
  }

  private report(): void {
    if (!this.isMainView) QUtil.biReport(QBIEvent.clickGameLottery);
  }

  private shareSuccessHandler(param: QShareParam): void {
    if (param.shareType !== ShareType.dial || this.spun || !judgeShareGroupSuccess(param)) return;
    QGameData.instance.addShareGroupId(param.openGroudId ?? null);
    this.spin();
  }

  private playVideoAdSuccessHandler({ shareType }: QShareParam): void {
    if (shareType === ShareType.dial) this.spin();
  }

  /** It goes on to the prize even when the dial is closed meanwhile. */
  private spin(): void {
    if (this.spun) return;
    this.spun = true;
    QSequence.create().add(0, this.turn, this).add(HUSH, this.hush, this).add(SPIN, this.pay, this).start();
  }

  private turn(): void {
    QSoundMgr.instance.playSfx(QSoundMgr.LotteryLoop, 0);
    if (this.view.destroyed) return;
    tween(this.view.imgDialBg, { rotation: TURNS + this.prize * 60 }, SPIN * 1000, { ease: Ease.circOut });
  }

  private hush(): void {
    QSoundMgr.instance.stopSfx(QSoundMgr.LotteryLoop);
  }

  private pay(): void {
    const data = QGameData.instance;
    const [kind, count] = this.rows[this.prize]!;
    QSoundMgr.instance.playSfx(QSoundMgr.GetProp);
    if (kind !== CHARACTER) {
      QUIMgr.instance.removeUI(UI.UI_Dial);
      QUIMgr.instance.createUI(UI.UI_GongXi, [kind, 0, count]);
    } else if (data.getCanUnlockedPlayerIndex() >= 0) QUIMgr.instance.createUI(UI.UI_UnlockPropTwo);
    if (!this.isMainView) return;
    data.leftMainLotteryCount--;
    QEventMgr.instance.sendEvent(QEventType.UPDATE_DIAL_LOTTERY);
  }
}

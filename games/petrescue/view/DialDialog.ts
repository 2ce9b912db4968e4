import { type Button, Ease, type Image, type Label, tween, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QGameData, RULER } from '../core/QGameData';
import { QSoundMgr } from '../core/QSoundMgr';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { judgeShareGroupSuccess } from '../core/Rewards';
import { QBIEvent } from '../data/QBIEvent';
import { QGameConfig } from '../data/QGameConfig';
import { QShareParam, ShareType, type Wheel } from '../logic/QShareParam';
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
/** For those who have all characters: two rulers. */
const INSTEAD = [RULER, 2] as const;
/** Whole turns before the prize comes to the top. */
const TURNS = 8 * 360;
const MIDDLE = 375;
/** Seconds of a spin; its sound ends a little earlier. */
const SPIN = 5;
const HUSH = 3.8;
/** Until the buttons are gone. */
const FADE_MS = 200;

/** A wheel of six prizes. Each opening allows one spin, for a video. */
export class DialDialog extends QBaseUI<dialDialogUI> {
  private readonly wheel: Wheel = { key: 1, isMainView: false, open: true };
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

  protected override doDestroy(): void {
    this.wheel.open = false;
    QEventMgr.instance.sendEvent(QEventType.DIAL_CLOSED);
  }

  /** `paid`: its video has been watched already, and it spins at once. */
  override setParam(key: number, isMainView: boolean, paid = false): void {
    Object.assign(this.wheel, { key, isMainView });
    this.prize = QGameConfig.getIndexByDial(key);
    for (const slice of SLICES) {
      // Turning clockwise brings the rows to the top in their order.
      const [kind, count] = this.prizeOf((6 - slice) % 6);
      this.view[`imgPrize${slice}`].skin = `ui/prop_${kind}.png`;
      this.view[`lblPrize${slice}`].text = count > 1 ? `x${count}` : '';
    }
    this.initBtn();
    if (paid) this.spin();
  }

  private prizeOf(row: number): readonly [kind: number, count: number, ...unknown[]] {
    const prize = QGameConfig.dialDataCfg[this.wheel.key]![row]!;
    const isGone = prize[0] === CHARACTER && QGameData.instance.getCanUnlockedPlayerIndex() < 0;
    return isGone ? INSTEAD : prize;
  }

  /** In a run there are two ways to a spin; else one button stands in the middle. */
  private initBtn(videoAvailable = true): void {
    const { btnShare, btnVideo } = this.view;
    const { openShare, closeAllShare } = QGameData.instance;
    const mayShare = openShare && !closeAllShare;
    if (mayShare && !this.wheel.isMainView) return;
    btnVideo.visible = videoAvailable || !mayShare;
    btnShare.visible = !btnVideo.visible;
    btnShare.x = btnVideo.x = MIDDLE;
  }

  private pushVideoFail(): void {
    this.initBtn(false);
  }

  private onClickBtnShare(): void {
    // Before the video, not after it.
    if (this.spun || !judgeShareGroupSuccess(this.request)) return;
    QWxSDK.instance.shareImage(this.request);
    this.report();
  }

  private onClickBtnVideo(): void {
    if (this.spun) return;
    QWxSDK.instance.playVideoAd(this.request);
    this.report();
  }

  private get request(): QShareParam {
    return QShareParam.create(ShareType.dial, { wheel: this.wheel });
  }

  private report(): void {
    if (!this.wheel.isMainView) QUtil.biReport(QBIEvent.clickGameLottery);
  }

  private shareSuccessHandler(param: QShareParam): void {
    if (param.wheel !== this.wheel || this.spun) return;
    // With which group it was shared is known only now.
    if (param.openGroudId && !judgeShareGroupSuccess(param)) return;
    QGameData.instance.addShareGroupId(param.openGroudId ?? null);
    this.spin();
  }

  private playVideoAdSuccessHandler({ wheel }: QShareParam): void {
    if (wheel === this.wheel) this.spin();
  }

  /** It goes on to the prize even when the dial is closed meanwhile. */
  private spin(): void {
    if (this.spun) return;
    this.spun = true;
    if (this.wheel.isMainView) this.useSpin();
    QSequence.create().add(0, this.turn, this).add(HUSH, this.hush, this).add(SPIN, this.pay, this).start();
  }

  /** One of the day's, from the moment the wheel turns. */
  private useSpin(): void {
    const data = QGameData.instance;
    data.leftMainLotteryCount = Math.max(0, data.leftMainLotteryCount - 1);
    QEventMgr.instance.sendEvent(QEventType.UPDATE_DIAL_LOTTERY);
  }

  private turn(): void {
    QSoundMgr.instance.playSfx(QSoundMgr.LotteryLoop, 0);
    if (this.view.destroyed) return;
    const { imgDialBg, btnShare, btnVideo } = this.view;
    tween(imgDialBg, { rotation: TURNS + this.prize * 60 }, SPIN * 1000, { ease: Ease.circOut });
    // There is no second spin to ask for.
    for (const button of [btnShare, btnVideo]) {
      button.mouseEnabled = false;
      tween(button, { alpha: 0 }, FADE_MS);
    }
  }

  private hush(): void {
    QSoundMgr.instance.stopSfx(QSoundMgr.LotteryLoop);
  }

  private pay(): void {
    const [kind, count] = this.prizeOf(this.prize);
    QSoundMgr.instance.playSfx(QSoundMgr.GetProp);
    if (kind === CHARACTER) {
      QUIMgr.instance.createUI(UI.UI_UnlockPropTwo);
      return;
    }
    QUIMgr.instance.removeUI(UI.UI_Dial);
    QUIMgr.instance.createUI(UI.UI_GongXi, [kind, 0, count]);
  }
}

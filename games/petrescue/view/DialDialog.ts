import { type Button, Ease, type Image, type Label, tween, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QGameData } from '../core/QGameData';
import { QSoundMgr } from '../core/QSoundMgr';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { judgeShareGroupSuccess } from '../core/Rewards';
import { CHARACTER, type Prize, prizeOf, type Spin, takeSpin } from '../core/spin';
import { QBIEvent } from '../data/QBIEvent';
import { QGameConfig } from '../data/QGameConfig';
import { QShareParam, ShareType, type Wheel } from '../logic/QShareParam';
import { QGamePlay } from '../run/QGamePlay';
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

/** Turning clockwise brings the rows to the top in their order. */
const SLICE_OF_ROW = [0, 5, 4, 3, 2, 1] as const;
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
  private readonly wheel: Wheel = { key: 1, row: 0, isMainView: false, isOwed: false, open: true };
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
    this.hush();
    this.wheel.open = false;
    QEventMgr.instance.sendEvent(QEventType.DIAL_CLOSED, this.wheel);
  }

  /** `taken`: its video has been watched already, and it spins at once. */
  override setParam(key: number, isMainView: boolean, taken?: Spin): void {
    Object.assign(this.wheel, { key, isMainView, isOwed: !!taken, row: QGameConfig.getIndexByDial(key) });
    for (const row of SLICE_OF_ROW.keys()) this.showSlice(row, prizeOf(key, row));
    this.initBtn();
    if (taken) this.spin(taken);
  }

  private showSlice(row: number, { kind, count }: Prize): void {
    const slice = SLICE_OF_ROW[row];
    this.view[`imgPrize${slice}`].skin = `ui/prop_${kind}.png`;
    this.view[`lblPrize${slice}`].text = count > 1 ? `x${count}` : '';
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
    this.spin(takeSpin(this.wheel));
  }

  private playVideoAdSuccessHandler({ wheel }: QShareParam): void {
    if (wheel === this.wheel && !this.spun) this.spin(takeSpin(wheel));
  }

  /** The prize is shown at the end, even when the dial is closed meanwhile. */
  private spin(spin: Spin): void {
    this.spun = true;
    // The last character may have been won since the slices were filled.
    this.showSlice(spin.row, spin);
    QSequence.create()
      .add(0, this.turn, this, spin.row)
      .add(HUSH, this.hush, this)
      .add(SPIN, () => QGamePlay.instance.notices.show(() => this.showPrize(spin)), this)
      .start();
  }

  private turn(row: number): void {
    if (this.view.destroyed) return;
    QSoundMgr.instance.playSfx(QSoundMgr.LotteryLoop, 0);
    const { imgDialBg, btnShare, btnVideo } = this.view;
    tween(imgDialBg, { rotation: TURNS + row * 60 }, SPIN * 1000, { ease: Ease.circOut });
    // There is no second spin to ask for.
    for (const button of [btnShare, btnVideo]) {
      button.mouseEnabled = false;
      tween(button, { alpha: 0 }, FADE_MS);
    }
  }

  /** Once it is closed, what is heard is another wheel. */
  private hush(): void {
    if (this.wheel.open) QSoundMgr.instance.stopSfx(QSoundMgr.LotteryLoop);
  }

  private showPrize({ kind, count, character }: Spin): void {
    QSoundMgr.instance.playSfx(QSoundMgr.GetProp);
    // Another wheel may have been opened meanwhile; that one stays.
    if (this.wheel.open) QUIMgr.instance.removeUI(UI.UI_Dial);
    if (kind === CHARACTER) {
      QUIMgr.instance.createUI(UI.UI_UnlockPropTwo, character);
      return;
    }
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PROP);
    QUIMgr.instance.createUI(UI.UI_GongXi, [kind, 0, count]);
  }
}

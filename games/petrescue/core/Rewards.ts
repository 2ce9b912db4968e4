import { type QShareParam, ShareType, type Wheel } from '../logic/QShareParam';
import type { QGamePlay } from '../run/QGamePlay';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData } from './QGameData';
import { QUIMgr, UI } from './QUIMgr';
import { QWxSDK } from './QWxSDK';
import { takeSpin } from './spin';

/** Ads to be watched until a prop is unlocked. */
const UNLOCK_STEPS = 2;

/** Pays what was asked for when its ad has been watched. */
export class Rewards {
  constructor(private readonly game: QGamePlay) {}

  registerEvent(): void {
    const events = QEventMgr.instance;
    events.register(QEventType.SHARE_SUCCESS, this.shareSuccessHandler, this);
    events.register(QEventType.SHARE_CANCEL, this.shareCancelHandler, this);
    events.register(QEventType.PLAY_VIDEO_AD_SUCCESS, this.playVideoAdSuccessHandler, this);
    events.register(QEventType.DIAL_CLOSED, this.dialClosedHandler, this);
  }

  /** Pays like a video, and counts as a share of the day. */
  private shareSuccessHandler(param: QShareParam): void {
    if (this.pay(param)) QGameData.instance.addShareGroupId(param.openGroudId ?? null);
  }

  private playVideoAdSuccessHandler(param: QShareParam): void {
    this.pay(param);
  }

  private pay(param: QShareParam): boolean {
    const sdk = QWxSDK.instance;
    switch (param.shareType) {
      case ShareType.pet:
        return this.game.doUnlockPet(param.petIndex!) || sdk.payNextTime();
      case ShareType.unlockProp:
        return this.unlockPropSuccess(param) || sdk.payNextTime();
      case ShareType.revive:
        return this.game.reviveByAd() || sdk.payNextTime();
      case ShareType.dial:
        return this.oweSpin(param.wheel!);
      default:
        return false;
    }
  }

  /** Takes the spin of a wheel that has been closed, and opens another one to show it. An open wheel spins by itself. */
  private oweSpin(wheel: Wheel): boolean {
    if (wheel.open) {
      this.game.answerOffer('chest');
      return false;
    }
    this.game.wheels.open(wheel.key, wheel.isMainView, takeSpin(wheel));
    return true;
  }

  /** One that only showed an earlier spin says nothing about the chest that the player has got to meanwhile. */
  private dialClosedHandler({ isOwed }: Wheel): void {
    if (!isOwed) this.game.answerOffer('chest');
    this.game.wheels.openNext();
  }

  private shareCancelHandler({ shareType, petIndex }: QShareParam): void {
    if (shareType === ShareType.pet) this.game.leavePetBehind(petIndex!);
  }

  /** One step. False when the prop is unlocked already. */
  private unlockPropSuccess({ propType = 0, gongxiType }: QShareParam): boolean {
    const data = QGameData.instance;
    const { notices } = this.game;
    if (data.propUnlockState[propType] === 1) return false;
    if (data.propUnlockProgress[propType] < UNLOCK_STEPS) data.setPropUnlockProgress(propType, 1);
    if (data.propUnlockProgress[propType] < UNLOCK_STEPS) {
      notices.show(() => QUIMgr.instance.createUI(UI.UI_UnlockProp, propType));
      return true;
    }
    QUIMgr.instance.removeUI(UI.UI_UnlockProp);
    data.setPropUnlockState(propType, 1);
    notices.show(() => QUIMgr.instance.createUI(UI.UI_GongXi, [propType, gongxiType]));
    return true;
  }
}

/** May a share be rewarded, or has today seen enough of them? */
export function judgeShareGroupSuccess({ openGroudId }: QShareParam): boolean {
  const data = QGameData.instance;
  if (data.shareSuccessTest) return true;
  const over = openGroudId ? data.containsShareGroupId(openGroudId) : data.isOverMaxPerson();
  if (over) QUIMgr.instance.createUI(UI.UI_RemindTips, 'no change');
  return !over;
}

import { stage } from '#engine';
import { type CallBack, EPlatformType } from '../framework/platforms/IPlatform';
import { CommonEventId } from '../framework/start/CommonEventId';
import { WXPlatform } from './WXPlatform';

const VIDEO = { index: 1, gametype: 1, rewardtype: 1, data: { title: '获得奖励' } };
const WATCHED = 1;

/** Qutoutiao prepares its ads itself, and does nothing else for a game. */
export class QTTPlatform extends WXPlatform {
  override readonly platform = EPlatformType.QTT;
  protected override readonly pageName = 'qttGame';

  protected override begin(): void {}

  override IsBannerAvaliable(): boolean {
    return true;
  }
  override ShowBannerAd(): void {
    this.host.showBanner({ index: 1 });
  }
  override HideBannerAd(): void {
    this.host.hideBanner();
  }

  override IsVideoAvaliable(): boolean {
    return true;
  }
  override ShowRewardVideoAd(onSuccess: CallBack, onSkipped: CallBack): void {
    stage.emit(CommonEventId.PAUSE_AUDIO);
    this.host.showVideo((answer: number) => {
      stage.emit(CommonEventId.RESUM_AUDIO);
      (answer === WATCHED ? onSuccess : onSkipped)?.();
    }, VIDEO);
  }

  override ShowInterstitalAd(): void {
    this.ShowHDReward();
  }

  /** The host's interactive ad. */
  ShowHDReward(): void {
    this.host.showHDReward({ index: 1, rewardtype: 1 });
  }

  override RecordEvent(eventId: string, param: object | null = null): void {
    console.log('记录事件', eventId, param);
  }
}

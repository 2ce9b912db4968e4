import { UI_FakeRewardVideo } from '../bindings/commonViews';
import type { CallBack } from '../platforms/IPlatform';
import { Overlay } from './Overlay';

/** Instead of a rewarded video: one says oneself whether it was watched. */
export class UI_FakeRewardADMediator extends Overlay<
  UI_FakeRewardVideo,
  [onSuccess: CallBack, onSkipped: CallBack]
> {
  static readonly instance = new UI_FakeRewardADMediator();
  protected readonly _classDefine = UI_FakeRewardVideo;

  protected override _OnShow(): void {
    const [onSuccess, onSkipped] = this._openParam!;
    this.ui.m_btn_reward.on('click', () => this.end(onSuccess));
    this.ui.m_btn_skip.on('click', () => this.end(onSkipped));
  }

  private end(answer: CallBack): void {
    this.Hide();
    answer?.();
  }
}

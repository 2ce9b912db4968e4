/*
 * Opens with two callbacks and calls the one whose button is clicked; a package that can't be
 * loaded counts as skipped.
 */
import { UI_FakeRewardVideo } from '../bindings/overlayViews';
import type { CallBack } from '../platforms/IPlatform';
import { Overlay } from './Overlay';

type Answers = [onSuccess: CallBack, onSkipped: CallBack];

/** Instead of a rewarded video: one says oneself whether it was watched. */
export class UI_FakeRewardADMediator extends Overlay<UI_FakeRewardVideo, Answers> {
  static readonly instance = new UI_FakeRewardADMediator();
  protected readonly _classDefine = UI_FakeRewardVideo;

  protected override _OnShow(): void {
    // Taken out of the parameter now, so the answers no longer depend on it when a button is
    // clicked.
    const [onSuccess, onSkipped] = this._openParam!;
    this.ui.m_btn_reward.on('click', () => this.end(onSuccess));
    this.ui.m_btn_skip.on('click', () => this.end(onSkipped));
  }

  protected override _OnLoadFailed([, onSkipped]: Answers): void {
    onSkipped?.();
  }

  private end(answer: CallBack): void {
    // Hidden before the answer, so a callback that asks for the next video doesn't find this
    // screen still open.
    this.Hide();
    answer?.();
  }
}

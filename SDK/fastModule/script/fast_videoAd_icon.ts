import { Script, timer } from '#engine';

/** A video mark that shows late, by the chance and the delay of the online parameters. */
export class fast_videoAd_icon extends Script {
  override onEnable(): void {
    const sdk = globalThis.quvoSdk;
    if (!sdk || sdk.isShenhe() || !sdk.isStrengthen()) return;
    const { owner } = this;
    owner.alpha = 0;
    const show = (): void => {
      owner.alpha = sdk.videoMark_alpha / 255;
    };
    if (Math.random() < sdk.videoMark_delay_rate / 100) timer.once(sdk.videoMark_delay_time, this, show);
    else owner.alpha = 1;
  }
}

import { Script, timer } from '#engine';

/** A video mark that shows late, by the chance and the delay of the online parameters. */
export class fast_videoAd_icon extends Script {
  override onEnable(): void {
    const sdk = globalThis.quvoSdk;
    if (!sdk || sdk.isShenhe() || !sdk.isStrengthen()) return;
    const isLate = Math.random() < sdk.videoMark_delay_rate / 100;
    this.owner.alpha = isLate ? 0 : 1;
    // A mark that shows again starts its delay anew.
    timer.clear(this, this.show);
    if (isLate) timer.once(sdk.videoMark_delay_time, this, this.show, sdk.videoMark_alpha / 255);
  }

  private show(alpha: number): void {
    this.owner.alpha = alpha;
  }
}

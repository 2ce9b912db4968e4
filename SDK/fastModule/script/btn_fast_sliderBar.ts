import { Script } from '#engine';

/** Put on a layout, it becomes the button to the host's side bar; a host without one hides it. */
export class btn_fast_sliderBar extends Script {
  hasReward = false;

  override onAwake(): void {
    void globalThis.quvoSdk?.showSliderBarBtn(this.owner, this.hasReward);
  }
}

import { type Node, Script } from '#engine';
import { SdkEventType } from '../../../constants';
import { SdkEvent } from '../../../core/SdkEvent';
import { facade } from '../../../facade';
import { SliderBar } from './SliderBar';

/** Opens the side-bar page; by itself when the player has come from the side bar for the day's reward. */
export class SliderBarBtn extends Script {
  // Set by the prefab.
  icon!: Node;
  tipNode!: Node;

  override onStart(): void {
    const look = facade.sliderBarHasReward ? 1 : 2;
    Object.assign(this.icon, { skin: `sdkRes/sdk/Shortcut/sliderIcon${look}.png` });
    this.owner.on('click', this.press, this);
    SdkEvent.on(SdkEventType.onGameShow, this.refresh, this);
    SdkEvent.on(SliderBar.EVENT_RECEIVE, this.refresh, this);
    this.refresh();
  }

  override onDestroy(): void {
    SdkEvent.off(SdkEventType.onGameShow, this.refresh, this);
    SdkEvent.off(SliderBar.EVENT_RECEIVE, this.refresh, this);
  }

  private press(): void {
    if (facade.isTestMode) console.log('测试模式-点击SliderBarBtn');
    else void facade.showSliderBarPage();
  }

  private refresh(): void {
    const isDue = facade.isSliderBarLaunch() && SliderBar.checkSliderBarReward() && facade.sliderBarHasReward;
    this.tipNode.visible = isDue;
    if (isDue) void facade.showSliderBarPage();
  }
}

import { type Node, Script } from '#engine';
import { FastLinkAdReceiveCheckBox } from '../../res/sdk/FastLinkAdReceiveCheckBox';

/** A check box with its own pair of claim buttons, ready to be placed on a screen. */
export class FastCheckBox extends Script {
  // Set by the prefab.
  checkBox!: Node;
  checkMark!: Node;
  btn_ad!: Node;
  btn_normal!: Node;

  override onAwake(): void {
    this.checkBox.on('click', this.toggle, this);
  }

  init(onAdBtnClick: () => void, onNormalBtnClick: () => void): void {
    this.btn_ad.on('click', onAdBtnClick);
    this.btn_normal.on('click', onNormalBtnClick);
    const offer = (isShown: boolean): void => {
      this.checkBox.visible = isShown;
      this.btn_ad.visible = isShown;
      this.btn_normal.visible = true;
    };
    FastLinkAdReceiveCheckBox.ins.showCheckBox(
      offer,
      this.btn_ad,
      this.btn_normal,
      this.checkMark,
      null,
      null,
      () => this.update(),
    );
  }

  private toggle(): void {
    this.checkMark.visible = !this.checkMark.visible;
    this.update();
  }

  private update(): void {
    this.btn_ad.visible = this.checkMark.visible;
    this.btn_normal.visible = !this.checkMark.visible;
  }
}

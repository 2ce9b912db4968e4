import { type Node, Script } from '#engine';
import { facade } from '../../facade';
import { canOfferCheckBox } from './adGate';
import { ClaimButtons } from './ClaimButtons';

/** Looks of the video mark by the online parameters; any other number keeps the prefab's. */
const MARKS: Record<
  number,
  { skin: string; width?: number; height?: number; anchorX?: number; alpha?: number }
> = {
  0: { skin: '' },
  1: { skin: 'sdkRes/sdk/videoAd.png', width: 54, height: 40 },
  2: { skin: 'sdkRes/sdk/video.png', width: 27, height: 29, anchorX: 0.4, alpha: 0.6 },
};

/** A check box with a video mark for a game's own two claim buttons: it moves them, and never hides them. */
export class AdReceiveCheckBox extends Script {
  /** Boxes offered since the page started. */
  static showCount = 0;
  /** Hears of every press of the box. */
  onCheckFun?: (isTicked: boolean) => void;
  private checkBox!: Node;
  private checkmark!: Node;
  private adMark!: Node;

  /** Is the video claim chosen? The game asks when the player claims. */
  get adVisible(): boolean {
    return this.adMark.visible;
  }
  set adVisible(isVisible: boolean) {
    this.adMark.visible = isVisible;
    this.checkmark.visible = isVisible;
  }

  init(btn1: Node, btn2: Node, tips = ''): void {
    const { owner } = this;
    this.checkBox = owner.find('checkBox')!;
    this.checkmark = owner.find('checkmark')!;
    this.adMark = owner.find('ad')!;
    this.dressMark();
    if (tips) Object.assign(owner.find('tips')!, { text: tips });

    const isOffered = canOfferCheckBox();
    this.checkBox.visible = isOffered;
    this.adMark.visible = false;
    if (!isOffered) return;
    this.checkBox.on('click', this.toggle, this);
    AdReceiveCheckBox.showCount++;
    const buttons = new ClaimButtons(btn1, btn2, this.adMark);
    this.adVisible = ClaimButtons.startsTicked();
    buttons.place(AdReceiveCheckBox.showCount);
  }

  private toggle(): void {
    this.adVisible = !this.adVisible;
    this.onCheckFun?.(this.adVisible);
  }

  private dressMark(): void {
    const mark = MARKS[Number(facade.adReceiveCheckBox.adMarkType)];
    if (!mark) return;
    const { width, height, ...look } = mark;
    // The mark keeps its height, the width follows the picture.
    const kept = this.adMark.height;
    Object.assign(this.adMark, look);
    if (width && height) Object.assign(this.adMark, { width: (width * kept) / height, height: kept });
  }
}

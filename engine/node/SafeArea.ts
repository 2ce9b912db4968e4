import { stage } from '../stage/stage';
import { Node } from './Node';

/**
 * Fills the part of the screen that no rounded corner, camera hole or bar of the phone covers. Its parent must fill the
 * stage; `left`, `top` and so on keep further room free. Where there is less room than its content needs, all of it is shown smaller: so nothing ever lies off the edge.
 */
export class SafeArea extends Node {
  /** What the content needs, in design units. */
  minWidth = 0;
  minHeight = 0;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  override applyPlacement(): void {
    const { parent } = this;
    if (!parent) return;
    const { safeArea } = stage;
    const left = safeArea.left + (this.left ?? 0);
    const top = safeArea.top + (this.top ?? 0);
    const width = parent.width - left - safeArea.right - (this.right ?? 0);
    const height = parent.height - top - safeArea.bottom - (this.bottom ?? 0);
    const scale = Math.min(1, width / this.minWidth, height / this.minHeight);
    if (!(scale > 0)) return; // no room yet
    this.scaleX = scale;
    this.scaleY = scale;
    this.x = left;
    this.y = top;
    this.width = width / scale;
    this.height = height / scale;
  }
}

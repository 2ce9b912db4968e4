import { classOf, type Node, type Point, timer, View } from '#engine';
import type { ViewClass } from '../bindings/views';

/** What every item of a screen package can do. */
export class ViewEx extends View {
  /** Outside its outline neither it nor its children are touched. */
  override clips = false;
  private outline: readonly string[] | undefined;

  dispose(): void {
    this.destroy();
  }

  /** Ends all that it has running on the engine's timer. */
  close(): void {
    timer.clearAll(this);
  }

  getChildByName(name: string): Node | null {
    return this.child(name);
  }

  /** From now on only touches on the drawn shape of that item count, if its table knows one. */
  updateHitTestArea(url: string): void {
    const { outline } = (classOf(url) ?? {}) as Partial<ViewClass>;
    if (!outline) return;
    this.outline = outline;
    this.clips = true;
    this.mouseThrough = false;
  }

  override covers(point: Point): boolean {
    if (!super.covers(point)) return false;
    if (!this.outline) return true;
    const row = this.outline[Math.floor((point.y / this.height) * this.outline.length)];
    return row?.[Math.floor((point.x / this.width) * row.length)] === '#';
  }
}

import { Container, Graphics } from 'pixi.js';
import type { Picture } from '../load/pictures';
import { activate, deactivate } from '../script/ScriptHost';
import { NodePicture } from './NodePicture';
import { PictureView } from './PictureView';
import { type Point, Transform2D } from './Transform2D';

const TOUCH_EVENTS = ['press', 'move', 'release', 'leave', 'click'] as const;

/** A place on the screen with children. Every 2D thing is one; pixi does the drawing and stays in here. */
export class Node extends Transform2D {
  #ownViews = 0;
  #drawing: Graphics | undefined;
  #picture: NodePicture | undefined;

  parent: Node | null = null;
  readonly children: readonly Node[] = [];
  readonly active = true;

  /** false: neither the node nor anything below it takes touches. */
  mouseEnabled = true;
  /** Touches pass through the node itself; its children still take them. */
  mouseThrough = false;
  /** Takes the touches inside width × height, so that nothing beneath gets them, though nobody listens here. */
  blocksTouch = false;
  /** @internal What hangs out of the node is neither seen nor touched. */
  readonly clips: boolean = false;

  #order = 0;
  #mask: Node | null = null;
  #hole = false;
  /** The node that this one is the mask of. */
  #masks: Node | null = null;

  protected override get naturalWidth(): number {
    return this.#picture?.width ?? 0;
  }
  protected override get naturalHeight(): number {
    return this.#picture?.height ?? 0;
  }

  protected override resized(): void {
    this.#picture?.fit(this.width, this.height);
    super.resized();
  }

  // Look

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(alpha: number) {
    this.view.alpha = alpha;
    this.view.culled = alpha <= 0; // else pixi paints it, though nobody sees it
  }

  get visible(): boolean {
    return this.view.visible;
  }
  set visible(visible: boolean) {
    this.view.visible = visible;
  }

  /** Higher ones lie above their siblings; equal ones in the order they were added. */
  get zOrder(): number {
    return this.#order;
  }
  set zOrder(order: number) {
    if (this.#order === order) return;
    this.#order = order;
    if (this.parent) this.parent.#sort();
  }

  /** Shows the node only where the other one has drawn. The mask needs no place in the tree. */
  get mask(): Node | null {
    return this.#mask;
  }
  set mask(mask: Node | null) {
    const last = this.#mask;
    if (last === mask) return;
    if (last) {
      last.#masks = null;
      if (!last.parent) this.removeView(last.view);
    }
    this.#mask = mask;
    if (mask) {
      mask.#masks = this;
      if (!mask.parent) this.addView(mask.view);
    }
    this.view.mask = mask?.view ?? null;
  }

  /** true: the mask is a hole; the node is seen, and touched, only where the other one has not drawn. */
  get maskInverted(): boolean {
    return this.#hole;
  }
  set maskInverted(inverted: boolean) {
    this.#hole = inverted;
    this.view.setMask({ inverse: inverted });
  }

  /** Paints a rectangle behind the children. Colours: "#rrggbb" or 0xrrggbb; `radius`: of its corners. */
  fillRect(
    x: number,
    y: number,
    width: number,
    height: number,
    color: string | number,
    alpha = 1,
    radius = 0,
  ): this {
    this.#paint().roundRect(x, y, width, height, radius).fill({ color, alpha });
    return this;
  }

  fillCircle(x: number, y: number, radius: number, color: string | number, alpha = 1): this {
    this.#paint().circle(x, y, radius).fill({ color, alpha });
    return this;
  }

  #paint(): Graphics {
    if (!this.#drawing) {
      this.#drawing = new Graphics();
      this.addView(this.#drawing);
    }
    return this.#drawing;
  }

  clearDrawing(): void {
    this.#drawing?.clear();
  }

  /**
   * A picture behind the children; a path loads by itself, and 'loaded' is emitted. It is as large as the node; a node
   * without a size of its own is as large as its picture.
   */
  setPicture(picture: string | Picture | null): void {
    this.useNodePicture().show(picture);
  }

  /** The node's picture; its view is made when first needed, if the node isn't one itself. */
  protected useNodePicture(own?: PictureView): NodePicture {
    if (this.#picture) return this.#picture;
    const view = own ?? new PictureView();
    if (!own) this.addView(view);
    this.#picture = new NodePicture(view, () => {
      this.resized();
      this.emit('loaded');
    });
    return this.#picture;
  }

  /** Puts a look of the node's own under its child nodes. */
  protected addView(view: Container): void {
    this.contentView.addChildAt(view, this.#ownViews++);
  }

  protected removeView(view: Container): void {
    if (view.parent !== this.contentView) return;
    this.contentView.removeChild(view);
    this.#ownViews--;
  }

  /** Gives the content a view of its own, which can be moved inside the node. To be called before there is any. */
  protected addContentView(): Container {
    this.contentView = new Container();
    this.view.addChild(this.contentView);
    return this.contentView;
  }

  // Tree

  add<T extends Node>(child: T): T {
    return this.addAt(child, this.children.length);
  }

  addAt<T extends Node>(child: T, index: number): T {
    if (this.destroyed || child.destroyed) return child;
    this.refuseCircle(child);
    child.#leave(this.live);
    const list = this.children as Node[];
    const at = Math.max(0, Math.min(index, list.length));
    list.splice(at, 0, child);
    child.parent = this;
    this.contentView.addChildAt(child.view, this.#ownViews + at);
    const { [at - 1]: below = child, [at + 1]: above = child } = list;
    if (below.#order > child.#order || above.#order < child.#order) this.#sort();
    child.applyPlacement();
    if (this.live) activate(child);
    child.emit('added');
    return child;
  }

  /** Takes a child off, or without one the node itself. It may be added again. */
  remove(child?: Node): void {
    if (child && child.parent !== this) return;
    (child ?? this).#leave(false);
  }

  removeChildren(): void {
    for (const child of [...this.children]) child.#leave(false);
  }

  #leave(staysOnStage: boolean): void {
    const { parent } = this;
    if (!parent) return;
    const list = parent.children as Node[];
    list.splice(list.indexOf(this), 1);
    this.parent = null;
    this.view.removeFromParent();
    if (!staysOnStage) deactivate(this);
    this.emit('removed');
  }

  #sort(): void {
    const list = this.children as Node[];
    if (list.every((child, i) => i === 0 || list[i - 1].#order <= child.#order)) return;
    list.sort((a, b) => a.#order - b.#order);
    list.forEach((child, i) => {
      this.contentView.setChildIndex(child.view, this.#ownViews + i);
    });
  }

  /** Takes children, scripts, timers and tweens along. */
  destroy(): void {
    if (this.destroyed) return;
    this.#leave(false);
    this.release();
    for (const child of [...this.children]) child.destroy();
    this.mask = null;
    if (this.#masks) this.#masks.mask = null;
    const { view } = this;
    // A late call-back may still write to the node: that goes into an empty view.
    this.view = new Container();
    this.contentView = this.view;
    this.#drawing = undefined;
    this.#picture = undefined;
    view.destroy({ children: true });
  }

  // Touch

  hitTest(stageX: number, stageY: number): boolean {
    return this.covers(this.toLocal({ x: stageX, y: stageY }));
  }

  /** Is the point (own units) on this node? Without a size of its own a node is as large as its children. */
  covers(point: Point): boolean {
    const { width, height } = this;
    if (width > 0 && height > 0) return point.x >= 0 && point.y >= 0 && point.x < width && point.y < height;
    if (this.#drawing?.containsPoint(this.#drawing.toLocal(point, this.view))) return true;
    return this.children.some((child) => child.visible && child.covers(child.fromParent(point)));
  }

  /** Does it want touches, or would they go on to what lies beneath? */
  get takesTouches(): boolean {
    return !this.mouseThrough && (this.blocksTouch || TOUCH_EVENTS.some((type) => this.hears(type)));
  }
}

import { Container, Graphics } from 'pixi.js';
import type { Picture } from '../load/pictures';
import { appear, ScriptHost, vanish } from '../script/ScriptHost';
import { PictureView } from './PictureView';
import { type Placement, placeAxis } from './Placement';
import { Skin } from './Skin';
import type { Touch } from './Touch';

export interface Point {
  x: number;
  y: number;
}

export interface NodeEvents {
  press: [touch: Touch];
  move: [touch: Touch];
  release: [touch: Touch];
  leave: [touch: Touch];
  click: [touch: Touch];
  resize: [];
  loaded: [];
  added: [];
  removed: [];
  shown: [];
  hidden: [];
}

const TOUCH_EVENTS = ['press', 'move', 'release', 'leave', 'click'] as const;
const RADIANS = Math.PI / 180;

/** A place on the screen with children. Every 2D thing is one; pixi does the drawing and stays in here. */
export class Node extends ScriptHost<NodeEvents> {
  /** Engine only: what pixi draws. */
  view: Container;
  /**
   * Carries the content: first the node's own looks (`pieces`), then its child nodes. Usually the view itself; kinds that
   * move their content about without moving themselves have another.
   */
  protected shelf: Container;
  #pieces = 0;
  #drawing: Graphics | undefined;
  #picture: Skin | undefined;

  parent: Node | null = null;
  readonly children: readonly Node[] = [];
  readonly active = true;

  /** false: neither the node nor anything below it takes touches. */
  mouseEnabled = true;
  /** Touches pass through the node itself; its children still take them. */
  mouseThrough = false;
  /** Takes the touches inside width × height, so that nothing beneath gets them, though nobody listens here. */
  blocksTouch = false;
  /** Engine only: what hangs out of the node is neither seen nor touched. */
  readonly crops: boolean = false;

  #boxWidth: number | undefined;
  #boxHeight: number | undefined;
  #pivotOffset: Point | undefined;
  #anchor: Point | undefined;
  #placement: Placement | undefined;
  #order = 0;
  #masked: Node | null = null;

  constructor(view: Container = new Container()) {
    super();
    this.view = view;
    this.shelf = view;
  }

  // Place

  get x(): number {
    return this.view.x;
  }
  set x(x: number) {
    this.view.x = x;
  }

  get y(): number {
    return this.view.y;
  }
  set y(y: number) {
    this.view.y = y;
  }

  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(scale: number) {
    this.view.scale.x = scale;
  }

  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(scale: number) {
    this.view.scale.y = scale;
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.view.angle;
  }
  set rotation(degrees: number) {
    this.view.rotation = degrees * RADIANS;
  }

  /** The point that lies at (x, y) and about which the node turns, in its own units. */
  get pivotX(): number {
    return this.#pivotOffset?.x ?? 0;
  }
  set pivotX(x: number) {
    this.#pivotOffset = { x, y: this.pivotY };
    this.#aim();
  }

  get pivotY(): number {
    return this.#pivotOffset?.y ?? 0;
  }
  set pivotY(y: number) {
    this.#pivotOffset = { x: this.pivotX, y };
    this.#aim();
  }

  /** The same as a fraction of the size: 0.5 is the middle. */
  get anchorX(): number {
    return this.#anchor?.x ?? 0;
  }
  set anchorX(x: number) {
    this.#anchor = { x, y: this.anchorY };
    this.#aim();
  }

  get anchorY(): number {
    return this.#anchor?.y ?? 0;
  }
  set anchorY(y: number) {
    this.#anchor = { x: this.anchorX, y };
    this.#aim();
  }

  #aim(): void {
    this.view.pivot.set(this.pivotX + this.anchorX * this.width, this.pivotY + this.anchorY * this.height);
  }

  // Size

  get width(): number {
    return this.#boxWidth ?? this.naturalWidth;
  }
  set width(width: number) {
    if (this.#boxWidth === width) return;
    this.#boxWidth = width;
    this.resized();
  }

  get height(): number {
    return this.#boxHeight ?? this.naturalHeight;
  }
  set height(height: number) {
    if (this.#boxHeight === height) return;
    this.#boxHeight = height;
    this.resized();
  }

  /** Size of the content, which holds until somebody sets another. */
  protected get naturalWidth(): number {
    return this.#picture?.width ?? 0;
  }
  protected get naturalHeight(): number {
    return this.#picture?.height ?? 0;
  }
  protected get hasOwnWidth(): boolean {
    return this.#boxWidth !== undefined;
  }
  protected get hasOwnHeight(): boolean {
    return this.#boxHeight !== undefined;
  }

  /** Brings everything that hangs on the size up to date. Kinds that draw by size add their part. */
  protected resized(): void {
    if (this.#anchor) this.#aim();
    this.#picture?.fit(this.width, this.height);
    if (this.#placement) this.#place();
    for (const child of this.children) if (child.#placement) child.#place();
    if (this.hears('resize')) this.emit('resize');
  }

  get left(): number | undefined {
    return this.#placement?.left;
  }
  set left(distance: number | undefined) {
    this.#setPlacement({ left: distance });
  }

  get right(): number | undefined {
    return this.#placement?.right;
  }
  set right(distance: number | undefined) {
    this.#setPlacement({ right: distance });
  }

  get top(): number | undefined {
    return this.#placement?.top;
  }
  set top(distance: number | undefined) {
    this.#setPlacement({ top: distance });
  }

  get bottom(): number | undefined {
    return this.#placement?.bottom;
  }
  set bottom(distance: number | undefined) {
    this.#setPlacement({ bottom: distance });
  }

  get centerX(): number | undefined {
    return this.#placement?.centerX;
  }
  set centerX(offset: number | undefined) {
    this.#setPlacement({ centerX: offset });
  }

  get centerY(): number | undefined {
    return this.#placement?.centerY;
  }
  set centerY(offset: number | undefined) {
    this.#setPlacement({ centerY: offset });
  }

  #setPlacement(change: Placement): void {
    this.#placement = { ...this.#placement, ...change };
    this.#place();
  }

  #place(): void {
    const { parent, view } = this;
    const placement = this.#placement;
    if (!parent || !placement) return;
    const { left, right, top, bottom, centerX, centerY } = placement;
    const scaleX = Math.abs(view.scale.x) || 1;
    const scaleY = Math.abs(view.scale.y) || 1;
    const across = placeAxis(left, right, centerX, parent.width, this.width * scaleX);
    const down = placeAxis(top, bottom, centerY, parent.height, this.height * scaleY);
    // Setting a size comes back here with the same answer, so it ends at once.
    if (across && left !== undefined && right !== undefined) this.width = across.size / scaleX;
    if (down && top !== undefined && bottom !== undefined) this.height = down.size / scaleY;
    if (across) view.x = across.start + view.pivot.x * scaleX;
    if (down) view.y = down.start + view.pivot.y * scaleY;
  }

  // Look

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(alpha: number) {
    this.view.alpha = alpha;
  }

  get visible(): boolean {
    return this.view.visible;
  }
  set visible(visible: boolean) {
    this.view.visible = visible;
  }

  /** Higher ones lie above their brothers; equal ones in the order they were added. */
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
    return this.#masked;
  }
  set mask(mask: Node | null) {
    if (this.#masked === mask) return;
    if (this.#masked && !this.#masked.parent) this.removePiece(this.#masked.view);
    this.#masked = mask;
    if (mask && !mask.parent) this.addPiece(mask.view);
    this.view.mask = mask?.view ?? null;
  }

  /** Paints a rectangle behind the children. Colours: "#rrggbb" or 0xrrggbb. */
  fillRect(x: number, y: number, width: number, height: number, color: string | number, alpha = 1): this {
    if (!this.#drawing) {
      this.#drawing = new Graphics();
      this.addPiece(this.#drawing);
    }
    this.#drawing.rect(x, y, width, height).fill({ color, alpha });
    return this;
  }

  clearDrawing(): void {
    this.#drawing?.clear();
  }

  /**
   * A picture behind the children; a path loads by itself, and 'loaded' is emitted. It is as large as the node; a node
   * without a size of its own is as large as its picture.
   */
  setPicture(picture: string | Picture | null): void {
    this.wear().show(picture);
  }

  /** The node's picture; its view is made when first needed, if the node isn't one itself. */
  protected wear(own?: PictureView): Skin {
    if (this.#picture) return this.#picture;
    const view = own ?? new PictureView();
    if (!own) this.addPiece(view);
    this.#picture = new Skin(view, () => {
      this.resized();
      this.emit('loaded');
    });
    return this.#picture;
  }

  /** Puts a look of the node's own under its child nodes. */
  protected addPiece(piece: Container): void {
    this.shelf.addChildAt(piece, this.#pieces++);
  }

  protected removePiece(piece: Container): void {
    if (piece.parent !== this.shelf) return;
    this.shelf.removeChild(piece);
    this.#pieces--;
  }

  /** Puts the content on a shelf of its own, which can be moved inside the node. To be called before there is any. */
  protected addShelf(): Container {
    this.shelf = new Container();
    this.view.addChild(this.shelf);
    return this.shelf;
  }

  // Tree

  get inStage(): boolean {
    return this.live;
  }

  get numChildren(): number {
    return this.children.length;
  }

  add<T extends Node>(child: T): T {
    return this.addAt(child, this.children.length);
  }

  addAt<T extends Node>(child: T, index: number): T {
    if (this.destroyed || child.destroyed) return child;
    child.#leave(this.live);
    const list = this.children as Node[];
    const at = Math.max(0, Math.min(index, list.length));
    list.splice(at, 0, child);
    child.parent = this;
    this.shelf.addChildAt(child.view, this.#pieces + at);
    this.#sort();
    if (child.#placement) child.#place();
    if (this.live) appear(child);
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
    if (!staysOnStage) vanish(this);
    this.emit('removed');
  }

  #sort(): void {
    const list = this.children as Node[];
    if (list.every((child, i) => i === 0 || list[i - 1]!.#order <= child.#order)) return;
    list.sort((a, b) => a.#order - b.#order);
    list.forEach((child, i) => {
      this.shelf.setChildIndex(child.view, this.#pieces + i);
    });
  }

  child(nameOrIndex: string | number): Node | null {
    if (typeof nameOrIndex === 'number') return this.children[nameOrIndex] ?? null;
    return this.children.find((child) => child.name === nameOrIndex) ?? null;
  }

  /** The first of that name anywhere below, nearest levels first. */
  find(name: string): Node | null {
    for (
      let level: readonly Node[] = this.children;
      level.length > 0;
      level = level.flatMap((n) => n.children)
    ) {
      const found = level.find((node) => node.name === name);
      if (found) return found;
    }
    return null;
  }

  /** Takes children, scripts, timers and tweens along. */
  destroy(): void {
    if (this.destroyed) return;
    this.#leave(false);
    this.release();
    for (const child of [...this.children]) child.destroy();
    this.mask = null;
    const { view } = this;
    // A late call-back may still write to the node: that goes into an empty view.
    this.view = new Container();
    this.shelf = this.view;
    this.#drawing = undefined;
    this.#picture = undefined;
    view.destroy({ children: true });
  }

  // Places on the stage

  /** From own units to the stage's. */
  toStage(point: Point): Point {
    const { x, y } = this.#toParent(point);
    return this.parent?.parent ? this.parent.toStage({ x, y }) : { x, y };
  }

  toLocal(stagePoint: Point): Point {
    return this.fromParent(this.parent?.parent ? this.parent.toLocal(stagePoint) : stagePoint);
  }

  #toParent(point: Point): Point {
    this.view.updateLocalTransform();
    const onShelf = this.view.localTransform.apply(point);
    const { parent } = this;
    if (!parent || parent.shelf === parent.view) return onShelf;
    parent.shelf.updateLocalTransform();
    return parent.shelf.localTransform.apply(onShelf);
  }

  /** Engine only: from the parent's units to own ones. */
  fromParent(point: Point): Point {
    const { parent } = this;
    let onShelf = point;
    if (parent && parent.shelf !== parent.view) {
      parent.shelf.updateLocalTransform();
      onShelf = parent.shelf.localTransform.applyInverse(point);
    }
    this.view.updateLocalTransform();
    return this.view.localTransform.applyInverse(onShelf);
  }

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

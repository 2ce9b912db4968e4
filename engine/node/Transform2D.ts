import { Container } from 'pixi.js';
import { ScriptHost } from '../script/ScriptHost';
import { type Placement, placeAxis } from './Placement';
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

const RADIANS = Math.PI / 180;

/** Where a 2D node is and how large: the half of `Node` that knows nothing of looks and touches. */
export abstract class Transform2D extends ScriptHost<NodeEvents> {
  /** @internal What pixi draws. */
  view: Container;
  /**
   * Carries the content: first the node's own looks, then its child nodes. Usually the view itself; kinds that move
   * their content about without moving themselves have another.
   */
  protected contentView: Container;
  abstract override parent: Transform2D | null;
  abstract override readonly children: readonly Transform2D[];

  #width: number | undefined;
  #height: number | undefined;
  #pivot: Point | undefined;
  #anchor: Point | undefined;
  #placement: Placement | undefined;

  constructor(view: Container = new Container()) {
    super();
    this.view = view;
    this.contentView = view;
  }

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
    return this.#pivot?.x ?? 0;
  }
  set pivotX(x: number) {
    this.#pivot = { x, y: this.pivotY };
    this.#aim();
  }

  get pivotY(): number {
    return this.#pivot?.y ?? 0;
  }
  set pivotY(y: number) {
    this.#pivot = { x: this.pivotX, y };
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
    if (this.#placement) this.applyPlacement();
  }

  // Size

  get width(): number {
    return this.#width ?? this.naturalWidth;
  }
  set width(width: number) {
    if (this.#width === width) return;
    this.#width = width;
    this.resized();
  }

  get height(): number {
    return this.#height ?? this.naturalHeight;
  }
  set height(height: number) {
    if (this.#height === height) return;
    this.#height = height;
    this.resized();
  }

  /** Size of the content, which holds until somebody sets another. */
  protected get naturalWidth(): number {
    return 0;
  }
  protected get naturalHeight(): number {
    return 0;
  }
  protected get hasOwnWidth(): boolean {
    return this.#width !== undefined;
  }
  protected get hasOwnHeight(): boolean {
    return this.#height !== undefined;
  }

  /** Brings everything that hangs on the size up to date. Kinds that draw by size add their part. */
  protected resized(): void {
    if (this.#anchor) this.#aim();
    else if (this.#placement) this.applyPlacement();
    for (const child of this.children) if (child.#placement) child.applyPlacement();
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
    this.applyPlacement();
  }

  /** @internal Goes where its distances to the parent want it. */
  applyPlacement(): void {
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
    const onContent = this.view.localTransform.apply(point);
    const { parent } = this;
    if (!parent || parent.contentView === parent.view) return onContent;
    parent.contentView.updateLocalTransform();
    return parent.contentView.localTransform.apply(onContent);
  }

  /** @internal From the parent's units to own ones. */
  fromParent(point: Point): Point {
    const { parent } = this;
    let onContent = point;
    if (parent && parent.contentView !== parent.view) {
      parent.contentView.updateLocalTransform();
      onContent = parent.contentView.localTransform.applyInverse(point);
    }
    this.view.updateLocalTransform();
    return this.view.localTransform.applyInverse(onContent);
  }
}

import { Ease } from '../time/Ease';
import { stopTweens, tween } from '../time/tween';
import { Label } from './Label';
import { PictureNode } from './PictureNode';
import type { Point } from './Transform2D';

const PRESSED = 0.93;

/** A picture with a caption, which gives way under the finger. Listen for 'click'. */
export class Button extends PictureNode {
  /** The caption, in the middle of the button. */
  readonly label = new Label();
  /** All that lies on the button shrinks about its middle, so its own scale stays free for the game. */
  readonly #content = this.addContentView();
  readonly #pressed = { scale: 1 };
  /** Takes touches only in the ellipse that fits its size: for round ones that lie close together. */
  round = false;

  constructor(skin = '', text = '') {
    super();
    this.label.align = 'center';
    this.label.valign = 'middle';
    this.label.color = '#ffffff';
    if (skin) this.skin = skin;
    if (text) this.text = text;
    this.on('press', this.#pressDown, this);
    this.on('leave', this.#springBack, this);
    this.on('release', this.#springBack, this);
  }

  get text(): string {
    return this.label.text;
  }
  set text(text: string) {
    if (!this.label.view.parent) this.addView(this.label.view);
    this.label.text = text;
  }

  get fontSize(): number {
    return this.label.fontSize;
  }
  set fontSize(size: number) {
    this.label.fontSize = size;
  }

  get color(): string {
    return this.label.color;
  }
  set color(color: string) {
    this.label.color = color;
  }

  get bold(): boolean {
    return this.label.bold;
  }
  set bold(bold: boolean) {
    this.label.bold = bold;
  }

  get stroke(): number {
    return this.label.stroke;
  }
  set stroke(width: number) {
    this.label.stroke = width;
  }

  get strokeColor(): string {
    return this.label.strokeColor;
  }
  set strokeColor(color: string) {
    this.label.strokeColor = color;
  }

  protected override resized(): void {
    this.label.width = this.width;
    this.label.height = this.height;
    this.#applyScale();
    super.resized();
  }

  override covers(point: Point): boolean {
    if (!this.round) return super.covers(point);
    return Math.hypot(point.x / this.width - 0.5, point.y / this.height - 0.5) <= 0.5;
  }

  #pressDown(): void {
    stopTweens(this.#pressed);
    this.#pressed.scale = PRESSED;
    this.#applyScale();
  }

  #springBack(): void {
    if (this.#pressed.scale === 1 || this.destroyed) return;
    stopTweens(this.#pressed);
    tween(this.#pressed, { scale: 1 }, 180, { ease: Ease.backOut, onUpdate: () => this.#applyScale() });
  }

  #applyScale(): void {
    const { scale } = this.#pressed;
    this.#content.scale.set(scale);
    this.#content.position.set((this.width * (1 - scale)) / 2, (this.height * (1 - scale)) / 2);
  }

  override onDestroy(): void {
    stopTweens(this.#pressed);
  }
}

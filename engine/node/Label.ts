import { CanvasTextMetrics, Text, TextStyle } from 'pixi.js';
import { Node } from './Node';
import './textRules';

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** Text in any language. Setting the same text again costs nothing; for numbers that run, take a `BitmapLabel`. */
export class Label extends Node {
  /** Typeface of labels that name none. */
  static defaultFont = '"PingFang SC", "Noto Sans SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif';

  readonly #style = new TextStyle({
    fontFamily: Label.defaultFont,
    fontSize: 24,
    fill: '#000000',
    breakWords: true, // Chinese has no spaces to break at
    wordWrap: false,
  });
  protected readonly drawn = new Text({ text: '', style: this.#style });
  #vertical: VerticalAlign = 'top';
  /** top, right, bottom, left */
  #margin = [0, 0, 0, 0];
  #outline = { width: 0, color: '#000000' };

  constructor(text = '') {
    super();
    this.addView(this.drawn);
    if (text) this.text = text;
  }

  get text(): string {
    return this.drawn.text;
  }
  set text(text: string) {
    const next = String(text ?? '');
    if (next === this.drawn.text) return;
    this.drawn.text = next;
    this.resized();
  }

  get font(): string {
    return String(this.#style.fontFamily);
  }
  set font(family: string) {
    this.#style.fontFamily = family ? `${family}, ${Label.defaultFont}` : Label.defaultFont;
    this.resized();
  }

  get fontSize(): number {
    return this.#style.fontSize;
  }
  set fontSize(size: number) {
    this.#style.fontSize = size;
    this.resized();
  }

  get bold(): boolean {
    return this.#style.fontWeight === 'bold';
  }
  set bold(bold: boolean) {
    this.#style.fontWeight = bold ? 'bold' : 'normal';
    this.resized();
  }

  get color(): string {
    return String(this.#style.fill);
  }
  set color(color: string) {
    this.#style.fill = color;
  }

  /** Width of the outline. */
  get stroke(): number {
    return this.#outline.width;
  }
  set stroke(width: number) {
    this.#setOutline({ ...this.#outline, width });
  }

  get strokeColor(): string {
    return this.#outline.color;
  }
  set strokeColor(color: string) {
    this.#setOutline({ ...this.#outline, color });
  }

  #setOutline(outline: { width: number; color: string }): void {
    this.#outline = outline;
    // Round joins, or sharp corners grow spikes.
    this.#style.stroke = { ...outline, join: 'round' };
    this.resized();
  }

  /** Breaks lines at the label's width. */
  get wrap(): boolean {
    return this.#style.wordWrap;
  }
  set wrap(wrap: boolean) {
    this.#style.wordWrap = wrap;
    this.resized();
  }

  /** Extra room between lines. */
  get leading(): number {
    return this.#style.leading;
  }
  set leading(leading: number) {
    this.#style.leading = leading;
    this.resized();
  }

  get align(): Align {
    return this.#style.align as Align;
  }
  set align(align: Align) {
    this.#style.align = align;
    this.resized();
  }

  get valign(): VerticalAlign {
    return this.#vertical;
  }
  set valign(align: VerticalAlign) {
    this.#vertical = align;
    this.resized();
  }

  /** Inner margins: "top,right,bottom,left", or one number for all. */
  get padding(): string {
    return this.#margin.join(',');
  }
  set padding(padding: string | number) {
    const sides = String(padding).split(',').map(Number);
    this.#margin = sides.length === 1 ? [0, 1, 2, 3].map(() => sides[0] ?? 0) : sides;
    this.resized();
  }

  /** Size of the text itself; right at once after every change. */
  get textWidth(): number {
    return this.text ? CanvasTextMetrics.measureText(this.text, this.#style).width : 0;
  }
  get textHeight(): number {
    return this.text ? CanvasTextMetrics.measureText(this.text, this.#style).height : 0;
  }

  protected override get naturalWidth(): number {
    const [, right = 0, , left = 0] = this.#margin;
    return this.textWidth + left + right;
  }
  protected override get naturalHeight(): number {
    const [top = 0, , bottom = 0] = this.#margin;
    return this.textHeight + top + bottom;
  }

  protected override resized(): void {
    const [top = 0, right = 0, bottom = 0, left = 0] = this.#margin;
    if (this.hasOwnWidth) this.#style.wordWrapWidth = Math.max(1, this.width - left - right);
    const spareX = this.hasOwnWidth && this.align !== 'left' ? this.width - left - right - this.textWidth : 0;
    const spareY =
      this.hasOwnHeight && this.#vertical !== 'top' ? this.height - top - bottom - this.textHeight : 0;
    this.drawn.x = left + (this.align === 'center' ? spareX / 2 : spareX);
    this.drawn.y = top + (this.#vertical === 'middle' ? spareY / 2 : spareY);
    super.resized();
  }
}

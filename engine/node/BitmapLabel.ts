import { BitmapText, Cache } from 'pixi.js';
import { Node } from './Node';
import './textRules';

/** Text from a font of drawn glyphs, cheap to change every frame. Load the font's `.fnt` file first. */
export class BitmapLabel extends Node {
  #drawn: BitmapText | undefined;
  #family = '';
  #content = '';
  #spacing = 0;
  #size = 0;

  get text(): string {
    return this.#content;
  }
  set text(text: string) {
    const next = String(text ?? '');
    if (next === this.#content) return;
    this.#content = next;
    if (!this.#drawn) this.#build();
    else this.#drawn.text = next;
    this.resized();
  }

  /** Name of the font: its file's name without ending. */
  get font(): string {
    return this.#family;
  }
  set font(name: string) {
    if (name === this.#family) return;
    this.#family = name;
    this.#build();
  }

  /** 0 = as drawn. */
  get fontSize(): number {
    return this.#size;
  }
  set fontSize(size: number) {
    this.#size = size;
    this.#build();
  }

  get letterSpacing(): number {
    return this.#spacing;
  }
  set letterSpacing(spacing: number) {
    this.#spacing = spacing;
    this.#build();
  }

  #build(): void {
    if (this.#drawn) {
      this.removeView(this.#drawn);
      this.#drawn.destroy();
      this.#drawn = undefined;
    }
    const font = Cache.has(`${this.#family}-bitmap`) ? Cache.get(`${this.#family}-bitmap`) : null;
    if (!font) {
      if (this.#family && this.#content) console.error(`bitmap font "${this.#family}" is not loaded`);
      return;
    }
    this.#drawn = new BitmapText({
      text: this.#content,
      style: {
        fontFamily: this.#family,
        fontSize: this.#size || font.baseMeasurementFontSize,
        letterSpacing: this.#spacing,
      },
    });
    this.addView(this.#drawn);
    this.resized();
  }

  protected override get naturalWidth(): number {
    return this.#drawn && this.#content ? this.#drawn.width : 0;
  }
  protected override get naturalHeight(): number {
    return this.#drawn && this.#content ? this.#drawn.height : 0;
  }
}

import { Image } from './Image';

/** A track (`skin`) with a bar that fills it from the left. Give the bar's picture borders, so that its ends stay round. */
export class ProgressBar extends Image {
  readonly #filled = this.add(new Image());
  #value = 0;
  #max = 1;
  #inset = 0;

  /** 0..max */
  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    const within = Math.min(this.#max, Math.max(0, value || 0));
    if (within === this.#value) return;
    this.#value = within;
    this.fill();
  }

  /** What a full bar stands for. */
  get max(): number {
    return this.#max;
  }
  set max(max: number) {
    this.#max = max;
    this.#value = Math.min(max, this.#value);
    this.fill();
  }

  /** Width of the track's edge, which the bar leaves free. */
  get inset(): number {
    return this.#inset;
  }
  set inset(inset: number) {
    this.#inset = inset;
    this.fill();
  }

  /** The part that is filled, 0..1. */
  get part(): number {
    return this.#max > 0 ? this.#value / this.#max : 0;
  }

  /** Picture of the bar. */
  get bar(): string {
    return this.#filled.skin;
  }
  set bar(skin: string) {
    this.#filled.skin = skin;
    this.fill();
  }

  protected override resized(): void {
    super.resized();
    this.fill();
  }

  protected fill(): void {
    const edge = this.#inset;
    const height = this.height - 2 * edge;
    this.#filled.visible = this.#value > 0;
    // Never narrower than high: its round ends would be squashed.
    const width = Math.max(height, (this.width - 2 * edge) * this.part);
    Object.assign(this.#filled, { x: edge, y: edge, width, height });
  }
}

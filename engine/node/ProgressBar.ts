import { Image } from './Image';

/** A track (`skin`) with a bar that fills it from the left. Give the bar's picture borders, so that its ends stay round. */
export class ProgressBar extends Image {
  readonly #filled = this.add(new Image());
  #part = 0;

  /** 0..1 */
  get value(): number {
    return this.#part;
  }
  set value(value: number) {
    const part = Math.min(1, Math.max(0, value || 0));
    if (part === this.#part) return;
    this.#part = part;
    this.#fill();
  }

  /** Picture of the bar. */
  get bar(): string {
    return this.#filled.skin;
  }
  set bar(skin: string) {
    this.#filled.skin = skin;
    this.#fill();
  }

  protected override resized(): void {
    super.resized();
    this.#fill();
  }

  #fill(): void {
    this.#filled.visible = this.#part > 0;
    // Never narrower than high: its round ends would be squashed.
    this.#filled.width = Math.max(this.height, this.width * this.#part);
    this.#filled.height = this.height;
  }
}

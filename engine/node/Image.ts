import { type FillFrom, FillWindow } from './FillWindow';
import { PictureNode } from './PictureNode';
import { PictureView } from './PictureView';

/** A picture. Without a size of its own it is as large as the picture. Emits 'loaded' when a new one is shown. */
export class Image extends PictureNode {
  #window: FillWindow | undefined;
  #from: FillFrom = 'left';
  #amount = 1;

  constructor(skin = '') {
    const view = new PictureView();
    super(view);
    this.useNodePicture(view);
    if (skin) this.skin = skin;
  }

  /** A colour that multiplies the picture's own and those of its children; 0xffffff changes nothing. Takes "#rrggbb" too. */
  get tint(): number {
    return this.view.tint;
  }
  set tint(color: string | number) {
    this.view.tint = color;
  }

  /** How much of the picture is shown, 0..1: for gauges. */
  get fillAmount(): number {
    return this.#amount;
  }
  set fillAmount(amount: number) {
    const next = Math.min(1, Math.max(0, amount || 0));
    if (next === this.#amount) return;
    this.#amount = next;
    this.#fill();
  }

  /** Where it begins to fill. */
  get fillFrom(): FillFrom {
    return this.#from;
  }
  set fillFrom(from: FillFrom) {
    this.#from = from;
    this.#fill();
  }

  protected override resized(): void {
    super.resized();
    this.#fill();
  }

  #fill(): void {
    this.view.renderable = this.#amount > 0;
    if (this.#amount === 1) {
      if (this.#window) this.mask = null;
      return;
    }
    this.#window ??= new FillWindow();
    this.#window.fit(this.#from, this.#amount, this.width, this.height);
    this.mask = this.#window;
  }
}

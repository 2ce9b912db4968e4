import { Graphics } from 'pixi.js';
import { Node } from './Node';

/** Where a picture begins to fill; "around" goes clockwise from the top. */
export type FillFrom = 'left' | 'right' | 'top' | 'bottom' | 'around';

/** The part of a picture that is filled: its mask. */
export class FillWindow extends Node {
  readonly #shape = new Graphics();

  constructor() {
    super();
    this.view.addChild(this.#shape);
  }

  fit(from: FillFrom, amount: number, width: number, height: number): void {
    this.width = width;
    this.height = height;
    const across = width * amount;
    const down = height * amount;
    this.#shape.clear();
    if (from === 'around') {
      // Far enough out to reach the corners.
      const radius = Math.hypot(width, height) / 2;
      const top = -Math.PI / 2;
      this.#shape.moveTo(width / 2, height / 2);
      this.#shape.arc(width / 2, height / 2, radius, top, top + amount * Math.PI * 2);
      this.#shape.closePath();
    } else if (from === 'left' || from === 'right')
      this.#shape.rect(from === 'left' ? 0 : width - across, 0, across, height);
    else this.#shape.rect(0, from === 'top' ? 0 : height - down, width, down);
    this.#shape.fill(0xffffff);
  }
}

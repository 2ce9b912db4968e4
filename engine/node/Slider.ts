import { Image } from './Image';
import { ProgressBar } from './ProgressBar';
import type { Touch } from './Touch';

/**
 * A bar with a knob that the finger moves; a tap on the track brings the knob there. Emits 'change' (value) when the
 * player has moved it, not when code has.
 */
export class Slider extends ProgressBar {
  readonly #grip = this.add(new Image());
  /** Values lie this far apart; 0 = anywhere. */
  step = 0;

  constructor() {
    super();
    Object.assign(this.#grip, { anchorX: 0.5, anchorY: 0.5 });
    this.#grip.on('loaded', this.#placeKnob, this);
    this.on('press', (touch) => {
      this.#follow(touch);
      touch.dragged = true; // a list below must not scroll with it
      touch.follow((moved) => this.#follow(moved));
    });
  }

  /** Picture of the knob. */
  get knob(): string {
    return this.#grip.skin;
  }
  set knob(skin: string) {
    this.#grip.skin = skin;
  }

  protected override fill(): void {
    super.fill();
    this.#placeKnob();
  }

  /** Knobs are higher than their track, and fingers are thicker than both. */
  override covers(point: { x: number; y: number }): boolean {
    const spare = Math.max(this.#grip.height, this.height) / 2;
    return Math.abs(point.y - this.height / 2) <= spare && point.x >= -spare && point.x < this.width + spare;
  }

  #placeKnob(): void {
    this.#grip.x = this.width * this.part;
    this.#grip.y = this.height / 2;
  }

  #follow(touch: Touch): void {
    const wanted = (this.toLocal(touch).x / this.width) * this.max;
    const before = this.value;
    this.value = this.step > 0 ? Math.round(wanted / this.step) * this.step : wanted;
    if (this.value !== before) this.emit('change', this.value);
  }
}

import { gpu } from '../stage/gpu';
import { Label } from './Label';

/**
 * A line the player can write in. While that goes on the browser's own field lies over it, because nothing else
 * brings up the phone's keyboard. Emits 'input' at every change and 'enter' at the end.
 */
export class TextInput extends Label {
  /** How many characters fit in. */
  maxChars = 1000;
  readonly #hint = new Label();
  #field: HTMLInputElement | null = null;

  constructor() {
    super();
    this.valign = 'middle';
    this.#hint.valign = 'middle';
    this.#hint.alpha = 0.5;
    this.addView(this.#hint.view);
    this.on('click', this.edit, this);
  }

  /** Shown while nothing is written. */
  get prompt(): string {
    return this.#hint.text;
  }
  set prompt(text: string) {
    this.#hint.text = text;
  }

  /** Opens the keyboard. */
  edit(): void {
    if (this.#field) return;
    const { canvas, pixi } = gpu;
    const field = document.createElement('input');
    const perUnit = (pixi.resolution * canvas.clientWidth) / canvas.width;
    const { a, b, c, d, tx, ty } = this.view.worldTransform;
    const place = [a * perUnit, b * perUnit, c * perUnit, d * perUnit, tx * perUnit, ty * perUnit];
    field.value = this.text;
    field.maxLength = this.maxChars;
    Object.assign(field.style, {
      position: 'absolute',
      left: `${canvas.offsetLeft}px`,
      top: `${canvas.offsetTop}px`,
      width: `${this.width}px`,
      height: `${this.height}px`,
      boxSizing: 'border-box',
      padding: `0 ${this.padding.split(',')[1]}px 0 ${this.padding.split(',')[3]}px`,
      border: '0',
      outline: '0',
      background: 'transparent',
      color: this.color,
      font: `${this.bold ? 'bold ' : ''}${this.fontSize}px ${this.font}`,
      textAlign: this.align,
      transformOrigin: '0 0',
      transform: `matrix(${place.join(',')})`,
    });
    field.addEventListener('input', () => {
      this.text = field.value;
      this.emit('input');
    });
    field.addEventListener('keydown', (event) => {
      if (event.key === 'Enter') field.blur();
    });
    field.addEventListener('blur', () => this.#finish());
    canvas.parentElement?.append(field);
    this.#field = field;
    this.drawn.visible = false;
    field.focus();
  }

  #finish(): void {
    const field = this.#field;
    if (!field) return;
    this.#field = null;
    field.remove();
    this.drawn.visible = true;
    this.emit('enter');
  }

  override onDisable(): void {
    this.#finish();
  }

  protected override resized(): void {
    super.resized();
    const hint = this.#hint;
    hint.view.visible = this.text === '' && !this.#field;
    hint.fontSize = this.fontSize;
    hint.color = this.color;
    hint.align = this.align;
    hint.padding = this.padding;
    hint.width = this.width;
    hint.height = this.height;
  }
}

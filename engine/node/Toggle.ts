import { Button } from './Button';

/** A button that stays on or off. Emits 'change' (selected) when the player has switched it, before 'click'. */
export class Toggle extends Button {
  #on = false;
  #offSkin = '';
  #onSkin = '';

  constructor() {
    super();
    this.on('click', () => {
      this.selected = !this.selected;
      this.emit('change', this.selected);
    });
  }

  get selected(): boolean {
    return this.#on;
  }
  set selected(selected: boolean) {
    this.#on = selected;
    this.#show();
  }

  override get skin(): string {
    return this.#offSkin;
  }
  override set skin(skin: string) {
    this.#offSkin = skin;
    this.#show();
  }

  /** Picture while it is on. */
  get selectedSkin(): string {
    return this.#onSkin;
  }
  set selectedSkin(skin: string) {
    this.#onSkin = skin;
    this.#show();
  }

  #show(): void {
    super.skin = (this.#on && this.#onSkin) || this.#offSkin;
  }
}

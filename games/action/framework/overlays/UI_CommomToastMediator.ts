/*
 * Shows a text as a toast of its own, placed where the layout's hidden sample lies and destroyed
 * when its timeline ends.
 */
import { UI_CommonToast, UI_view_toast } from '../bindings/overlayViews';
import { EUILayer } from '../ui/EUILayer';
import { commonPackage } from './CommonMediator';
import { Overlay } from './Overlay';

/** Short messages. They come one over the other, and go by themselves. */
export class UI_CommomToastMediator extends Overlay<UI_CommonToast, string> {
  static readonly instance = new UI_CommomToastMediator();
  protected readonly _classDefine = UI_CommonToast;

  constructor() {
    super();
    // `Overlay` has just chosen the popup layer, so this has to follow `super()`.
    this._layer = EUILayer.Tip;
  }

  override Show(text?: string): void {
    super.Show();
    // While the package loads, `super.Show` ignores repeated calls, but each text waits here. The
    // opening was queued earlier on the same promise, so it runs before the first text is added.
    if (this.isShow) this.add(text);
    else void commonPackage().then((isLoaded) => isLoaded && this.add(text));
  }

  /** Once there it stays. */
  override Hide(): void {}

  protected override _OnShow(): void {
    this.ui.m_toast.visible = false;
  }

  private add(text = ''): void {
    const toast = UI_view_toast.createInstance();
    if (!toast) return;
    const { x, y } = this.ui.m_toast;
    this.ui.add(toast);
    Object.assign(toast, { x, y });
    toast.m_toast_str.text = text;
    toast.m_show.once('end', () => toast.destroy());
    toast.m_show.play();
  }
}

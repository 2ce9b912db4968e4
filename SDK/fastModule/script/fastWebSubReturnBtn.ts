import { Script, tween } from '#engine';
import { variant } from '../../variant';

/** The button back to the phone's game hall. Only the web view has a hall: elsewhere it hides. */
export class FastWebSubReturnBtn extends Script {
  /** The one that woke last. */
  static ins: FastWebSubReturnBtn | undefined;

  get returnBtn() {
    return this.owner;
  }

  override onAwake(): void {
    FastWebSubReturnBtn.ins = this;
    if (!variant.rechecksReturnButton) this.check();
  }

  override onEnable(): void {
    if (variant.rechecksReturnButton) this.check();
  }

  private check(): void {
    if (globalThis.quvoSdk?.isWebsub) this.owner.on('click', this.onReturnBtnClick, this);
    else this.owner.visible = false;
  }

  onReturnBtnClick(): void {
    globalThis.quvoSdk?.h5back();
  }

  showBtn(isShow: boolean): void {
    const scale = isShow ? 1 : 0;
    tween(this.owner, { scaleX: scale, scaleY: scale }, 200);
  }
}

/*
 * Names only the view: opening, waiting for the package and hiding before it arrives are all
 * inherited.
 */
import { UI_CommonLockScreen } from '../bindings/overlayViews';
import { Overlay } from './Overlay';

/** Takes all touches, and isn't seen. */
export class UI_CommonLockScreenMediator extends Overlay<UI_CommonLockScreen> {
  static readonly instance = new UI_CommonLockScreenMediator();
  protected readonly _classDefine = UI_CommonLockScreen;
}

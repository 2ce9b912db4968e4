/*
 * Binds the banner view to the inherited opening and hiding; `DefaultPlatform` calls both.
 */
import { UI_FakeBanner_V } from '../bindings/overlayViews';
import { Overlay } from './Overlay';

/** Where a banner would lie. */
export class UI_FakeBannerVMediator extends Overlay<UI_FakeBanner_V> {
  static readonly instance = new UI_FakeBannerVMediator();
  protected readonly _classDefine = UI_FakeBanner_V;
}

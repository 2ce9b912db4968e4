import { quvoSdk } from '#sdk';
import { UI_SettingView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { onClick } from '../onClick';
import { connectSwitches } from './switches';

/** Opened at home. */
export class UI_SettingMediator extends BaseUIMediator<UI_SettingView> {
  static readonly instance = new UI_SettingMediator();
  protected readonly _classDefine = UI_SettingView;

  protected override _OnShow(): void {
    quvoSdk.showSpot();
    const { ui } = this;
    onClick(ui.m_closeBtn, () => this.Hide());
    connectSwitches(ui, true);
    // The app shows its agreements itself.
    const readable = Boolean(quvoSdk.protocol_display) && !quvoSdk.isPure && !quvoSdk.isWebsub;
    ui.m_notes.name = readable ? 'shown' : 'none';
    for (const [type, button] of [ui.m_ysBtn, ui.m_yhBtn].entries())
      onClick(button, () => quvoSdk.AddPricyView(type));
  }
}

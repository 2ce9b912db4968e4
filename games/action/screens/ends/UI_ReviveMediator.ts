import { quvoSdk } from '#sdk';
import { UI_reviveView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { cast } from '../../world/entity/cast';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { onClick } from '../onClick';
import { UI_GameFailMediator } from './UI_GameFailMediator';

/** The level goes on where it stood. */
function revive(screen: BaseUIMediator): void {
  screen.Hide();
  GlobalUnit.gameOver = false;
  GlobalUnit.pause = false;
  cast.UI_GameUIMediator?.instance.deerRevive();
  MesManager.instance.eventUI(EEventUI.Revive);
}

/** Another try for a video. Opened with true when the time has run out, with false when the deer has died. */
export class UI_ReviveMediator extends BaseUIMediator<UI_reviveView, boolean> {
  static readonly instance = new UI_ReviveMediator();
  protected readonly _classDefine = UI_reviveView;

  protected override _OnShow(): void {
    quvoSdk.showSpot();
    const { ui } = this;
    ui.m_c1.name = this._openParam ? 'time' : 'death';
    onClick(ui.m_btn_cancle, () => {
      this.Hide();
      UI_GameFailMediator.instance.Show();
    });
    onClick(ui.m_btn_revive, () =>
      quvoSdk.showVideoAd(() => {
        // Also a player who has given up meanwhile.
        const lost = [this, UI_GameFailMediator.instance].find(({ isShow }) => isShow);
        if (lost) revive(lost);
        return !!lost;
      }),
    );
  }
}

import { quvoSdk } from '#sdk';
import { UI_reviveView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { onClick } from '../onClick';
import { UI_GameFailMediator } from './UI_GameFailMediator';

interface Defeat {
  /** The time has run out; otherwise the deer has fallen. */
  late: boolean;
  /** Another try has been earned: the HUD goes on before the deer gets up. */
  onRevive: () => void;
}

/** Another try for a video. */
export class UI_ReviveMediator extends BaseUIMediator<UI_reviveView, Defeat> {
  static readonly instance = new UI_ReviveMediator();
  protected readonly _classDefine = UI_reviveView;

  protected override _OnShow(): void {
    quvoSdk.showSpot();
    const { ui } = this;
    const { late, onRevive } = this._openParam!;
    ui.m_c1.name = late ? 'time' : 'death';
    onClick(ui.m_btn_cancle, () => {
      this.Hide();
      UI_GameFailMediator.instance.Show();
    });
    onClick(ui.m_btn_revive, () =>
      quvoSdk.showVideoAd(() => {
        if (ui.destroyed) return;
        this.Hide();
        GlobalUnit.gameOver = false;
        GlobalUnit.pause = false;
        onRevive();
        MesManager.instance.eventUI(EEventUI.Revive);
      }),
    );
  }
}

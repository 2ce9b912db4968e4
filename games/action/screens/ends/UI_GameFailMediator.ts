import { quvoSdk } from '#sdk';
import { UI_failView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { goHome, paySkinCoins, startAgain } from '../leaveLevel';
import { onPress } from '../press';

/** The moment in which a level is over, for the ads. */
const RESULT = 3;

export class UI_GameFailMediator extends BaseUIMediator<UI_failView> {
  static readonly instance = new UI_GameFailMediator();
  protected readonly _classDefine = UI_failView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(RESULT);
    AudioManager.instance.playSound(ESoundName.lose);
    quvoSdk.onGameFail();
    paySkinCoins();
    const { ui } = this;
    onPress(ui.m_restartBtn, () => {
      this.Hide();
      startAgain();
    });
    onPress(ui.m_returnBtn, () => {
      this.Hide();
      goHome();
    });
    ui.m_t0.play(true);
  }
}

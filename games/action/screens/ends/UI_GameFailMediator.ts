import { quvoSdk, SpotMoment } from '#sdk';
import { UI_failView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { goHome, leadsTo, paySkinCoins, startAgain } from '../leaveLevel';

export class UI_GameFailMediator extends BaseUIMediator<UI_failView> {
  static readonly instance = new UI_GameFailMediator();
  protected readonly _classDefine = UI_failView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(SpotMoment.result);
    AudioManager.instance.playSound(ESoundName.lose);
    quvoSdk.onGameFail();
    paySkinCoins();
    const { ui } = this;
    leadsTo(startAgain, ui.m_restartBtn, this);
    leadsTo(goHome, ui.m_returnBtn, this);
    ui.m_t0.play(true);
  }
}

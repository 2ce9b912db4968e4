import { quvoSdk, SpotMoment } from '#sdk';
import { UI_setView } from '../../framework/bindings/mainViews';
import { GameData } from '../../world/data/GameData';
import { Game3d } from '../../world/scene/Game3d';
import { goHome, leadsTo, paySkinCoins, startAgain } from '../leaveLevel';
import { onClick } from '../onClick';
import { PausingMediator } from '../PausingMediator';
import { connectSwitches } from './switches';

/** Pause. */
export class UI_SetMediator extends PausingMediator<UI_setView> {
  static readonly instance = new UI_SetMediator();
  protected readonly _classDefine = UI_setView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(SpotMoment.pause);
    super._OnShow();
    const { ui } = this;
    onClick(ui.m_closeBtn, () => this.Hide());
    leadsTo(startAgain, ui.m_restartBtn, this);
    leadsTo(giveUp, ui.m_returnBtn, this);
    connectSwitches(ui, false);

    const data = GameData.instance;
    ui.m_slider.value = data.sensitivity;
    ui.m_slider.on('change', (value: number) => {
      data.sensitivity = value;
      GameData.SaveToDisk();
    });
    ui.m_shiJiaoslider.value = data.visualangle;
    ui.m_shiJiaoslider.on('change', (value: number) => {
      data.visualangle = value;
      Game3d.instance.cameraScript?.changeView();
      GameData.SaveToDisk();
    });
  }
}

function giveUp(): void {
  paySkinCoins();
  goHome();
}

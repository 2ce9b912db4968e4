import { quvoSdk } from '#sdk';
import { UI_setView } from '../../framework/bindings/mainViews';
import { GameData } from '../../world/data/GameData';
import { Game3d } from '../../world/scene/Game3d';
import { goHome, paySkinCoins, startAgain } from '../leaveLevel';
import { PausingMediator } from '../PausingMediator';
import { onPress } from '../press';
import { connectSwitches } from './switches';

/** The moment in which the player pauses, for the ads. */
const PAUSE = 2;

/** Pause. */
export class UI_SetMediator extends PausingMediator<UI_setView> {
  static readonly instance = new UI_SetMediator();
  protected readonly _classDefine = UI_setView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(PAUSE);
    super._OnShow();
    const { ui } = this;
    onPress(ui.m_closeBtn, () => this.Hide());
    onPress(ui.m_restartBtn, () => {
      this.Hide();
      startAgain();
    });
    onPress(ui.m_returnBtn, () => {
      this.Hide();
      paySkinCoins();
      goHome();
    });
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

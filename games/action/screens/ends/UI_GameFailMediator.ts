import { quvoSdk, SpotMoment } from '#sdk';
import { UI_failView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { TaskManager } from '../../world/rules/TaskManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { goHome, leadsTo, startAgain } from '../leaveLevel';
import { showSuitPay } from './showSuitPay';

/** From this share of the task on, it was nearly done. */
const NEARLY = 0.65;

export class UI_GameFailMediator extends BaseUIMediator<UI_failView> {
  static readonly instance = new UI_GameFailMediator();
  protected readonly _classDefine = UI_failView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(SpotMoment.result);
    AudioManager.instance.playSound(ESoundName.lose);
    quvoSdk.onGameFail();
    const { ui } = this;
    showSuitPay(ui);
    const { taskVo } = TaskManager.instance;
    ui.m_miss.name = taskVo && taskVo.pro >= taskVo.taskTimes * NEARLY ? 'near' : 'far';
    leadsTo(startAgain, ui.m_restartBtn, this);
    leadsTo(goHome, ui.m_returnBtn, this);
    ui.m_t0.play(true);
  }
}

import { quvoSdk, SpotMoment } from '#sdk';
import { UI_winView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { EGuideType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { LevelProxy } from '../../world/rules/LevelProxy';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { goHome, leadsTo, startAgain, startLevel } from '../leaveLevel';
import { celebrate } from './celebrate';
import { showSuitPay } from './showSuitPay';

export class UI_WinMediator extends BaseUIMediator<UI_winView> {
  static readonly instance = new UI_WinMediator();
  protected readonly _classDefine = UI_winView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(SpotMoment.result);
    AudioManager.instance.playSound(ESoundName.win);
    quvoSdk.onGameSuccess();
    const { ui } = this;
    showSuitPay(ui);
    leadsTo(startAgain, ui.m_restartBtn, this);
    leadsTo(goHome, ui.m_returnBtn, this);
    const next = LevelProxy.instance.nextLevelId();
    ui.m_level.name = next === LevelProxy.instance.nowLevelId() ? 'last' : 'more';
    leadsTo(() => startLevel(next), ui.m_nextBtn, this);
    ui.m_t0.play(true);
    celebrate();
    const data = GameData.instance;
    if (data.guideId !== EGuideType.guanqiaanniu2) return;
    ui.m_type.name = 'hint';
    data.guideId = EGuideType.twoLv;
    GameData.SaveToDisk();
  }
}

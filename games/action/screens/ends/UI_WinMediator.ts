import { quvoSdk } from '#sdk';
import { UI_winView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { EGuideType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { LevelProxy } from '../../world/rules/LevelProxy';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { goHome, paySkinCoins, startAgain, startLevel } from '../leaveLevel';
import { onPress } from '../press';

/** The moment in which a level is over, for the ads. */
const RESULT = 3;

export class UI_WinMediator extends BaseUIMediator<UI_winView> {
  static readonly instance = new UI_WinMediator();
  protected readonly _classDefine = UI_winView;

  protected override _OnShow(): void {
    quvoSdk.showSpot(RESULT);
    AudioManager.instance.playSound(ESoundName.win);
    quvoSdk.onGameSuccess();
    paySkinCoins();
    const { ui } = this;
    onPress(ui.m_restartBtn, () => this.leave(startAgain));
    onPress(ui.m_returnBtn, () => this.leave(goHome));
    onPress(ui.m_nextBtn, () => this.leave(playNext));
    ui.m_t0.play(true);
    const data = GameData.instance;
    if (data.guideId !== EGuideType.guanqiaanniu2) return;
    ui.m_type.name = 'hint';
    data.guideId = EGuideType.twoLv;
    GameData.SaveToDisk();
  }

  private leave(way: () => void): void {
    this.Hide();
    way();
  }
}

/** After the last level the player is done, and goes home. */
function playNext(): void {
  const next = LevelProxy.instance.nextLevelId();
  if (next === LevelProxy.instance.nowLevelId()) goHome();
  else startLevel(next);
}

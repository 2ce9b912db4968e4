import { type Button, Ease, type Image, type Label, timer, tween, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QGameData } from '../core/QGameData';
import { QSoundMgr } from '../core/QSoundMgr';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QBIEvent } from '../data/QBIEvent';
import { GameState, QGamePlay } from '../run/QGamePlay';
import { QUtil } from '../util/QUtil';

class MainViewUI extends View {
  declare btnSound: Button;
  declare btnPet: Button;
  declare btnRole: Button;
  declare lblHighScore: Label;
  declare btnStartGame: Button;
  declare imgTxtBtn: Image;
  declare btnDial: Button;
}

/** Time for the dial button to shrink, and again to grow. */
const PULSE_MS = 1000;

/** Home between runs. */
export class MainView extends QBaseUI<MainViewUI> {
  constructor() {
    super('MainViewUI', new MainViewUI());
  }

  protected override registerEvent(): void {
    QEventMgr.instance.register(QEventType.UPDATE_DIAL_LOTTERY, this.updateDialLotteryHandler, this);
  }

  protected override unregisterEvent(): void {
    QEventMgr.instance.unregister(QEventType.UPDATE_DIAL_LOTTERY, this.updateDialLotteryHandler, this);
  }

  protected override init(): void {
    const { btnStartGame, btnRole, btnPet, btnDial, btnSound, imgTxtBtn, lblHighScore } = this.view;
    const data = QGameData.instance;
    btnStartGame.on('click', this.onClickBtnStartGame, this);
    btnRole.on('click', this.onClickBtnRole, this);
    btnPet.on('click', this.onClickBtnPet, this);
    btnDial.on('click', this.onClickBtnDial, this);
    btnSound.on('click', this.onClickBtnSound, this);
    this.showSound();
    lblHighScore.text = `最高得分:${data.highScore}`;
    if (data.needRecoveryScene()) imgTxtBtn.skin = 'ui/txt_continue_game.png';
    QGamePlay.instance.risePlatform(2);
    QGamePlay.instance.petsGoHome();
    this.updateDialLotteryHandler();
    if (btnDial.visible) {
      this.btnDialAniamtion();
      timer.loop(2 * PULSE_MS, this, this.btnDialAniamtion);
    }
  }

  protected override doDestroy(): void {
    timer.clearAll(this);
    QGamePlay.instance.resetPlatform();
  }

  private updateDialLotteryHandler(): void {
    this.view.btnDial.visible = QGameData.instance.leftMainLotteryCount > 0;
  }

  private btnDialAniamtion(): void {
    const { btnDial } = this.view;
    const ease = Ease.linear;
    tween(btnDial, { scaleX: 0.9, scaleY: 0.9 }, PULSE_MS, { ease });
    tween(btnDial, { scaleX: 1, scaleY: 1 }, PULSE_MS, { ease, delay: PULSE_MS });
  }

  private showSound(): void {
    this.view.btnSound.skin = QSoundMgr.instance.isSoundOn ? 'ui/icon_sound_on.png' : 'ui/icon_sound_off.png';
  }

  private onClickBtnStartGame(): void {
    QUIMgr.instance.removeUI(UI.UI_Main);
    QUIMgr.instance.createUI(UI.UI_Game);
    QGamePlay.instance.setGameState(GameState.starting);
    QUtil.biReport(QBIEvent.clickMainStartGame);
  }

  /** The camera goes down after this screen has put it back on leaving. */
  private onClickBtnRole(): void {
    QUIMgr.instance.removeUI(UI.UI_Main);
    QGamePlay.instance.risePlatform();
    QUIMgr.instance.createUI(UI.UI_Role);
    QUtil.biReport(QBIEvent.clickMainRole);
  }

  private onClickBtnPet(): void {
    QUIMgr.instance.removeUI(UI.UI_Main);
    QUIMgr.instance.createUI(UI.UI_Pet);
    QUtil.biReport(QBIEvent.clickMainPet);
  }

  private onClickBtnDial(): void {
    QUIMgr.instance.createUI(UI.UI_Dial, [1, true]);
    QUtil.biReport(QBIEvent.clickMainLottery);
  }

  private onClickBtnSound(): void {
    QSoundMgr.instance.isSoundOn = !QSoundMgr.instance.isSoundOn;
    this.showSound();
  }
}

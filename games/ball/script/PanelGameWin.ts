import { loadModel, type Node, Screen } from '#engine';
import { endWheel, quvoSdk, SpotMoment } from '#sdk';
import { GameGlobals } from '../GameGlobals';
import { GameUserData } from '../GameUserData';
import { UIManager } from '../UIManager';
import { playMovie } from './movie';
import { OwnBall } from './OwnBall';

const GATE = 'end_btn_putonglingqu';
const REWARD = 100;

/** Closes a finished level: picks the next course, then pays the reward by the wheel. */
export class PanelGameWin extends Screen {
  declare win: Node;
  declare endWheel: Node;

  private ball!: OwnBall;

  override onOpened(): void {
    const movie = playMovie(this.win, 'res/longgu/win_fail.sk', { x: -20, y: -300 }, ['win_01', 'win_02']);
    this.ball = new OwnBall(movie, 'ball');
    this.showWheel();
    this.advance();
    GameGlobals.PlaySound('Win');
    quvoSdk.showSpot(SpotMoment.result);
    quvoSdk.onGameSuccess();
  }

  override onDestroy(): void {
    this.ball.destroy();
  }

  private showWheel(): void {
    GameGlobals.curGoldNum = REWARD;
    this.endWheel.visible = true;
    void this.endWheel.getScript(endWheel)!.initEndDuobei({
      coinNum: GameGlobals.curGoldNum,
      btnSoundFun: () => GameGlobals.PlaySound('but'),
      onDuobeilingquComplete: (rate) => this.payMore(rate),
      onPutonglingquComplete: () => this.payPlain(),
    });
    quvoSdk.createAdProbabilisticBtn(GATE, this.endWheel.child('btn_putonglingqu')!);
  }

  /** Goes on to the saved level. That is the next one, unless the player has been further already. */
  private advance(): void {
    const next = GameUserData.GetUserData('GuanQia');
    const isInScene =
      next === GameGlobals.playedLevel + 1 && !GameUserData.isSceneFinish(GameUserData.levelSubLevelId);
    GameGlobals.curSelectLevel = next;
    const nextScene = GameGlobals.pickScene(next);
    GameUserData.SaveData();
    if (isInScene) return;
    GameGlobals.curLevelManager?.setSceneEnde();
    // On its way while the wheel swings: nobody waits for it afterwards.
    void loadModel(nextScene);
  }

  private async payPlain(): Promise<void> {
    await quvoSdk.getAdProbabilisticBtnShowVideoState(GATE);
    this.pay(1);
  }

  /** Also for a video that ends after the plain claim. */
  private payMore(rate: number): boolean {
    if (this.destroyed) UIManager.winCoins(rate * REWARD, this);
    else this.pay(rate);
    return true;
  }

  /** Once: whatever answer still comes finds the screen closed. */
  private pay(rate: number): void {
    if (this.destroyed) return;
    UIManager.winCoins(rate * GameGlobals.curGoldNum, this.endWheel.child('pointer')!);
    this.close();
    GameGlobals.curLevelManager?.winOverActive();
  }
}

import { type BitmapLabel, type Image, type Node, Screen, timer } from '#engine';
import { UserDataStore } from '../../data/UserDataStore';
import { GameEventBus } from '../../GameEventBus';
import { ManicureSession } from '../../ManicureSession';
import { SoundName } from '../../names';
import { ManicureScene } from '../../scene/ManicureScene';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';
import { onClick } from './controls';
import { UIEffects } from './UIEffects';
import { VideoHelper } from './VideoHelper';

const CONSOLATION = 30;
const COINS_SHOWN = 10;
const NEXT_MS = 50;

/** The plainer end of a level, for lost ones too; `openFull1` of the scene opens it. */
export class ResultView extends Screen {
  declare titleImg: Image;
  declare passBtn: Node;
  declare closeBtn: Node;
  declare scoreTxt: BitmapLabel;
  declare bjjlsp: Node;

  private won = false;
  private coins = CONSOLATION;
  private taken = false;

  override onOpened(param?: { gameresult: boolean }): void {
    this.won = param?.gameresult ?? false;
    if (param) UserDataStore.inst.setLevel();
    AudioVibrateManager.inst.playSound(SoundName.win);
    if (this.won) this.coins = ManicureSession.taskScore || CONSOLATION;
    this.scoreTxt.text = `${this.coins}`;
    this.titleImg.skin = this.won ? 'common/end-01.png' : 'common/end-02.png';
    onClick(this.closeBtn, () => this.take(1));
    onClick(this.passBtn, () => this.watch());
  }

  /** Three times the coins, or a lost level counts as won. */
  private watch(): void {
    const tip = this.won ? '观看完整视频才能获得奖励' : '观看完整视频才能跳过此关';
    VideoHelper.Ins.playVideo(tip, () => {
      const times = this.won ? 3 : 1;
      this.won = true;
      this.take(times);
    });
  }

  private take(times: number): void {
    if (this.taken) return;
    this.taken = true;
    UserDataStore.inst.setGold(this.coins * times);
    if (this.won && !ManicureSession.bTryUse) ManicureSession.storeNextLevel();
    const { x, y, parent } = this.bjjlsp;
    UIEffects.Ins.goldEffect({ x, y }, COINS_SHOWN, parent!, () => this.leave());
    GameEventBus.Ins.emit('changeGold');
  }

  private leave(): void {
    const scene = ManicureScene.instance;
    this.close();
    scene.GameFinish();
    timer.once(NEXT_MS, scene, () => scene.goOn(this.won));
  }
}

import { stage, startGame, startStage } from '#engine';
import { QGameMgr } from './core/QGameMgr';
import { QUIMgr } from './core/QUIMgr';
import { QWxSDK } from './core/QWxSDK';
import { QGameConst } from './data/QGameConst';
import { startFramework } from './framework';
import { screens } from './view/screens';

/** Phones that are taller than this get more sky; others see the design's own size, with edges. */
const TALL = 1.8;

/** The plank game's page, from its script to its first frame. */
class Main {
  constructor() {
    void startGame(() => this.start());
  }

  private async start(): Promise<void> {
    await startStage({
      width: QGameConst.ScreenWidth,
      height: QGameConst.ScreenHeight,
      // Asked again whenever the phone is turned.
      get scaleMode() {
        return window.innerHeight / window.innerWidth > TALL ? 'fixedwidth' : 'showall';
      },
    });
    stage.multiTouch = false;
    stage.newestTouch = true; // a thumb that rests on the screen doesn't keep the other from playing
    QUIMgr.instance.screens = screens;
    QUIMgr.instance.banner = QWxSDK.instance;
    startFramework();
    QGameMgr.instance.init();
  }
}

new Main();

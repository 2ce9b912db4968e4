import {
  alertErrors,
  FOR_SURE,
  loader,
  showShapes,
  stage,
  startGame,
  startPhysics,
  startStage,
} from '#engine';
import { quvoSdk } from '#sdk';
import { GameConfig } from './GameConfig';
import { UIManager } from './UIManager';

const FIRST_SCREEN = ['UIPanel/Frist.json', 'res/atlas/loading.atlas', 'res/atlas/light.atlas'];

/** The ball game's page, from its first script to its first screen. */
class Main {
  constructor() {
    alertErrors();
    void startGame(() => this.start(), GameConfig.debug || GameConfig.stat);
  }

  private async start(): Promise<void> {
    // All are on their way while the stage makes the graphics ready, the first screen's own files, too.
    void loader.load(FIRST_SCREEN, FOR_SURE);
    await Promise.all([loader.readLists(), startPhysics(), startStage(GameConfig.stage)]);
    if (GameConfig.physicsDebug) showShapes();
    stage.multiTouch = false;
    stage.newestTouch = true; // a thumb that rests on the edge of the screen doesn't keep the other from steering
    // Nothing waits for the SDK: its façade is there at once, the rest of its start runs beside the game.
    void quvoSdk.init({ isWebSub: true });
    void UIManager.ShowUIPanel('Frist');
  }
}

GameConfig.init();
new Main();

import { loader, stage, startPhysics, startStage } from '#engine';
import { SdkManager } from '#sdk/SdkManager';
import { showStatistics } from './debug/showStatistics';
import { GameConfig } from './GameConfig';
import { UIManager } from './UIManager';

/** The ball game's page, from its first script to its first screen. Each step waits for the one before. */
class Main {
  constructor() {
    void this.start();
  }

  private async start(): Promise<void> {
    // Physics first: its file is on the way while the stage makes the graphics ready.
    await Promise.all([startPhysics(), startStage(GameConfig.stage)]);
    this.initMain();
    loader.setVersions((await loader.load('version.json')) ?? {});
    loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
    this.onConfigLoaded();
  }

  private initMain(): void {
    alertErrors();
    if (new URLSearchParams(location.search).get('debug') === 'true') showStatistics();
  }

  /** Nothing waits for the SDK: its façade is there at once, the rest of its start runs beside the game. */
  private onConfigLoaded(): void {
    void SdkManager.init({ isWebSub: true });
    stage.multiTouch = false;
    void UIManager.ShowUIPanel('Frist');
  }
}

/** The player is told of an uncaught error, once for each kind: one that comes back every tick must not lock the game. */
function alertErrors(): void {
  const told = new Set<string>();
  window.addEventListener('error', ({ message }) => {
    if (told.has(message)) return;
    told.add(message);
    alert(message);
  });
}

GameConfig.init();
new Main();

import { alertErrors, loader, stage, startGame, startStage } from '#engine';
import { quvoSdk } from '#sdk';
import { GameConfig } from './GameConfig';
import { keepPacked, keepTexts } from './preload/packedFiles';
import { ManicureScene } from './scene/ManicureScene';

/** The salon's page, from its first script to its first screen. */
class Main {
  constructor() {
    alertErrors();
    void startGame(() => this.start());
  }

  private async start(): Promise<void> {
    // The files are on their way while the stage makes the graphics ready.
    await Promise.all([loader.readLists(), startStage(GameConfig.stage)]);
    stage.multiTouch = false;
    // Nothing waits for the SDK: its façade is there at once, the rest of its start runs beside the game.
    void quvoSdk.init({ isWebSub: true });
    await this.preLoadFiles();
    ManicureScene.instance.initScene();
  }

  private async preLoadFiles(): Promise<void> {
    const [texts, packed] = await Promise.all([
      loader.load<Record<string, string>>('lmatfile.json'),
      loader.load<ArrayBuffer>('lmlanifile.bin', { type: 'bytes' }),
    ]);
    if (texts) keepTexts(texts);
    if (packed) keepPacked(packed);
  }
}

GameConfig.init();
new Main();

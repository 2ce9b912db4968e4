import { alertErrors, loader, stage, startGame, startStage } from '#engine';
import { quvoSdk } from '#sdk';
import { GameConfig } from './GameConfig';
import { keepTexts, pasred3bin } from './preload/packedFiles';
import { ManicureScene } from './scene/ManicureScene';

/** The salon's page, from its first script to its first screen. */
class Main {
  constructor() {
    alertErrors();
    void startGame(() => this.start(), GameConfig.debug || GameConfig.stat);
  }

  private async start(): Promise<void> {
    const { width, height, scaleMode } = GameConfig;
    // The files are on their way while the stage makes the graphics ready.
    await Promise.all([loader.readLists(), startStage({ width, height, scaleMode })]);
    stage.multiTouch = false;
    stage.newestTouch = true; // a thumb that rests on the screen doesn't keep the other from working
    await this.onConfigLoaded();
  }

  private async onConfigLoaded(): Promise<void> {
    // Nothing waits for the SDK: its façade is there at once, the rest of its start runs beside the game.
    void quvoSdk.init({ isWebSub: true });
    const [texts, packed] = await Promise.all([this.preLoadJsonFile(), this.preLoadBinFile()]);
    if (texts) keepTexts(texts);
    if (packed) pasred3bin(packed);
    ManicureScene.instance.initScene();
  }

  private preLoadJsonFile(): Promise<Record<string, string> | null> {
    return loader.load<Record<string, string>>('lmatfile.json');
  }

  private preLoadBinFile(): Promise<ArrayBuffer | null> {
    return loader.load<ArrayBuffer>('lmlanifile.bin', { type: 'bytes' });
  }
}

GameConfig.init();
new Main();

import { loader, stage, startPhysics, startStage } from '#engine';
import { quvoSdk } from '#sdk';
import { GameConfig } from './GameConfig';
import { keepPacked, keepTexts } from './preload/packedFiles';
import { ManicureScene } from './scene/ManicureScene';

/** The salon's page, from its first script to its first screen. */
class Main {
  constructor() {
    alertErrors();
    this.start().catch(reportError);
  }

  /** Each step waits for the one before. */
  private async start(): Promise<void> {
    // Physics first: its file is on the way while the stage makes the graphics ready.
    await Promise.all([startPhysics(), startStage(GameConfig.stage)]);
    stage.multiTouch = false;
    loader.setVersions((await loader.load('version.json')) ?? {});
    loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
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

/** The player is told of an uncaught error, once for each kind: one that comes back every tick must not lock the game. */
function alertErrors(): void {
  const told = new Set<string>();
  window.addEventListener('error', ({ error, message }) => {
    // Browsers also report their own hiccups this way, without an error.
    if (!error || told.has(message)) return;
    told.add(message);
    alert(`出了点小问题，游戏可以继续。\n${message}`);
  });
}

GameConfig.init();
new Main();

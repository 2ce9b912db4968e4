import { FOR_SURE, type LoadOptions, loader, loadModel, loadPrefab, loadWorld, type World } from '#engine';
import type { LevelData, LevelFile as Levels } from '../data/LevelData';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession } from '../ManicureSession';
import { LevelFile, PrefabPath, ScenePath, SceneUrl, SoundName, stageFile } from '../names';
import { lookPicture, toolPicture } from '../pictures';

/** What the game can't begin without: its 3D scene, the ornaments and the levels. */
export class ResPreloader {
  private static own: ResPreloader | null = null;
  static get Ins(): ResPreloader {
    ResPreloader.own ??= new ResPreloader();
    return ResPreloader.own;
  }

  gameScene: World | null = null;

  /** The 3D scene, the ornaments and the levels. */
  getResource(): [scene: string, ornaments: string, levels: string] {
    return [ScenePath.game, PrefabPath.zhuangshi, LevelFile];
  }

  /** Waits until all has come. If it takes too long, the player is asked to try again. */
  async init(onProgress: (fraction: number) => void): Promise<void> {
    const shares = [0, 0, 0];
    const options = (part: number): LoadOptions => ({
      ...FOR_SURE,
      onProgress: (fraction) => {
        shares[part] = fraction;
        onProgress(shares.reduce((sum, one) => sum + one, 0) / shares.length);
      },
    });
    const [room, ornaments, levels] = this.getResource();
    const [scene] = await Promise.all([
      loadWorld(room, options(0)),
      loadModel(ornaments, options(1)),
      loader.load(levels, options(2)),
    ]);
    this.gameScene = scene;
    const home = this.loadHome();
    this.sendForNext();
    await home;
  }

  loadRes(urls: string | readonly string[], caller: unknown, handler: () => void): void {
    void loader.load([urls].flat()).then(() => handler.call(caller));
  }

  getRes<T>(url: string): T | null {
    return loader.get<T>(url) ?? null;
  }

  private get level(): LevelData | undefined {
    return loader.get<Levels>(LevelFile)?.[`L${ManicureSession.nCurScene}`];
  }

  /** The home screen, with the pictures that it puts in itself: it shall not open with empty dishes. */
  private async loadHome(): Promise<void> {
    const { UnlockState: stages = [], UnlockIndex: looks = [] } = this.level ?? {};
    const tools = [1, 2, 3].map((tab) => toolPicture(tab, ManicureSession.shopSelect[tab] + 1));
    // Patterns and stencils are shown on a colour.
    const gifts = [
      lookPicture(ManicureRules.State_Swear, 1),
      ...stages.map((stage, i) => lookPicture(stage, looks[i])),
    ];
    await Promise.all([loadPrefab(SceneUrl.GameStartView), loader.load([...tools, ...gifts], FOR_SURE)]);
  }

  /** The customers, the first stage and the sounds are on their way while the loading screen still shows. */
  private sendForNext(): void {
    const { level } = this;
    void loadModel(PrefabPath.player);
    if (level) void loadModel(stageFile(level.GameState[0]));
    const { bgm, click, ...effects } = SoundName;
    void loader.load(Object.values(effects).map((name) => `res/sound/${name}.ogg`));
  }
}

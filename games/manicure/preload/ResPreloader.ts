import { type LoadOptions, loader, loadModel, loadWorld, type World } from '#engine';
import { LevelFile, PrefabPath, ScenePath } from '../names';

const TRIES = 3;

/** What the game can't begin without: its 3D scene, the ornaments and the levels. */
export class ResPreloader {
  private static own: ResPreloader | null = null;
  static get Ins(): ResPreloader {
    ResPreloader.own ??= new ResPreloader();
    return ResPreloader.own;
  }

  gameScene: World | null = null;

  /** Tells whether everything has come. What did come isn't fetched again next time. */
  async init(onProgress: (fraction: number) => void): Promise<boolean> {
    const shares = [0, 0, 0];
    const options = (part: number): LoadOptions => ({
      tries: TRIES,
      onProgress: (fraction) => {
        shares[part] = fraction;
        onProgress(shares.reduce((sum, one) => sum + one, 0) / shares.length);
      },
    });
    const [scene, ornaments, levels] = await Promise.all([
      this.gameScene ?? loadWorld(ScenePath.game, options(0)),
      loadModel(PrefabPath.zhuangshi, options(1)),
      loader.load(LevelFile, options(2)),
    ]);
    this.gameScene = scene;
    return Boolean(scene && ornaments && levels);
  }
}

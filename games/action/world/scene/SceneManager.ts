import type { Node3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { LevelConfig } from '../data/tables';
import { LevelProxy } from '../rules/LevelProxy';
import { initNode, type LayoutNode, type LevelFile } from './layout';
import { Scene } from './Scene';

/** Reads the level file, and keeps one scene for each of its places; levels may share one. */
export class SceneManager {
  private static made: SceneManager | null = null;
  private readonly _levelConfig = new Map<string, LayoutNode>();
  private readonly _scenes = new Map<string, Scene>();

  static get instance(): SceneManager {
    SceneManager.made ??= new SceneManager();
    return SceneManager.made;
  }

  /** The file must have been loaded; it isn't needed afterwards. */
  initConfig(): void {
    const file = ZNRes.Get<LevelFile>(ResUrl.config_url(), true);
    for (const entry of file?.root ?? []) this._levelConfig.set(entry.name, entry);
    ZNRes.Unload(ResUrl.config_url());
  }

  initCamera(camera: Node3): void {
    this.place(camera, 'camera');
  }

  initLight(light: Node3): void {
    this.place(light, 'light');
  }

  getSceneByLv(lv: number): Scene | null {
    const row = LevelConfig.data[lv];
    if (!row) {
      console.error('不存在此关卡--', lv);
      return null;
    }
    const { sceneName } = row;
    const scene = this._scenes.get(sceneName) ?? new Scene(this._levelConfig.get(sceneName));
    this._scenes.set(sceneName, scene);
    return scene;
  }

  /** A part of a place, for a look at it without a level. */
  getPartOfScene(sceneName: string, keep: (prefab: string, x: number, z: number) => boolean): Scene {
    const config = this._levelConfig.get(sceneName);
    return new Scene(config && partOf(config, keep));
  }

  /** That of the level being played. */
  getNowScene(): Scene | null {
    return this.getSceneByLv(LevelProxy.instance.nowLevelId());
  }

  private place(node: Node3, entry: string): void {
    const data = this._levelConfig.get(entry);
    if (data) initNode(node, data);
  }
}

/** Groups lie at the origin, so that each thing's own place is that in the world. */
function partOf(
  data: LayoutNode,
  keep: (prefab: string, x: number, z: number) => boolean,
): LayoutNode | undefined {
  if (data.prefabName) {
    const [x, , z] = data.position.split(',').map(Number);
    return keep(data.prefabName, x!, z!) ? data : undefined;
  }
  const child = data.child?.flatMap((one) => partOf(one, keep) ?? []);
  return child?.length ? { ...data, child } : undefined;
}

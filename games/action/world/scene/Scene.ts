import { FOR_SURE, type Model, Node3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { EPrefabName } from '../data/enums';
import { GlobalUnit } from './GlobalUnit';
import { initNode, type LayoutNode } from './layout';

/** A level's place in the world: built from its part of the level file, cleared, and built again. */
export class Scene {
  /** What stands in it, by prefab, in the order of the file. */
  prefabs: Record<string, Node3[]> = {};
  private _scene: Node3 | null = null;
  private prefabNames: string[] | null = null;
  /** Counts up with every clear: a build that was overtaken adds nothing. */
  private clears = 0;

  constructor(private readonly _sceneConfig: LayoutNode | undefined) {}

  /** While nothing is built: an empty node that is gone in a moment. */
  get scene(): Node3 {
    if (this._scene) return this._scene;
    const nowhere = new Node3();
    queueMicrotask(() => nowhere.destroy());
    return nowhere;
  }

  /** Each prefab once. */
  get scenePrefabResName(): string[] {
    if (!this._sceneConfig) {
      console.error('场景配置表 不存在');
      return [];
    }
    this.prefabNames ??= [...new Set(namesIn(this._sceneConfig))];
    return this.prefabNames;
  }

  get scenePrefabUrl(): string[] {
    return ResUrl.prefab_urls(this.scenePrefabResName);
  }

  loadRes(onProgress?: (fraction: number) => void): Promise<void> {
    return ZNRes.LoadAsync(this.scenePrefabUrl, onProgress, FOR_SURE);
  }

  /** null when it was cleared meanwhile. */
  async buildScene(onProgress?: (fraction: number) => void): Promise<Node3 | null> {
    if (this._scene) return this._scene;
    const { clears } = this;
    await this.loadRes(onProgress);
    if (clears !== this.clears) return null;
    if (this._scene || !this._sceneConfig) return this._scene;
    // First the tree, then into the world as a whole: so everybody wakes in a finished place.
    const root = new Node3('level');
    this.build(this._sceneConfig, root);
    this._scene = GlobalUnit.s3d.root.add(root);
    // The ground brings its air along.
    const ground = ResUrl.prefab_url(EPrefabName.plane);
    GlobalUnit.s3d.sky = (ground && ZNRes.Get<Model>(ground, true)?.sky) || null;
    return root;
  }

  clearScene(): void {
    this.clears++;
    this._scene?.destroy();
    this._scene = null;
    this.prefabs = {};
    this.prefabNames = null;
  }

  private build(data: LayoutNode, parent: Node3): void {
    const { prefabName, child } = data;
    if (prefabName) {
      const url = ResUrl.prefab_url(prefabName);
      const node = url && ZNRes.Get(url);
      if (!node) return;
      initNode(node, data);
      parent.add(node);
      this.prefabs[prefabName] ??= [];
      this.prefabs[prefabName].push(node);
    } else if (child) {
      const group = new Node3();
      initNode(group, data);
      for (const one of child) this.build(one, group);
      parent.add(group);
    }
  }
}

function* namesIn({ prefabName, child = [] }: LayoutNode): Generator<string> {
  if (prefabName) yield prefabName;
  else for (const one of child) yield* namesIn(one);
}

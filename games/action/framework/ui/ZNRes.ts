import { type LoadOptions, loader, type Model, type Node3 } from '#engine';

type Progress = (fraction: number) => void;

/** The engine's loader, as this game asks for things. */
export class ZNRes {
  /** `complete` comes when every file has been tried. */
  static Load(urls: string | readonly string[], complete?: () => void, progress?: Progress): void {
    void ZNRes.LoadAsync(urls, progress).then(complete);
  }

  static async LoadAsync(
    urls: string | readonly string[],
    progress?: Progress,
    options?: LoadOptions,
  ): Promise<void> {
    await loader.load([urls].flat(), { ...options, onProgress: progress });
  }

  /** For textures, atlases, texts and bytes. The engine has one loader for them and for models. */
  static readonly Load2d = ZNRes.Load;
  static readonly Load2dAsync = ZNRes.LoadAsync;

  /** A new copy of a prefab, or with `noClone` what was loaded itself; null when it isn't there. */
  static Get(url: string): Node3 | null;
  static Get<T>(url: string, noClone: true): T | null;
  static Get(url: string, noClone = false): unknown {
    const found = loader.get(url);
    if (found === null) console.error('资源尚未加载', url);
    return found === null || noClone ? found : (found as Model).create();
  }

  static has(url: string): boolean {
    return loader.get(url) !== null;
  }

  static LoadAndGet(url: string): Promise<Node3 | null>;
  static LoadAndGet<T>(url: string, noClone: true): Promise<T | null>;
  static async LoadAndGet(url: string, noClone = false): Promise<unknown> {
    await ZNRes.LoadAsync(url);
    return noClone ? ZNRes.Get(url, true) : ZNRes.Get(url);
  }

  static Unload(url: string): void {
    loader.free(url);
  }
}

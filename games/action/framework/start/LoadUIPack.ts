import { FOR_SURE, loadPackage } from '#engine';

/** A UI package to load. Atlases are shared by the packages: which ones it needs is only known from its own file. */
export class LoadUIPack {
  /** The items whose textures are needed at once; by default all. */
  first?: readonly string[];

  constructor(
    readonly packPath: string,
    /** 0: it has no textures. Other numbers make no difference. */
    readonly atliasCount = 1,
  ) {}

  PushUrl(urls: string[]): void {
    urls.push(`${this.packPath}.json`);
  }

  /** Its items can be created from now on. Resolves when their textures are there, too. */
  async AddPackage(onProgress?: (fraction: number) => void): Promise<void> {
    const first = this.atliasCount === 0 ? [] : this.first;
    await loadPackage(this.packPath, { ...FOR_SURE, first, onProgress });
  }
}

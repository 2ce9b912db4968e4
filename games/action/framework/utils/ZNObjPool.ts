import type { Node3 } from '#engine';
import { ZNDictionary } from './ZNDictionary';
import { ZNObjPoolItem } from './ZNObjPoolItem';

/** Spare 3D things by name, for whatever is made and dropped all the time. */
export class ZNObjPool {
  private static made: ZNObjPool | null = null;
  private readonly _objMap = new ZNDictionary<ZNObjPoolItem>();

  static get instance(): ZNObjPool {
    ZNObjPool.made ??= new ZNObjPool();
    return ZNObjPool.made;
  }

  /** Only a name's first sample counts. */
  InitObjPool(keyName: string, sampleObj: Node3 | null): void {
    if (sampleObj && !this._objMap.has(keyName)) this._objMap.set(keyName, new ZNObjPoolItem(sampleObj));
  }

  /** null: there is nothing to copy. Whoever takes it places it anew. */
  GetObj(keyName: string): Node3 | null {
    return this._objMap.get(keyName)?.GenNew() ?? null;
  }

  /** Keeps or destroys it; forget it in either case. */
  ReturnObj(keyName: string, obj: Node3): boolean {
    const item = this._objMap.get(keyName);
    if (item) return item.ReturnObj(obj);
    obj.destroy();
    return false;
  }

  clear(): void {
    for (const key of this._objMap.keys()) this._objMap.get(key)!.clear();
    this._objMap.clear();
  }
}

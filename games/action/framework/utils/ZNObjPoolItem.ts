/*
 * Hands out the spare that came back last, or a clone of the sample when none is left, and keeps
 * at most maxCount of those returned.
 */
import type { Node3 } from '#engine';

/** Spares of one kind. */
export class ZNObjPoolItem {
  readonly maxCount = 50;
  private readonly _cacheList: Node3[] = [];

  constructor(readonly sampleObj: Node3) {}

  GenNew(): Node3 | null {
    return this._cacheList.pop() ?? (this.sampleObj.destroyed ? null : this.sampleObj.clone());
  }

  ReturnObj(obj: Node3): boolean {
    if (this._cacheList.length >= this.maxCount) {
      obj.destroy();
      return false;
    }
    this._cacheList.push(obj);
    return true;
  }

  clear(): void {
    // The list is emptied first, so GenNew can't hand out a spare destroyed here.
    for (const spare of this._cacheList.splice(0)) spare.destroy();
  }
}

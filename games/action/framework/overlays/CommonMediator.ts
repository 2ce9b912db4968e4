import { loadPackage, type Node } from '#engine';
import { COMMON } from '../bindings/commonItems';
import { ZNGameBinder } from '../bindings/ZNGameBinder';
import { BaseUIMediator } from '../ui/BaseUIMediator';

let isThere = false;
let arrival: Promise<void> | undefined;

async function fetchPackage(): Promise<void> {
  ZNGameBinder.bindAll();
  isThere = await loadPackage(COMMON.path);
  if (!isThere) arrival = undefined; // the next screen asks again
}

export const commonPackage = (): Promise<void> => {
  arrival ??= fetchPackage();
  return arrival;
};

/** A screen of the framework's own package. No game needs that to begin: the first of these screens fetches it. */
export abstract class CommonMediator<V extends Node, P = unknown> extends BaseUIMediator<V, P> {
  private waiting = false;

  override Show(param?: P): void {
    if (isThere) {
      super.Show(param);
      return;
    }
    this.waiting = true;
    void commonPackage().then(() => {
      if (this.waiting) super.Show(param);
      this.waiting = false;
    });
  }

  override Hide(dispose = true): void {
    this.waiting = false;
    super.Hide(dispose);
  }
}

import { loadPackage, type Node } from '#engine';
import { quvoSdk } from '#sdk';
import { OVERLAYS } from '../bindings/overlayItems';
import { BaseUIMediator } from '../ui/BaseUIMediator';

let isThere = false;
let arrival: Promise<boolean> | undefined;

async function fetchPackage(): Promise<boolean> {
  isThere = await loadPackage(OVERLAYS.path);
  if (isThere) return true;
  arrival = undefined; // the next screen asks again
  quvoSdk.showToastDefault('加载失败，请稍后再试'); // the framework's own toast is in the package
  return false;
}

/** Loads the framework's UI package once. Resolves false if it can't be loaded; the player has then been told. */
export function commonPackage(): Promise<boolean> {
  arrival ??= fetchPackage();
  return arrival;
}

/** A screen of the framework's own package. No game needs that to begin: the first of these screens fetches it. */
export abstract class CommonMediator<V extends Node, P = unknown> extends BaseUIMediator<V, P> {
  /** The `Show` that waits for the package. Like an open screen it refuses a second `Show`, and `Hide` ends it. */
  private request: object | null = null;

  override Show(param?: P): void {
    if (this.request) return;
    if (isThere) {
      super.Show(param);
      return;
    }
    const request = {};
    this.request = request;
    void commonPackage().then((isLoaded) => {
      if (this.request !== request) return;
      this.request = null;
      if (isLoaded) super.Show(param);
      else this._OnLoadFailed(param);
    });
  }

  override Hide(dispose = true): void {
    this.request = null;
    super.Hide(dispose);
  }

  /** The screen won't open. For screens whose caller waits for an answer. */
  protected _OnLoadFailed(_param?: P): void {}
}

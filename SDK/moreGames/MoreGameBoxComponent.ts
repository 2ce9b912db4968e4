import { Script } from '#engine';
import { facade } from '../facade';
import type { HostAd } from '../platform/miniGames/hostCalls';

/** Sits on a game's node and holds the host's box of other games that is shown for it: they go together. */
export class MoreGameBoxComponent extends Script {
  moreGameBox: HostAd | null = null;
  /** Tells the adapter that the ordinary banner may come back. */
  resolve: (() => void) | null = null;

  destroyBox(): void {
    const box = this.moreGameBox;
    this.moreGameBox = null;
    if (!box) return;
    Promise.resolve(box.destroy()).then(
      (answer) => facade.logInfo('moreGameBox destroy', answer),
      (error) => facade.logInfo('moreGameBox destroy fail', error),
    );
  }

  override onDisable(): void {
    this.destroyBox();
    this.resolve?.();
    this.resolve = null;
  }
}

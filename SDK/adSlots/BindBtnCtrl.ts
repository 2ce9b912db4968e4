import { type Node, Script } from '#engine';

/** Ties an ad to a game's node: it is hidden when the node goes. */
export class BindBtnCtrl extends Script {
  hide?: () => void;

  override onDisable(): void {
    this.hide?.();
  }
}

/** A node that is tied already stays so. */
export function bindAd(node: Node, hide: () => void): void {
  if (!node.getScript(BindBtnCtrl)) node.addScript(BindBtnCtrl, { hide });
}

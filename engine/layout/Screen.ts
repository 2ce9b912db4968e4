import { guarded } from '../events/report';
import { Node } from '../node/Node';

/**
 * Root of a widget with code of its own. The nodes that its layout calls `var`, and its animations, are fields of it;
 * they are there before `onAwake`, not yet in the constructor.
 */
export class View extends Node {}

/** A full-size picture of the game: start page, shop, result. Opened with `openScreen`. */
export class Screen extends View {
  /** The layout it was opened by. */
  path = '';
  /** A pop-up that outlives the screen below: it stays when a new one closes the others. */
  staysOpen = false;

  /** On the stage, with what `openScreen` was given. */
  onOpened(_param?: unknown): void {}
  /** About to be destroyed. */
  onClosed(): void {}

  close(): void {
    if (this.destroyed) return;
    guarded(() => this.onClosed());
    this.destroy();
  }
}

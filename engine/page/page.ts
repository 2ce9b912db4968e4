/** What the page around a game offers it: a cover that lies over everything until there is something to see. */
interface PageCover {
  lift(): void;
  showTrouble(tryAgain?: () => void): () => void;
  askForUpdate(): void;
}

declare global {
  /** Pages for developers have none. */
  var pageCover: PageCover | undefined;
}

let covered = true;

/** @internal Is there nothing to see yet? */
export const isCovered = (): boolean => covered;

/** @internal The first frame is there. */
export function liftCover(): void {
  covered = false;
  globalThis.pageCover?.lift();
}

/**
 * Tells the player in friendly words that the game can't go on, with a button for another try: `tryAgain`, or without one
 * the page is loaded anew. Answers what takes the message away again.
 */
export function showTrouble(tryAgain?: () => void): () => void {
  return globalThis.pageCover?.showTrouble(tryAgain) ?? (() => {});
}

/** @internal Tells the player that the web view can't run the game, and that a system update may help. */
export function askForUpdate(): void {
  globalThis.pageCover?.askForUpdate();
}

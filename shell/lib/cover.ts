/** The cover of a page, `cover.html`. Games reach it as `pageCover`. */
const cover = document.querySelector<HTMLElement>('#cover')!;
const again = cover.querySelector('a')!;
let retry: (() => void) | undefined;
let isLifted = false;

export const pageCover = {
  /** The game has something to show. */
  lift(): void {
    isLifted = true;
    hide();
  },

  /** The game can't go on. "Try again" calls `tryAgain`; without one it loads the page anew. Answers what ends it. */
  showTrouble(tryAgain?: () => void): () => void {
    retry = tryAgain;
    cover.classList.add('trouble');
    cover.hidden = false;
    return hide;
  },
};

function hide(): void {
  cover.classList.remove('trouble');
  cover.hidden = isLifted;
}

again.addEventListener('click', (event) => {
  event.preventDefault();
  if (retry) retry();
  else location.reload();
});

/** Puts the cover at the game's disposal. A game whose script is missing or breaks at once never asks for it. */
export function coverPage(gameScript: string): void {
  Object.assign(window, { pageCover });
  const watch = (event: Event): void => {
    if (isLifted) return;
    const { target } = event;
    const isLost = target instanceof HTMLScriptElement && target.src.endsWith(gameScript);
    if (isLost || (event instanceof ErrorEvent && event.error)) pageCover.showTrouble();
  };
  window.addEventListener('error', watch, true);
}

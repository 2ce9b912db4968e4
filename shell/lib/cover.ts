/** The cover of a page, `cover.html`. Games reach it as `pageCover`. */
const cover = document.querySelector<HTMLElement>('#cover')!;
const again = cover.querySelector('a')!;
let retry: (() => void) | undefined;
let isLifted = false;
let isOutdated = false;

export const pageCover = {
  /** The game has something to show. */
  lift(): void {
    isLifted = true;
    if (!retry) hide(); // else a file is missing that the game needs: it ends the message when the file is there
  },

  /** The game can't go on. "Try again" calls `tryAgain`; without one it loads the page anew. Answers what ends it. */
  showTrouble(tryAgain?: () => void): () => void {
    retry = tryAgain;
    cover.classList.add('trouble');
    cover.hidden = false;
    return hide;
  },

  /** The web view can't run the game. Trying again wouldn't help, so this message has no button and stays. */
  askForUpdate(): void {
    isOutdated = true;
    cover.querySelector('div')!.innerHTML = '<b>手机系统太旧啦</b>更新系统（或 WebView）后再来玩吧';
    cover.classList.add('outdated');
    pageCover.showTrouble();
  },
};

function hide(): void {
  if (isOutdated) return;
  retry = undefined;
  cover.classList.remove('trouble');
  cover.hidden = isLifted;
}

again.addEventListener('click', (event) => {
  event.preventDefault();
  if (retry) retry();
  else location.reload();
});

/**
 * For pages that report a lost file at once. To try again means to download everything again, which on a slow connection
 * would never end: so it is offered only when no file has arrived for a minute.
 */
export function waitForFiles(): void {
  cover.classList.add('loading');
  const message = cover.querySelector('div')!;
  new PerformanceObserver(() => {
    for (const wait of message.getAnimations()) wait.currentTime = 0;
  }).observe({ type: 'resource' });
}

/** Puts the cover at the game's disposal. A game whose script is missing or breaks at once never asks for it. */
export function coverPage(gameScript: string): void {
  Object.assign(window, { pageCover });
  // The newest things that games need: `AbortSignal.timeout` came with Android WebView 103 and iOS 16.0.
  if (!('WebGL2RenderingContext' in window && 'AbortSignal' in window && 'timeout' in AbortSignal))
    pageCover.askForUpdate();
  const watch = (event: Event): void => {
    if (isLifted) return;
    const { target } = event;
    const isLost = target instanceof HTMLScriptElement && target.src.endsWith(gameScript);
    if (isLost || (event instanceof ErrorEvent && event.error)) pageCover.showTrouble();
  };
  window.addEventListener('error', watch, true);
  waitForFiles();
}

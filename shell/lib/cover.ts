/** The cover of a page, `cover.html`. Games reach it as `pageCover`. */
const cover = document.querySelector<HTMLElement>('#cover')!;
const again = cover.querySelector('a')!;
/** What keeps the game from going on, with what "try again" does about it. Each ends separately, the message with the last. */
const troubles = new Map<symbol, () => void>();
let endEarlyError: (() => void) | undefined;
let isLifted = false;

export const pageCover = {
  /** The game has something to show. What it can't go on without is still asked for. */
  lift(): void {
    isLifted = true;
    endEarlyError?.();
    update();
  },

  /** The game can't go on. "Try again" calls `tryAgain`; without one it loads the page anew. Answers what ends it. */
  showTrouble(tryAgain = reload): () => void {
    const trouble = Symbol();
    troubles.set(trouble, tryAgain);
    update();
    return () => {
      troubles.delete(trouble);
      update();
    };
  },

  /** The web view can't run the game. Trying again wouldn't help, so this message has no button and stays. */
  askForUpdate(): void {
    cover.querySelector('div')!.innerHTML = '<b>手机系统太旧啦</b>更新系统（或 WebView）后再来玩吧';
    cover.classList.add('outdated');
    pageCover.showTrouble();
  },
};

function update(): void {
  cover.classList.toggle('trouble', troubles.size > 0);
  cover.hidden = isLifted && troubles.size === 0;
}

function reload(): void {
  location.reload();
}

again.addEventListener('click', (event) => {
  event.preventDefault();
  // The start page reports every failed request, but is to ask only once.
  for (const tryAgain of troubles.size > 0 ? new Set(troubles.values()) : [reload]) tryAgain();
});

/**
 * For pages that report a lost file at once. To try again means to download everything again, which on a slow connection
 * would never end: so it is offered only when no file has arrived for three minutes.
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
    if (isLost || (event instanceof ErrorEvent && event.error)) endEarlyError ??= pageCover.showTrouble();
  };
  window.addEventListener('error', watch, true);
  waitForFiles();
}

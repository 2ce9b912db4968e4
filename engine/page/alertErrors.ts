import { isCovered } from './page';

/**
 * Tells the player of uncaught errors, once for each kind: one that comes back every tick must not lock the game.
 * While the page is still covered, the cover does.
 */
export function alertErrors(): void {
  const told = new Set<string>();
  window.addEventListener('error', ({ error, message }) => {
    // Browsers also report their own hiccups this way, without an error.
    if (!error || told.has(message) || isCovered()) return;
    told.add(message);
    alert(`出了点小问题，游戏可以继续。\n${message}`);
  });
}

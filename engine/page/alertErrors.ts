import { openScreens } from '../layout/screens';

/**
 * Tells the player of uncaught errors, once for each kind: one that comes back every tick must not lock the game.
 * Before the first screen the page's cover does.
 */
export function alertErrors(): void {
  const told = new Set<string>();
  window.addEventListener('error', ({ error, message }) => {
    // Browsers also report their own hiccups this way, without an error.
    if (!error || told.has(message) || openScreens().length === 0) return;
    told.add(message);
    alert(`出了点小问题，游戏可以继续。\n${message}`);
  });
}

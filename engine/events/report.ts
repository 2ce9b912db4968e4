/**
 * For errors thrown by a game's own call-back: the page hears of them as of any uncaught error, and the tick goes on.
 */
export function report(error: unknown): void {
  if (typeof reportError === 'function') reportError(error);
  else console.error(error);
}

/** Runs a game's call-back; what it throws is reported and stops nobody else. */
export function guarded(run: () => void): void {
  try {
    run();
  } catch (error) {
    report(error);
  }
}

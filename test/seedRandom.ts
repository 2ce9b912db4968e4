declare global {
  /** Starts the page's random numbers anew. Only pages under `vitest` have it: benches and soaks play with real chance. */
  var restartRandom: (() => void) | undefined;
}

/** Runs in a page before its own scripts: `Math.random` returns the same sequence in every run. */
export function seedRandom(seed: number): void {
  let state = seed;
  globalThis.restartRandom = () => {
    state = seed;
  };
  Math.random = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}

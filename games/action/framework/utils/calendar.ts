const DAY_MS = 24 * 60 * 60 * 1000;

/** Days since 1970, changing at midnight UTC. */
export const dayOf = (tick: number): number => Math.floor(tick / DAY_MS);

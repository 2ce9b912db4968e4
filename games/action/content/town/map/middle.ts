import type { Spot } from '../plan/lines';

/** Where all main streets lead: the clock tower. */
export const MIDDLE: Spot = [0, 0];
/** Radius of the ring street around the old town. */
export const RING = 72;
export const CASTLE: Spot = [-168, -172];

import { TICK_MS } from '../time/ticker';

/** Length of a tick in seconds. */
export const TICK = TICK_MS / 1000;
/** Two steps a tick while anything falls or rolls: fast balls sink half as deep, and landings look solid. */
export const STEPS = 2;
export const STEP = TICK / STEPS;

import type { Mono } from '../signal/signal';

/** One note of an instrument: pitch in hertz, how long the key is down, how hard it was hit (0..1). */
export type Voice = (hz: number, hold: number, hard: number, seed: number) => Mono;

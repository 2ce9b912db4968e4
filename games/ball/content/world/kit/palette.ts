import type { Paint } from '#content/model';

/** Colours of a scene's track. Roads of one course take turns with the `roads`. */
export interface Palette {
  roads: { tiles: [Paint, Paint]; body: Paint; deep: Paint }[];
  kerb: [Paint, Paint];
  rail: Paint;
  /** Gantries, axles, feet of machines. */
  frame: Paint;
  trim: Paint;
  danger: Paint;
  /** Pillars, fading into the air below. */
  leg: [Paint, Paint];
  arrow: Paint;
  /** Kerbs and rails shine by themselves, 0..1. */
  neon?: number;
}

import type { Paint } from '#content/model';

/** How the tiles of a road are laid. */
export interface Floor {
  /** Width and length of a tile, roughly. */
  tile: [number, number];
  /** Which of the road's two tile colours lies in a column and a row. Must repeat after two rows. */
  colorAt(column: number, row: number, columns: number): number;
}

/** Colours of a scene's track. Roads of one course take turns with the `roads`. */
export interface Palette {
  roads: { tiles: [Paint, Paint]; body: Paint; deep: Paint }[];
  floor: Floor;
  kerb: [Paint, Paint];
  rail: Paint;
  /** Of checkpoints. */
  arch: Paint;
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

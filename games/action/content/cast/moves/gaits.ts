import type { Gait, Row, Table } from '#content/model';

/**
 * How the town moves: moments from 0 to 1, bones with nod, turn, lean (written for the left side), feet with x, y, z, toe
 * down. Three things make it comic: everybody gathers before he goes (a dip of a fifth of the clip), everything arrives too
 * far and comes back, and what hangs (ears, tails, tools) arrives later than what it hangs on.
 */

export const starts = { footL: 0, footR: 0.5 };
export const gait = (more: Partial<Gait>): Gait => ({
  stride: 0.32,
  ground: 0.54,
  lift: 0.13,
  toe: 45,
  heel: 24,
  starts,
  ...more,
});
/** Both eyes shut for a moment. */
export const wink = (at: number): Row[] => [
  [at, { blink: [0] }],
  [at + 0.02, { blink: [1] }],
  [at + 0.05, { blink: [0] }],
];

// biome-ignore format: one row, one moment
export const walk: Table = { seconds: 0.72, loop: true, mirrored: true, gait: gait({}), rows: [
  [0.00, { hips: [4, -12, 0], chest: [-2, 18, 0], head: [0, -7, 0], armL: [40, 0, 8], armR: [-48, 0, 8], handL: [0, 0, 0], handR: [-30, 0, 0] }],
  [0.08, { shift: [0.01, -0.06, 0], squash: [-0.05] }],
  [0.14, { earL: [0, 0, 16], earR: [0, 0, 16] }],
  [0.25, { hips: [4, 0, -9], chest: [-2, 0, 4], head: [0, 0, 9] }],
  [0.33, { shift: [0.045, 0, 0], squash: [0.05] }],
  [0.39, { earL: [0, 0, -16], earR: [0, 0, -16] }],
] };

// biome-ignore format: one row, one moment
export const run: Table = { seconds: 0.46, loop: true, mirrored: true, gait: gait({ stride: 0.36, ground: 0.34, lift: 0.2, toe: 55, heel: 5 }), rows: [
  [0.02, { hips: [14, -14, 0], chest: [10, 24, 0], head: [-16, -10, 0], armL: [60, 0, 14], armR: [-75, 0, 14], handL: [-30, 0, 0], handR: [-60, 0, 0] }],
  [0.12, { shift: [0.02, -0.11, 0], squash: [-0.09] }],
  [0.20, { earL: [0, 0, 30], earR: [0, 0, 30] }],
  [0.42, { shift: [0, 0.03, 0], squash: [0.08], earL: [0, 0, -25], earR: [0, 0, -25] }],
] };

import type { Gait, Row } from '#content/model';

/** Parts of clips that people and pets have in common. */

export const wink = (at: number): Row[] => [
  [at, { blink: [0] }],
  [at + 0.02, { blink: [1] }],
  [at + 0.045, { blink: [0] }],
];

/** Fast little legs: on a plank everybody covers four and a bit metres a second, whatever their size. */
export const scurry = (stride: number, ground: number): Gait => ({
  stride,
  ground,
  lift: 0.17,
  toe: 50,
  heel: 10,
  starts: { footL: 0, footR: 0.5 },
});

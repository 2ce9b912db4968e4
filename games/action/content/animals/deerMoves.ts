import type { Pose, Row, Table } from '#content/model';
import { NECK } from './deer';

/** Bends the whole neck by so many degrees, shared by its six bones; the head turns back by `level` of it. */
const bow = (nod: number, turn = 0, lean = 0, level = 1): Pose => ({
  ...Object.fromEntries(NECK.slice(0, 6).map((bone) => [bone, [nod / 6, turn / 6, lean / 6]])),
  head: [-nod * level, -turn * level, -lean * level],
});

/** The same, running up the neck like a wave: each bone a little later than the one below. */
const ripple = (from: number, pose: Pose, delay = 0.025): Row[] =>
  Object.entries(pose).map(([bone, angles], i) => [from + i * delay, { [bone]: angles }]);

// biome-ignore format: one row, one moment
export const DEER_MOVES: Record<string, Table> = {
  idle: { seconds: 3, loop: true, mirrored: true, rows: [
    ...ripple(0, bow(4, 34, 8, 0), 0.015),
    [0.00, { shift: [0.015, -0.02, 0], tail: [0, 20, 0], earL: [0, 0, 0], earR: [0, 0, 0], blink: [0] }],
    [0.08, { tail: [0, -20, 0] }],
    [0.16, { tail: [0, 20, 0], blink: [0] }],
    [0.18, { blink: [1] }],
    [0.21, { blink: [0] }],
    [0.24, { tail: [0, 0, 0] }],
    [0.30, { earL: [0, 0, 0] }],
    [0.34, { earL: [0, -20, 28] }],
    [0.40, { earL: [0, 0, 0] }],
  ] },

  walk: { seconds: 1, loop: true, mirrored: true,
    gait: { stride: 0.42, ground: 0.62, lift: 0.13, toe: 35, heel: 5,
            starts: { hindHoofL: 0, foreHoofL: 0.25, hindHoofR: 0.5, foreHoofR: 0.75 } },
    rows: [
      ...ripple(0.1, bow(9, 0, 3)),
      ...ripple(0.35, bow(-5)),
      [0.00, { hips: [0, 5, 0], chest: [0, -7, 0], shift: [0, -0.06, 0], tail: [10, 18, 0] }],
      [0.25, { hips: [1.5, 0, 4], chest: [0, 0, -3], shift: [0.02, -0.04, 0], earL: [0, 0, 8], earR: [0, 0, -8] }],
    ] },

  run: { seconds: 0.52, loop: true,
    gait: { stride: 0.64, ground: 0.3, lift: 0.24, toe: 60, heel: 5,
            starts: { hindHoofL: 0, hindHoofR: 0.1, foreHoofL: 0.44, foreHoofR: 0.54 } },
    rows: [
      ...ripple(0.15, bow(26), 0.03),
      ...ripple(0.65, bow(0), 0.03),
      [0.06, { shift: [0, -0.14, 0] }],
      [0.30, { hips: [-9, 0, 0], chest: [-4, 0, 0], tail: [-50, 0, 0], earL: [0, -30, 25], earR: [0, -30, 25] }],
      [0.36, { shift: [0, -0.09, 0] }],
      [0.54, { shift: [0, -0.14, 0] }],
      [0.80, { hips: [9, 0, 0], chest: [4, 0, 0], tail: [-20, 0, 0], earL: [0, -30, -15], earR: [0, -30, -15] }],
      [0.84, { shift: [0, 0, 0] }],
    ] },
};

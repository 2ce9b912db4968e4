/*
 * Builds looping clips for four-legged animals as keyframe tables: walk4 and gallop take a few
 * proportions, idle4 takes only a weight, and topple is one fixed fall shared by cow and bear. The
 * two gaits scale body sway by weight and add the turn on top, while the hoof timing comes from
 * constant offsets in gait.starts. Rows need not be listed in time order, since idle4 appends its
 * blinks last. The horse, cow and bear tables are filled by calling these builders once, when the
 * module loads.
 */
import type { Row, Table } from '#content/model';
import { wink } from './gaits';

/**
 * Names four cycle offsets, given as hind left, fore left, hind right, fore right. Swapping two
 * numbers still type-checks but changes the footfall.
 */
const fours = (order: [number, number, number, number]) => ({
  hindHoofL: order[0],
  foreHoofL: order[1],
  hindHoofR: order[2],
  foreHoofR: order[3],
});
/**
 * One hoof every quarter cycle. Left and right of each pair lie exactly half a cycle apart (0 and
 * 0.5, 0.25 and 0.75), which the mirrored straight walk relies on.
 */
const WALK4 = fours([0, 0.25, 0.5, 0.75]);
/**
 * Hind pair close together, then the fore pair 0.44 later. Left and right are only 0.1 apart, so
 * gallop spells out its whole cycle instead of being mirrored.
 */
const GALLOP = fours([0, 0.44, 0.1, 0.54]);

/**
 * Anything left out falls back to the builder's own default, and these differ: step is 0.5 in
 * walk4 but 0.78 in gallop.
 */
interface Weight {
  step?: number;
  seconds?: number;
  /**
   * Multiplies most dips and sways: at 1.7 the walk's first dip of 0.07 becomes 0.119.
   */
  heavy?: number;
  /**
   * The sign gives the side. Any value but 0 stops walk4 mirroring and adds rows for the second
   * half; at 16 the chest gets all 16, the hips 4.8.
   */
  turn?: number;
  /**
   * Read by walk4 alone: it negates the stride and lowers the toe angle from 30 to 5.
   */
  back?: boolean;
}
/** `heavy` 1 is a horse; 1.6 rocks like a bear. */
// biome-ignore format: one row, one moment
export const walk4 = ({ step = 0.5, seconds = 1, heavy = 1, turn = 0, back = false }: Weight = {}): Table => ({
  seconds, loop: true, mirrored: turn === 0, gait: { stride: back ? -step : step, ground: 0.62, lift: 0.14, toe: back ? 5 : 30, heel: 5, starts: WALK4 },
  rows: [
    [0.00, { hips: [0, 5 * heavy + turn * 0.3, 0], chest: [0, -7 * heavy + turn, 0], shift: [0, -0.07 * heavy, 0], tail: [6, 22, 0], neck: [0, turn, turn * 0.3] }],
    [0.10, { neck: [7, turn, 0], head: [-5, turn * 0.5, 0] }],
    [0.25, { hips: [1.5, turn * 0.3, 4 * heavy], chest: [0, turn, -3 * heavy], shift: [0.025 * heavy, -0.045 - Math.abs(turn) * 0.002, 0], earL: [0, 0, 10], earR: [0, 0, -10] }],
    [0.35, { neck: [-5, turn, 0], head: [4, turn * 0.5, 0] }],
    ...(turn ? ([[0.5, { hips: [0, turn * 0.3, 0], chest: [0, turn, 0], shift: [0, -0.07 * heavy, 0], tail: [6, -22, 0] }], [0.75, { shift: [-0.025 * heavy, -0.1, 0], hips: [0, turn * 0.3, -4 * heavy], chest: [0, turn, 3 * heavy] }]] as Row[]) : []),
  ],
});

/** Hind legs push, all four gather under the belly, the back bends like a spring. */
// biome-ignore format: one row, one moment
export const gallop = ({ step = 0.78, seconds = 0.52, heavy = 1, turn = 0 }: Weight = {}): Table => ({
  seconds, loop: true, gait: { stride: step, ground: 0.3, lift: 0.26, toe: 60, heel: 5, starts: GALLOP },
  rows: [
    [0.06, { shift: [0, -0.15 * heavy, 0] }],
    [0.15, { neck: [18 * heavy, turn * 0.8, 0], head: [-14 * heavy, turn * 0.4, 0] }],
    [0.30, { hips: [-9 * heavy, 0, turn * 0.4], chest: [-5 * heavy, turn, 0], tail: [-60, 0, 0], earL: [0, -30, 25], earR: [0, -30, 25] }],
    [0.36, { shift: [0, -0.08 * heavy, 0], squash: [0.06] }],
    [0.45, { shift: [0, -0.185 * heavy - Math.abs(turn) * 0.003, 0] }],
    [0.65, { neck: [-6, turn * 0.8, 0], head: [4, turn * 0.4, 0], squash: [-0.05] }],
    [0.80, { hips: [9 * heavy, 0, turn * 0.4], chest: [5 * heavy, turn, 0], tail: [-24, 0, 0], earL: [0, -30, -15], earR: [0, -30, -15] }],
    [0.84, { shift: [0, 0.0, 0] }],
  ],
});

// biome-ignore format: one row, one moment
export const idle4 = (heavy = 1): Table => ({ seconds: 3.6, loop: true, rows: [
  [0.00, { shift: [0.02, -0.02, 0], neck: [0, 8, 0], head: [0, 10, 4], hips: [0, 0, -1.5 * heavy], tail: [0, 20, 0] }],
  [0.10, { tail: [0, -24, 0] }], [0.2, { tail: [0, 24, 0] }], [0.3, { tail: [0, 0, 0] }],
  [0.35, { neck: [16, 0, 0], head: [6, 0, 0], shift: [0, -0.035, 0], hips: [0, 0, 0] }],
  [0.46, { neck: [18, 0, 0], head: [-2, 0, 0] }],
  [0.62, { neck: [-5, -14, 0], head: [-4, -16, -6], shift: [-0.02, -0.015, 0], hips: [0, 0, 1.5 * heavy] }],
  [0.70, { earL: [0, 0, 0], earR: [0, 0, 0] }], [0.74, { earL: [0, 0, 34], earR: [0, 0, -20] }], [0.8, { earL: [0, 0, 0], earR: [0, 0, 0] }],
  ...wink(0.33), ...wink(0.68),
] });

/** Falls over like furniture: all four legs stay as they were. */
// biome-ignore format: one row, one moment
export const topple: Table = { seconds: 1.2, rows: [
  [0.12, { shift: [0, -0.05, 0], root: [0, 0, 6], neck: [-10, 0, 0], fall: [0, 0, 0] }, 'out'],
  [0.24, { root: [0, 0, -4] }],
  [0.52, { root: [0, 0, 92], fall: [0.7, 0.56, 0], neck: [10, 0, -16], shift: [0, 0, 0] }, 'in', 'thud'],
  [0.62, { root: [0, 0, 84], fall: [0.7, 0.66, 0], neck: [0, 0, 10] }, 'out'], [0.74, { root: [0, 0, 90], fall: [0.7, 0.56, 0], neck: [4, 0, -4] }, 'in'],
  [0.86, { tail: [40, 0, 0] }], [1, { tail: [0, 0, 0] }],
] };

/**
 * Left and right variants must keep equal and opposite turns to stay symmetrical. The backward
 * walk passes a positive step, 0.34, which walk4 turns into a stride of -0.34.
 */
export const horse: Record<string, Table> = {
  idle: idle4(),
  walk: walk4(),
  walkL: walk4({ turn: 16 }),
  walkR: walk4({ turn: -16 }),
  back: walk4({ back: true, step: 0.34 }),
  run: gallop(),
  runL: gallop({ turn: 12 }),
  runR: gallop({ turn: -12 }),
};

// biome-ignore format: one row, one moment
export const cow: Record<string, Table> = { idle: idle4(1.3), walk: walk4({ heavy: 1.4, step: 0.4, seconds: 1.1 }), run: gallop({ heavy: 1.1, step: 0.62 }), die: topple };

/** The winged cow in the air. It looks back at its rider, and so at the camera. */
// biome-ignore format: one row, one moment
export const cowFlight: Table = { seconds: 0.9, loop: true, rows: [
    [0.05, { wingL: [0, 0, 10], wingR: [0, 0, -10] }], [0.5, { wingL: [0, -8, -32], wingR: [0, 8, 32] }],
    [0, { root: [-4, 0, 0], fall: [0, 0.1, 0], neck: [-16, -42, 0], head: [-8, -58, 0], foreHoofL: [0, 0.24, 0.5, 40], foreHoofR: [0, 0.24, 0.4, 40], hindHoofL: [0, 0.24, -0.44, 70], hindHoofR: [0, 0.24, -0.34, 70], tail: [-70, 0, 0] }],
    [0.5, { root: [2, 0, 0], fall: [0, 0.24, 0], neck: [-8, -42, 0], head: [-16, -54, 0], foreHoofL: [0, 0.3, 0.4, 40], foreHoofR: [0, 0.3, 0.5, 40], hindHoofL: [0, 0.3, -0.34, 70], hindHoofR: [0, 0.3, -0.44, 70], tail: [-40, 0, 0] }],
    [0.12, { earL: [0, 0, 30], earR: [0, 0, 30] }], [0.62, { earL: [0, 0, -20], earR: [0, 0, -20] }],
] };

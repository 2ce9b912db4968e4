/*
 * Builds the movement tables of the cast and gathers them in MOVES, keyed first by character and
 * then by clip. A table gives a length in seconds and rows, each pairing a moment with the parts
 * it sets, or with 'home', sometimes followed by an easing word and a cue such as 'thud' or
 * 'strike'. Rows need not stand in time order, because variants append theirs to a borrowed list.
 * Mirrored tables write out moments below 0.5 only. Constants are evaluated top to bottom, so
 * shared tables must precede those that spread them. Spreads are shallow and some clips are the
 * same object, so changing one in place changes its borrowers.
 */
import type { Gait, Pose, Row, Table } from '#content/model';

/**
 * How the town moves: moments from 0 to 1, bones with nod, turn, lean (written for the left side), feet with x, y, z, toe
 * down. Three things make it comic: everybody gathers before he goes (a dip of a fifth of the clip), everything arrives too
 * far and comes back, and what hangs (ears, tails, tools) arrives later than what it hangs on.
 */

const starts = { footL: 0, footR: 0.5 };
/**
 * Fills in a two-footed gait from the walking defaults. The spread comes last, so whatever the
 * caller names wins and the rest stays: gait({}) is the plain walk, while the run passes stride
 * 0.36, ground 0.34, lift 0.2, toe 55 and heel 5 and keeps only the default starts. Those starts
 * put the feet half a clip apart, which is what lets a mirrored table reuse its first half for the
 * other side. The starts object is handed on by reference, so each gait that doesn't override it
 * shares the same one. Four-legged gaits are built elsewhere, since their starts are keyed by
 * hoof.
 */
const gait = (more: Partial<Gait>): Gait => ({
  stride: 0.32,
  ground: 0.54,
  lift: 0.13,
  toe: 45,
  heel: 24,
  starts,
  ...more,
});
/**
 * Makes one blink as three rows to be spread into a clip: open, shut 0.02 later, open again at
 * 0.05. The opening row at the start holds the lid up until then; without it the lid would already
 * be sinking from the previous blink row. The offsets are parts of the clip, not seconds, so a
 * blink in the 4 second idle lasts 0.2 seconds and one in the 1.7 second greeting 0.085.
 * wink(0.33) gives 0.33, 0.35 and 0.38. Keep the argument at 0.95 or below so the last row stays
 * within the clip, and keep two blinks in one clip more than 0.05 apart.
 */
const wink = (at: number): Row[] => [
  [at, { blink: [0] }],
  [at + 0.02, { blink: [1] }],
  [at + 0.05, { blink: [0] }],
];

/** Flat on the back, limbs out; where a fall ends and getting up begins. */
const SPLAT: Pose = {
  root: [-86, 0, 0],
  fall: [0, 0.4, 0.75],
  shift: [0, 0, 0],
  squash: [0],
  chest: [6, 0, 0],
  head: [12, 0, 0],
  armL: [-10, 0, 62],
  armR: [-10, 0, 58],
  handL: [0, 0, 20],
  handR: [0, 0, 20],
  footL: [0.08, 0.02, 0.02, -20],
  footR: [0.08, 0.02, 0.02, -20],
};

// biome-ignore format: one row, one moment
const walk: Table = { seconds: 0.72, loop: true, mirrored: true, gait: gait({}), rows: [
  [0.00, { hips: [4, -12, 0], chest: [-2, 18, 0], head: [0, -7, 0], armL: [40, 0, 8], armR: [-48, 0, 8], handL: [0, 0, 0], handR: [-30, 0, 0] }],
  [0.08, { shift: [0.01, -0.06, 0], squash: [-0.05] }],
  [0.14, { earL: [0, 0, 16], earR: [0, 0, 16] }],
  [0.25, { hips: [4, 0, -9], chest: [-2, 0, 4], head: [0, 0, 9] }],
  [0.33, { shift: [0.045, 0, 0], squash: [0.05] }],
  [0.39, { earL: [0, 0, -16], earR: [0, 0, -16] }],
] };

// biome-ignore format: one row, one moment
const run: Table = { seconds: 0.46, loop: true, mirrored: true, gait: gait({ stride: 0.36, ground: 0.34, lift: 0.2, toe: 55, heel: 5 }), rows: [
  [0.02, { hips: [14, -14, 0], chest: [10, 24, 0], head: [-16, -10, 0], armL: [60, 0, 14], armR: [-75, 0, 14], handL: [-30, 0, 0], handR: [-60, 0, 0] }],
  [0.12, { shift: [0.02, -0.11, 0], squash: [-0.09] }],
  [0.20, { earL: [0, 0, 30], earR: [0, 0, 30] }],
  [0.42, { shift: [0, 0.03, 0], squash: [0.08], earL: [0, 0, -25], earR: [0, 0, -25] }],
] };

// biome-ignore format: one row, one moment
const people: Record<string, Table> = {
  idle: { seconds: 4, loop: true, mirrored: true, rows: [
    [0.00, { shift: [0.03, -0.012, 0], hips: [0, 0, -3], chest: [0, 4, 4], head: [2, 22, 5], armL: [0, 0, 0], armR: [0, 0, 0] }],
    [0.06, { squash: [-0.01] }], [0.18, { squash: [0.035], armL: [0, 0, 8], armR: [0, 0, 8] }], [0.31, { squash: [-0.01] }], [0.43, { squash: [0.035] }],
    [0.30, { head: [0, 26, -4] }], ...wink(0.2),
  ] },
  walk,
  /** Nobody runs elegantly from a deer: hands in the air, one after the other. */
  run: { seconds: 0.44, loop: true, mirrored: true, gait: gait({ stride: 0.38, ground: 0.34, lift: 0.22, toe: 55, heel: 5 }), rows: [
    [0.00, { shift: [0.01, -0.05, 0] }],
    [0.02, { hips: [10, -12, 0], chest: [4, 16, -5], head: [-14, -6, 8], armL: [-14, 0, 122], armR: [-6, 0, 62], handL: [0, 0, 24], handR: [0, 0, -24] }],
    [0.12, { shift: [0.03, -0.12, 0], squash: [-0.09] }],
    [0.20, { earL: [0, 0, 34], earR: [0, 0, 34], tail: [20, 0, 0] }],
    [0.42, { shift: [0, 0.01, 0], squash: [0.09], earL: [0, 0, -25], earR: [0, 0, -25], tail: [-20, 0, 0] }],
  ] },
  sayHallo: { seconds: 1.7, rows: [
    [0.12, { shift: [0, -0.06, 0], squash: [-0.06], chest: [8, 0, 0], head: [10, 0, 0], armL: [10, 0, -6], armR: [0, 0, 0] }, 'out'],
    [0.26, { shift: [-0.04, -0.02, 0], squash: [0.07], chest: [-4, 8, -8], head: [-6, 10, -14], hips: [0, 0, 5], armL: [-16, 0, 140], handL: [0, 0, 20], footR: [0, 0, 0, 0] }, 'out', 'hallo'],
    [0.36, { armL: [-16, 0, 100], handL: [0, 0, -26], squash: [0] }], [0.46, { armL: [-16, 0, 134], handL: [0, 0, 26] }],
    [0.56, { armL: [-16, 0, 100], handL: [0, 0, -26], head: [-4, 8, -8] }], [0.66, { armL: [-16, 0, 134], handL: [0, 0, 26] }],
    [0.76, { armL: [-16, 0, 106], handL: [0, 0, -10], chest: [-2, 6, -5], shift: [-0.04, -0.02, 0] }],
    [0.92, { armL: [6, 0, -10], squash: [-0.03], shift: [0, -0.02, 0], head: [4, 0, 0] }], [1, 'home'], ...wink(0.5),
  ] },
  dance: { seconds: 1.1, loop: true, mirrored: true, rows: [
    [0.00, { hips: [0, 16, 12], chest: [0, 8, -20], head: [0, 0, 18], shift: [-0.08, -0.05, 0], armL: [-10, 0, 136], armR: [-30, 0, 20], handL: [0, 0, 14], handR: [-50, 0, 0], footL: [0.06, 0.12, 0.06, 30], footR: [0, 0, 0, 0] }],
    [0.08, { earL: [0, 0, 24], earR: [0, 0, -14], tail: [0, 30, 0] }],
    [0.13, { squash: [-0.07] }],
    [0.25, { shift: [0, 0.0, 0], squash: [0.08], head: [-6, 0, 0], footL: [0, 0, 0, 0], footR: [0, 0, 0, 0] }],
    [0.38, { squash: [-0.05] }],
  ] },
  /** The scream: down, up off the ground, and a shiver that takes its time. */
  atted2: { seconds: 1.2, rows: [
    [0.10, { shift: [0, -0.13, 0], squash: [-0.13], chest: [18, 0, 0], head: [14, 0, 0], armL: [20, 0, 0], armR: [20, 0, 0], fall: [0, 0, 0], root: [0, 0, 0] }, 'out'],
    [0.22, { shift: [0, 0.03, 0], squash: [0.16], chest: [-14, 0, 0], head: [-22, 0, 0], armL: [-10, 0, 128], armR: [-10, 0, 128], handL: [0, 0, 30], handR: [0, 0, 30], fall: [0, 0.42, -0.05],
             footL: [0.16, 0.1, 0, 30], footR: [0.16, 0.1, 0, 30], earL: [0, 0, 60], earR: [0, 0, 60] }, 'out', 'scream'],
    [0.36, { fall: [0, 0, -0.1], footL: [0.08, 0, 0, 0], footR: [0.08, 0, 0, 0], earL: [0, 0, -20], earR: [0, 0, -20] }, 'in'],
    [0.41, { shift: [0, -0.1, 0], squash: [-0.1], chest: [-6, 0, 0] }, 'out'],
    ...[0, 1, 2, 3, 4, 5].map((i): Row => [0.48 + i * 0.06, { shift: [i % 2 ? 0.025 : -0.025, -0.04, 0], head: [-14, i % 2 ? 8 : -8, 0], armL: [-10, 0, i % 2 ? 118 : 134], armR: [-10, 0, i % 2 ? 134 : 118], squash: [0.03] }]),
    [1, 'home'],
  ] },
  /** Held by a neck, an arm, a trunk: kicks. */
  Caught: { seconds: 0.5, loop: true, mirrored: true, rows: [
    [0.00, { root: [-8, 0, 6], chest: [-6, 14, 0], head: [-10, -14, 8], armL: [-30, 0, 130], armR: [20, 0, 60], handL: [-20, 0, 20], handR: [0, 0, -20], footL: [0.04, 0.16, 0.24, -20], footR: [0.04, 0.1, -0.2, 50] }],
    [0.12, { squash: [0.08] }], [0.37, { squash: [-0.02] }],
  ] },
  /** Slips: the legs go first, the rest stays in the air a moment longer than it should. */
  dao: { seconds: 0.95, rows: [
    [0.16, { root: [-8, 0, 0], shift: [0, 0.02, 0], squash: [0.08], armL: [0, 0, 90], armR: [0, 0, 70], head: [16, 0, 0], footL: [0, 0.2, 0.3, -30], footR: [0.02, 0.04, 0.1, -10], fall: [0, 0.1, 0] }, 'out'],
    [0.32, { root: [-48, 0, 0], fall: [0, 0.62, 0.3], armL: [-20, 0, 130], armR: [-20, 0, 110], footL: [0.1, 0.06, 0.24, -30], footR: [0.1, 0.06, 0.24, -30], head: [24, 0, 0] }, 'out'],
    [0.50, { ...SPLAT, squash: [-0.14] }, 'in', 'thud'],
    [0.62, { fall: [0, 0.54, 0.78], squash: [0.06], footL: [0.14, 0.1, 0.1, -20], footR: [0.14, 0.1, 0.1, -20], armL: [-30, 0, 70], armR: [-30, 0, 66] }, 'out'],
    [0.74, { fall: [0, 0.38, 0.75], squash: [-0.05], armL: [-10, 0, 62], armR: [-10, 0, 58] }, 'in'],
    [1.00, SPLAT],
  ] },
  /** Sits up with a jerk, gathers, hops onto the feet, dusts off. */
  qi: { seconds: 1.3, rows: [
    [0.00, SPLAT],
    [0.12, { root: [-92, 0, 0], chest: [-6, 0, 0], squash: [-0.04], armL: [0, 0, 96], armR: [0, 0, 96] }, 'out'],
    [0.36, { root: [-28, 0, 0], fall: [0, 0.02, 0.25], shift: [0, -0.24, -0.1], chest: [34, 0, 0], head: [-10, 0, 0], squash: [0.05], armL: [30, 0, 20], armR: [30, 0, 20], footL: [0.1, 0.12, 0.26, -20], footR: [0.1, 0.12, 0.26, -20] }],
    [0.52, { root: [0, 0, 0], fall: [0, 0, 0], shift: [0, -0.2, 0], chest: [30, 0, 0], head: [-12, 0, 0], squash: [-0.1], armL: [36, 0, 6], armR: [36, 0, 6], footL: [0.04, 0, 0.04, 0], footR: [0.04, 0, 0.04, 0] }],
    [0.66, { shift: [0, 0.0, 0], fall: [0, 0.14, 0], squash: [0.12], chest: [-8, 0, 0], head: [-8, 0, 0], armL: [-10, 0, 70], armR: [-10, 0, 70] }, 'out'],
    [0.76, { fall: [0, 0, 0], squash: [-0.08], shift: [0, -0.06, 0], armL: [0, 0, 10], armR: [0, 0, 10] }, 'in'],
    [0.86, { head: [4, 24, 0], squash: [0.03], shift: [0, 0, 0] }], [0.93, { head: [4, -24, 0] }], [1, 'home'],
  ] },
  /** Down on the belly, hands over the head, bottom higher than wise. */
  paxia: { seconds: 0.8, rows: [
    [0.18, { shift: [0, -0.1, 0], squash: [-0.12], chest: [10, 0, 0], armL: [30, 0, 20], armR: [30, 0, 20], fall: [0, 0, 0], root: [0, 0, 0] }, 'out'],
    [0.36, { shift: [0, 0, 0], squash: [0.12], fall: [0, 0.6, 0], root: [40, 0, 0], armL: [-60, 0, 110], armR: [-60, 0, 110] }, 'out'],
    [0.56, { fall: [0, 0.42, -0.7], root: [84, 0, 0], squash: [-0.12], head: [-20, 0, 0], armL: [-10, 0, 138], armR: [-10, 0, 138], handL: [0, 0, 40], handR: [0, 0, 40], footL: [0.06, 0, -0.06, 60], footR: [0.06, 0, -0.06, 60] }, 'in', 'thud'],
    [0.68, { fall: [0, 0.5, -0.72], squash: [0.04] }, 'out'], [0.8, { fall: [0, 0.42, -0.72], squash: [0], hips: [0, 0, 0], chest: [-10, 0, 0] }, 'in'],
  ] },
  die: { seconds: 1.3, rows: [
    [0.14, { shift: [0, -0.1, 0], squash: [-0.12], chest: [12, 0, 0], head: [20, 0, 0], root: [0, 0, 0], fall: [0, 0, 0] }, 'out'],
    [0.30, { shift: [0, 0.02, 0], squash: [0.14], root: [-20, 170, 0], fall: [0, 0.5, -0.1], armL: [0, 0, 100], armR: [0, 0, 100], head: [-20, 0, 0], footL: [0.1, 0.06, 0, 40], footR: [0.1, 0.06, 0, 40] }, 'out'],
    [0.48, { ...SPLAT, root: [-86, 360, 0], squash: [-0.14] }, 'in', 'thud'],
    [0.57, { fall: [0, 0.52, 0.75], squash: [0.05], footL: [0.16, 0.16, 0.1, -10], footR: [0.16, 0.16, 0.1, -10] }, 'out'],
    [0.66, { ...SPLAT, root: [-86, 360, 0], squash: [-0.04] }, 'in'],
    [0.80, { footL: [0.12, 0.2, 0.1, 0] }, 'out'], [0.86, { footL: [0.14, 0.06, 0.04, -10], squash: [0] }],
    [1.00, { ...SPLAT, root: [-86, 360, 0] }],
  ] },
};

// biome-ignore format: one row, one moment
/** All parts but the tool back to the stance. */
const REST_ALL: Pose = Object.fromEntries(['hips', 'chest', 'head', 'armL', 'armR', 'handL', 'handR', 'shift', 'squash', 'footL', 'footR', 'earL', 'earR'].map((part) => [part, [0, 0, 0, 0]]));
// biome-ignore format: one row, one moment
const sheep: Record<string, Table> = {
  idle: { ...people.idle, rows: [...people.idle.rows, [0, { toolR: [-50, 0, 0] }], [0.2, { toolR: [-62, 0, 0] }]] },
  atted: people.atted2,
  die: { ...people.die, rows: [...people.die.rows, [0.3, { toolR: [-90, 0, 0] }], [0.5, { toolR: [-20, 0, 40] }]] },
  /** On patrol, baton on the shoulder. */
  walk: { ...walk, rows: [...walk.rows, [0.14, { toolR: [-104, 0, 0] }], [0.39, { toolR: [-118, 0, 0] }]] },
  run: { ...run, rows: [...run.rows, [0.2, { toolR: [-50, 0, 0] }], [0.42, { toolR: [-86, 0, 0] }]] },
  /** Winds up until it almost falls over backwards, then all of it comes down. */
  att: { seconds: 0.75, rows: [
    [0, { toolR: [-50, 0, 0] }],
    [0.36, { hips: [-6, 24, 0], chest: [-22, 20, 0], head: [4, -30, 0], armR: [-10, 0, 112], handR: [0, 0, 14], toolR: [-84, 0, 0], armL: [-60, 0, 10], shift: [0, 0.0, -0.06], squash: [0.1], footL: [0, 0.12, 0.08, -20] }, 'out'],
    [0.50, { hips: [12, -20, 0], chest: [34, -26, 0], head: [-22, 24, 0], armR: [-64, 0, -6], handR: [0, 0, 0], toolR: [38, 0, 0], armL: [50, 0, 30], shift: [0, -0.11, 0.1], squash: [-0.14], footL: [0, 0, 0.2, 0], earL: [0, 0, 40], earR: [0, 0, 40] }, 'in', 'strike'],
    [0.60, { toolR: [6, 0, 0], chest: [26, -24, 0], squash: [0.03], earL: [0, 0, -20], earR: [0, 0, -20] }, 'out'],
    [0.70, { toolR: [20, 0, 0], squash: [-0.03] }],
    [0.94, { toolR: [-62, 0, 0] }],
    [1, { ...REST_ALL, toolR: [-50, 0, 0] }],
  ] },
};

// biome-ignore format: one row, one moment
const AIM: Pose = { armR: [-76, 0, -26], handR: [0, 0, 0], toolR: [0, 0, 0], armL: [-72, -34, -20], chest: [0, 12, 0], head: [4, -12, 8] };
/** At ease with a weapon: the tool stays level whatever the arm does. */
// biome-ignore format: one row, one moment
const low = (table: Table, nod: number): Table => ({ ...table, rows: [...table.rows, [0, { toolR: [nod, 0, 0] }], [0.2, { toolR: [nod - 8, 0, 0] }]] });
// biome-ignore format: one row, one moment
const officer: Record<string, Table> = {
  idle: low(people.idle, 40), walk: low(walk, 40), run: low(run, -40), die: people.die,
  /** Draws, and the pistol is stronger than he thought. */
  att: { seconds: 0.9, rows: [
    [0.16, { shift: [0, -0.05, 0], squash: [-0.06], chest: [8, -14, 0], armR: [24, 0, 0], toolR: [50, 0, 0] }, 'out'],
    [0.40, { ...AIM, armL: [20, 0, 10], shift: [0, -0.02, 0.03], squash: [0.03], footL: [0, 0, 0.14, 0] }, 'out'],
    [0.48, { shift: [0, -0.02, 0.03] }, 'soft', 'shoot'],
    [0.54, { armR: [-112, 0, -20], toolR: [-70, 0, 0], chest: [-20, 14, 0], head: [-12, -10, 0], shift: [0, -0.02, -0.08], squash: [0.06], armL: [10, 0, 60] }, 'out'],
    [0.72, { ...AIM, armL: [20, 0, 10], shift: [0, -0.03, 0.02], squash: [-0.03] }],
    [1, 'home'],
  ] },
};

// biome-ignore format: one row, one moment
const rabbit: Record<string, Table> = {
  idle: low(people.idle, -58), die: people.die,
  walk: low(walk, -58), run: low(run, -20),
  /** Drops on one knee, holds its breath, and is thrown back by its own shot; the ears get there later. */
  att: { seconds: 1.2, rows: [
    [0.12, { shift: [0, 0.0, 0], squash: [0.08], armR: [-20, 0, 20], armL: [-20, 0, 20], earL: [0, 0, 14], earR: [0, 0, 14], fall: [0, 0.1, 0] }, 'out'],
    [0.28, { ...AIM, shift: [0, -0.16, 0], squash: [-0.06], fall: [0, 0, 0], footL: [0.02, 0, 0.2, 0], footR: [0.02, 0, -0.16, 40], hips: [6, 0, 0], earL: [20, 0, -10], earR: [20, 0, -10] }, 'in'],
    [0.36, { squash: [0.02], earL: [0, 0, 0], earR: [0, 0, 0] }],
    [0.56, { ...AIM, shift: [0, -0.16, 0] }, 'soft', 'shoot'],
    [0.62, { armR: [-88, 0, -20], toolR: [-34, 0, 0], chest: [-26, 12, 0], head: [-16, -10, 0], shift: [0, -0.1, -0.14], squash: [0.08], earL: [50, 0, -10], earR: [50, 0, -10] }, 'out'],
    [0.74, { ...AIM, shift: [0, -0.16, 0.0], squash: [-0.04], earL: [-40, 0, 0], earR: [-40, 0, 0] }],
    [0.84, { earL: [14, 0, 0], earR: [14, 0, 0], shift: [0, -0.12, 0], squash: [0] }],
    [1, 'home'],
  ] },
};

/**
 * Turns four moments into the starts of a four-legged gait, in the order hind left, fore left,
 * hind right, fore right. The tuple type insists on four numbers but can't tell them apart, so two
 * swapped entries compile and simply put the wrong hoof down. fours([0, 0.25, 0.5, 0.75]) gives
 * the left hind hoof 0, the left fore hoof 0.25, the right hind hoof 0.5 and the right fore hoof
 * 0.75. The keys are the same hoof names that the poses use when they place a hoof by hand, so
 * renaming one here means renaming it there too.
 */
const fours = (order: [number, number, number, number]) => ({
  hindHoofL: order[0],
  foreHoofL: order[1],
  hindHoofR: order[2],
  foreHoofR: order[3],
});
/**
 * The four hooves start a quarter of a clip apart, so in the horse's one second walk they follow
 * each other by 0.25 seconds, and in the bear's 1.1 second walk by 0.275. Left and right of each
 * pair lie exactly half a clip apart: 0 and 0.5 behind, 0.25 and 0.75 in front. The straight walk
 * depends on that, because it is mirrored and its second half is the first with the sides
 * exchanged. Move one hoof alone and legs and body no longer agree in the second half. Each table
 * from walk4 points at this one object, the backward walk included.
 */
const WALK4 = fours([0, 0.25, 0.5, 0.75]);
/**
 * The hind pair starts at 0 and 0.1, the fore pair at 0.44 and 0.54, so each pair works nearly
 * together and the two pairs take turns. Left and right are only 0.1 apart instead of half a clip,
 * which is why gallop is not mirrored and writes out its rows for the whole clip. Those rows are
 * timed by hand against these numbers: the body dips at 0.06 and again at 0.45, just after each
 * pair begins. Shift the starts and the dips have to move along, or the back sinks while the wrong
 * legs are working.
 */
const GALLOP = fours([0, 0.44, 0.1, 0.54]);

/**
 * The settings shared by walk4 and gallop. Everything is optional and each builder fills the gaps
 * with its own defaults, so leaving a field out means something different in each: no step is 0.5
 * for the walk and 0.78 for the gallop. The builders also default the whole object, so gallop()
 * works without an argument. A field given as undefined takes the default as well, but a 0 is kept
 * as 0. Changing a default reaches each clip that leaves the field out; the cow's gallop, for one,
 * names heavy and step but takes its 0.52 seconds from there. idle4 doesn't use this type and
 * takes heavy as a bare number.
 */
interface Weight {
  /**
   * Becomes the gait's stride without being scaled by anything else, so a heavier animal does not
   * get a shorter step by itself; the bear's walk asks for 0.44 and the cow's for 0.4 next to
   * their heavy values. It doesn't alter the length of the clip either, so step and seconds have
   * to be tuned together. Give it as a positive number even for walking backwards: walk4 changes
   * the sign itself, turning 0.34 with back set into a stride of -0.34, and a negative step would
   * cancel that out.
   */
  step?: number;
  /**
   * Length of one full cycle, copied straight into the table: 1 for a walk and 0.52 for a gallop
   * unless given. The rows are fractions of the clip, so this one number stretches everything at
   * once and no row has to move. The second dip of the gallop at 0.45, for example, comes after
   * 0.234 seconds for the horse and after 0.27 for the bear, whose gallop takes 0.6. The hoof
   * starts are fractions too and stretch along with it, so hooves and body stay together at each
   * length.
   */
  seconds?: number;
  /**
   * Multiplies how far the trunk swings and sinks; the length of the step and the timing stay as
   * they are. With the bear's 1.7 the first walk row turns the hips 8.5 instead of 5 and the chest
   * -11.9 instead of -7, and sinks 0.119 instead of 0.07. The walk leaves the nod of neck and head
   * alone, but the gallop scales its big nod as well: at 1.45 the neck goes to 26.1 and the head
   * to -20.3. Tail and ears are never scaled. It is chosen per clip, so the bear has 1.6 standing,
   * 1.7 walking and 1.45 galloping.
   */
  heavy?: number;
  /**
   * Bend into a curve, in degrees, positive for the L clips and negative for the R ones; 0 goes
   * straight. Chest and neck take most of it and the head half or less: in the walk 16 gives the
   * neck 16 and the head 8, in the gallop 12 gives 9.6 and 4.8. The body also sinks a little by
   * the absolute value, so both directions crouch alike. In walk4 a value other than 0 switches
   * mirroring off, since a mirrored half would bend the other way, and adds rows at 0.5 and 0.75
   * to write out the second half.
   */
  turn?: number;
  /**
   * Read by walk4 alone. It negates the stride and lowers the toe angle from 30 to 5, the same as
   * the heel, while the body rows, the hoof starts and the mirroring stay those of the forward
   * walk. The horse's backward clip also passes a step of 0.34, so its stride is -0.34 where the
   * plain walk has 0.5. Without that step it would go back as far per stride as it goes forward,
   * because back changes the direction and not the size.
   */
  back?: boolean;
}
/** `heavy` 1 is a horse; 1.6 rocks like a bear. */
// biome-ignore format: one row, one moment
const walk4 = ({ step = 0.5, seconds = 1, heavy = 1, turn = 0, back = false }: Weight = {}): Table => ({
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
const gallop = ({ step = 0.78, seconds = 0.52, heavy = 1, turn = 0 }: Weight = {}): Table => ({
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
const idle4 = (heavy = 1): Table => ({ seconds: 3.6, loop: true, rows: [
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
const topple: Table = { seconds: 1.2, rows: [
  [0.12, { shift: [0, -0.05, 0], root: [0, 0, 6], neck: [-10, 0, 0], fall: [0, 0, 0] }, 'out'],
  [0.24, { root: [0, 0, -4] }],
  [0.52, { root: [0, 0, 92], fall: [0.7, 0.56, 0], neck: [10, 0, -16], shift: [0, 0, 0] }, 'in', 'thud'],
  [0.62, { root: [0, 0, 84], fall: [0.7, 0.66, 0], neck: [0, 0, 10] }, 'out'], [0.74, { root: [0, 0, 90], fall: [0.7, 0.56, 0], neck: [4, 0, -4] }, 'in'],
  [0.86, { tail: [40, 0, 0] }], [1, { tail: [0, 0, 0] }],
] };

/**
 * Each clip here comes from a builder, with the defaults standing for this animal, so changing a
 * default in walk4, gallop or idle4 changes the horse first. The curved clips come in pairs with
 * opposite signs, 16 and -16 walking, 12 and -12 galloping; keep them equal in size or one side
 * will bend and sink more than the other. walkL and walkR are not mirrored and carry six rows,
 * while walk and back carry four and rely on mirroring. The gallops have eight rows whether they
 * turn or not, because none of them is mirrored.
 */
const horse: Record<string, Table> = {
  idle: idle4(),
  walk: walk4(),
  walkL: walk4({ turn: 16 }),
  walkR: walk4({ turn: -16 }),
  back: walk4({ back: true, step: 0.34 }),
  run: gallop(),
  runL: gallop({ turn: 12 }),
  runR: gallop({ turn: -12 }),
};

/** Reared up on the hind legs, paws in the air. */
// biome-ignore format: one row, one moment
const REAR: Pose = { hips: [-58, 0, 0], chest: [-8, 0, 0], neck: [26, 0, 0], head: [30, 0, 0], shift: [0, -0.06, -0.02], foreHoofL: [0.1, 1.3, -0.1, 40], foreHoofR: [0.1, 1.3, -0.1, 40], hindHoofL: [0.06, 0, 0.1, 0], hindHoofR: [0.06, 0, 0.1, 0] };
// biome-ignore format: one row, one moment
const bear: Record<string, Table> = {
  idle: idle4(1.6), walk: walk4({ heavy: 1.7, step: 0.44, seconds: 1.1 }), die: topple,
  /** The gallop. The game calls it down: on all fours. */
  down: gallop({ heavy: 1.45, step: 0.74, seconds: 0.6 }),
  up: { seconds: 0.8, rows: [
    [0.24, { shift: [0, -0.14, -0.05], hips: [5, 0, 0], neck: [20, 0, 0], squash: [-0.06], foreHoofL: [0, 0, 0, 0], foreHoofR: [0, 0, 0, 0] }, 'out'],
    [0.66, { ...REAR, hips: [-64, 0, 0], shift: [0, -0.12, -0.02], squash: [0.1] }, 'out'], [0.84, { ...REAR, hips: [-54, 0, 0], squash: [-0.03] }], [1, REAR],
  ] },
  hou: { seconds: 1.4, rows: [
    [0, REAR], [0.16, { ...REAR, neck: [44, 0, 0], head: [36, 0, 0], squash: [-0.08] }, 'out'],
    [0.30, { ...REAR, neck: [8, 0, 0], head: [14, 0, 0], squash: [0.14], foreHoofL: [0.5, 1.5, -0.2, 20], foreHoofR: [0.5, 1.5, -0.2, 20] }, 'out', 'roar'],
    ...[0, 1, 2, 3, 4, 5].map((i): Row => [0.38 + i * 0.06, { head: [14, i % 2 ? 9 : -9, 0], squash: [i % 2 ? 0.12 : 0.08] }]),
    [1, REAR],
  ] },
  /** One paw, from very far up. */
  att: { seconds: 0.95, rows: [
    [0.14, { shift: [0, -0.14, -0.06], hips: [6, 0, 0], squash: [-0.05], foreHoofL: [0, 0, 0, 0], foreHoofR: [0, 0, 0, 0] }, 'out'],
    [0.40, { ...REAR, hips: [-60, 0, 0], chest: [-8, 20, 0], foreHoofR: [0.5, 1.9, 0.1, -20], foreHoofL: [0.1, 1.1, 0, 40], squash: [0.1] }, 'out'],
    [0.56, { hips: [4, 0, 0], chest: [4, -14, 0], neck: [14, 10, 0], head: [-10, 0, 0], shift: [0, -0.2, 0.08], foreHoofR: [-0.1, 0, 0.36, 0], foreHoofL: [0, 0, 0, 0], hindHoofL: [0, 0, 0, 0], hindHoofR: [0, 0, 0, 0], squash: [-0.1] }, 'in', 'strike'],
    [0.68, { squash: [0.05], shift: [0, -0.12, 0.06] }], [1, 'home'],
  ] },
  atted: { seconds: 0.5, rows: [[0.2, { shift: [0, -0.06, -0.12], neck: [-16, 16, 0], head: [-10, 14, 10], squash: [0.1] }, 'out'], [0.5, { neck: [10, -8, 0], shift: [0, -0.04, 0.02], squash: [-0.04] }], [1, 'home']] },
};

/**
 * One moment of a trot, with the legs paired crosswise: left fore and right hind swing by x, the
 * other two by the same amount the other way. One call only fixes a pose, so movement needs a
 * second with the sign turned. The elephant uses kick(14, 0) and kick(-14, 0.5), which takes the
 * left foreleg from 14 to -14 in the first half of the clip; the loop then brings it back, so no
 * row at 1 is needed. With the same sign twice the legs would stand still. The result is a list of
 * one row so that it can be spread like the other helpers.
 */
const kick = (x: number, phase: number): Row[] => [
  [phase, { foreL: [x, 0, 0], hindR: [x, 0, 0], foreR: [-x, 0, 0], hindL: [-x, 0, 0] }],
];
/**
 * Turns the rotor through whole turns in one clip. The end sits at 0.9999 because in a loop moment
 * 1 is moment 0 again, where the rotor has to read 0. In the elephant's 2 second clip spin(9)
 * climbs to 3240 degrees, 4.5 turns a second, and the jump back falls into the last 0.0002
 * seconds. It goes unseen only because 3240 is a multiple of 360; spin(9.5) would end at 3420 and
 * snap by half a turn in each loop. The 'even' keeps the speed constant, where easing would make
 * the rotor surge once per clip.
 */
const spin = (turns: number): Row[] => [
  [0, { rotor: [0, 0, 0] }],
  [0.9999, { rotor: [0, turns * 360, 0] }, 'even'],
];

/** The dog's arm after a grab, the fist closed. */
// biome-ignore format: one row, one moment
const HOLD: Pose = { chest: [0, 4, 0], head: [6, -14, 0], armR: [-70, 0, 10], handR: [-36, 0, 0], clawR: [62, 0, 0], thumbR: [50, 0, 0], shift: [0, -0.01, 0], squash: [0] };

// biome-ignore format: one row, one moment
export const MOVES: Record<string, Record<string, Table>> = {
  people, sheep, officer, rabbit, horse, bear,
  cow: { idle: idle4(1.3), walk: walk4({ heavy: 1.4, step: 0.4, seconds: 1.1 }), run: gallop({ heavy: 1.1, step: 0.62 }), die: topple,
    fly: { seconds: 0.9, loop: true, rows: [
      [0, { root: [-4, 0, 0], fall: [0, 0.1, 0], neck: [-6, 0, 0], head: [6, 0, 0], foreHoofL: [0, 0.24, 0.5, 40], foreHoofR: [0, 0.24, 0.4, 40], hindHoofL: [0, 0.24, -0.44, 70], hindHoofR: [0, 0.24, -0.34, 70], tail: [-70, 0, 0] }],
      [0.5, { root: [2, 0, 0], fall: [0, 0.24, 0], neck: [4, 0, 0], head: [-4, 0, 0], foreHoofL: [0, 0.3, 0.4, 40], foreHoofR: [0, 0.3, 0.5, 40], hindHoofL: [0, 0.3, -0.34, 70], hindHoofR: [0, 0.3, -0.44, 70], tail: [-40, 0, 0] }],
      [0.12, { earL: [0, 0, 30], earR: [0, 0, 30] }], [0.62, { earL: [0, 0, -20], earR: [0, 0, -20] }],
    ] } },
  mecha: {
    idle: { seconds: 2.4, loop: true, rows: [[0, { shift: [0, -0.08, 0], gunL: [4, 0, 0], gunR: [4, 0, 0] }], [0.5, { shift: [0, -0.05, 0], gunL: [-2, 0, 0], gunR: [-2, 0, 0] }]] },
    walk: { seconds: 0.9, loop: true, mirrored: true, gait: { stride: 0.9, ground: 0.58, lift: 0.3, toe: 24, heel: 10, starts }, rows: [
      [0, { hips: [3, -7, 0], chest: [0, 9, 0], gunL: [-6, 0, 0], gunR: [6, 0, 0] }],
      [0.07, { shift: [0.04, -0.26, 0] }], [0.25, { hips: [3, 0, -5], chest: [-2, 0, 5] }], [0.34, { shift: [0.1, -0.1, 0] }],
    ] },
    /** Lands: knees to the ears. */
    down: { seconds: 0.8, rows: [[0.24, { shift: [0, -0.62, 0], chest: [10, 0, 0], gunL: [24, 0, 0], gunR: [24, 0, 0] }, 'out', 'land'], [0.6, { shift: [0, 0.0, 0], chest: [-4, 0, 0], gunL: [-10, 0, 0], gunR: [-10, 0, 0] }], [0.8, { shift: [0, -0.12, 0] }], [1, 'home']] },
    flight: { seconds: 1.2, loop: true, rows: [
      [0, { root: [10, 0, 0], fall: [0, 0, 0], footL: [0, 0.22, -0.3, 50], footR: [0, 0.16, -0.16, 40], gunL: [-8, 0, 0], gunR: [-8, 0, 0] }],
      [0.5, { root: [14, 0, 0], fall: [0, 0.12, 0], footL: [0, 0.16, -0.16, 40], footR: [0, 0.22, -0.3, 50], gunL: [-4, 0, 0], gunR: [-4, 0, 0] }],
    ] },
  },
  hulk: {
    idle: { seconds: 2.6, loop: true, rows: [
      [0, { shift: [0, -0.03, 0], squash: [-0.02], chest: [0, 0, 3], head: [0, 10, 0], armR: [0, 0, 0], armL: [0, 0, 0] }], [0.25, { squash: [0.04] }],
      [0.5, { shift: [0, 0, 0], squash: [-0.02], chest: [-4, 0, 4], head: [-2, -12, 4], armR: [0, 0, 5], armL: [0, 0, 10] }], [0.75, { squash: [0.04] }], [0.58, { clawR: [-30, 0, 0], thumbR: [-20, 0, 0] }], [0.7, { clawR: [40, 0, 0], thumbR: [30, 0, 0] }], [0.9, { clawR: [0, 0, 0], thumbR: [0, 0, 0] }], ...wink(0.4),
    ] },
    /** The arm walks too. */
    walk: { seconds: 1.1, loop: true, gait: gait({ stride: 0.36, ground: 0.6, lift: 0.14, toe: 30, heel: 16 }), rows: [
      [0.02, { hips: [4, -8, 0], chest: [4, 16, 3], head: [-6, -8, 0], armR: [-34, 0, 18], handR: [10, 0, 0], armL: [34, 0, 0] }],
      [0.10, { shift: [0.02, -0.08, 0], squash: [-0.05] }], [0.27, { hips: [4, 0, -6], head: [-4, 0, 6], shift: [0.05, 0, 0], squash: [0.04] }],
      [0.52, { hips: [4, 8, 0], chest: [10, -18, -2], head: [-10, 10, 0], armR: [30, 0, 15], handR: [0, 0, 0], armL: [-40, 0, 0] }],
      [0.60, { shift: [-0.02, -0.1, 0], squash: [-0.06] }], [0.77, { hips: [4, 0, 6], head: [-4, 0, -6], shift: [-0.05, 0, 0], squash: [0.04] }],
    ] },
    /** Gathers: the whole dog becomes a spring for one arm. */
    qili: { seconds: 0.9, rows: [
      [0.55, { hips: [0, -22, 0], chest: [-8, -44, 8], head: [6, 52, 0], armR: [30, 0, 66], handR: [-20, 0, 0], clawR: [-40, 0, 0], thumbR: [-30, 0, 0], shift: [0, -0.08, -0.06], squash: [-0.06], armL: [-50, 0, 20], footL: [0, 0, 0.16, 0] }, 'out'],
      ...[0, 1, 2, 3].map((i): Row => [0.7 + i * 0.08, { shift: [i % 2 ? 0.012 : -0.012, -0.09, -0.06] }]),
    ] },
    /** Reaches, and the fist closes on whoever stood there. */
    att: { seconds: 1.1, rows: [
      [0.26, { hips: [0, -20, 0], chest: [-14, -40, 6], head: [6, 50, 0], armR: [-30, 0, 108], handR: [-30, 0, 0], clawR: [-50, 0, 0], thumbR: [-40, 0, 0], shift: [0, -0.07, -0.06], squash: [0.08], armL: [-40, 0, 10], footL: [0, 0, 0.14, 0] }, 'out'],
      [0.42, { hips: [8, 20, 0], chest: [30, 42, 0], head: [-24, -36, 0], armR: [-62, 0, -4], handR: [-6, 0, 0], clawR: [-30, 0, 0], thumbR: [-30, 0, 0], shift: [0, -0.1, 0.1], squash: [-0.1], armL: [50, 0, 20] }, 'in', 'strike'],
      [0.50, { clawR: [62, 0, 0], thumbR: [50, 0, 0], squash: [0.03] }, 'out', 'grab'],
      [0.74, { chest: [4, 12, 0], head: [0, -10, 0], hips: [0, 6, 0], armR: [-80, 0, 20], handR: [-40, 0, 0], shift: [0, -0.04, 0], squash: [0.04] }, 'out'],
      [1, { chest: [0, 4, 0], head: [6, -14, 0], hips: [0, 0, 0], armR: [-70, 0, 10], handR: [-36, 0, 0], clawR: [62, 0, 0], thumbR: [50, 0, 0], shift: [0, -0.01, 0], squash: [0], armL: [0, 0, 0], footL: [0, 0, 0, 0] }],
    ] },
    /** Holds on, and shakes what it has. */
    attPuase: { seconds: 0.7, rows: [
      [0, { ...HOLD }],
      ...[0, 1, 2, 3, 4].map((i): Row => [0.12 + i * 0.16, { ...HOLD, handR: [-36, i % 2 ? 9 : -9, 0], chest: [0, i % 2 ? 7 : 1, 0], squash: [i % 2 ? 0.02 : -0.01] }]),
      [1, { ...HOLD }],
    ] },
    /** Pulls the arm in and looks for the next one. */
    idleAtt: { seconds: 0.9, rows: [
      [0, { ...HOLD }],
      [0.4, { chest: [-4, -12, 2], head: [4, 22, 0], armR: [-10, 0, 24], handR: [-14, 0, 0], clawR: [10, 0, 0], thumbR: [10, 0, 0], shift: [0, -0.05, -0.02], squash: [-0.03] }, 'out'],
      [0.7, { head: [4, -16, 0], clawR: [-30, 0, 0], thumbR: [-20, 0, 0] }],
      [1, 'home'],
    ] },
    atted: { seconds: 0.5, rows: [
      [0.2, { chest: [-14, 10, -6], head: [-18, 12, 10], armR: [-12, 0, 20], armL: [-20, 0, 50], squash: [0.08], shift: [0, -0.03, -0.08] }, 'out'],
      [0.5, { chest: [8, -4, 2], head: [8, -8, -4], squash: [-0.04], shift: [0, -0.05, 0.02] }], [1, 'home'],
    ] },
    die: { seconds: 1.6, rows: [
      [0.2, { chest: [-16, 0, 0], head: [-20, 0, 16], armR: [-20, 0, 70], armL: [-20, 0, 80], squash: [0.1], root: [0, 0, 0], fall: [0, 0, 0] }, 'out'],
      [0.4, { root: [-10, 0, 4], head: [-16, 0, -16] }], [0.62, { root: [-84, 0, 0], fall: [0, 0.5, 0.7], squash: [-0.1], armR: [0, 0, 40], armL: [0, 0, 40] }, 'in', 'thud'],
      [0.72, { fall: [0, 0.62, 0.7], squash: [0.05], footL: [0.1, 0.1, 0.1, 0], footR: [0.1, 0.1, 0.1, 0] }, 'out'], [0.82, { fall: [0, 0.5, 0.7], squash: [0], footL: [0.06, 0, 0, 0], footR: [0.06, 0, 0, 0] }, 'in'],
    ] },
  },
  panda: {
    idle: people.idle, walk: { ...walk, seconds: 1 }, die: people.die,
    /** Breathes in, eyes shut, and opens them: recoil included. */
    att: { seconds: 1.3, rows: [
      [0.30, { chest: [-16, 0, 0], head: [-24, 0, 0], squash: [0.1], armL: [20, 0, 30], armR: [20, 0, 30], shift: [0, 0, -0.05], blink: [0.9] }, 'out'],
      [0.40, { chest: [20, 0, 0], head: [-8, 0, 0], squash: [-0.1], armL: [50, 0, 40], armR: [50, 0, 40], shift: [0, -0.08, 0.08], blink: [0], footL: [0.05, 0, 0.08, 0], footR: [0.05, 0, -0.04, 0] }, 'in', 'laser'],
      ...[0, 1, 2, 3, 4, 5].map((i): Row => [0.46 + i * 0.06, { head: [-8, i % 2 ? 3 : -3, 0], shift: [0, -0.07, i % 2 ? 0.05 : 0.07], squash: [i % 2 ? -0.05 : -0.08] }]),
      [1, 'home'],
    ] },
  },
  elephant: { idle: { seconds: 2, loop: true, rows: [
    ...spin(9), ...kick(14, 0), ...kick(-14, 0.5),
    [0.00, { fall: [0, 0, 0], hips: [-3, 0, 3], head: [4, 8, 0], squash: [-0.02], trunk1: [10, 0, 6], earL: [0, -20, 12], earR: [0, -20, 12] }],
    [0.08, { trunk2: [-10, 0, 10] }], [0.16, { trunk3: [-30, 0, 10], tail: [0, 20, 0] }],
    [0.25, { earL: [0, 30, -8], earR: [0, 30, -8] }],
    [0.50, { fall: [0, 0.22, 0], hips: [3, 0, -3], head: [-4, -8, 0], squash: [0.03], trunk1: [-14, 0, -6], earL: [0, -20, 12], earR: [0, -20, 12] }],
    [0.58, { trunk2: [14, 0, -10] }], [0.66, { trunk3: [20, 0, -10], tail: [0, -20, 0] }], [0.75, { earL: [0, 30, -8], earR: [0, 30, -8] }],
    ...wink(0.3),
  ] } },
  whale: {
    idle: { seconds: 2.4, loop: true, rows: [
      [0.00, { hips: [3, 0, 2], fall: [0, 0, 0], squash: [-0.015], finL: [0, 0, 22], finR: [0, 0, 22] }], [0.1, { tail: [-14, 0, 0] }], [0.2, { tail2: [-20, 0, 0] }], [0.28, { flukeL: [-16, 0, 0], flukeR: [-16, 0, 0] }],
      [0.50, { hips: [-4, 0, -2], fall: [0, 0.3, 0], squash: [0.02], finL: [0, 0, -26], finR: [0, 0, -26] }], [0.6, { tail: [12, 0, 0] }], [0.7, { tail2: [20, 0, 0] }], [0.78, { flukeL: [20, 0, 0], flukeR: [20, 0, 0] }], ...wink(0.4),
    ] },
    /** Rears, then lets its belly drop. */
    att: { seconds: 1.4, rows: [
      [0.35, { hips: [-34, 0, 0], fall: [0, 0.8, -0.2], squash: [0.1], finL: [0, 0, 50], finR: [0, 0, 50], tail: [30, 0, 0], tail2: [30, 0, 0] }, 'out'],
      [0.52, { hips: [16, 0, 0], fall: [0, -0.5, 0.2], squash: [-0.12], finL: [0, 0, -40], finR: [0, 0, -40], tail: [-30, 0, 0], tail2: [-34, 0, 0] }, 'in', 'drop'],
      [0.68, { hips: [-8, 0, 0], fall: [0, 0.2, 0], squash: [0.06], tail: [14, 0, 0], tail2: [20, 0, 0] }], [1, 'home'],
    ] },
  },
  fly: { idle: { seconds: 0.6, loop: true, rows: [
    ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i): Row => [(i * 2) / 18, { wingL: [0, 0, 34], wingR: [0, 0, 34] }]), ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i): Row => [(i * 2 + 1) / 18, { wingL: [0, 0, -30], wingR: [0, 0, -30] }]),
    [0, { fall: [0.05, 0, 0], hips: [4, 0, 8], squash: [-0.03], legL: [20, 0, 0], legR: [20, 0, 0] }], [0.25, { fall: [0, 0.12, 0] }], [0.5, { fall: [-0.05, 0, 0], hips: [4, 0, -8], squash: [0.03], legL: [40, 0, 0], legR: [40, 0, 0] }], [0.75, { fall: [0, 0.12, 0] }],
  ] } },
};

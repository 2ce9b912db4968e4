/*
 * Holds the movement tables of five big characters, each exported as its own record of clips by
 * name. The panda borrows people's idle and die as the very same objects and copies the common
 * walk with only its length changed to 1 second, so edits to those reach it too. The hulk's clips
 * are made to follow one another: att ends on the values of HOLD, written out again there with
 * hips, left arm and left foot at zero, attPuase starts and ends on HOLD, and idleAtt starts from
 * it. Change the grip in one place and the others must follow, or the arm jumps between clips.
 */
import type { Pose, Row, Table } from '#content/model';
import { gait, walk, wink } from './gaits';
import { people } from './people';

/**
 * Gives the elephant's four legs one crosswise pose at the moment phase, from 0 up to 1. The row
 * names legs only, because it shares its moment with others: at 0 the elephant's idle has a rotor
 * row, this one and a body row, and they get along by setting different parts. Keep leg names out
 * of the body rows at 0 and 0.5, or two rows will claim the same leg at once. The clip isn't
 * mirrored, so both halves are asked for explicitly; with 14 and then -14 each leg travels 28
 * degrees in the first second and 28 back in the next.
 */
const kick = (x: number, phase: number): Row[] => [
  [phase, { foreL: [x, 0, 0], hindR: [x, 0, 0], foreR: [-x, 0, 0], hindL: [-x, 0, 0] }],
];
/**
 * Two rows that wind the rotor from 0 to turns times 360 at an even pace. The speed depends on the
 * length of the clip as well: 9 turns in 2 seconds make 4.5 a second, and stretching the idle to 3
 * seconds would slow that to 3. Pass whole numbers, since the angle drops back to 0 when the loop
 * starts over and only full turns look the same before and after. Stopping at 0.9999 keeps the
 * final angle and the 0 of the next round on separate moments. A negative count turns it the other
 * way under the same rule.
 */
const spin = (turns: number): Row[] => [
  [0, { rotor: [0, 0, 0] }],
  [0.9999, { rotor: [0, turns * 360, 0] }, 'even'],
];

/** The dog's arm after a grab, the fist closed. */
// biome-ignore format: one row, one moment
const HOLD: Pose = { chest: [0, 4, 0], head: [6, -14, 0], armR: [-70, 0, 10], handR: [-36, 0, 0], clawR: [62, 0, 0], thumbR: [50, 0, 0], shift: [0, -0.01, 0], squash: [0] };

// biome-ignore format: one row, one moment
export const hulk: Record<string, Table> = {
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
};

// biome-ignore format: one row, one moment
export const panda: Record<string, Table> = {
  idle: people.idle, walk: { ...walk, seconds: 1 }, die: people.die,
  /** Breathes in, eyes shut, and opens them: recoil included. */
  att: { seconds: 1.3, rows: [
    [0.30, { chest: [-16, 0, 0], head: [-24, 0, 0], squash: [0.1], armL: [20, 0, 30], armR: [20, 0, 30], shift: [0, 0, -0.05], blink: [0.9] }, 'out'],
    [0.40, { chest: [20, 0, 0], head: [-8, 0, 0], squash: [-0.1], armL: [50, 0, 40], armR: [50, 0, 40], shift: [0, -0.08, 0.08], blink: [0], footL: [0.05, 0, 0.08, 0], footR: [0.05, 0, -0.04, 0] }, 'in', 'laser'],
    ...[0, 1, 2, 3, 4, 5].map((i): Row => [0.46 + i * 0.06, { head: [-8, i % 2 ? 3 : -3, 0], shift: [0, -0.07, i % 2 ? 0.05 : 0.07], squash: [i % 2 ? -0.05 : -0.08] }]),
    [1, 'home'],
  ] },
};

// biome-ignore format: one row, one moment
export const elephant: Record<string, Table> = { idle: { seconds: 2, loop: true, rows: [
  ...spin(9), ...kick(14, 0), ...kick(-14, 0.5),
  [0.00, { fall: [0, 0, 0], hips: [-3, 0, 3], head: [4, 8, 0], squash: [-0.02], trunk1: [10, 0, 6], earL: [0, -20, 12], earR: [0, -20, 12] }],
  [0.08, { trunk2: [-10, 0, 10] }], [0.16, { trunk3: [-30, 0, 10], tail: [0, 20, 0] }],
  [0.25, { earL: [0, 30, -8], earR: [0, 30, -8] }],
  [0.50, { fall: [0, 0.22, 0], hips: [3, 0, -3], head: [-4, -8, 0], squash: [0.03], trunk1: [-14, 0, -6], earL: [0, -20, 12], earR: [0, -20, 12] }],
  [0.58, { trunk2: [14, 0, -10] }], [0.66, { trunk3: [20, 0, -10], tail: [0, -20, 0] }], [0.75, { earL: [0, 30, -8], earR: [0, 30, -8] }],
  ...wink(0.3),
] } };

// biome-ignore format: one row, one moment
export const whale: Record<string, Table> = {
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
};

// biome-ignore format: one row, one moment
export const fly: Record<string, Table> = { idle: { seconds: 0.6, loop: true, rows: [
  ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i): Row => [(i * 2) / 18, { wingL: [0, 0, 34], wingR: [0, 0, 34] }]), ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i): Row => [(i * 2 + 1) / 18, { wingL: [0, 0, -30], wingR: [0, 0, -30] }]),
  [0, { fall: [0.05, 0, 0], hips: [4, 0, 8], squash: [-0.03], legL: [20, 0, 0], legR: [20, 0, 0] }], [0.25, { fall: [0, 0.12, 0] }], [0.5, { fall: [-0.05, 0, 0], hips: [4, 0, -8], squash: [0.03], legL: [40, 0, 0], legR: [40, 0, 0] }], [0.75, { fall: [0, 0.12, 0] }],
] } };

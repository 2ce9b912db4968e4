import type { Pose, Row, Table } from '#content/model';
import { gait, walk, wink } from './gaits';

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

/** Of everybody in town. */
// biome-ignore format: one row, one moment
export const people: Record<string, Table> = {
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

import type { Row, Table } from '#content/model';

/**
 * How people and pets move. Moments run from 0 to 1; bones nod, turn, lean (written for the left side); feet
 * [x, y, z, toe down]. During a run the camera sees everybody from behind, so whoever waits looks over the shoulder.
 */

const wink = (at: number): Row[] => [
  [at, { blink: [0] }],
  [at + 0.02, { blink: [1] }],
  [at + 0.045, { blink: [0] }],
];

/** Fast little legs: a plank is crossed in a second. */
const scurry = {
  stride: 0.42,
  ground: 0.36,
  lift: 0.17,
  toe: 50,
  heel: 10,
  starts: { footL: 0, footR: 0.5 },
};

export const PERSON_MOVES: Record<string, Table> = {
  /** Waits for the plank, and checks that you are still there. */
  idle01: {
    seconds: 4.4,
    loop: true,
    mirrored: true,
    rows: [
      [
        0,
        {
          head: [0, 0, 0],
          chest: [0, 0, 0],
          hips: [0, 0, 0],
          shift: [0, -0.01, 0],
          armL: [0, 0, 0],
          armR: [0, 0, 0],
        },
      ],
      [
        0.1,
        {
          head: [-14, 78, 6],
          chest: [0, 26, -3],
          hips: [0, 6, -2],
          shift: [0.03, -0.015, 0],
          armL: [-14, 0, 6],
          armR: [14, 0, 6],
        },
      ],
      [
        0.4,
        {
          head: [-18, 82, -4],
          chest: [0, 28, -3],
          hips: [0, 6, -2],
          shift: [0.03, -0.015, 0],
          armL: [-14, 0, 10],
          armR: [14, 0, 10],
        },
      ],
      ...[0, 0.125, 0.25, 0.375].map((at): Row => [at, { squash: [at % 0.25 ? 0.03 : -0.01] }]),
      ...wink(0.2),
      ...wink(0.27),
    ],
  },
  /** On the title screen: waves, and can hardly wait. */
  idle02: {
    seconds: 3.2,
    loop: true,
    rows: [
      [
        0,
        {
          head: [-15, 32, 6],
          chest: [0, 14, 0],
          hips: [0, 0, -3],
          shift: [0.03, -0.012, 0],
          armL: [0, 0, 0],
          armR: [0, 0, 4],
          earL: [0, 0, 0],
          earR: [0, 0, 0],
        },
      ],
      [
        0.1,
        { armL: [-10, 0, 122], head: [-20, 34, 12], chest: [-3, 16, 5], earL: [0, 0, 14], earR: [0, 0, 14] },
        'out',
      ],
      [0.16, { armL: [-10, 0, 92], handL: [0, 0, -12] }],
      [0.22, { armL: [-10, 0, 128], handL: [0, 0, 18] }],
      [0.28, { armL: [-10, 0, 92], handL: [0, 0, -12] }],
      [0.34, { armL: [-10, 0, 128], handL: [0, 0, 18], head: [-20, 34, 12] }],
      [
        0.46,
        {
          armL: [0, 0, 0],
          handL: [0, 0, 0],
          head: [-15, 30, -4],
          chest: [0, 12, 0],
          hips: [0, 0, 3],
          shift: [-0.03, -0.012, 0],
        },
      ],
      [
        0.58,
        { shift: [0, -0.09, 0], squash: [-0.08], armL: [20, 0, 14], armR: [20, 0, 14], head: [-10, 30, 0] },
      ],
      [
        0.66,
        {
          fall: [0, 0.2, 0],
          shift: [0, 0, 0],
          squash: [0.07],
          armL: [-10, 0, 70],
          armR: [-10, 0, 70],
          head: [-22, 30, 0],
          earL: [0, 0, 30],
          earR: [0, 0, 30],
        },
        'out',
      ],
      [0.54, { fall: [0, 0, 0] }],
      [0.6, { fall: [0, 0, 0] }],
      [
        0.73,
        { fall: [0, 0, 0], armL: [0, 0, 30], armR: [0, 0, 30], earL: [0, 0, -16], earR: [0, 0, -16] },
        'in',
      ],
      [0.77, { shift: [0, -0.08, 0], squash: [-0.08] }, 'out'],
      [0.88, { shift: [0.01, -0.012, 0], squash: [0.02], armL: [0, 0, 0], armR: [0, 0, 4] }],
      ...wink(0.02),
      ...wink(0.5),
      ...wink(0.92),
    ],
  },
  /** A hop into the new direction; the game turns the figure meanwhile. */
  jump: {
    seconds: 0.3,
    rows: [
      [
        0.5,
        {
          fall: [0, 0.26, 0],
          armL: [0, 0, 75],
          armR: [0, 0, 75],
          squash: [0.08],
          earL: [0, 0, 30],
          earR: [0, 0, 30],
          footL: [0, 0, 0, 30],
          footR: [0, 0, 0, 30],
        },
        'out',
      ],
      [
        0.85,
        { fall: [0, 0, 0], squash: [-0.07], shift: [0, -0.05, 0], footL: [0, 0, 0, 0], footR: [0, 0, 0, 0] },
        'in',
        'land',
      ],
      [1, 'home'],
    ],
  },
  walk: {
    seconds: 0.32,
    loop: true,
    mirrored: true,
    gait: scurry,
    rows: [
      [
        0.02,
        {
          hips: [9, -12, 0],
          chest: [5, 22, 0],
          head: [-10, -8, 0],
          armL: [62, 0, 12],
          armR: [-66, 0, 12],
          handL: [-20, 0, 0],
          handR: [-50, 0, 0],
        },
      ],
      [0.12, { shift: [0.015, -0.1, 0], squash: [-0.07] }],
      [0.2, { earL: [20, 0, 24], earR: [20, 0, 24], tail: [0, 16, 0] }],
      [0.38, { shift: [0, 0.01, 0], squash: [0.06] }],
      [0.45, { earL: [20, 0, -14], earR: [20, 0, -14] }],
    ],
  },
  /** Hangs in the air for a moment, knows it, and drops. */
  die: {
    seconds: 1.35,
    rows: [
      [
        0.1,
        {
          fall: [0, 0.12, 0.25],
          chest: [10, 0, 0],
          head: [34, 0, 0],
          armL: [0, 0, 40],
          armR: [0, 0, 40],
          squash: [0.04],
        },
        'out',
      ],
      [
        0.2,
        {
          armL: [-20, 0, 130],
          armR: [10, 0, 60],
          footL: [0, 0.08, 0.12, 0],
          footR: [0, 0.1, -0.1, 30],
          head: [-8, 0, 0],
        },
      ],
      [
        0.27,
        { armL: [10, 0, 60], armR: [-20, 0, 130], footL: [0, 0.1, -0.1, 30], footR: [0, 0.08, 0.12, 0] },
      ],
      [
        0.34,
        {
          armL: [-20, 0, 130],
          armR: [10, 0, 60],
          footL: [0, 0.08, 0.12, 0],
          footR: [0, 0.1, -0.1, 30],
          fall: [0, 0.14, 0.3],
          root: [0, 0, 0],
          squash: [0],
        },
      ],
      [
        0.42,
        {
          armL: [-30, 0, 140],
          armR: [-30, 0, 140],
          footL: [0.05, 0.05, 0, 30],
          footR: [0.05, 0.05, 0, 30],
          squash: [0.16],
          head: [-20, 0, 0],
          earL: [0, 0, 60],
          earR: [0, 0, 60],
        },
      ],
      [1, { fall: [0, -17, 0.6], root: [-150, 0, 40] }, 'in'],
    ],
  },
};

export const PET_MOVES: Record<string, Table> = {
  /** Waits in the cage or behind its friend. */
  idle01: {
    seconds: 3.6,
    loop: true,
    mirrored: true,
    rows: [
      [0, { head: [0, 0, 0], chest: [0, 0, 0], shift: [0, -0.01, 0], hips: [0, 0, 0], tail: [0, 24, 0] }],
      [0.12, { head: [-8, 52, 12], chest: [0, 18, -3], shift: [0.03, -0.015, 0], hips: [0, 0, -3] }],
      [0.36, { head: [-14, 56, -6], chest: [0, 18, -3], shift: [0.03, -0.015, 0], hips: [0, 0, -3] }],
      ...[0, 0.125, 0.25, 0.375].map(
        (at): Row => [at, { squash: [at % 0.25 ? 0.04 : -0.015], tail: [0, at % 0.25 ? -24 : 24, 0] }],
      ),
      [0.2, { earL: [0, 0, 0], earR: [0, 0, 0] }],
      [0.23, { earL: [0, 0, 20] }],
      [0.26, { earL: [0, 0, -8] }],
      [0.3, { earL: [0, 0, 0] }],
      ...wink(0.17),
      ...wink(0.31),
    ],
  },
  /** Alone on the pet screen: shows what it can do. */
  idle02: {
    seconds: 1.2,
    loop: true,
    mirrored: true,
    rows: [
      [
        0,
        {
          hips: [0, 10, 9],
          chest: [0, 6, -14],
          head: [-12, 0, 13],
          shift: [-0.06, -0.05, 0],
          squash: [-0.05],
          armL: [-10, 0, 95],
          armR: [-20, 0, 20],
          footL: [0.02, 0.08, 0.04, 20],
          footR: [0, 0, 0, 0],
          tail: [0, 30, 0],
          earL: [0, 0, 12],
          earR: [0, 0, -4],
        },
      ],
      [0.25, { shift: [0, -0.015, 0], squash: [0.07], footL: [0, 0, 0, 0], footR: [0, 0, 0, 0] }],
      [0.36, { earL: [0, 0, -12], earR: [0, 0, 16] }],
    ],
  },
  /** The cage is open: up, all the way round, and down again. */
  birth: {
    seconds: 1.1,
    rows: [
      [
        0.14,
        {
          shift: [0, -0.13, 0],
          squash: [-0.14],
          chest: [10, 0, 0],
          head: [10, 0, 0],
          armL: [30, 0, 0],
          armR: [30, 0, 0],
          earL: [0, 0, -14],
          earR: [0, 0, -14],
          fall: [0, 0, 0],
          root: [0, 0, 0],
        },
        'out',
      ],
      [
        0.42,
        {
          fall: [0, 0.95, 0],
          shift: [0, 0, 0],
          squash: [0.12],
          chest: [-6, 0, 0],
          head: [-12, 0, 0],
          armL: [-20, 0, 125],
          armR: [-20, 0, 125],
          footL: [0.05, 0.12, 0, 30],
          footR: [0.05, 0.12, 0, 30],
          earL: [0, 0, 30],
          earR: [0, 0, 30],
        },
        'out',
      ],
      [0.62, { fall: [0, 0, 0], root: [0, 360, 0], footL: [0, 0, 0, 0], footR: [0, 0, 0, 0] }, 'in', 'land'],
      [
        0.7,
        {
          shift: [0, -0.12, 0],
          squash: [-0.14],
          armL: [0, 0, 40],
          armR: [0, 0, 40],
          earL: [0, 0, -25],
          earR: [0, 0, -25],
        },
        'out',
      ],
      [
        0.84,
        { shift: [0, -0.02, 0], squash: [0.05], armL: [-10, 0, 110], armR: [-10, 0, 110], head: [-8, 0, 0] },
      ],
      [
        1,
        {
          shift: [0, 0, 0],
          squash: [0],
          armL: [0, 0, 0],
          armR: [0, 0, 0],
          head: [0, 0, 0],
          chest: [0, 0, 0],
          earL: [0, 0, 0],
          earR: [0, 0, 0],
          root: [0, 360, 0],
        },
      ],
    ],
  },
  walk: {
    seconds: 0.3,
    loop: true,
    mirrored: true,
    gait: { ...scurry, stride: 0.38 },
    rows: [
      [
        0.02,
        { hips: [6, -10, 0], chest: [4, 18, 0], head: [-6, -8, 0], armL: [50, 0, 26], armR: [-50, 0, 26] },
      ],
      [0.12, { shift: [0.02, -0.1, 0], squash: [-0.09] }],
      [0.2, { earL: [10, 0, 26], earR: [10, 0, 26], tail: [-20, 24, 0] }],
      [0.38, { shift: [0, 0.02, 0], squash: [0.08] }],
      [0.45, { earL: [10, 0, -18], earR: [10, 0, -18], tail: [-20, 24, 0] }],
    ],
  },
};

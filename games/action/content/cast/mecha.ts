import {
  Body,
  ball,
  box,
  drum,
  extrude,
  mirrored,
  pipe,
  ring,
  type Shape,
  type Skeleton,
  star,
  twoLegs,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
import type { Sculpture } from './figures';
import { GOLD } from './police';

const [YELLOW, ORANGE, BLUE, DARK] = ['#ffc93f', '#f08a3a', '#4a6fd0', '#4a4678'];

const LEFT: Skeleton = {
  thighL: { at: [0.62, 1.5, 0], in: 'hips' },
  shinL: { at: [0.66, 0.86, -0.34], in: 'thighL' },
  footL: { at: [0.66, 0.24, 0.02], in: 'shinL' },
  gunL: { at: [1.12, 2.2, 0.1], in: 'chest' },
};
const BONES: Skeleton = {
  root: { at: [0, 0, 0] },
  hips: { at: [0, 1.5, 0], in: 'root' },
  chest: { at: [0, 1.74, 0], in: 'hips' },
  seat: { at: [0, 2.1, -0.1], in: 'chest' },
  ...LEFT,
  ...mirrored(LEFT),
};

/**
 * A bathtub on two legs with guns where the taps would be. The deer sits inside, neck out, so the machine has no head
 * of its own. Hocks bend backward: from behind, where the camera is, it struts.
 */
export function mecha(): Sculpture {
  const one: Sculpture = {
    frame: {
      bones: BONES,
      legs: twoLegs(-1, { y: 0.13, z: 0.1, high: 0.13, long: 0.46 }),
      stance: {},
    },
    body: new Body(BONES),
  };
  const { body } = one;
  body.ride(
    'hips',
    drum(0.34, 0.34, { round: 0.1, facets: 16 }).at(0, 1.34, 0).paint(DARK),
    drum(0.24, 1.1, { round: 0.08, facets: 14 }).turn(0, 0, 90).at(0.55, 1.5, 0).paint(BLUE),
  );
  body.ride('chest', ...tub());
  both(body, 'thigh', thigh);
  both(body, 'shin', shin);
  both(body, 'foot', foot);
  both(body, 'gun', gun);
  return one;
}

/** The same on both sides; `make` gets 1 for the left one, -1 for the right one. */
function both(body: Body, bone: string, make: (side: number) => Shape[]): void {
  body.ride(`${bone}L`, ...make(1));
  body.ride(`${bone}R`, ...make(-1));
}

/** Open above, a bumper with a grin, lamps for eyes. */
function tub(): Shape[] {
  const rim = (y: number, w: number, d: number, t: number) =>
    ring(1, t, { steps: 28, facets: 7 }).scale(w, 1, d).at(0, y, 0);
  return [
    drum(0.56, 0.86, { top: 0.94, round: 0.16, facets: 28, split: 3 })
      .scale(1, 1, 0.96)
      .at(0, 1.7, 0)
      .paint(YELLOW)
      .fade(ORANGE, 2.5, 1.75),
    rim(2.54, 0.86, 0.83, 0.1).paint('#fffaf2'),
    drum(0.72, 0.04, { facets: 24 }).at(0, 2.555, 0).paint('#6a4a78'),
    box(0.9, 0.3, 0.2, { round: 0.09 }).turn(-10, 0, 0).at(0, 2.82, -0.66).paint('#ff5f5a').fade('#c9305f'),
    ...[-1, 1].flatMap((s) => [
      ball([0.2, 0.2, 0.13], 14)
        .at(s * 0.33, 2.26, 0.79)
        .paint('#fffaf2')
        .gloss(0.8),
      ball([0.12, 0.12, 0.07], 12)
        .at(s * 0.31, 2.25, 0.9)
        .paint('#5fe0ff')
        .glow(0.8),
      box(0.34, 0.09, 0.16, { round: 0.04 })
        .turn(0, 0, s * 14)
        .at(s * 0.33, 2.45, 0.86)
        .paint(ORANGE),
      // Exhausts, and antlers for whoever has lost his own.
      drum(0.1, 0.62, { top: 0.13, round: 0.03, facets: 10 })
        .turn(-20, 0, 0)
        .at(s * 0.5, 1.95, -0.86)
        .paint(DARK),
      drum(0.11, 0.06, { round: 0.02, facets: 10 })
        .turn(-20, 0, 0)
        .at(s * 0.5, 2.54, -1.07)
        .paint('#ff8f3a'),
    ]),
    ...[-2, -1, 0, 1, 2].map((i) =>
      box(0.13, 0.14, 0.08, { round: 0.03 })
        .turn(14, i * 10, 0)
        .at(i * 0.15, 1.96 + Math.abs(i) * 0.025, 0.72 - Math.abs(i) * 0.03)
        .paint('#fffaf2'),
    ),
    extrude(star(0.2), 0.07, { steps: 1 }).turn(0, 180, 0).at(0, 2.16, -0.86).paint('#fffaf2'),
  ];
}

const strut = (a: Triple, b: Triple, r: number) =>
  pipe([a, [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2, (a[2] + b[2]) / 2], b], r, { facets: 10, steps: 3 });

const thigh = (s: number): Shape[] => [
  ball(0.27, 14)
    .at(s * 0.62, 1.5, 0)
    .paint(YELLOW)
    .fade(ORANGE),
  strut([s * 0.64, 1.5, 0], [s * 0.66, 0.86, -0.34], 0.23).paint(BLUE),
  drum(0.12, 0.06, { facets: 12 })
    .turn(0, 0, -s * 90)
    .at(s * 0.88, 1.5, 0)
    .paint('#fffaf2'),
];

const shin = (s: number): Shape[] => [
  ball(0.23, 14)
    .at(s * 0.66, 0.86, -0.34)
    .paint(YELLOW),
  strut([s * 0.66, 0.86, -0.34], [s * 0.66, 0.26, 0.02], 0.2)
    .paint('#fffaf2')
    .fade('#c9c0e8'),
  strut([s * 0.66, 0.9, -0.1], [s * 0.66, 0.36, 0.14], 0.05).paint('#ff8f3a'),
];

const foot = (s: number): Shape[] => [
  box(0.66, 0.28, 1, { round: 0.12 })
    .at(s * 0.66, 0.13, 0.1)
    .paint(YELLOW)
    .fade(ORANGE),
  box(0.4, 0.16, 0.3, { round: 0.07 })
    .at(s * 0.66, 0.28, 0.3)
    .paint(BLUE),
  ...[-1, 0, 1].map((i) =>
    ball([0.08, 0.07, 0.1], 8)
      .at(s * 0.66 + i * 0.16, 0.1, 0.56)
      .paint('#fffaf2'),
  ),
];

const gun = (s: number): Shape[] => [
  ball(0.24, 12)
    .at(s * 1.04, 2.2, 0.05)
    .paint(BLUE),
  box(0.38, 0.42, 0.76, { round: 0.14 })
    .at(s * 1.28, 2.2, 0.12)
    .paint('#ff5f5a')
    .fade('#c9305f'),
  ...[-1, 1].map((i) =>
    drum(0.08, 0.6, { round: 0.02, facets: 10 })
      .turn(90, 0, 0)
      .at(s * 1.28 + i * 0.1, 2.22, 0.44)
      .paint(DARK)
      .gloss(0.4),
  ),
  drum(0.23, 0.13, { round: 0.04, facets: 16 })
    .turn(90, 0, 0)
    .at(s * 1.28, 2.22, 0.94)
    .paint(GOLD)
    .gloss(0.5),
  drum(0.14, 0.15, { facets: 12 })
    .turn(90, 0, 0)
    .at(s * 1.28, 2.22, 0.935)
    .paint('#3a2f58'),
];

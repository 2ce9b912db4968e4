import { ball, box, drum, extrude, join, type Paint, ring, type Shape } from '#content/model';
import { block, hammerHead, headBand } from '../../kit/brutes';
import {
  aroundHoop,
  BLOCK,
  CREAM,
  dot,
  flatStar,
  HOOP_MIDDLE,
  HOOP_RADIUS,
  hoopRing,
  POST,
  type Props,
} from '../../kit/props';

const [RED, GOLD, TEAL, VIOLET] = ['#ff4a5e', '#ffc42e', '#22c0b8', '#8a4fd8'];
const TOP = HOOP_MIDDLE + HOOP_RADIUS;

const marquee = (): Shape =>
  join(
    hoopRing(0.2).paint(RED),
    aroundHoop(14, () => ball(0.14, 6).at(0, 0, -0.18).paint('#fff3b0').glow(0.9)),
    flatStar(0.5, GOLD).at(0, TOP + 0.32, -0.1),
  );

const pennant = (color: Paint): Shape =>
  extrude(
    [
      [-0.26, 0],
      [0.26, 0],
      [0, 0.55],
    ],
    0.08,
    { bevel: 0 },
  )
    .at(0, 0.08, 0)
    .paint(color)
    .glow(0.25);

const circusRing = (): Shape =>
  join(
    Array.from({ length: 12 }, (_, i) =>
      hoopRing(0.15, { from: i * 30, sweep: 30 }).paint(i % 2 ? CREAM : VIOLET),
    ),
    aroundHoop(12, (i) => pennant([GOLD, TEAL, RED][i % 3])),
  );

/** A striped cone with a ruff and a pompom. */
const clownHat = (size = 1): Shape =>
  join(
    [0, 1, 2, 3].map((i) =>
      drum(POST - i * 0.085, 0.37, { top: POST - (i + 1) * 0.085, facets: 12, round: 0.01 })
        .at(0, i * 0.36, 0)
        .paint(i % 2 ? CREAM : TEAL)
        .gloss(0.4),
    ),
    ring(POST - 0.04, 0.12, { steps: 12, facets: 5 })
      .at(0, 0.1, 0)
      .paint(GOLD),
    ball(0.24, 10).at(0, 1.55, 0).paint(RED).gloss(0.5),
  ).scale(size);

const tinCan = (color: Paint): Shape =>
  join(
    drum(0.5, 1, { facets: 10, round: 0.03 }).at(0, -0.5, 0).paint('#eef0fa').gloss(0.6),
    drum(0.52, 0.72, { facets: 10, round: 0.01 }).at(0, -0.36, 0).paint(color),
    flatStar(0.26, GOLD).at(0, 0, -0.52),
  );

const clownBlock = (): Shape =>
  join(
    block('#ffa52e', '#f0622e'),
    ball(0.2, 10)
      .at(0, 0.82, -BLOCK[2] / 2 - 0.08)
      .paint(RED)
      .gloss(0.7),
    clownHat(0.55)
      .turn(0, 0, 12)
      .at(-0.3, BLOCK[1] - 0.04, 0),
    box(BLOCK[0] + 0.1, 0.2, BLOCK[2] + 0.1, { round: 0.1, steps: 1 })
      .at(0, 0.14, 0)
      .paint(VIOLET),
  );

const strongmanHammer = (): Shape =>
  join(
    hammerHead(TEAL, '#1f78b0', join(headBand(0, 0.42).paint(RED), headBand(-0.24, 0.14, 0.98).paint(GOLD))),
    [-1, 1].map((side) => dot(0.13, '#fff3b0').glow(0.9).at(side, 0.1, -0.7)),
  );

/** A fair's road: rings of bulbs and pennants, clowns' hats, tin cans to knock down, and a strongman's hammer. */
export const fairProps: Props = {
  hoops: [marquee, circusRing],
  post: clownHat,
  stone: (odd) => tinCan(odd ? RED : VIOLET),
  hammerHead: strongmanHammer,
  block: clownBlock,
  emblem: () => flatStar(0.62, GOLD),
};

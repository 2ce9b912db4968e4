import {
  ball,
  box,
  drum,
  extrude,
  join,
  lathe,
  type Paint,
  pipe,
  ring,
  type Shape,
  star,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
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

const [CYAN, PINK, GOLD, STEEL] = ['#5ff0f0', '#ff6ac8', '#ffe27a', '#d8def8'];

const planet = (radius: number, color: Paint): Shape =>
  join(
    ball(radius, 10).paint(color).glow(0.5),
    ring(radius * 1.5, radius * 0.13, { steps: 14, facets: 4 })
      .turn(-20, 0, 20)
      .paint(CREAM)
      .glow(0.7),
  );

/** Two orbits of light, with their planets. */
const orbit = (): Shape =>
  join(
    hoopRing(0.1).paint(CYAN).glow(0.9),
    hoopRing(0.05, { radius: HOOP_RADIUS + 0.28 })
      .paint(PINK)
      .glow(0.9),
    aroundHoop(3, (i) => planet(i ? 0.24 : 0.36, ['#ff9d5a', PINK, GOLD][i]), {
      from: -15,
      radius: HOOP_RADIUS + 0.2,
    }),
  );

/** The outline of a star in neon tubes. */
function neonStar(): Shape {
  const corners = star(HOOP_RADIUS * 1.45, 5, 0.62).map(([x, y]): Triple => [x, y + HOOP_MIDDLE - 0.3, 0]);
  return join(
    corners.flatMap((corner, i) => [
      pipe([corner, corners[(i + 1) % corners.length]], 0.1, { steps: 1, facets: 6 }).paint(GOLD),
      ball(i % 2 ? 0.11 : 0.19, 6)
        .at(...corner)
        .paint(i % 2 ? GOLD : PINK),
    ]),
  ).glow(0.85);
}

const rocket = (): Shape =>
  join(
    lathe(
      [
        [0.24, 0.08],
        [0.35, 0.4],
        [0.37, 0.8],
        [0.31, 1.15],
      ],
      { sharp: true, facets: 12 },
    )
      .paint(CREAM)
      .glow(0.25),
    lathe(
      [
        [0.32, 1.14],
        [0.2, 1.45],
        [0, 1.72],
      ],
      { sharp: true, facets: 12 },
    )
      .paint('#ff5f6d')
      .glow(0.35),
    [60, 180, 300].map((turn) =>
      extrude(
        [
          [0.2, 0.12],
          [POST + 0.12, 0],
          [POST + 0.08, 0.35],
          [0.3, 0.7],
        ],
        0.1,
        { bevel: 0 },
      )
        .turn(0, turn + 90, 0)
        .paint('#ff5f6d')
        .glow(0.35),
    ),
    dot(0.17, CYAN).glow(0.9).at(0, 0.85, -0.34),
  );

const lightCube = (color: Paint): Shape =>
  join(
    box(1, 1, 0.8, { round: 0.12, steps: 1 }).paint(color).glow(0.75),
    box(0.76, 0.76, 0.84, { round: 0.04, steps: 1 }).paint('#3a2f9c'),
    flatStar(0.3, GOLD, 4, 0.4).glow(0.9).at(0, 0, -0.42),
  );

const antenna = (): Shape =>
  join(
    drum(0.05, 0.5, { facets: 6, round: 0.01 }).paint(STEEL),
    ball(0.17, 8).at(0, 0.56, 0).paint(GOLD).glow(),
  );

const robot = (): Shape =>
  join(
    block('#7ee86a', '#22a88a'),
    [-0.5, 0.5].map((x) =>
      antenna()
        .turn(0, 0, -x * 30)
        .at(x, BLOCK[1], 0),
    ),
    box(BLOCK[0] + 0.08, 0.16, BLOCK[2] + 0.08, { round: 0.08, steps: 1 })
      .at(0, 0.16, 0)
      .paint(CYAN)
      .glow(0.9),
  );

const meteorHammer = (): Shape =>
  hammerHead(
    '#ff8a3c',
    '#e8386a',
    join(headBand(0, 0.42).paint(STEEL), headBand(-0.24, 0.14, 1.03).paint(CYAN).glow(0.9)),
  );

/** A road in space: orbits and neon stars, rockets, a wall of light cubes, and green robots. */
export const nightProps: Props = {
  hoops: [orbit, neonStar],
  post: rocket,
  stone: (odd) => lightCube(odd ? CYAN : PINK),
  hammerHead: meteorHammer,
  block: robot,
  emblem: () => planet(0.45, '#ff9d5a'),
};

import { ball, box, drum, join, lathe, type Paint, pipe, type Shape } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { hammerHead, headBand } from '../../kit/brutes';
import { aroundHoop, CREAM, dot, flatStar, hoopRing, type Props } from '../../kit/props';

const RED = '#ff4f5e';
/** How deep the heart's tip lies under the road, so that a ball fits between its sides. */
const SUNK = 0.95;

const blossom = (radius: number, petals: Paint): Shape =>
  join(flatStar(radius, petals, 8, 0.68), dot(radius * 0.42, '#ffc233').at(0, 0, -radius * 0.16));

const leaf = (color: Paint): Shape => ball([0.15, 0.3, 0.06], 6).at(0, 0.22, 0).turn(0, 0, -40).paint(color);

const wreath = (): Shape =>
  join(
    hoopRing(0.15).paint('#3fb45a'),
    aroundHoop(16, (i) => leaf(i % 2 ? '#86d668' : '#4fc46a'), { from: 10 }),
    aroundHoop(7, (i) => blossom(i ? 0.3 : 0.42, i % 2 ? '#ff8fb4' : CREAM).at(0, 0, -0.17)),
  );

function heart(): Shape {
  const points = Array.from({ length: 24 }, (_, i): Triple => {
    const angle = (i / 24) * 2 * Math.PI;
    const up = 13 * Math.cos(angle) - 5 * Math.cos(2 * angle) - 2 * Math.cos(3 * angle) - Math.cos(4 * angle);
    return [1.85 * Math.sin(angle) ** 3, (up + 17) * 0.118 - SUNK, 0];
  });
  return join(
    pipe(points, 0.17, { steps: 40, facets: 6, closed: true }).paint('#ff6f9c').gloss(0.5),
    points.flatMap(([x, y], i) => (i % 3 || y < 0 ? [] : blossom(0.24, CREAM).at(x, y, -0.19))),
  );
}

const toadstool = (): Shape =>
  join(
    drum(0.4, 1.05, { top: 0.27, facets: 10, round: 0.14 }).paint(CREAM).fade('#f0c9a0'),
    ball([0.66, 0.44, 0.66], 14)
      .warp((point) => point.setY(Math.max(point.y, point.y * 0.25)))
      .at(0, 1.08, 0)
      .paint(RED)
      .gloss(0.5),
    [0, 72, 144, 216, 288].map((turn) => dot(0.15, CREAM).turn(-50, 0, 0).at(0, 1.39, 0.44).turn(0, turn, 0)),
    dot(0.15, CREAM).turn(90, 0, 0).at(0, 1.51, 0),
  );

const hayBale = (): Shape =>
  join(
    box(1, 1, 0.8, { round: 0.2, steps: 1 }).paint('#ffd95e').fade('#f0a53a'),
    [-0.22, 0.22].map((x) => box(0.09, 1.03, 0.83, { round: 0.2, steps: 1 }).at(x, 0, 0).paint('#d9683a')),
  );

const apple = (): Shape =>
  join(
    lathe(
      [
        [0, -0.42],
        [0.28, -0.47],
        [0.52, 0],
        [0.36, 0.42],
        [0, 0.34],
      ],
      { facets: 12 },
    )
      .paint(RED)
      .fade('#d82f5a')
      .gloss(0.6),
    leaf('#4fc46a').scale(0.8).at(0, 0.3, -0.15),
  );

/** An orchard's road: wreaths, toadstools, a wall of hay and apples, and a wooden mallet. */
export const meadowProps: Props = {
  hoops: [wreath, heart],
  post: toadstool,
  stone: (odd) => (odd ? apple() : hayBale()),
  hammerHead: () => hammerHead(RED, '#c82a5a', headBand(0, 0.42).paint('#ffe9c4').fade('#e8b67a')),
  emblem: () => blossom(0.62, CREAM),
};

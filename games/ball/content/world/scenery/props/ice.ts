import { ball, box, drum, INK, join, lathe, type Paint, pipe, ring, type Shape } from '#content/model';
import { block, hammerHead, headBand } from '../../kit/brutes';
import { aroundHoop, BLOCK, dot, HOOP_RADIUS, hoopRing, POST, type Props } from '../../kit/props';

const [ICE, DEEP, SNOW, RED] = ['#6fd0ff', '#2f78e8', '#ffffff', '#ff4f68'];

/** A pointed crystal that stands on its origin. */
const crystal = (radius: number, height: number, color: Paint = ICE): Shape =>
  lathe(
    [
      [radius * 0.7, 0],
      [radius, height * 0.55],
      [0, height],
    ],
    { sharp: true, facets: 5 },
  )
    .paint('#e6faff')
    .fade(color, height, height * 0.3)
    .gloss(0.8)
    .glow(0.2);

const rod = (length: number, thickness: number): Shape =>
  pipe(
    [
      [0, 0, 0],
      [0, length, 0],
    ],
    thickness,
    { steps: 1, facets: 5 },
  );

/** One of a snowflake's six arms. */
const arm = (length: number): Shape =>
  join(
    rod(length, length * 0.11),
    [-50, 50].map((lean) =>
      rod(length * 0.42, length * 0.09)
        .turn(0, 0, lean)
        .at(0, length * 0.5, 0),
    ),
  );

/** A hexagon with a snowflake's arm at each corner. */
function snowflakeHoop(): Shape {
  const corner = HOOP_RADIUS * 1.1;
  const side = rod(corner + 0.12, 0.16)
    .at(0, -corner / 2 - 0.06, 0)
    .turn(0, 0, 90);
  return join(
    aroundHoop(6, () => side.paint(DEEP).gloss(0.7), { radius: corner * Math.cos(Math.PI / 6) }),
    aroundHoop(6, () => join(arm(0.7).paint(ICE).glow(0.3), ball(0.24, 8).paint(SNOW)), {
      from: 30,
      radius: corner,
    }),
  );
}

const crystalHoop = (): Shape =>
  join(
    hoopRing(0.15).paint('#8a6cf2').gloss(0.8),
    aroundHoop(16, (i) => (i % 2 ? crystal(0.13, 0.42, '#ff8ad0') : crystal(0.19, 0.7))),
  );

const snowman = (): Shape =>
  join(
    ball([POST + 0.03, 0.44, POST + 0.03], 10)
      .at(0, 0.38, 0)
      .paint(SNOW)
      .fade('#b8d4fa'),
    ball(0.34, 10).at(0, 1.02, 0).paint(SNOW),
    ring(0.28, 0.1, { steps: 10, facets: 5 }).at(0, 0.76, 0).paint(RED),
    drum(0.3, 0.36, { top: 0.22, facets: 10, round: 0.02 }).at(0, 1.24, 0.04).paint(RED).gloss(0.4),
    [-0.12, 0.12].map((x) => dot(0.055, INK).at(x, 1.12, -0.3)),
    dot(0.06, INK).at(0, 0.5, -0.43),
    crystal(0.08, 0.3).turn(-90, 0, 0).at(0, 1, -0.28).paint('#ff8a2e'),
  );

const snowCap = (width: number, depth: number): Shape =>
  box(width, width * 0.2, depth, { round: width * 0.1, steps: 1 }).paint(SNOW);

const iceCube = (color: Paint, shade: Paint): Shape =>
  join(
    box(0.98, 0.9, 0.8, { round: 0.1, steps: 1 })
      .at(0, -0.05, 0)
      .paint(color)
      .fade(shade)
      .gloss(0.9)
      .glow(0.3),
    snowCap(1, 0.84).at(0, 0.41, 0),
  );

const iceBlock = (): Shape =>
  join(
    block(ICE, DEEP),
    snowCap(BLOCK[0] + 0.08, BLOCK[2] + 0.08).at(0, BLOCK[1], 0),
    [-1, 1].flatMap((side) => [
      crystal(0.2, 0.7)
        .turn(0, 0, -side * 20)
        .at(side * 0.55, BLOCK[1] + 0.1, 0),
      crystal(0.08, 0.26, SNOW)
        .turn(0, 0, 180)
        .at(side * 0.18, 0.62, -BLOCK[2] / 2 - 0.06),
    ]),
  );

const iceHammer = (): Shape =>
  join(
    hammerHead('#8f7cf8', '#4a4fd0', headBand(0, 0.42).paint(SNOW).fade(ICE)),
    [-0.62, 0.62].map((x) =>
      crystal(0.2, 0.6)
        .turn(0, 0, -x * 25)
        .at(x, 0.78, 0),
    ),
  );

/** A road of ice: snowflakes and crystals, snowmen, a wall of ice cubes, and brutes with horns of ice. */
export const iceProps: Props = {
  hoops: [snowflakeHoop, crystalHoop],
  post: snowman,
  stone: (odd) => (odd ? iceCube('#3fb0ff', '#2458d8') : iceCube('#c09cff', '#7a52e0')),
  hammerHead: iceHammer,
  block: iceBlock,
  emblem: () =>
    join(Array.from({ length: 6 }, (_, i) => arm(0.7).turn(0, 0, i * 60)))
      .paint(SNOW)
      .glow(0.4),
};

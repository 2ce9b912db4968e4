import {
  Body,
  ball,
  box,
  drum,
  extrude,
  type Frame,
  join,
  type Part,
  part,
  pipe,
  ring,
  type Shape,
  star,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { antlers, HEAD, NECK } from './deer';

/** One suit in the order of its node names, 01 to 06; each shape in the deer's own space. */
interface Suit {
  antler: Shape;
  collar: Shape;
  clothes: Shape;
  tail: Shape;
  /** Around the left fore shin and hoof, seen from the sole's middle; all four legs wear the same. */
  sock: Shape;
  boot: Shape;
}

const COLLAR: Triple = [0, 1.5, 0.43];
const TAIL: Triple = [0, 1.2, -0.8];
const ball5 = (radius: number, paint: string, at: Triple) =>
  ball(radius, 9)
    .paint(paint)
    .at(...at);
/** Along a ring that lies like the deer's collar. */
const around = (count: number, radius: number, make: (i: number) => Shape): Shape =>
  join(
    Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * 2 * Math.PI;
      return make(i).at(radius * Math.sin(angle), 0, radius * Math.cos(angle));
    }),
  );
const collar = (...shapes: Shape[]) =>
  join(shapes)
    .turn(40, 0, 0)
    .at(...COLLAR);
/** A blanket over the back: a piece of a pipe around the trunk. */
const saddle = (paint: string, deep: string, hem: string) =>
  join(
    drum(0.345, 0.42, { facets: 22, round: 0.05 }).turn(90, 0, 0).paint(paint).fade(deep),
    ...[-0.01, 0.43].map((z) =>
      ring(0.34, 0.035, { steps: 22, facets: 6 }).turn(90, 0, 0).at(0, 0, z).paint(hem),
    ),
  ).at(0, 0.92, -0.26);

const GOLD = '#ffc93a';
const RED = '#e5404a';

function coin(radius: number): Shape {
  return join(
    drum(radius, radius * 0.3, { facets: 16 })
      .paint(GOLD)
      .fade('#f09a2a')
      .gloss(0.6),
    box(radius * 0.62, radius * 0.34, radius * 0.62, { steps: 1 }).paint('#c9622a'),
  ).turn(90, 0, 0);
}

/** Good fortune: gold, red silk, coins on strings. */
const fortune = (): Suit => ({
  antler: join(
    antlers(GOLD, '#e08a2c'),
    ...[-1, 1].flatMap((side) => [
      coin(0.11).at(side * 0.56, 0.62, -0.04),
      pipe(
        [
          [side * 0.56, 0.9, -0.06],
          [side * 0.56, 0.7, -0.04],
        ],
        0.012,
        { steps: 2, facets: 4 },
      ).paint(RED),
    ]),
  ),
  collar: collar(
    ring(0.19, 0.075, { steps: 20, facets: 8 }).paint(RED),
    around(8, 0.24, () => ball(0.04, 7).paint(GOLD).gloss(0.6)),
    ball(0.1, 12).paint(GOLD).gloss(0.7).at(0, -0.06, 0.27),
  ),
  clothes: join(
    saddle(RED, '#b5264a', GOLD),
    ...[-1, 1].map((side) =>
      coin(0.13)
        .turn(0, 90, 0)
        .at(side * 0.35, 0.98, -0.05),
    ),
  ),
  sock: join(
    drum(0.125, 0.2, { facets: 12 }).paint(RED).fade('#b5264a').at(0, 0.17, 0),
    ring(0.125, 0.03, { steps: 12, facets: 5 }).at(0, 0.37, 0).paint(GOLD),
  ),
  boot: join(
    ball([0.125, 0.115, 0.15], 12).paint(GOLD).fade('#f09a2a').gloss(0.5).at(0, 0.1, 0.03),
    ball5(0.05, GOLD, [0, 0.17, 0.18]),
  ),
  tail: join(
    ball5(0.075, RED, TAIL),
    ...[-0.05, 0, 0.05].map((x) =>
      drum(0.022, 0.26, { top: 0.03, facets: 6 })
        .paint(GOLD)
        .turn(150, 0, 0)
        .at(x, TAIL[1], TAIL[2] - 0.02),
    ),
  ),
});

/** Christmas: a string of lights, a wreath with a bell, a coat with fur, striped socks, boots, a present for a tail. */
function christmas(): Suit {
  const fur = '#fffaf2';
  const green = '#2f9a63';
  const lights = ['#ff5f5f', '#ffd23f', '#5fd0ff', '#8fe070'];
  const bulbs: Triple[] = [
    [0.19, 0.46, -0.08],
    [0.39, 0.74, -0.08],
    [0.53, 0.95, -0.05],
    [0.15, 0.74, -0.06],
    [0.34, 0.95, -0.06],
    [0.66, 0.94, -0.04],
  ];
  return {
    antler: join(
      antlers('#f3d9a8', '#a5553c'),
      ...bulbs.flatMap(([x, y, z], i) =>
        [-1, 1].map((side) =>
          ball5(0.062, lights[(i + (side > 0 ? 0 : 2)) % 4], [side * x, y, z + 0.07]).glow(0.6),
        ),
      ),
    ),
    collar: collar(
      around(12, 0.21, (i) => ball([0.1, 0.08, 0.1], 8).paint(i % 2 ? green : '#3fb56c')),
      around(5, 0.3, () => ball(0.04, 7).paint('#ff5560')),
      ball(0.1, 12).paint(GOLD).gloss(0.7).at(0, -0.08, 0.33),
    ),
    clothes: join(
      saddle('#e8484f', '#b32c4c', fur),
      around(16, 0.34, () => ball(0.075, 7).paint(fur))
        .turn(90, 0, 0)
        .at(0, 0.92, 0.16),
      around(16, 0.34, () => ball(0.075, 7).paint(fur))
        .turn(90, 0, 0)
        .at(0, 0.92, -0.28),
    ),
    sock: join(
      ...[0, 1, 2, 3].map((i) =>
        drum(0.122, 0.062, { facets: 12, round: 0.015 })
          .paint(i % 2 ? fur : green)
          .at(0, 0.16 + i * 0.056, 0),
      ),
    ),
    boot: join(
      ball([0.13, 0.11, 0.16], 12).paint('#e8484f').fade('#a82a48').at(0, 0.1, 0.03),
      ring(0.115, 0.045, { steps: 12, facets: 6 }).paint(fur).at(0, 0.19, 0),
    ),
    tail: join(
      box(0.2, 0.2, 0.2)
        .paint('#5fc0f0')
        .fade('#3f8fe0')
        .turn(20, 20, 0)
        .at(...TAIL),
      box(0.21, 0.21, 0.05, { steps: 1 })
        .paint('#ff6f81')
        .turn(20, 20, 0)
        .at(...TAIL),
      extrude(star(0.09), 0.04)
        .paint(GOLD)
        .turn(-90, 0, 0)
        .at(TAIL[0], TAIL[1] + 0.13, TAIL[2]),
    ),
  };
}

const FEET = ['foreHoofL', 'foreHoofR', 'hindHoofL', 'hindHoofR'];

/** What covers several legs must bend with them; all else rides on one bone. */
function onLegs(name: string, { bones, legs }: Frame, shape: Shape, bone: 'foot' | 'shin'): Part {
  const body = new Body(bones);
  for (const foot of FEET) {
    const leg = legs.find((one) => one.foot === foot)!;
    const [x] = bones[foot].at;
    body.ride(leg[bone], shape.at(x, 0, leg.sole.z));
  }
  const skin = part(name, body.finish(1400));
  skin.bones = Object.keys(bones);
  return skin.off();
}

/** All six parts of a suit on the deer at rest, in the deer's own space. */
export function wholeSuit(suit: 'fortune' | 'christmas', { bones, legs }: Frame): Shape {
  const { antler, collar, clothes, sock, boot, tail } = { fortune, christmas }[suit]();
  const footwear = legs.map(({ foot, sole }) => join(sock, boot).at(bones[foot].at[0], 0, sole.z));
  return join(antler.at(...HEAD), collar, clothes, tail, ...footwear);
}

/** Hangs the parts of both suits on the figure, switched off. */
export function wearSuits(figure: Part, frame: Frame): void {
  const skins = figure.children[0];
  const ride = (name: string, bone: string, shape: Shape) => {
    const [x, y, z] = frame.bones[bone].at;
    figure.find(bone)!.add(part(name, shape.at(-x, -y, -z)).off());
  };
  for (const [suit, make] of Object.entries({ zhaocai: fortune, shengdan: christmas })) {
    const { antler, collar, clothes, sock, boot, tail } = make();
    ride(`${suit}_01`, NECK[6], antler.at(...HEAD));
    ride(`${suit}_02`, NECK[2], collar);
    ride(`${suit}_03`, 'hips', clothes);
    skins.add(onLegs(`${suit}_04`, frame, sock, 'shin'), onLegs(`${suit}_05`, frame, boot, 'foot'));
    ride(`${suit}_06`, 'tail', tail);
  }
}

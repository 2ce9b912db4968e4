/*
 * Models the big pieces of the fair and the small ones that stand or float around them, all from
 * simple solids joined into few shapes. What stands still is baked into a single shape; the wheel
 * and its cabins stay separate parts, because a clip turns them by name. Shapes are moved and
 * turned around their own origin, so the order of at and turn decides whether a piece spins in
 * place or swings around a centre.
 */
import {
  ball,
  box,
  clip,
  drum,
  extrude,
  join,
  lathe,
  type Paint,
  type Part,
  part,
  pipe,
  ring,
  type Shape,
  star,
  thin,
} from '#content/model';
import { FAR, island } from '../nature';
import { built, landmark } from './built';

const GROUND = { grass: '#f2a65e', rock: '#a86ab8', deep: '#5b3a9c' };
const GOLD = '#ffc42e';

/** Gondolas hang upright while the wheel turns, so each of them turns back by itself. */
export function ferrisWheel(): Part {
  // Ten cabins share five tints, so cabins 0 and 5, which face each other, look alike. One turn
  // takes 40 seconds.
  const [radius, count, seconds] = [7, 10, 40];
  // One of the two faces of the wheel, at depth z. Each spoke is first raised by half its length
  // and then turned, so it swings around the hub instead of its own middle. Spokes stand at
  // multiples of 36 degrees and bulbs at 9, 27, 45 and so on, so no bulb sits on a spoke.
  const side = (z: number): Shape[] => [
    ring(radius, 0.17, { steps: 44, facets: 7 }).turn(90, 0, 0).at(0, 0, z).paint('#ff5f8f'),
    ring(radius * 0.55, 0.11, { steps: 32, facets: 6 })
      .turn(90, 0, 0)
      .at(0, 0, z)
      .paint(GOLD),
    ...Array.from({ length: count }, (_, i) =>
      box(0.14, radius, 0.14, { round: 0.04, steps: 1 })
        .at(0, radius / 2, z)
        .turn(0, 0, (i * 360) / count)
        .paint('#fff4e2'),
    ),
    ...Array.from({ length: count * 2 }, (_, i) =>
      ball(0.17, 7)
        .at(0, radius, z + 0.15)
        .turn(0, 0, (i * 180) / count + 9)
        .paint(i % 2 ? '#fff6c8' : '#8ff0ff')
        .glow(),
    ),
  ];
  // The hub lies along z from -1.2 to 1.2 and so pokes through both faces at 0.8 and -0.8.
  const rim = join(
    side(0.8),
    side(-0.8),
    drum(0.55, 2.4, { facets: 14 }).turn(90, 0, 0).at(0, 0, -1.2).paint(GOLD).gloss(0.5),
  );
  // The legs meet at a height of 8.6, where the wheel is hung further down. Change both numbers
  // together, or the hub leaves its bearings.
  const legs = built(
    island(GROUND, 6, []).scale(1.6),
    [-1, 1].flatMap((z) =>
      [-1, 1].map((x) =>
        pipe(
          [
            [x * 3.2, 0.3, z * 1.6],
            [0, 8.6, z * 1.4],
          ],
          0.24,
          { steps: 2, facets: 8 },
        ).paint('#6f4fd8'),
      ),
    ),
    box(3.4, 1, 2, { round: 0.2 }).at(0, 0.8, 2.6).paint('#fff4e2'),
    extrude(
      [
        [-2, 0],
        [0, 0.9],
        [2, 0],
      ],
      2.2,
      { bevel: 0.1 },
    )
      .at(0, 1.3, 2.6)
      .paint('#ff5f8f'),
  );
  const tints = ['#ff7a5c', '#35c4b0', '#ffc42e', '#a57bf2', '#59b7e8'];
  // The origin is the point on the rim from which the cabin hangs, so everything is modelled at or
  // below 0. That lets the cabin turn back around its hook.
  const gondola = (tint: Paint) =>
    join(
      drum(0.8, 0.85, { top: 0.9, facets: 12, round: 0.2 }).at(0, -1.7, 0).paint(tint),
      drum(1, 0.4, { top: 0.2, facets: 12, round: 0.08 }).at(0, -0.4, 0).paint('#fff4e2'),
      [-1, 1].map((x) =>
        box(0.08, 1.2, 0.08, { round: 0.02, steps: 1 })
          .at(x * 0.7, -0.8, 0)
          .paint('#fff4e2'),
      ),
    );
  const shapes = tints.map(gondola);
  // Cabin 0 starts at the top and the rest follow in steps of 36 degrees: cabin 1 is at about x
  // 4.1, y 5.7. The numbered names matter, as the clip finds each cabin by its name.
  const cabins = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    return landmark(`Cabin${i}`, shapes[i % shapes.length]).at(
      Math.sin(angle) * radius,
      Math.cos(angle) * radius,
      0,
    );
  });
  const wheel = landmark('Wheel', thin(rim, 0.012)).at(0, 8.6, 0).add(cabins);
  // The cabins are children of the wheel and would tip over with it. They turn by +360 while it
  // turns by -360, in the same time and at the same even pace: after 10 seconds -90 and +90 cancel
  // out.
  const moves = Object.fromEntries(cabins.map(({ name }) => [name, { turn: round(seconds, 360) }]));
  return landmark('FerrisWheel', legs)
    .add(wheel)
    .animate([clip('Turn', seconds, { Wheel: { turn: round(seconds, -360) }, ...moves }, { loop: true })], {
      play: 'Turn',
    });
}

/**
 * A full turn ends in the pose it began with, so the loop shows no jump.
 */
const round = (seconds: number, degrees: number): [number, [number, number, number], 'even'?][] => [
  [0, [0, 0, 0]],
  [seconds, [0, 0, degrees], 'even'],
];

/** The tower that the helter-skelter winds around; `height` from foot to roof, its top at 0. */
export function lighthouse(height: number): Part {
  // The bands always fill the height exactly: 24 / 2.2 rounds to 11 bands of about 2.18 each. A
  // height below 1.1 would round to none.
  const bands = Math.round(height / 2.2);
  // The striped shaft ends at 0; gallery, glowing lamp room, roof and star stand above that.
  return landmark(
    'Tower',
    built(
      Array.from({ length: bands }, (_, i) =>
        drum(2.6, height / bands, { facets: 22, round: 0.06 })
          .at(0, -height + (i * height) / bands, 0)
          .paint(i % 2 ? '#fff4e2' : '#ff4a6e'),
      ),
      drum(3.2, 0.5, { facets: 22, round: 0.2 }).paint(GOLD),
      drum(2.2, 2, { facets: 18, round: 0.2 }).at(0, 0.4, 0).paint('#fff0a8').glow(0.6),
      drum(3.1, 2.6, { top: 0.1, facets: 22, round: 0.15 }).at(0, 2.3, 0).paint('#7b4fd6'),
      extrude(star(0.8), 0.3).at(0, 5.5, 0).paint(GOLD).gloss(0.6),
    ),
  );
}

/** A striped big top with bunting lights. */
export function bigTop(): Part {
  const stripes = (one: Paint, other: Paint, count: number) => (shape: Shape) =>
    shape.paint((point, _normal, color) => {
      // The angle becomes a stripe number. Adding 1 keeps it positive, so the remainder is 0 or 1:
      // with 16 stripes, 30 degrees gives (0.083 + 1) * 16 = 17.3, so 17, an odd one. The 0.01
      // lifts points that rounding left just short of a seam. The count has to be even, or the
      // colours clash where the angle jumps from 180 to -180 degrees.
      const gore = Math.floor((Math.atan2(point.z, point.x) / (2 * Math.PI) + 1) * count + 0.01);
      color.set(gore % 2 ? one : other);
    });
  // Wall and roof share this painter, so their stripes line up. Their 64 facets make four to a
  // stripe, which puts each seam on an edge between facets.
  const tent = stripes('#ff4a6e', '#fff4e2', 16);
  // The roof starts at 3, below the wall's top at 3.2, so no gap shows under the eaves. The 16
  // bulbs sit on the seams of the stripes, 22.5 degrees apart.
  return landmark(
    'BigTop',
    built(
      island(GROUND, 15, []).scale(1.9),
      tent(
        lathe(
          [
            [4, 0.4],
            [3.9, 3.2],
          ],
          { sharp: true, facets: 64 },
        ),
      ),
      tent(
        lathe(
          [
            [4.5, 3],
            [4.4, 3.3],
            [2.4, 4.6],
            [0.9, 6.4],
            [0.12, 8.2],
          ],
          { facets: 64 },
        ),
      ),
      pipe(
        [
          [0, 8, 0],
          [0, 9.6, 0],
        ],
        0.08,
        { steps: 1, facets: 6 },
      ).paint('#ffffff'),
      extrude(
        [
          [0, 0],
          [1.5, -0.5],
          [0, -1],
        ],
        0.12,
        { bevel: 0 },
      )
        .at(0, 9.6, 0)
        .paint(GOLD),
      box(1.7, 2.4, 0.5, { round: 0.2 }).at(0, 1.4, 3.85).paint('#5b2f8c'),
      Array.from({ length: 16 }, (_, i) =>
        ball(0.2, 8)
          .at(Math.cos((i * Math.PI) / 8) * 4.5, 3.1, Math.sin((i * Math.PI) / 8) * 4.5)
          .paint('#fff0a0')
          .glow(),
      ),
    ),
  );
}

/** A small booth under a striped roof, for the islands. */
export const booth = (tint: Paint): Shape =>
  thin(
    join(
      box(1.3, 0.75, 0.9, { round: 0.1 }).at(0, 0.4, 0).paint(tint),
      [-1, 1].map((x) =>
        box(0.1, 1.5, 0.1, { round: 0.03, steps: 1 })
          .at(x * 0.55, 0.8, 0.35)
          .paint('#fff4e2'),
      ),
      Array.from({ length: 5 }, (_, i) =>
        box(0.3, 0.14, 1.2, { round: 0.06, steps: 1 })
          .turn(14, 0, 0)
          .at((i - 2) * 0.3, 1.6, 0.05)
          .paint(i % 2 ? '#fff4e2' : tint),
      ),
    ),
    0.02,
  );

/** A paper lantern that glows from inside; about two metres tall. */
export const lantern = (tint: Paint, shade: Paint): Part =>
  part(
    'Lantern',
    thin(
      join(
        lathe(
          [
            [0.3, -0.9],
            [0.85, -0.5],
            [0.95, 0.1],
            [0.75, 0.75],
            [0.35, 0.95],
          ],
          { facets: 18 },
        )
          .paint(tint)
          .fade(shade, 0.2, 0.95)
          .glow(0.75),
        drum(0.36, 0.16, { facets: 12 }).at(0, -1, 0).paint(GOLD),
        drum(0.36, 0.16, { facets: 12 }).at(0, 0.9, 0).paint(GOLD),
        box(0.1, 0.7, 0.1, { round: 0.04, steps: 1 }).at(0, -1.35, 0).paint('#ff5f6d'),
      ),
      0.02,
    ),
    FAR,
  ).shadow(false);

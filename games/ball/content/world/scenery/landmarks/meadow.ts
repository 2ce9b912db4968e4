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
  pipe,
  type Shape,
  thin,
} from '#content/model';
import { island, tree } from '../nature';
import { built, landmark } from './built';

const GROUND = { grass: '#86d668', rock: '#d99a7a', deep: '#b06a8a' };

/** Its sails turn in the summer wind. */
export function windmill(): Part {
  const tower = built(
    island(GROUND, 5, []).scale(1.5),
    lathe(
      [
        [2.5, 0.4],
        [2.35, 0.6],
        [1.9, 4],
        [1.55, 7.6],
        [1.6, 7.8],
      ],
      { sharp: true, facets: 20 },
    )
      .paint('#fff4e2')
      .fade('#f3c9b8', 4, 0.4),
    [1.8, 4.2].map((y, i) =>
      lathe(
        [
          [2.33 - i * 0.35, y],
          [2.42 - i * 0.35, y + 0.3],
        ],
        { sharp: true, facets: 20 },
      ).paint('#ff8a5c'),
    ),
    lathe(
      [
        [1.95, 7.6],
        [1.9, 8.2],
        [1.2, 9.6],
        [0, 10.4],
      ],
      { facets: 20 },
    )
      .paint('#ff6f61')
      .fade('#e2557a', 9, 7.6),
    ball(0.3, 10).at(0, 10.5, 0).paint('#ffd24a').gloss(0.6),
    drum(0.32, 1.2, { facets: 12 }).turn(90, 0, 0).at(0, 7.9, 1.4).paint('#a8705a'),
    box(1, 1.7, 0.3, { round: 0.14 }).at(0, 1.2, 2.3).paint('#a8705a'),
    ball([0.4, 0.5, 0.2], 12).at(0, 4.9, 1.78).paint('#6fc6f2').gloss(0.9),
    [0, 1, 2].map((i) =>
      tree(i % 2 ? '#ff9db8' : '#5fc46a', i)
        .scale(1.3)
        .at([-3, 3, 2.4][i], 0.6, [1.2, 0.6, 2][i]),
    ),
  );
  const sail = join(
    box(0.2, 5.4, 0.16, { round: 0.06, steps: 1 }).at(0, 2.7, 0).paint('#a8705a'),
    Array.from({ length: 5 }, (_, i) =>
      box(1.15, 0.78, 0.08, { round: 0.035, steps: 1 })
        .at(0.66, 1.5 + i * 0.86, 0)
        .paint(i % 2 ? '#ffffff' : '#ff5f6d'),
    ),
  );
  const sails = join(
    [0, 90, 180, 270].map((angle) => sail.turn(0, 0, angle)),
    ball(0.42, 12).paint('#ffd24a').gloss(0.6),
  );
  const turn = clip(
    'Turn',
    12,
    {
      Sails: {
        turn: [
          [0, [0, 0, 0]],
          [12, [0, 0, -360], 'even'],
        ],
      },
    },
    { loop: true },
  );
  return landmark('Windmill', tower)
    .add(landmark('Sails', thin(sails, 0.01)).at(0, 7.95, 2.2))
    .animate([turn], { play: 'Turn' });
}

/** A tree as tall as a house, heavy with apples. */
export function appleTree(): Part {
  const apples = Array.from({ length: 16 }, (_, i) => {
    const [height, angle] = [(i % 4) / 4, i * 2.4];
    const out = 3.2 - height * 1.3;
    return ball(0.36, 10)
      .at(Math.cos(angle) * out, 5.4 + height * 4.2, Math.sin(angle) * out)
      .paint('#ff4f5e')
      .gloss(0.8);
  });
  return landmark(
    'AppleTree',
    built(
      island(GROUND, 9, []).scale(1.5),
      tree('#6fcf5f', 2).scale(4.4).at(0, 0.3, 0),
      apples,
      [0, 1, 2].map((i) =>
        box(1, 0.8, 1, { round: 0.12 })
          .turn(0, i * 40, 0)
          .at(-2.2 + i * 2.3, 1, 2.4)
          .paint('#e9a963'),
      ),
      ball(0.34, 10).at(-2.2, 1.6, 2.4).paint('#ff4f5e').gloss(0.8),
    ),
  );
}

/** Pink towers with pointed hats and flags. */
export function castle(): Part {
  const tower = (radius: number, height: number, roof: Paint): Shape =>
    join(
      drum(radius, height, { facets: 16, round: 0.1 })
        .paint('#fff0ea')
        .fade('#f5b8c8', height * 0.6, 0),
      drum(radius * 1.18, 0.5, { facets: 16, round: 0.12 })
        .at(0, height - 0.5, 0)
        .paint('#ffd9e2'),
      drum(radius * 1.3, radius * 2.3, { top: 0.06, facets: 16, round: 0.12 })
        .at(0, height, 0)
        .paint(roof)
        .fade('#b45ac8', height + radius, height),
      pipe(
        [
          [0, height + radius * 2.2, 0],
          [0, height + radius * 2.2 + 1, 0],
        ],
        0.05,
        { steps: 1, facets: 5 },
      ).paint('#ffffff'),
      extrude(
        [
          [0, 0],
          [0.9, -0.3],
          [0, -0.6],
        ],
        0.08,
        { bevel: 0 },
      )
        .at(0, height + radius * 2.2 + 1, 0)
        .paint('#ffd24a'),
      ball([0.22, 0.36, 0.1], 10)
        .at(0, height * 0.66, radius)
        .paint('#6f78e0')
        .gloss(0.8),
    );
  return landmark(
    'Castle',
    built(
      island({ ...GROUND, grass: '#a5e08a' }, 12, []).scale(1.7),
      tower(1.3, 6.4, '#ff7fa8').at(0, 0.4, -0.8),
      tower(0.9, 4.2, '#8f8af0').at(-2.3, 0.4, 0.4),
      tower(0.9, 4.9, '#8f8af0').at(2.3, 0.4, 0.2),
      tower(0.6, 3.1, '#ff7fa8').at(-1.2, 0.4, 2),
      tower(0.6, 3.1, '#ff7fa8').at(1.2, 0.4, 2),
      box(2.6, 2.2, 0.7, { round: 0.12 }).at(0, 1.4, 2).paint('#fff0ea').fade('#f5b8c8', 2, 0.4),
      drum(0.62, 0.8, { facets: 16 }).turn(90, 0, 0).at(0, 1.2, 2).paint('#a8705a'),
      box(1.24, 0.9, 0.8, { round: 0.02, steps: 1 }).at(0, 0.8, 2).paint('#a8705a'),
    ),
  );
}

/** Twelve gores, two colours, a basket below. About four metres tall. */
export function balloon(one: Paint, other: Paint): Shape {
  const envelope = lathe(
    [
      [0, -1.5],
      [0.45, -1.42],
      [1.15, -0.6],
      [1.5, 0.35],
      [1.15, 1.35],
      [0.5, 1.78],
      [0, 1.85],
    ],
    { facets: 48 },
  ).paint((point, _normal, color) => {
    const gore = Math.floor((Math.atan2(point.z, point.x) / (2 * Math.PI) + 1) * 12 + 0.01);
    color.set(gore % 2 ? one : other);
  });
  return join(
    thin(envelope.gloss(0.3), 0.012),
    box(0.7, 0.5, 0.7, { round: 0.12 }).at(0, -2.5, 0).paint('#c98650'),
    [-1, 1].flatMap((x) =>
      [-1, 1].map((z) =>
        pipe(
          [
            [x * 0.3, -2.3, z * 0.3],
            [x * 0.4, -1.35, z * 0.4],
          ],
          0.025,
          { steps: 1, facets: 4 },
        ),
      ),
    ),
  );
}

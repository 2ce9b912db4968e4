import { ball, drum, join, lathe, type Paint, pipe, ring } from '#content/model';
import type { Triple } from '#engine';
import { atCorners, bead, brick, crate, facets, gores, slab, type Thing } from '../kit/bits';
import { NAVY, WHITE, WOOD } from '../kit/palette';

/** Things for those who leave the streets: each corner of the map has something to find. */

export const rock: Thing = () =>
  join(
    bead(1, '#cfc4e0', 1).scale(1.2, 0.8, 1).at(0, 0.3, 0),
    bead(0.6, '#bdb0d6', 1).scale(1, 0.8, 1.1).at(0.95, 0.16, 0.35),
    bead(0.42, '#e0d6ee', 1).at(-0.8, 0.1, 0.6),
  ).fade('#8f86b8', 0.9, -0.1);

export const mushrooms: Thing = () =>
  join(
    [
      [0, 0, 0.62, '#ff5f6d'],
      [0.7, 0.3, 0.42, '#ff8f5a'],
      [-0.5, 0.5, 0.34, '#ff5f6d'],
    ].map(([x, z, size, paint]) => {
      const s = size as number;
      return join(
        drum(s * 0.3, s * 1.3, { top: s * 0.22, facets: 8 }).paint('#fff3e0'),
        lathe(
          [
            [s * 0.96, s * 1.05],
            [s * 0.84, s * 1.5],
            [s * 0.4, s * 1.82],
            [0, s * 1.88],
          ],
          { facets: 12 },
        ).paint(paint as Paint),
        [0, 1, 2, 3].map((i) =>
          bead(s * 0.15, WHITE).at(Math.cos(i * 1.7) * s * 0.6, s * 1.58, Math.sin(i * 1.7) * s * 0.6),
        ),
      ).at(x as number, 0, z as number);
    }),
  );

export const tent =
  (paint: Paint): Thing =>
  () => {
    const [w, h, d] = [1.5, 2.1, 1.7];
    return join(
      facets([
        [
          [-w, 0, d],
          [0, h, d],
          [0, h, -d],
          [-w, 0, -d],
        ],
        [
          [w, 0, -d],
          [0, h, -d],
          [0, h, d],
          [w, 0, d],
        ],
        [
          [w, 0, -d],
          [-w, 0, -d],
          [0, h, -d],
        ],
      ])
        .paint(paint)
        .fade('#b0508f', 1.6, 0),
      // Inside: dark and cosy.
      facets([
        [
          [-w, 0, d - 0.05],
          [w, 0, d - 0.05],
          [0, h, d - 0.05],
        ],
      ]).paint('#6a4a86'),
      [-1, 1].map((x) =>
        facets([
          [
            [x * w, 0, d],
            [x * 0.4, 0, d + 0.1],
            [0, h, d],
          ],
          [
            [0, h, d],
            [x * 0.4, 0, d + 0.1],
            [x * w, 0, d],
          ],
        ]).paint('#fff3dc'),
      ),
      pipe(
        [
          [0, h, -d - 0.2],
          [0, h + 0.05, 0],
          [0, h, d + 0.2],
        ],
        0.05,
        { facets: 5, steps: 2 },
      ).paint(WOOD),
    );
  };

export const campfire: Thing = () =>
  join(
    Array.from({ length: 9 }, (_, i) =>
      bead(0.2, i % 2 ? '#cfc4e0' : '#b0a4cc').at(Math.cos(i * 0.7) * 0.85, 0.08, Math.sin(i * 0.7) * 0.85),
    ),
    [0, 1, 2].map((i) =>
      drum(0.11, 1.3, { facets: 6 })
        .at(0, -0.65, 0)
        .turn(68, i * 120, 0)
        .at(0, 0.26, 0)
        .paint('#a8623a'),
    ),
    [
      [0, 0.42, '#ff8f3c'],
      [0.16, 0.3, '#ffc93f'],
      [-0.15, 0.26, '#ff6f4a'],
    ].map(([x, size, paint], i) =>
      lathe(
        [
          [0.001, 0],
          [size as number, 0.3],
          [(size as number) * 0.7, 0.7],
          [0, 1.3 - i * 0.25],
        ],
        { facets: 8 },
      )
        .at(x as number, 0.25, (x as number) * 0.6)
        .paint(paint as Paint)
        .glow(0.9),
    ),
  );

export const sandcastle: Thing = () =>
  join(
    slab(1.8, 0.7, 1.4, 0.12, 2),
    atCorners(1.8, 1.4, () =>
      join(
        drum(0.36, 1.1, { top: 0.3, facets: 10 }),
        drum(0.36, 0.4, { top: 0.02, facets: 10 }).at(0, 1.1, 0),
      ),
    ),
    drum(0.42, 1.7, { top: 0.34, facets: 10 }),
  )
    .paint('#ffe2a0')
    .fade('#e8b070')
    .at(0, -0.05, 0);

export const windsock: Thing = () =>
  join(
    drum(0.08, 5.2, { facets: 6 }).paint(WHITE),
    gores(drum(0.5, 2.4, { top: 0.24, facets: 12, round: 0.02 }), 12, ['#ff6f4a', WHITE])
      .turn(82, 0, 0)
      .at(0, 4.9, 0.1),
  );

export const cone: Thing = () =>
  join(
    slab(0.62, 0.08, 0.62, 0.03).paint(NAVY),
    drum(0.24, 0.28, { top: 0.19, facets: 10 }).at(0, 0.07, 0).paint('#ff7a3c'),
    drum(0.19, 0.2, { top: 0.14, facets: 10 }).at(0, 0.35, 0).paint(WHITE),
    drum(0.14, 0.28, { top: 0.05, facets: 10 }).at(0, 0.55, 0).paint('#ff7a3c'),
  );

/** Metres. Whoever takes it at full speed flies for a second. */
export const RAMP = { width: 5, height: 2.1, length: 7.5 };

/** Leads up towards +z, and says so with arrows. */
export const ramp: Thing = () => {
  const { width, height, length } = RAMP;
  const [w, end] = [width / 2, length / 2];
  /** A spot on the slope: how far across, and up along it. */
  const on = (across: number, along: number, above = 0): Triple => [
    across * w,
    height * along + above,
    (along * 2 - 1) * end,
  ];
  const arrow = (from: number, wide: number): Triple[][] =>
    [-1, 1].map((side) => {
      const half: Triple[] = [
        on(0, from + 0.16, 0.03),
        on(0, from + 0.06, 0.03),
        on(side * wide, from - 0.08, 0.03),
        on(side * wide, from + 0.02, 0.03),
      ];
      return side > 0 ? half.reverse() : half;
    });
  return join(
    facets([[on(-1, 0), on(1, 0), on(1, 1), on(-1, 1)].reverse()])
      .paint('#ff8f4f')
      .fade('#ff5f6d', height, 0),
    facets([
      [on(-1, 0), on(-1, 1), [-w, 0, end]].reverse() as Triple[],
      [on(1, 0), on(1, 1), [w, 0, end]],
      [on(-1, 1), on(1, 1), [w, 0, end], [-w, 0, end]].reverse() as Triple[],
    ]).paint('#4fa8e8'),
    facets([0.2, 0.5, 0.8].flatMap((from) => arrow(from, 0.6))).paint(WHITE),
    [-1, 1].map((x) =>
      crate(0.16, 3, 0.16)
        .at(x * (w + 0.1), 0, end)
        .paint(WHITE),
    ),
    [-1, 1].map((x) => bead(0.3, '#ffc93f', 1).at(x * (w + 0.1), 3.1, end)),
  );
};

/** A house for those who are not supposed to be at home, and the ladder up to it. */
export const treeHouse: Thing = (detail) =>
  join(
    drum(0.55, 7, { top: 0.42, facets: 10 }).paint('#a8705a').fade('#8a5270', 1.5, 0),
    slab(4.4, 0.25, 4, 0.08).at(0, 3.4, 0).paint('#e3a670').fade('#a8623a'),
    slab(2.9, 2, 2.5, 0.12).at(0, 3.6, -0.3).paint('#ff9d6b').fade('#d9608f'),
    crate(3.6, 1.6, 3.3, [0.06, 0.06]).at(0, 5.5, -0.3).paint('#5fb7d8'),
    brick(0.8, 1.4, 0.12, 0.05).at(0.5, 4.35, 0.98).paint('#8a4f6a'),
    brick(0.7, 0.7, 0.12, 0.05).at(-0.6, 4.6, 0.98).paint('#c8efff').gloss(0.6),
    [0, 1, 2, 3, 4, 5].map((i) =>
      crate(1, 0.12, 0.16)
        .at(0, 0.45 + i * 0.52, 2.02)
        .paint(i % 2 ? WOOD : '#e3a670'),
    ),
    [-1, 1].map((x) =>
      crate(0.1, 3.6, 0.1)
        .at(x * 0.48, 0, 2)
        .paint('#b87a55'),
    ),
    [-1, 1].flatMap((x) =>
      [-1.7, 0, 1.7].map((z) =>
        crate(0.1, 0.8, 0.1)
          .at(x * 2.05, 3.6, z)
          .paint(WHITE),
      ),
    ),
    [
      [0, 8, 0, 2.3],
      [1.6, 7.2, 0.6, 1.5],
      [-1.5, 7.4, -0.4, 1.6],
      [0.2, 7, -1.6, 1.5],
    ].map(([x, y, z, r], i) =>
      ball(r, detail === 'near' ? 14 : 8)
        .at(x, y, z)
        .paint(i % 2 ? '#8ad860' : '#6fcf63')
        .fade('#3f9a7a', y + r, y - r),
    ),
    ring(0.5, 0.12, { steps: 14, facets: 6 }).turn(90, 0, 0).at(-1.6, 1.6, 1.4).paint(NAVY),
    pipe(
      [
        [-1.6, 3.4, 1.4],
        [-1.6, 2.1, 1.4],
      ],
      0.04,
      { facets: 4, steps: 1 },
    ).paint('#ffe2a8'),
  );

/** Somebody has buried it badly. */
export const treasure: Thing = () =>
  join(
    ball([1.3, 0.35, 1.1], 12).paint('#ffe2a0').fade('#f0c27a'),
    join(
      slab(1.1, 0.55, 0.75, 0.08).paint('#c9783f').fade('#8a4a3a'),
      drum(0.375, 1.1, { facets: 12 }).turn(0, 0, 90).at(0.55, 0.62, 0).paint('#d98a4a'),
      [-0.35, 0.35].map((x) => crate(0.12, 1.02, 0.8).at(x, 0, 0).paint('#ffd24a')),
      bead(0.12, '#ffd24a', 1).at(0, 0.5, 0.42),
    )
      .turn(-12, 24, 8)
      .at(0, 0.14, 0),
    [0, 1, 2, 3, 4].map((i) =>
      drum(0.11, 0.04, { facets: 8, round: 0.01 })
        .turn(i * 9, i * 40, i * 5)
        .at(Math.cos(i * 1.3) * 1, 0.22, Math.sin(i * 1.3) * 0.8)
        .paint('#ffd23f')
        .gloss(0.7),
    ),
  );

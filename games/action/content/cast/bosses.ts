import { Color } from 'three';
import {
  Biped,
  Body,
  ball,
  bothSides,
  box,
  drum,
  egg,
  INK,
  lathe,
  limb,
  mirrored,
  pipe,
  ring,
  type Skeleton,
  Skin,
  soft,
  twoLegs,
} from '#content/model';
import type { Sculpture } from './figures';
import { Head } from './Head';
import { GOLD } from './police';

/**
 * 狗: all of him went into one arm. Same bones as the toy on two legs, elsewhere; the right hand has fingers that close.
 * Modelled 2 tall, shown at 2.6 times that.
 */
export function hulk(): Sculpture {
  const coat = '#7f8fd8';
  const pale = '#fff0dc';
  const bones: Skeleton = {
    root: { at: [0, 0, 0] },
    hips: { at: [0, 0.62, 0], in: 'root' },
    chest: { at: [0, 0.88, 0], in: 'hips' },
    head: { at: [0, 1.42, 0.2], in: 'chest' },
    eyes: { at: [0, 1.6, 0.3], in: 'head' },
    tail: { at: [0, 0.7, -0.4], in: 'hips' },
    armL: { at: [0.5, 1.24, 0.06], in: 'chest' },
    handL: { at: [0.72, 1.04, 0.12], in: 'armL' },
    armR: { at: [-0.58, 1.3, 0.04], in: 'chest' },
    handR: { at: [-1.12, 0.96, 0.1], in: 'armR' },
    gripR: { at: [-1.36, 0.36, 0.2], in: 'handR' },
    clawR: { at: [-1.4, 0.16, 0.32], in: 'gripR' },
    thumbR: { at: [-1.12, 0.26, 0.32], in: 'gripR' },
    earL: { at: [0.36, 1.86, 0.2], in: 'head' },
    earR: { at: [-0.36, 1.86, 0.2], in: 'head' },
    ...(() => {
      const left: Skeleton = {
        thighL: { at: [0.25, 0.56, 0], in: 'hips' },
        shinL: { at: [0.26, 0.33, 0.02], in: 'thighL' },
        footL: { at: [0.26, 0.11, 0], in: 'shinL' },
      };
      return { ...left, ...mirrored(left) };
    })(),
  };
  const one: Sculpture = {
    frame: {
      bones,
      legs: twoLegs(1, { y: 0.11, z: 0.06, high: 0.11, long: 0.23 }),
      stance: {},
      squash: 'head',
      eyes: 'eyes',
    },
    body: new Body(bones),
  };
  const belly = new Color(pale);
  one.body.bend(
    [
      limb([0, 0.66, 0], [0, 1.2, 0.03], 0.42, 0.62, coat, { bone: 'hips', to: 'chest' }),
      egg([0, 1.2, 0], [0.72, 0.42, 0.5], coat, { bone: 'chest', melt: 0.2 }),
      ...bothSides(
        limb([0.25, 0.52, 0], [0.26, 0.33, 0.02], 0.22, 0.19, coat, { bone: 'thighL', melt: 0.1 }),
        limb([0.26, 0.33, 0.02], [0.26, 0.16, 0], 0.19, 0.17, coat, { bone: 'shinL', melt: 0.03 }),
        egg([0.26, 0.11, 0.06], [0.2, 0.11, 0.23], pale, { bone: 'footL', melt: 0.03, blur: 0.02 }),
      ),
      limb([0.5, 1.24, 0.06], [0.72, 1.04, 0.12], 0.13, 0.1, coat, { bone: 'armL', melt: 0.1 }),
      limb([0.72, 1.04, 0.12], [0.76, 0.92, 0.24], 0.1, 0.09, coat, { bone: 'handL', melt: 0.03 }),
      egg([0.77, 0.89, 0.28], [0.12, 0.11, 0.12], pale, { bone: 'handL', melt: 0.03, blur: 0.02 }),
      limb([-0.58, 1.3, 0.04], [-1.12, 0.96, 0.1], 0.34, 0.3, coat, { bone: 'armR', melt: 0.16 }),
      limb([-1.12, 0.96, 0.1], [-1.34, 0.44, 0.2], 0.31, 0.4, coat, { bone: 'handR', melt: 0.05 }),
    ],
    0.05,
    {
      softness: 0.09,
      brush: (p, n, c) =>
        void (
          n.z > 0 &&
          Math.abs(p.x) < 0.55 &&
          c.lerp(belly, 1 - soft(0.93, 1.03, Math.hypot(p.x / 0.4, (p.y - 0.86) / 0.42)))
        ),
    },
  );
  // A hand like a digger's bucket: palm, three fingers, thumb.
  one.body.bend(
    [
      egg([-1.36, 0.3, 0.22], [0.43, 0.28, 0.36], pale, { bone: 'gripR' }),
      ...[-1, 0, 1].flatMap((i) => [
        limb([-1.42 + i * 0.27, 0.2, 0.42], [-1.44 + i * 0.31, 0.14, 0.72], 0.16, 0.15, pale, {
          bone: 'clawR',
          melt: 0.05,
        }),
        egg([-1.44 + i * 0.31, 0.13, 0.78], [0.15, 0.13, 0.14], pale, { bone: 'clawR', melt: 0.03 }),
      ]),
      limb([-1.06, 0.26, 0.3], [-0.86, 0.2, 0.52], 0.16, 0.14, pale, { bone: 'thumbR', melt: 0.06 }),
    ],
    0.05,
    { softness: 0.07 },
  );
  one.body.ride(
    'gripR',
    ...[-1, 0, 1].map((i) =>
      ball([0.1, 0.04, 0.08], 8)
        .at(-1.4 + i * 0.24, 0.5, 0.5)
        .paint('#ff9f8f'),
    ),
  );
  one.body.ride(
    'handR',
    ring(0.36, 0.1, { steps: 20, facets: 7 })
      .scale(1, 1.6, 1)
      .turn(-16, 0, -22)
      .at(-1.22, 0.74, 0.14)
      .paint('#ff5f5a')
      .fade('#c9305f'),
    ...Array.from({ length: 7 }, (_, i) =>
      drum(0.075, 0.16, { top: 0.01, round: 0.005, facets: 8 })
        .at(0, 0.42, 0)
        .turn(90, 0, 0)
        .turn(0, i * 51.4, 0)
        .turn(-16, 0, -22)
        .at(-1.22, 0.74, 0.14)
        .paint(GOLD)
        .gloss(0.6),
    ),
  );
  const head = new Head(one, [0, 1.62, 0.3]);
  head.clay(
    [
      egg([0, 0.06, 0], [0.42, 0.36, 0.38], coat),
      egg([0, -0.14, 0.1], [0.5, 0.27, 0.4], coat, { melt: 0.16 }),
    ],
    { skull: true },
  );
  head.clay(
    [
      ...bothSides(egg([0.17, -0.12, 0.42], [0.24, 0.18, 0.2], pale)),
      egg([0, -0.28, 0.34], [0.4, 0.15, 0.26], pale, { melt: 0.03 }),
    ],
    { skull: true },
  );
  head.clay(
    bothSides(
      limb([0.32, 0.28, 0], [0.54, 0.36, 0.02], 0.13, 0.12, '#5a62b0', { bone: 'earL' }),
      limb([0.54, 0.36, 0.02], [0.64, 0.16, 0.08], 0.12, 0.08, '#5a62b0', { bone: 'earL', melt: 0.05 }),
    ),
  );
  head.face({ eyes: [0.17, 0.14], eyeSize: 0.62, googly: true, cheeks: null, mouth: null });
  const skin = head.skin();
  head.wear(
    skin
      .stick(ball([0.13, 0.09, 0.08], 12), [0, 0], { lift: 0.02 })
      .paint(INK)
      .gloss(0.9),
    ...[-1, 1].flatMap((s) => [
      skin
        .stick(box(0.24, 0.08, 0.08, { round: 0.03 }).turn(0, 0, s * 22), [s * 0.17, 0.255], { lift: 0.03 })
        .paint('#3a3f80'),
      // The underbite does the talking.
      drum(0.055, 0.19, { top: 0.02, round: 0.015, facets: 8 })
        .at(s * 0.22, -0.26, 0.54)
        .paint('#fffdf8')
        .gloss(0.5),
    ]),
  );
  one.body.ride(
    'chest',
    ring(0.42, 0.075, { steps: 24, facets: 7 }).turn(14, 0, 0).at(0, 1.45, 0.14).paint('#ff5f5a'),
    ...Array.from({ length: 7 }, (_, i) =>
      drum(0.06, 0.14, { top: 0.008, round: 0.004, facets: 7 })
        .at(0, 0.46, 0)
        .turn(90, 0, 0)
        .turn(0, i * 30 - 90, 0)
        .turn(14, 0, 0)
        .at(0, 1.45, 0.14)
        .paint(GOLD)
        .gloss(0.6),
    ),
  );
  one.body.bend([limb([0, 0.72, -0.36], [0, 0.92, -0.6], 0.1, 0.05, coat, { bone: 'tail' })], 0.05);
  return one;
}

/** 熊猫: would rather sleep. Wakes up in a bad mood, and it shines out of his eyes. */
export function panda(): Biped {
  const white = '#fffaf2';
  const dark = '#4a3d5c';
  const ink = new Color(dark);
  const one = new Biped({ ear: [0.38, 0.4, -0.02] }).dress({
    torso: white,
    arms: dark,
    legs: dark,
    feet: dark,
    girth: 1.3,
    brush: (p, _n, c) => void (p.y > 0.86 && Math.abs(p.x) < 0.5 && c.copy(ink)),
  });
  one.skull(
    [
      egg([0, 0.05, 0], [0.56, 0.47, 0.47], white),
      egg([0, -0.12, 0.03], [0.63, 0.34, 0.46], white, { melt: 0.2 }),
      egg([0, -0.16, 0.42], [0.2, 0.13, 0.12], white, { melt: 0.06 }),
    ],
    undefined,
    (p, _n, c) => {
      if (p.z > 0 && Math.hypot((Math.abs(p.x) - 0.25 + (p.y - 0.02) * 0.45) / 0.17, (p.y - 0.0) / 0.2) < 1)
        c.copy(ink);
    },
  );
  one.clay(bothSides(egg([0.42, 0.44, -0.04], [0.19, 0.19, 0.1], dark, { bone: 'earL' })));
  one.face({ eyes: [0.235, 0.02], eyeSize: 0.5, mouth: null, cheeks: [0.45, -0.18] });
  const skin = one.skin();
  one.wear(
    skin
      .stick(ball([0.08, 0.055, 0.05], 10), [0, -0.1], { lift: 0.01 })
      .paint(INK)
      .gloss(0.9),
    skin
      .line(
        [
          [-0.1, -0.27],
          [-0.05, -0.235],
          [0, -0.225],
          [0.05, -0.235],
          [0.1, -0.27],
        ],
        0.016,
      )
      .paint(INK),
    ...[-1, 1].flatMap((s) => [
      skin
        .stick(ball([0.125, 0.125, 0.05], 14), [s * 0.235, 0.02], { lift: 0.02 })
        .paint('#ff2f5a')
        .glow(1),
      skin
        .stick(ball([0.07, 0.07, 0.03], 10), [s * 0.235, 0.02], { lift: 0.06 })
        .paint('#fff2a8')
        .glow(1),
      // Lids half down: no blink needed to see the mood.
      skin
        .stick(box(0.33, 0.1, 0.1, { round: 0.04 }).turn(0, 0, s * 22), [s * 0.23, 0.16], { lift: 0.03 })
        .paint(dark),
    ]),
  );
  one.body.ride('tail', ball(0.13, 10).at(0, 0.46, -0.42).paint(dark));
  one.body.ride(
    'chest',
    ring(0.27, 0.09, { steps: 20, facets: 7 }).scale(1.2, 1, 1).at(0, 1.02, 0).paint('#ff5f5a'),
    ...[0, 1].map((i) =>
      box(0.2, 0.46, 0.07, { round: 0.03 })
        .turn(12 + i * 6, 0, i ? 16 : -14)
        .at(i ? 0.1 : -0.1, 0.84, -0.4)
        .paint('#ff5f5a')
        .fade('#c9305f'),
    ),
  );
  return one;
}

/** For those who hang in the air: bones by hand, no feet to plant. */
function floater(bones: Skeleton, squash: string): Sculpture {
  return { frame: { bones, legs: [], stance: {}, squash, eyes: 'eyes' }, body: new Body(bones) };
}

/** 象: three tonnes under a very small propeller, and very calm about it. */
export function elephant(): Sculpture {
  const grey = '#9fb2e6';
  const pink = '#ffb3c4';
  const left: Skeleton = {
    earL: { at: [0.46, 1.72, 0.46], in: 'head' },
    foreL: { at: [0.36, 0.86, 0.3], in: 'hips' },
    hindL: { at: [0.36, 0.86, -0.5], in: 'hips' },
  };
  const one = floater(
    {
      root: { at: [0, 0, 0] },
      hips: { at: [0, 1.2, 0], in: 'root' },
      head: { at: [0, 1.5, 0.42], in: 'hips' },
      eyes: { at: [0, 1.68, 0.7], in: 'head' },
      trunk1: { at: [0, 1.44, 1.1], in: 'head' },
      trunk2: { at: [0, 1.14, 1.36], in: 'trunk1' },
      trunk3: { at: [0, 0.84, 1.46], in: 'trunk2' },
      rotor: { at: [0, 2.56, 0.55], in: 'head' },
      tail: { at: [0, 1.34, -0.9], in: 'hips' },
      ...left,
      ...mirrored(left),
    },
    'hips',
  );
  const pale = new Color('#d6dcff');
  one.body.bend(
    [
      limb([0, 1.2, -0.36], [0, 1.24, 0.22], 0.66, 0.62, grey, { bone: 'hips' }),
      ...bothSides(
        ...(['fore', 'hind'] as const).flatMap((end) => {
          const z = end === 'fore' ? 0.3 : -0.5;
          return [
            limb([0.36, 0.86, z], [0.4, 0.36, z + 0.06], 0.26, 0.23, grey, { bone: `${end}L`, melt: 0.1 }),
            egg([0.4, 0.28, z + 0.07], [0.25, 0.12, 0.25], '#7f8fd0', {
              bone: `${end}L`,
              melt: 0.03,
              blur: 0.02,
            }),
          ];
        }),
      ),
    ],
    0.055,
    { softness: 0.08, brush: (_p, n, c) => void c.lerp(pale, soft(-0.3, -0.85, n.y) * 0.8) },
  );
  const head = new Head(one, [0, 1.66, 0.66]);
  head.clay(
    [
      egg([0, 0.08, 0], [0.58, 0.54, 0.5], grey),
      egg([0, -0.14, 0.08], [0.6, 0.36, 0.46], grey, { melt: 0.2 }),
      limb([0, -0.18, 0.4], [0, -0.5, 0.7], 0.25, 0.19, grey, { bone: 'trunk1', melt: 0.14 }),
      limb([0, -0.5, 0.7], [0, -0.82, 0.8], 0.19, 0.155, grey, { bone: 'trunk2', melt: 0.04 }),
      limb([0, -0.82, 0.8], [0, -0.98, 1.02], 0.155, 0.14, grey, { bone: 'trunk3', melt: 0.04 }),
      egg([0, -0.97, 1.1], [0.17, 0.16, 0.08], pink, { bone: 'trunk3', melt: 0.03 }),
    ],
    { skull: true, grain: 0.05 },
  );
  head.clay(
    bothSides(
      egg([0.92, 0.06, -0.16], [0.46, 0.52, 0.1], grey, { bone: 'earL', turn: [0, 24, 0] }),
      egg([0.92, 0.04, -0.08], [0.34, 0.4, 0.07], pink, {
        bone: 'earL',
        turn: [0, 24, 0],
        melt: 0.02,
        blur: 0.02,
      }),
    ),
    { grain: 0.045 },
  );
  head.face({ eyes: [0.27, 0.08], eyeSize: 1.15, mouth: null, cheeks: [0.42, -0.12] });
  head.wear(
    ...[-1, 1].map((s) =>
      drum(0.085, 0.36, { top: 0.03, round: 0.02, facets: 10 })
        .turn(112, s * 14, 0)
        .at(s * 0.27, -0.28, 0.42)
        .paint('#fffaf2'),
    ),
    // The cap that carries it all.
    lathe(
      [
        [0, 0.26],
        [0.2, 0.22],
        [0.31, 0.1],
        [0.34, 0],
      ].reverse() as [number, number][],
      { facets: 18 },
    )
      .at(0, 0.54, -0.06)
      .paint(
        (p, _n, c) =>
          void c.set(
            ['#ff5f5a', '#ffd24a', '#3fa9f0'][
              Math.floor((Math.atan2(p.x, p.z + 0.06) / Math.PI + 1) * 3) % 3
            ],
          ),
      ),
    ring(0.34, 0.045, { steps: 18, facets: 6 }).at(0, 0.55, -0.06).paint('#fffaf2'),
  );
  one.body.ride(
    'rotor',
    drum(0.035, 0.2, { facets: 6 }).at(0, 2.42, 0.6).paint('#fffaf2'),
    ball(0.075, 8).at(0, 2.62, 0.6).paint('#ff5f5a'),
    ...[-1, 1].map((s) =>
      box(0.5, 0.035, 0.17, { round: 0.015 })
        .turn(s * 18, 0, 0)
        .at(s * 0.3, 2.6, 0.6)
        .paint(s > 0 ? '#ffd24a' : '#ff5f5a'),
    ),
  );
  one.body.bend(
    [
      limb([0, 1.36, -0.92], [0, 1.06, -1.16], 0.06, 0.05, grey, { bone: 'tail' }),
      egg([0, 1.02, -1.18], [0.08, 0.11, 0.08], '#6a72b8', { bone: 'tail', melt: 0.03 }),
    ],
    0.045,
  );
  return one;
}

/** 鲲: an airship that believes it is a fish. Drops what it has swallowed. */
export function whale(): Sculpture {
  const blue = '#3f9fe0';
  const left: Skeleton = {
    finL: { at: [0.95, 1.0, 0.5], in: 'hips' },
    flukeL: { at: [0.06, 1.5, -2.6], in: 'tail2' },
  };
  const one = floater(
    {
      root: { at: [0, 0, 0] },
      hips: { at: [0, 1.3, 0.2], in: 'root' },
      jaw: { at: [0, 0.86, 0.5], in: 'hips' },
      eyes: { at: [0, 1.3, 1], in: 'hips' },
      tail: { at: [0, 1.34, -0.9], in: 'hips' },
      tail2: { at: [0, 1.44, -1.8], in: 'tail' },
      spout: { at: [0, 2.36, 0.5], in: 'hips' },
      ...left,
      ...mirrored(left),
    },
    'hips',
  );
  const [belly, groove, deep] = ['#fff6ea', '#f0c8cc', '#2b62c0'].map((c) => new Color(c));
  one.body.bend(
    [
      limb([0, 1.28, 0.5], [0, 1.3, -0.5], 1.1, 0.98, blue, { bone: 'hips' }),
      limb([0, 1.3, -0.7], [0, 1.42, -1.8], 0.86, 0.36, blue, { bone: 'tail', to: 'tail2', melt: 0.3 }),
      limb([0, 1.42, -1.8], [0, 1.5, -2.6], 0.36, 0.17, blue, { bone: 'tail2', melt: 0.1 }),
      ...bothSides(
        limb([0.9, 0.92, 0.5], [1.7, 0.56, 0.06], 0.24, 0.16, blue, { bone: 'finL', melt: 0.14 }),
        egg([0.46, 1.56, -2.86], [0.56, 0.11, 0.26], blue, { bone: 'flukeL', turn: [0, 28, 8], melt: 0.12 }),
      ),
    ],
    0.08,
    {
      softness: 0.2,
      brush: (p, n, c) => {
        c.lerp(deep, soft(1.5, 2.5, p.y) * 0.6);
        const line = 1.02 - Math.max(0, -p.z) * 0.1;
        if (p.y < line && p.z > -1.7 && Math.abs(p.x) < 1.2 && (n.y < 0.4 || p.z > 0))
          c.copy(Math.abs((((p.x + 9.05) * 5) % 1) - 0.5) < 0.13 && p.y < line - 0.07 ? groove : belly);
      },
    },
  );
  const head = new Head(one, [0, 1.3, 0.5], 'hips');
  // The skin has no head of its own: a ball of the same size lends it a front.
  const front = ball(1.1, 40);
  const skin = new Skin(front);
  const eye = (s: number) => [
    skin
      .stick(ball([0.17, 0.2, 0.08], 14), [s * 0.7, 0.05])
      .paint('#fffdf8')
      .gloss(0.8),
    skin
      .stick(ball([0.1, 0.13, 0.05], 12), [s * 0.68, 0.04], { lift: 0.06 })
      .paint(INK)
      .gloss(1),
    skin.stick(ball([0.035, 0.035, 0.02], 6), [s * 0.68 + 0.04, 0.1], { lift: 0.11 }).glow(),
  ];
  one.body.ride('eyes', ...[-1, 1].flatMap(eye).map((s) => s.at(0, 1.28, 0.5)));
  head.wear(
    ...[-1, 1].map((s) =>
      skin
        .stick(ball([0.14, 0.08, 0.02], 10), [s * 0.78, -0.2])
        .paint('#ff9aa8')
        .at(0, -0.02, 0),
    ),
    skin
      .line(
        [
          [-0.62, -0.2],
          [-0.36, -0.36],
          [0, -0.42],
          [0.36, -0.36],
          [0.62, -0.2],
        ],
        0.028,
      )
      .paint('#2a3f80')
      .at(0, -0.02, 0),
    // A captain, evidently.
    drum(0.36, 0.24, { top: 0.46, round: 0.07, facets: 20 })
      .turn(14, 0, 8)
      .at(0.1, 1.06, 0.24)
      .paint('#fffaf2')
      .fade('#d8d2f0'),
    drum(0.375, 0.12, { round: 0.03, facets: 20 }).turn(14, 0, 8).at(0.1, 1.0, 0.22).paint('#2b4fa8'),
    drum(0.33, 0.05, { round: 0.02, facets: 16 })
      .turn(30, 0, 8)
      .at(0.08, 0.98, 0.45)
      .paint('#2a2748')
      .gloss(0.6),
    ball([0.08, 0.08, 0.04], 10).at(0.06, 1.2, 0.66).paint(GOLD).gloss(0.7),
  );
  one.body.ride(
    'spout',
    ...Array.from({ length: 6 }, (_, i) => {
      const a = i * 1.05;
      return pipe(
        [
          [0, 2.26, -0.32],
          [Math.cos(a) * 0.1, 2.7, -0.32 + Math.sin(a) * 0.1],
          [Math.cos(a) * 0.36, 2.92, -0.32 + Math.sin(a) * 0.36],
          [Math.cos(a) * 0.52, 2.74, -0.32 + Math.sin(a) * 0.52],
        ],
        0.075,
        { facets: 6, steps: 7 },
      )
        .paint('#d8f6ff')
        .gloss(0.8);
    }),
    ...Array.from({ length: 6 }, (_, i) =>
      ball(0.1, 8)
        .at(Math.cos(i * 1.05) * 0.54, 2.66, -0.32 + Math.sin(i * 1.05) * 0.54)
        .paint('#bfeeff')
        .gloss(0.8),
    ),
  );
  return one;
}

/** 蝇: mostly eyes. Annoying is its whole job. */
export function fly(): Sculpture {
  const left: Skeleton = {
    wingL: { at: [0.14, 0.92, -0.1], in: 'hips' },
    legL: { at: [0.18, 0.34, 0.04], in: 'hips' },
  };
  const one = floater(
    {
      root: { at: [0, 0, 0] },
      hips: { at: [0, 0.6, 0], in: 'root' },
      eyes: { at: [0, 0.74, 0.2], in: 'hips' },
      tail: { at: [0, 0.5, -0.3], in: 'hips' },
      ...left,
      ...mirrored(left),
    },
    'hips',
  );
  const dark = new Color('#5a3f8a');
  one.body.bend(
    [
      egg([0, 0.6, 0.02], [0.4, 0.38, 0.38], '#9a5fd0', { bone: 'hips' }),
      limb([0, 0.54, -0.2], [0, 0.4, -0.62], 0.36, 0.1, '#ffc93f', { bone: 'tail', melt: 0.05, blur: 0.01 }),
      ...bothSides(
        limb([0.18, 0.32, 0.06], [0.26, 0.08, 0.14], 0.05, 0.06, '#5a3f8a', { bone: 'legL', melt: 0.03 }),
      ),
    ],
    0.04,
    { softness: 0.04, brush: (p, _n, c) => void (p.z < -0.2 && Math.sin(p.z * 24) > 0.1 && c.copy(dark)) },
  );
  one.body.ride(
    'eyes',
    ...[-1, 1].flatMap((s) => [
      ball([0.28, 0.31, 0.24], 16)
        .at(s * 0.25, 0.82, 0.26)
        .paint('#ff5f5a')
        .fade('#d8306a')
        .gloss(0.8),
      ball([0.15, 0.17, 0.08], 12)
        .turn(0, s * 6, 0)
        .at(s * 0.24, 0.83, 0.45)
        .paint('#fffdf8')
        .gloss(0.8),
      ball([0.075, 0.09, 0.05], 10)
        .at(s * 0.2, 0.81, 0.515)
        .paint(INK)
        .gloss(1),
    ]),
  );
  one.body.ride(
    'hips',
    ...[-1, 1].flatMap((s) => [
      pipe(
        [
          [s * 0.1, 1.0, 0.2],
          [s * 0.16, 1.26, 0.26],
          [s * 0.3, 1.34, 0.34],
        ],
        0.022,
        { facets: 5, steps: 6 },
      ).paint('#5a3f8a'),
      ball(0.06, 8)
        .at(s * 0.3, 1.34, 0.34)
        .paint('#ffd24a'),
    ]),
    ball([0.14, 0.04, 0.04], 10).at(0, 0.52, 0.4).paint('#5a2f5a'),
    drum(0.045, 0.07, { top: 0.01, round: 0.005, facets: 6 })
      .turn(180, 0, 0)
      .at(0.06, 0.52, 0.42)
      .paint('#fffdf8'),
  );
  for (const side of ['L', 'R']) {
    const s = side === 'L' ? 1 : -1;
    one.body.ride(
      `wing${side}`,
      ball([0.4, 0.03, 0.2], 12)
        .turn(0, s * 24, s * 28)
        .at(s * 0.5, 1.1, -0.2)
        .paint('#d8f4ff')
        .fade('#a8d8ff')
        .gloss(0.7),
    );
  }
  return one;
}

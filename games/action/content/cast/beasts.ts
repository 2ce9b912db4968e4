import { Color } from 'three';
import {
  type Brush,
  ball,
  bothSides,
  box,
  drum,
  egg,
  extrude,
  type Face,
  INK,
  limb,
  type Paint,
  ring,
  type Shape,
  star,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { Beast, type Build } from './Beast';
import { BLUE, GOLD, policeCap } from './police';

const nostrils = (one: Beast, x: number, y: number, color: Paint): Shape[] =>
  [-1, 1].map((s) =>
    one.head
      .skin()
      .stick(ball([0.035, 0.05, 0.015], 8), [s * x, y])
      .paint(color),
  );

/** Saddle on a blanket; somebody with antlers will sit here. */
function saddle(one: Beast, cloth: Paint, leather: Paint): void {
  const { high, trunk } = one.build;
  const r = (trunk[0] + trunk[1]) / 2;
  one.body.ride(
    'chest',
    ring(r + 0.005, 0.05, { steps: 24, facets: 6 })
      .scale(1, 7, 1)
      .turn(90, 0, 0)
      .at(0, high + 0.02, -0.1)
      .paint(cloth),
    box(0.5, 0.14, 0.56, { round: 0.07 })
      .at(0, high + r + 0.05, -0.1)
      .paint(leather)
      .fade('#8a3f4a'),
    box(0.42, 0.24, 0.13, { round: 0.06 })
      .turn(-16, 0, 0)
      .at(0, high + r + 0.15, -0.36)
      .paint(leather),
    ball(0.075, 10)
      .at(0, high + r + 0.2, 0.14)
      .paint(GOLD)
      .gloss(0.7),
  );
}

/** 马 and 斑马 are one animal in two coats. */
function equine(
  coat: Paint,
  mane: Paint,
  muzzle: Paint,
  more: Partial<Build>,
  look: Partial<Face>,
  markings?: Brush,
): Beast {
  const one = new Beast({
    high: 1.16,
    long: 0.96,
    trunk: [0.42, 0.4],
    stand: 0.22,
    leg: [0.15, 0.115],
    head: [0, 2.08, 0.98],
    neck: [0.3, 0.22],
    ear: [0.18, 0.34, -0.1],
    coat,
    hoof: '#5a3a4a',
    ...more,
  });
  one.head.clay(
    [
      egg([0, 0.04, 0], [0.36, 0.36, 0.36], coat),
      limb([0, -0.04, 0.1], [0, -0.26, 0.52], 0.28, 0.23, coat, { melt: 0.12 }),
    ],
    { skull: true, brush: markings },
  );
  one.head.clay([egg([0, -0.28, 0.56], [0.27, 0.22, 0.24], muzzle)], { skull: true });
  one.head.clay(bothSides(limb([0.17, 0.3, -0.08], [0.25, 0.62, -0.08], 0.1, 0.035, coat, { bone: 'earL' })));
  one.head.clay(
    [
      egg([0.02, 0.36, 0.14], [0.16, 0.14, 0.22], mane, { turn: [24, 0, -14] }),
      egg([0, 0.4, -0.16], [0.12, 0.18, 0.2], mane, { melt: 0.06 }),
      egg([0, 0.18, -0.4], [0.12, 0.2, 0.18], mane, { melt: 0.05 }),
      egg([0, -0.1, -0.5], [0.12, 0.22, 0.16], mane, { melt: 0.05, bone: 'neck' }),
      egg([0, -0.42, -0.56], [0.11, 0.22, 0.16], mane, { melt: 0.05, bone: 'neck' }),
    ],
    { grain: 0.045 },
  );
  one.head.face({
    eyes: [0.2, 0.08],
    eyeSize: 1.2,
    googly: true,
    mouth: [0, -0.36],
    smile: 'smile',
    mouthSize: 1.3,
    cheeks: null,
    ...look,
  });
  one.head.wear(...nostrils(one, 0.1, -0.22, '#7a4450'));
  const [, y, z] = one.frame.bones.tail.at;
  one.body.bend(
    [
      limb([0, y, z + 0.08], [0, y - 0.02, z - 0.2], 0.09, 0.14, mane, { bone: 'tail' }),
      limb([0, y - 0.02, z - 0.2], [0, y - 0.62, z - 0.32], 0.14, 0.05, mane, { bone: 'tail', melt: 0.06 }),
    ],
    0.045,
  );
  return one;
}

/** Looks surprised that it is so fast. */
export function horse(coat = '#c9713c', mane = '#ffe08a', muzzle = '#ffe0c4'): Beast {
  const one = equine(
    coat,
    mane,
    muzzle,
    { legs: '#fff0dc', belly: '#e59a62' },
    {},
    (p, _n, c) => void (p.z > 0.2 && Math.abs(p.x) < 0.085 && c.set('#fff6e6')),
  );
  saddle(one, '#3fa9d8', '#d8483f');
  return one;
}

const stripes = (point: { x: number; y: number; z: number }, along: number) =>
  Math.sin(along * 21 + Math.sin(Math.abs(point.x) * 9) * 1.1) > 0.12;

/** The same horse after a night out. */
export function zebra(): Beast {
  const ink = new Color('#4a3a5c');
  const one = equine(
    '#fffaf2',
    '#4a3a5c',
    '#6a5478',
    {
      hoof: '#4a3a5c',
      brush: (p, n, c) =>
        void (
          p.y > 0.24 &&
          n.y > -0.75 &&
          stripes(p, p.y < 0.85 ? p.y * 1.5 : p.z + p.y * 0.35) &&
          c.copy(ink)
        ),
    },
    {},
    (p, _n, c) => void (stripes(p, p.y * 1.1 + Math.abs(p.x) * 0.8) && p.z < 0.34 && c.copy(ink)),
  );
  saddle(one, '#ff7fa8', '#35b0a0');
  one.head.wear(
    ring(0.385, 0.05, { steps: 20, facets: 6 })
      .scale(1, 1.3, 1)
      .turn(-14, 0, 0)
      .at(0, 0.22, -0.02)
      .paint('#ff4f8d'),
  );
  return one;
}

const WING: Triple = [0.34, 1.36, 0.1];

/** Two fans of feathers on a strap, each on a bone of its own so that they can beat. */
function wings(one: Beast): void {
  const [x, y, z] = WING;
  /** One feather of a fan: its length, its angle behind the leading edge, and how far out along that edge it grows. */
  const feather = (side: number, long: number, sweep: number, out: number, lift: number) =>
    ball([long / 2, 0.045, 0.15], 10)
      .at((side * long) / 2, 0, 0)
      .turn(0, side * sweep, 0)
      .at(side * out, lift, out * 0.25);
  for (const [side, bone] of [
    [1, 'wingL'],
    [-1, 'wingR'],
  ] as const) {
    const fan = [0, 1, 2, 3, 4].flatMap((i) => [
      feather(side, 1.2 - i * 0.1, -6 + i * 17, 0.62 - i * 0.13, 0).paint(i % 2 ? '#5fb0f5' : '#86ccff'),
      feather(side, 0.66 - i * 0.04, -6 + i * 17, 0.6 - i * 0.13, 0.05).paint('#f2faff'),
    ]);
    const arm = ball([0.5, 0.09, 0.15], 10)
      .turn(0, -side * 14, 0)
      .at(side * 0.4, 0.04, 0.12)
      .paint('#fffaf2');
    one.body.ride(bone, ...[arm, ...fan].map((shape) => shape.turn(0, 0, side * 24).at(side * x, y, z)));
  }
  one.body.ride(
    'chest',
    ring(0.51, 0.05, { steps: 20, facets: 5 }).turn(90, 0, 0).at(0, 1.08, z).paint('#e8a04a'),
  );
}

export function cow(winged = false): Beast {
  const dark = new Color('#6a4a6c');
  const spots: [number, number, number, number][] = [
    [0.4, 1.2, -0.35, 0.27],
    [-0.42, 1.05, 0.1, 0.3],
    [0.3, 1.4, 0.42, 0.22],
    [-0.2, 1.45, -0.45, 0.24],
    [0.36, 0.82, 0.3, 0.16],
  ];
  const one = new Beast({
    high: 1.06,
    long: 0.98,
    trunk: [0.52, 0.47],
    stand: 0.27,
    leg: [0.17, 0.135],
    head: [0, 1.62, 0.98],
    neck: [0.34, 0.3],
    ear: [0.36, 0.16, -0.04],
    ...(winged && { wing: WING }),
    coat: '#fffaf2',
    hoof: '#6a4a5c',
    brush: (p, _n, c) => {
      for (const [x, y, z, r] of spots) if (Math.hypot(p.x - x, p.y - y, p.z - z) < r) c.copy(dark);
    },
  });
  one.head.clay(
    [
      egg([0, 0.06, 0], [0.42, 0.38, 0.38], '#fffaf2'),
      egg([0, -0.1, 0.14], [0.36, 0.3, 0.34], '#fffaf2', { melt: 0.15 }),
    ],
    {
      skull: true,
      brush: (p, _n, c) => void (Math.hypot(p.x - 0.26, p.y - 0.14, p.z - 0.22) < 0.24 && c.copy(dark)),
    },
  );
  one.head.clay([egg([0, -0.2, 0.36], [0.36, 0.22, 0.24], '#ffaeb0')], { skull: true });
  one.head.clay(
    bothSides(limb([0.38, 0.16, -0.04], [0.68, 0.08, -0.02], 0.09, 0.13, '#fffaf2', { bone: 'earL' })),
  );
  one.head.clay(
    bothSides(
      limb([0.2, 0.36, -0.04], [0.38, 0.52, -0.02], 0.085, 0.07, '#ffe2a8'),
      limb([0.38, 0.52, -0.02], [0.36, 0.7, 0], 0.07, 0.03, '#ffe2a8', { melt: 0.04 }),
    ),
  );
  one.head.face({
    eyes: [0.2, 0.1],
    googly: true,
    eyeSize: 1.1,
    mouth: [0, -0.29],
    smile: 'smile',
    mouthSize: 1.3,
    cheeks: null,
  });
  one.head.wear(...nostrils(one, 0.13, -0.15, '#b0506a'));
  one.body.ride(
    'neck',
    ring(0.35, 0.05, { steps: 20, facets: 6 }).turn(30, 0, 0).at(0, 1.26, 0.72).paint('#e8503f'),
    drum(0.14, 0.2, { top: 0.08, round: 0.04, facets: 14 }).at(0, 0.86, 0.98).paint(GOLD).gloss(0.8),
  );
  if (winged) wings(one);
  one.body.ride('hips', ball([0.2, 0.15, 0.2], 12).at(0, 0.62, -0.3).paint('#ffaeb0'));
  const [, y, z] = one.frame.bones.tail.at;
  one.body.bend(
    [
      limb([0, y, z + 0.05], [0, y - 0.5, z - 0.16], 0.05, 0.045, '#fffaf2', { bone: 'tail' }),
      egg([0, y - 0.58, z - 0.17], [0.1, 0.15, 0.1], '#6a4a6c', { bone: 'tail', melt: 0.03 }),
    ],
    0.036,
  );
  return one;
}

/** A sofa at forty kilometres an hour, with a very small cap. */
export function bear(): Beast {
  const coat = '#a8663c';
  const one = new Beast({
    high: 1.1,
    long: 1.02,
    trunk: [0.62, 0.66],
    stand: 0.36,
    leg: [0.25, 0.21],
    head: [0, 1.5, 1.14],
    neck: [0.5, 0.42],
    ear: [0.36, 0.38, -0.06],
    coat,
    legs: '#8f5234',
    hoof: '#6a3c34',
    foot: 0.27,
    brush: (p, _n, c) => {
      if (p.z > -0.16 && p.z < 0.66 && p.y > 0.62)
        c.set(Math.abs(p.z + 0.11) < 0.05 || Math.abs(p.z - 0.61) < 0.05 ? GOLD : BLUE);
    },
  });
  one.head.clay(
    [
      egg([0, 0.06, 0], [0.54, 0.48, 0.46], coat),
      egg([0, -0.1, 0.06], [0.58, 0.34, 0.44], coat, { melt: 0.2 }),
    ],
    { skull: true },
  );
  one.head.clay([egg([0, -0.16, 0.42], [0.27, 0.2, 0.24], '#ffdfb4')], { skull: true });
  one.head.clay(
    bothSides(
      egg([0.4, 0.44, -0.04], [0.17, 0.17, 0.09], coat, { bone: 'earL' }),
      egg([0.4, 0.43, 0.05], [0.09, 0.09, 0.04], '#ffb39a', { bone: 'earL', melt: 0.02 }),
    ),
  );
  one.head.face({ eyes: [0.23, 0.06], eyeSize: 0.92, mouth: null, cheeks: null });
  const skin = one.head.skin();
  one.head.wear(
    skin
      .stick(ball([0.12, 0.08, 0.07], 12), [0, -0.07], { lift: 0.01 })
      .paint(INK)
      .gloss(0.9),
    // Brows that mean business, and one tooth that does not.
    ...[-1, 1].map((s) =>
      skin
        .stick(box(0.25, 0.075, 0.07, { round: 0.03 }).turn(0, 0, s * 20), [s * 0.22, 0.2], { lift: 0.03 })
        .paint('#5f3428'),
    ),
    skin
      .line(
        [
          [-0.15, -0.25],
          [-0.07, -0.21],
          [0, -0.23],
          [0.07, -0.21],
          [0.15, -0.25],
        ],
        0.016,
      )
      .paint(INK),
    skin.stick(box(0.06, 0.09, 0.04, { round: 0.015 }), [0.09, -0.25], { lift: 0.01 }).paint('#fffdf8'),
    ...policeCap(0.24).map((shape) => shape.turn(-6, 0, -10).at(0.06, 0.55, 0.02)),
  );
  one.body.ride(
    'chest',
    extrude(star(0.16), 0.06, { steps: 1 }).turn(0, 90, 0).at(0.67, 1.2, 0.25).paint(GOLD).gloss(0.6),
    extrude(star(0.16), 0.06, { steps: 1 }).turn(0, -90, 0).at(-0.67, 1.2, 0.25).paint(GOLD).gloss(0.6),
  );
  one.body.ride(
    'tail',
    ball(0.15, 10)
      .at(...one.frame.bones.tail.at)
      .paint(coat),
  );
  return one;
}

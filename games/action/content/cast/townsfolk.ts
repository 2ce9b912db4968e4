import { Color } from 'three';
import {
  Biped,
  ball,
  bib,
  bothSides,
  box,
  cut,
  drum,
  egg,
  extrude,
  type Face,
  INK,
  type Lump,
  lathe,
  limb,
  mix,
  type Outfit,
  type Paint,
  pipe,
  ring,
  type Shape,
  skirt,
  soft,
} from '#content/model';

/**
 * Townspeople. All share one skeleton, so one set of clips moves them all; what differs is clay: the shape of the head,
 * girth, hair, hats, clothes, and the size as a whole. Whoever is new should differ from all others in outline first.
 */
export interface Townsperson {
  outfit: Outfit;
  skin?: Paint;
  /** Factors on the head: width, height. Small heads make grown-ups, large ones children. */
  head?: [wide: number, high: number];
  /** Width of the jaw: below 1 a pear upside down, above 1 a pear. */
  jaw?: number;
  face?: Partial<Face>;
  /** Lies over the seam of shirt and trousers, which few triangles would leave ragged. */
  belt?: Paint;
  armed?: boolean;
}

const SHADOW = new Color('#d9b6d6');
const LIME = new Color('#f4ff7a');
export const SKINS = ['#ffd2ad', '#f0b08a', '#c98a62', '#9a6248'];

export function person({
  outfit,
  skin = SKINS[0],
  head = [1, 1],
  jaw = 1,
  face,
  belt,
  armed,
}: Townsperson): Biped {
  const [wide, high] = head;
  const one = new Biped({ ear: [0.5 * wide, 0.02, -0.08], armed }).dress({ hands: skin, ...outfit });
  const blush = mix(skin, '#ff6f5a', 0.35);
  one.skull([
    egg([0, 0.02 * high, 0], [0.47 * wide, 0.45 * high, 0.44 * wide], skin),
    egg([0, -0.13 * high, 0.03], [0.49 * wide * jaw, 0.3 * high, 0.42 * wide], skin, { melt: 0.2 }),
    egg([0, -0.1 * high, 0.45 * wide], [0.062, 0.05, 0.055], blush, { melt: 0.05 }),
    ...bothSides(egg([0.47 * wide, -0.06, 0], [0.09, 0.1, 0.07], skin, { melt: 0.03 })),
  ]);
  const { girth = 1, waist = 0 } = outfit;
  if (belt) {
    const up = Math.sqrt(1 - ((waist - 0.64) / 0.4) ** 2) * girth;
    one.body.ride(
      'hips',
      ring(1, 0.11, { steps: 20, facets: 5 })
        .scale(0.385 * up, 0.55, 0.345 * up)
        .at(0, waist, 0.01)
        .paint(belt),
    );
  }
  return one.face({
    eyes: [0.19 * wide, -0.03 * high],
    eyeSize: 0.98,
    mouth: [0, -0.235 * high],
    mouthSize: 0.8,
    smile: 'smile',
    cheeks: [0.32 * wide, -0.17 * high],
    blush,
    brows: '#6a4030',
    ...face,
  });
}

/** A cap of hair that leaves the face free; `more` lumps are locks, fringes, buns. */
export function hair(
  one: Biped,
  color: Paint,
  more: Lump[] = [],
  { length = 0, wide = 1, high = 1, forehead = 1 } = {},
): Biped {
  const low = -0.26 - length;
  one.clay(
    [
      egg([0, 0.07 * high, -0.05], [0.53 * wide, 0.5 * high, 0.5 * wide], color),
      ...(length ? [egg([0, -0.12, -0.16], [0.52 * wide, 0.42 + length * 0.5, 0.4], color)] : []),
      cut(egg([0, -0.2 * high, 0.46], [0.43 * wide, 0.42 * high * forehead, 0.42], color, { melt: 0.08 })),
      cut(egg([0, low - 0.6, 0], [1.2, 0.6, 1.2], color, { melt: 0.1 })),
      ...more,
    ],
    0.036,
    (point, _normal, now) => now.multiplyScalar(0.85 + 0.35 * soft(-0.2, 0.5, point.y)),
  );
  return one;
}

/** A ribbon over the line where two pieces of clothing meet: at a shallow angle that line is always ragged. */
const sash = (color: Paint, y: number, wide: number, deep = wide * 0.9, fat = 0.1): Shape =>
  ring(1, fat, { steps: 22, facets: 5 }).scale(wide, 0.55, deep).at(0, y, 0.01).paint(color);

/** A round brim, bent down by `droop`. */
const brim = (wide: number, color: Paint, droop = 0.05) =>
  lathe(
    [
      [0.36, 0.02],
      [wide - 0.06, -droop],
      [wide, 0.02 - droop],
      [wide - 0.06, 0.06 - droop],
      [0.36, 0.08],
    ],
    { facets: 28 },
  ).paint(color);

const glasses = (one: Biped, x: number, y: number, size: number, color: Paint): Shape[] => [
  ...[-1, 1].map((side) =>
    one
      .skin()
      .stick(ring(size, 0.024, { steps: 18, facets: 5 }).turn(90, 0, 0), [side * x, y], { lift: 0.06 })
      .paint(color)
      .gloss(0.6),
  ),
];

/** Two drops that meet under the nose. */
const moustache = (one: Biped, y: number, size: number, color: Paint, curl = 0): Shape[] =>
  [-1, 1].map((side) =>
    one
      .skin()
      .stick(
        ball([0.15 * size, 0.07 * size, 0.07 * size], 12).turn(0, 0, side * (curl - 14)),
        [side * 0.11 * size, y],
        {
          lift: 0.03,
        },
      )
      .paint(color),
  );

/** Who walks about in town, with the height as a factor. The key is the name the game looks up. */
export const TOWNSFOLK: Record<string, { size: number; make: () => Biped }> = {
  /** Smaller than her bun. */
  Granny: {
    size: 0.82,
    make() {
      const one = person({
        outfit: { torso: '#9a6fd0', arms: '#ffb7c8', legs: '#e9d5c8', feet: '#7a4a8a', girth: 1.05 },
        head: [0.98, 0.92],
        jaw: 1.05,
        face: { brows: '#d8cfe0', eyeSize: 0.8, eyes: [0.17, -0.04] },
      });
      const grey = '#e6deee';
      hair(one, grey, [egg([0, 0.66, -0.05], [0.27, 0.25, 0.27], grey, { melt: 0.04 })], { high: 0.95 });
      one.wear(
        ...glasses(one, 0.18, -0.04, 0.14, '#ffb52e'),
        ring(0.17, 0.05, { steps: 16, facets: 6 }).at(0, 0.5, -0.05).paint('#ff6f8d'),
      );
      one.body.ride('hips', skirt('#9a6fd0', '#6a4ab0', 0.5, 0.52));
      one.body.ride(
        'chest',
        drum(0.46, 0.34, { top: 0.2, round: 0.06, facets: 18 })
          .scale(1, 1, 0.95)
          .at(0, 0.72, 0)
          .paint('#ffb7c8')
          .fade('#f07a9c'),
      );
      one.body.ride(
        'handR',
        pipe(
          [
            [-0.62, 0.02, 0.12],
            [-0.62, 0.5, 0.12],
            [-0.62, 0.86, 0.12],
            [-0.62, 0.94, 0.04],
            [-0.62, 0.86, -0.04],
          ],
          0.034,
          { facets: 6, steps: 12 },
        ).paint('#a8623a'),
      );
      return one;
    },
  },
  /** As round as his bread, with a hat like a soufflé. */
  Baker: {
    size: 1.08,
    make() {
      const one = person({
        outfit: { torso: '#fffaf2', legs: '#6f8fd8', feet: '#5a4352', girth: 1.34, waist: 0.44 },
        head: [0.94, 0.86],
        jaw: 1.14,
        face: { mouth: null, brows: '#8a4a2a', eyeSize: 0.82, eyes: [0.16, 0.02] },
      });
      hair(one, '#a8582c', [], { wide: 0.94, high: 0.82 });
      one.wear(...moustache(one, -0.17, 1.25, '#a8582c', 26));
      one.clay(
        [
          limb([0, 0.3, -0.04], [0, 0.6, -0.04], 0.34, 0.36, '#fffdf8'),
          ...[0, 1, 2, 3, 4, 5].map((i) =>
            egg(
              [Math.cos(i * 1.047) * 0.3, 0.78, Math.sin(i * 1.047) * 0.3 - 0.04],
              [0.24, 0.2, 0.24],
              '#fffdf8',
              { melt: 0.06 },
            ),
          ),
          egg([0, 0.88, -0.04], [0.3, 0.18, 0.3], '#fffdf8', { melt: 0.06 }),
        ],
        0.045,
        (p, _n, c) => void c.lerp(SHADOW, 0.35 * (1 - soft(0.35, 0.8, p.y))),
      );
      one.body.ride(
        'chest',
        ring(0.2, 0.07, { steps: 16, facets: 7 }).scale(1.2, 1, 1.1).at(0, 1, 0.02).paint('#ff5f4a'),
      );
      one.body.ride(
        'hips',
        drum(0.58, 0.36, { top: 0.555, round: 0.06, facets: 20 })
          .scale(1, 1, 0.88)
          .at(0, 0.3, 0.01)
          .paint('#ff8f6a')
          .fade('#e2557a'),
        sash('#c9305f', 0.65, 0.535, 0.475),
      );
      return one;
    },
  },
  /** All leg and briefcase, and late. */
  Clerk: {
    size: 1.24,
    make() {
      const one = person({
        outfit: { torso: '#4a5fae', legs: '#3b4a8c', feet: INK, girth: 0.78, waist: 0.5 },
        belt: INK,
        skin: SKINS[1],
        head: [0.72, 0.82],
        jaw: 0.86,
        face: { eyes: [0.145, -0.01], eyeSize: 0.8, mouthSize: 0.6, cheeks: null, brows: '#33263d' },
      });
      hair(
        one,
        '#4a3548',
        [limb([0.2, 0.36, 0.2], [-0.2, 0.3, 0.28], 0.09, 0.05, '#4a3548', { melt: 0.04 })],
        { wide: 0.74, high: 0.84 },
      );
      one.wear(
        drum(0.33, 0.3, { top: 0.3, round: 0.12, facets: 20 })
          .at(0, 0.3, -0.03)
          .paint('#3a3358')
          .fade('#2b2444'),
        brim(0.5, '#3a3358', 0).at(0, 0.28, -0.03),
        ring(0.335, 0.035, { steps: 20, facets: 5 }).at(0, 0.36, -0.03).paint('#ff6f61'),
      );
      one.body.ride(
        'chest',
        extrude(
          [
            [-0.13, 0.16],
            [0.13, 0.16],
            [0, -0.22],
          ],
          0.05,
          { bevel: 0.015 },
        )
          .turn(-14, 0, 0)
          .at(0, 0.87, 0.255)
          .paint('#fffaf2'),
        extrude(
          [
            [-0.045, 0.14],
            [0.045, 0.14],
            [0.06, -0.12],
            [0, -0.2],
            [-0.06, -0.12],
          ],
          0.05,
          { bevel: 0.012 },
        )
          .turn(-14, 0, 0)
          .at(0, 0.84, 0.29)
          .paint('#ff5f4a'),
      );
      one.body.ride(
        'handR',
        box(0.16, 0.32, 0.46, { round: 0.05 }).at(-0.64, 0.46, 0.08).paint('#c9783f').fade('#8a4a3a'),
        box(0.05, 0.06, 0.14, { round: 0.02 }).at(-0.64, 0.64, 0.08).paint('#ffd24a').gloss(0.6),
      );
      return one;
    },
  },
  /** Sun hat, sun dress, sunny. */
  Lady: {
    size: 1.04,
    make() {
      const one = person({
        outfit: { torso: '#ffc93f', arms: SKINS[2], legs: SKINS[2], feet: '#ff5f6d', girth: 0.82 },
        skin: SKINS[2],
        head: [0.86, 0.88],
        jaw: 0.94,
        face: { brows: '#4a2c35', eyes: [0.175, -0.02] },
      });
      hair(one, '#5a3040', [], { length: 0.36, wide: 0.92, high: 0.92, forehead: 0.86 });
      one.wear(
        drum(0.42, 0.26, { top: 0.3, round: 0.1, facets: 20 }).at(0, 0.28, -0.05).paint('#fff0cf'),
        brim(0.86, '#fff0cf', 0.1).turn(-6, 0, 0).at(0, 0.26, -0.05),
        ring(0.42, 0.05, { steps: 22, facets: 6 }).at(0, 0.35, -0.05).paint('#ff5f8d'),
      );
      one.body.ride('hips', skirt('#ffc93f', '#ff8f3a', 0.52, 0.56), sash('#ff5f8d', 0.66, 0.325));
      return one;
    },
  },
  /** Runs even when nobody chases her. */
  Runner: {
    size: 1,
    make() {
      const one = person({
        outfit: {
          torso: '#2fc4b0',
          arms: SKINS[0],
          legs: '#5a63c9',
          feet: '#ff5f8d',
          girth: 0.8,
          waist: 0.56,
        },
        belt: '#ffd24a',
        head: [0.86, 0.86],
        face: { brows: '#b0562a', eyes: [0.175, -0.02], smile: 'open', mouthSize: 0.7 },
      });
      const red = '#f07a3a';
      hair(one, red, [], { wide: 0.88, high: 0.88 });
      one.clay(
        bothSides(egg([0, 0.3, -0.5], [0.12, 0.12, 0.12], red))
          .slice(0, 1)
          .concat([
            limb([0, 0.32, -0.48], [0, 0.2, -0.82], 0.12, 0.17, red, { melt: 0.05 }),
            limb([0, 0.2, -0.82], [0, -0.16, -0.98], 0.17, 0.05, red, { melt: 0.05 }),
          ]),
        0.036,
      );
      one.wear(
        ring(0.445, 0.05, { steps: 24, facets: 6 })
          .scale(1, 1.5, 1)
          .turn(-12, 0, 0)
          .at(0, 0.17, -0.02)
          .paint('#fffaf2'),
      );
      return one;
    },
  },
  /** A cap, a rucksack, no plan. */
  Boy: {
    size: 0.72,
    make() {
      const one = person({
        outfit: { torso: '#ff6f61', arms: SKINS[1], legs: '#4f86c9', feet: '#fffaf2', waist: 0.55 },
        belt: '#ffe9a8',
        skin: SKINS[1],
        head: [1.08, 1.02],
        face: { smile: 'open', mouthSize: 0.85, eyeSize: 1.12, eyes: [0.2, -0.03] },
      });
      hair(one, '#6a4030', [], { wide: 1.06, high: 0.98 });
      one.clay(
        [
          egg([0, 0.2, -0.02], [0.56, 0.42, 0.54], '#3fa9f0'),
          cut(egg([0, -0.46, 0], [1, 0.62, 1], '#3fa9f0', { melt: 0.03 })),
        ],
        0.04,
      );
      one.wear(
        drum(0.4, 0.06, { round: 0.03, facets: 18 })
          .scale(1, 1, 0.9)
          .turn(-14, 0, 0)
          .at(0, 0.2, -0.48)
          .paint('#ff5f4a'),
        ball(0.06, 8).at(0, 0.63, -0.02).paint('#ff5f4a'),
      );
      one.body.ride(
        'chest',
        box(0.5, 0.52, 0.26, { round: 0.11 }).at(0, 0.76, -0.42).paint('#ffc93f').fade('#f0903a'),
        box(0.32, 0.2, 0.1, { round: 0.04 }).at(0, 0.66, -0.56).paint('#35b0a0'),
      );
      return one;
    },
  },
  /** Plaits like handlebars and the largest lolly in town. */
  Girl: {
    size: 0.66,
    make() {
      const one = person({
        outfit: { torso: '#ff7fa8', arms: '#ff7fa8', legs: '#fffaf2', feet: '#e8503f', girth: 0.9 },
        head: [1.1, 1.02],
        face: { eyeSize: 1.2, eyes: [0.21, -0.04], brows: '#e0a040' },
      });
      const gold = '#ffc94a';
      hair(one, gold, [], { wide: 1.08, high: 1 });
      one.clay(
        bothSides(
          egg([0.58, 0.22, -0.08], [0.13, 0.13, 0.13], '#ff5f8d', { bone: 'earL' }),
          limb([0.66, 0.26, -0.08], [0.9, 0.18, -0.08], 0.13, 0.18, gold, {
            bone: 'earL',
            melt: 0.03,
            blur: 0.01,
          }),
          limb([0.9, 0.18, -0.08], [1.02, -0.14, -0.06], 0.18, 0.07, gold, { bone: 'earL', melt: 0.06 }),
        ),
        0.04,
      );
      one.body.ride('hips', skirt('#ff7fa8', '#e0457f', 0.54, 0.46), sash('#fffaf2', 0.66, 0.35));
      one.body.ride(
        'handR',
        drum(0.025, 0.5, { facets: 6 }).at(-0.62, 0.7, 0.16).paint('#fffaf2'),
        drum(0.22, 0.09, { round: 0.04, facets: 18 })
          .turn(90, 0, 0)
          .at(-0.62, 1.32, 0.12)
          .paint(
            (p, _n, c) =>
              void c.set(
                Math.sin(Math.atan2(p.y - 1.32, p.x + 0.62) * 3 + Math.hypot(p.y - 1.32, p.x + 0.62) * 22) > 0
                  ? '#ff4f74'
                  : '#fffaf2',
              ),
          )
          .gloss(0.5),
      );
      return one;
    },
  },
  /** Builds what the deer knocks over. */
  Builder: {
    size: 1.14,
    make() {
      const one = person({
        outfit: {
          torso: '#ff8a2a',
          arms: '#5a86d0',
          hands: SKINS[3],
          legs: '#4a5a9c',
          feet: '#c9783f',
          girth: 1.14,
          waist: 0.5,
        },
        belt: '#8a4f34',
        skin: SKINS[3],
        head: [0.88, 0.84],
        jaw: 1.12,
        face: { brows: '#33263d', eyes: [0.17, 0.02], eyeSize: 0.85, mouth: [0, -0.2] },
      });
      // Beard, from ear to ear.
      one.clay(
        [
          egg([0, -0.2, 0.06], [0.48, 0.26, 0.42], '#4a2c35'),
          cut(egg([0, 0.04, 0.5], [0.34, 0.26, 0.4], '#4a2c35', { melt: 0.05 })),
          cut(egg([0, 0.35, 0], [0.9, 0.4, 0.9], '#4a2c35', { melt: 0.05 })),
        ],
        0.036,
      );
      one.clay(
        [
          egg([0, 0.16, -0.02], [0.5, 0.42, 0.5], '#ffd23a'),
          cut(egg([0, -0.5, 0], [1, 0.66, 1], '#ffd23a', { melt: 0.03 })),
        ],
        0.04,
      );
      one.body.ride(
        'chest',
        ring(1, 0.1, { steps: 20, facets: 5 })
          .scale(0.425, 0.5, 0.375)
          .at(0, 0.69, 0.01)
          .paint('#fff27a')
          .glow(0.2),
        ...[-1, 1].map((s) =>
          pipe(
            [
              [s * 0.2, 0.7, 0.36],
              [s * 0.22, 0.9, 0.31],
              [s * 0.22, 1.06, 0.1],
              [s * 0.21, 1.0, -0.18],
              [s * 0.2, 0.72, -0.35],
            ],
            0.042,
            { facets: 5, steps: 8 },
          )
            .paint('#fff27a')
            .glow(0.2),
        ),
      );
      one.wear(
        ring(0.5, 0.065, { sweep: 180, steps: 14, facets: 6 })
          .turn(90, 90, 0)
          .scale(1, 0.86, 1)
          .at(0, 0.16, -0.02)
          .paint('#ffb52e'),
      );
      one.wear(brim(0.6, '#ffc21f', 0.0).scale(1, 1, 1.06).turn(-4, 0, 0).at(0, 0.13, 0.02));
      return one;
    },
  },
  /** Louder than his trousers. */
  Rocker: {
    size: 1.1,
    make() {
      const one = person({
        outfit: {
          torso: '#4a3a6a',
          hands: SKINS[0],
          legs: '#e0457f',
          feet: '#4a3a6a',
          girth: 0.9,
          waist: 0.56,
        },
        head: [0.82, 0.88],
        jaw: 0.98,
        face: { brows: '#33263d', cheeks: null, eyes: [0.16, -0.02] },
      });
      const green = '#5fd65a';
      one.clay(
        [0, 1, 2, 3, 4].map((i) => {
          const angle = -0.75 + i * 0.55;
          const [s, c] = [Math.sin(angle), Math.cos(angle)];
          return limb([0, c * 0.34 + 0.02, -s * 0.36], [0, c * 0.84 + 0.05, -s * 0.8], 0.15, 0.04, green, {
            melt: 0.05,
          });
        }),
        0.036,
        (p, _n, c) => void c.lerp(LIME, soft(0.45, 0.85, Math.hypot(p.y, p.z))),
      );
      one.wear(
        ...[-1, 1].map((s) =>
          one
            .skin()
            .stick(box(0.25, 0.17, 0.09, { round: 0.04 }), [s * 0.155, -0.01], { lift: 0.05 })
            .paint(INK)
            .gloss(1),
        ),
        box(0.14, 0.05, 0.05, { round: 0.02 }).at(0, 0.02, 0.45).paint(INK),
      );
      one.body.ride(
        'chest',
        extrude(
          [
            [-0.16, 0.16],
            [0.16, 0.16],
            [0, -0.2],
          ],
          0.05,
          { bevel: 0.015 },
        )
          .turn(-10, 0, 0)
          .at(0, 0.84, 0.27)
          .paint('#fffaf2'),
      );
      one.body.ride(
        'hips',
        ring(0.34, 0.05, { steps: 18, facets: 5 })
          .scale(1, 1, 0.9)
          .at(0, 0.56, 0)
          .paint('#ffd24a')
          .gloss(0.7),
      );
      return one;
    },
  },
  /** Straw hat, dungarees, opinions about deer. */
  Farmer: {
    size: 1.06,
    make() {
      const one = person({
        outfit: {
          torso: '#ff6f61',
          hands: SKINS[0],
          legs: '#3f8f7a',
          feet: '#7a4a3a',
          girth: 1.06,
          waist: 0.66,
        },
        head: [0.92, 0.86],
        jaw: 1.1,
        face: { brows: '#fffaf2', eyes: [0.17, 0], eyeSize: 0.82, mouth: null },
      });
      hair(one, '#fffaf2', [], { wide: 0.93, high: 0.86 });
      one.wear(
        ...moustache(one, -0.2, 1.45, '#fffaf2', -12),
        drum(0.42, 0.3, { top: 0.28, round: 0.1, facets: 18 })
          .at(0, 0.24, -0.04)
          .paint('#ffd98a')
          .fade('#f0a84a'),
        brim(0.74, '#ffd27a', -0.05).turn(-6, 0, 0).at(0, 0.22, -0.04),
        ring(0.42, 0.045, { steps: 20, facets: 5 }).at(0, 0.31, -0.04).paint('#3fae6c'),
      );
      one.body.ride('chest', ...bib('#3f8f7a'));
      return one;
    },
  },
};

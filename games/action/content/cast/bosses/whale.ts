/*
 * Builds a floating whale and returns it as a sculpture. A skeleton from floater comes first, then
 * the soft body with its painted belly, then the face, cap and spout as separate pieces. There is
 * no head bone, so the face hangs on the hips and borrows a plain ball as the surface to place
 * things on. Mind the two coordinate systems: ride takes model positions, while wear works from
 * the centre given to Head.
 */
import { Color } from 'three';
import {
  type Body,
  ball,
  bothSides,
  drum,
  egg,
  INK,
  limb,
  mirrored,
  pipe,
  type Skeleton,
  Skin,
  soft,
} from '#content/model';
import type { Sculpture } from '../figures';
import { Head } from '../Head';
import { GOLD } from '../police';
import { floater } from './floater';

const BLUE = '#3f9fe0';

/** 鲲: an airship that believes it is a fish. Drops what it has swallowed. */
export function whale(): Sculpture {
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
  shapeBody(one.body);
  putFace(one);
  putSpout(one.body);
  return one;
}

function shapeBody(body: Body): void {
  const [belly, groove, deep] = ['#fff6ea', '#f0c8cc', '#2b62c0'].map((c) => new Color(c));
  // The three body limbs run end to end from z 0.5 to -2.6, and their bones change from hips
  // through tail to tail2, so the rear can swing in stages.
  body.bend(
    [
      limb([0, 1.28, 0.5], [0, 1.3, -0.5], 1.1, 0.98, BLUE, { bone: 'hips' }),
      limb([0, 1.3, -0.7], [0, 1.42, -1.8], 0.86, 0.36, BLUE, { bone: 'tail', to: 'tail2', melt: 0.3 }),
      limb([0, 1.42, -1.8], [0, 1.5, -2.6], 0.36, 0.17, BLUE, { bone: 'tail2', melt: 0.1 }),
      ...bothSides(
        limb([0.9, 0.92, 0.5], [1.7, 0.56, 0.06], 0.24, 0.16, BLUE, { bone: 'finL', melt: 0.14 }),
        egg([0.46, 1.56, -2.86], [0.56, 0.11, 0.26], BLUE, { bone: 'flukeL', turn: [0, 28, 8], melt: 0.12 }),
      ),
    ],
    0.08,
    {
      softness: 0.2,
      brush: (p, n, c) => {
        // The darker back is blended in first; the belly step below copies its colour outright and
        // so wins where both apply.
        c.lerp(deep, soft(1.5, 2.5, p.y) * 0.6);
        // The belly's upper edge sinks behind z 0, from 1.02 to 0.92 at z -1.
        const line = 1.02 - Math.max(0, -p.z) * 0.1;
        // Grooves repeat every 0.2 in x. Adding 9.05 keeps the remainder positive for the x range
        // allowed here, since % keeps the sign in JavaScript. At x 0.05 the product is 45.5 and
        // the distance 0, a groove; at x 0 it is 0.25, plain belly. The 0.07 leaves an ungrooved
        // rim under the edge.
        if (p.y < line && p.z > -1.7 && Math.abs(p.x) < 1.2 && (n.y < 0.4 || p.z > 0))
          c.copy(Math.abs((((p.x + 9.05) * 5) % 1) - 0.5) < 0.13 && p.y < line - 0.07 ? groove : belly);
      },
    },
  );
}

function putFace(one: Sculpture): void {
  const head = new Head(one, [0, 1.3, 0.5], 'hips');
  // The skin has no head of its own: a ball of the same size lends it a front.
  const front = ball(1.1, 40);
  // The ball is centred on the origin, so whatever is stuck to this skin must still be moved to
  // the whale's front.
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
  // Riding pieces need the full move to y 1.28 and z 0.5. The cheeks and mouth below shift by only
  // -0.02, because the head centre already supplies 1.3 and 0.5.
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
}

function putSpout(body: Body): void {
  body.ride(
    'spout',
    ...Array.from({ length: 6 }, (_, i) => {
      // Six steps of 1.05 radians make 6.3, just about a full circle. The drops below use the same
      // angle at radius 0.54, slightly past the jets' ends at 0.52, so the step must be changed in
      // both places.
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
}

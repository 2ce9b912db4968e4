/*
 * Builds the sculpture of a floating elephant and returns it with its skeleton. The skeleton goes
 * through floater first, because the helpers below add their shapes to the body that call creates.
 * Soft masses go in through bend and Head.clay, while separate hard pieces such as the tusks, cap
 * and blades go in through wear and ride. Body helpers write coordinates in model space, but
 * putHead writes them relative to the head centre. Bone names tie the two halves together, so a
 * renamed bone must be renamed in the shapes too.
 */
import { Color } from 'three';
import {
  type Body,
  ball,
  bothSides,
  box,
  drum,
  egg,
  lathe,
  limb,
  mirrored,
  ring,
  type Skeleton,
  soft,
} from '#content/model';
import type { Sculpture } from '../figures';
import { Head } from '../Head';
import { floater } from './floater';

const GREY = '#9fb2e6';
const PINK = '#ffb3c4';

/** 象: three tonnes under a very small propeller, and very calm about it. */
export function elephant(): Sculpture {
  const left: Skeleton = {
    earL: { at: [0.46, 1.72, 0.46], in: 'head' },
    foreL: { at: [0.36, 0.86, 0.3], in: 'hips' },
    hindL: { at: [0.36, 0.86, -0.5], in: 'hips' },
  };
  // Bone positions are model coordinates, not offsets from the parent: trunk2 sits at y 1.14
  // although its parent trunk1 is at 1.44. The second argument names the bone stored as squash.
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
  shapeBody(one.body);
  putHead(one);
  putPropeller(one.body);
  one.body.bend(
    [
      limb([0, 1.36, -0.92], [0, 1.06, -1.16], 0.06, 0.05, GREY, { bone: 'tail' }),
      egg([0, 1.02, -1.18], [0.08, 0.11, 0.08], '#6a72b8', { bone: 'tail', melt: 0.03 }),
    ],
    0.045,
  );
  return one;
}

function shapeBody(body: Body): void {
  const pale = new Color('#d6dcff');
  body.bend(
    [
      limb([0, 1.2, -0.36], [0, 1.24, 0.22], 0.66, 0.62, GREY, { bone: 'hips' }),
      ...bothSides(
        ...(['fore', 'hind'] as const).flatMap((end) => {
          // These depths repeat the z of foreL and hindL in the skeleton, so each leg starts
          // exactly at its bone. Move both together.
          const z = end === 'fore' ? 0.3 : -0.5;
          return [
            limb([0.36, 0.86, z], [0.4, 0.36, z + 0.06], 0.26, 0.23, GREY, { bone: `${end}L`, melt: 0.1 }),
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
}

function putHead(one: Sculpture): void {
  // Shapes given to this head are offsets from this centre. The trunk's [0, -0.82, 0.8] lands at
  // [0, 0.84, 1.46], which is the trunk3 bone, so moving the centre alone pulls the trunk off its
  // joints.
  const head = new Head(one, [0, 1.66, 0.66]);
  head.clay(
    [
      egg([0, 0.08, 0], [0.58, 0.54, 0.5], GREY),
      egg([0, -0.14, 0.08], [0.6, 0.36, 0.46], GREY, { melt: 0.2 }),
      limb([0, -0.18, 0.4], [0, -0.5, 0.7], 0.25, 0.19, GREY, { bone: 'trunk1', melt: 0.14 }),
      limb([0, -0.5, 0.7], [0, -0.82, 0.8], 0.19, 0.155, GREY, { bone: 'trunk2', melt: 0.04 }),
      limb([0, -0.82, 0.8], [0, -0.98, 1.02], 0.155, 0.14, GREY, { bone: 'trunk3', melt: 0.04 }),
      egg([0, -0.97, 1.1], [0.17, 0.16, 0.08], PINK, { bone: 'trunk3', melt: 0.03 }),
    ],
    { skull: true, grain: 0.05 },
  );
  head.clay(
    bothSides(
      egg([0.92, 0.06, -0.16], [0.46, 0.52, 0.1], GREY, { bone: 'earL', turn: [0, 24, 0] }),
      egg([0.92, 0.04, -0.08], [0.34, 0.4, 0.07], PINK, {
        bone: 'earL',
        turn: [0, 24, 0],
        melt: 0.02,
        blur: 0.02,
      }),
    ),
    { grain: 0.045 },
  );
  head.face({ eyes: [0.27, 0.08], eyeSize: 1.15, mouth: null, cheeks: [0.42, -0.12] });
  // The cap's paint runs after at, so adding 0.06 to z brings the angle back to the cap's own
  // axis. The angle is scaled to 0..6 and taken modulo 3, giving six wedges with equal colours
  // opposite each other. Straight ahead gives 3, hence index 0, and the far end, 6, also wraps to
  // 0 and stays inside the list.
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
}

function putPropeller(body: Body): void {
  // These are model coordinates again: z 0.6 is the head centre 0.66 less the cap's 0.06, which
  // keeps the mast on the cap's axis. The blades pitch 18 degrees in opposite directions.
  body.ride(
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
}

/*
 * Builds a hovering fly from a small hand-placed skeleton and returns the finished sculpture.
 * Body, tail and legs are bent as one soft mass, then eyes, feelers, mouth and wings are ridden on
 * named bones as separate pieces. All positions are in model space, and paired parts come from a
 * sign s that is 1 on the left and -1 on the right.
 */
import { Color } from 'three';
import { ball, bothSides, drum, egg, INK, limb, mirrored, pipe, type Skeleton } from '#content/model';
import type { Sculpture } from '../figures';
import { floater } from './floater';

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
  // The brush darkens bands behind z -0.2 wherever the sine exceeds 0.1, with one band about every
  // 0.26. At z -0.45 the sine is about 0.98 and the point turns dark; at -0.3 it is about -0.79
  // and the point keeps its colour.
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
  // Each layer's centre lies further forward, at z 0.26, 0.45 and 0.515, so the white shows on the
  // red and the pupil on the white. The centres also move inwards, from 0.25 to 0.2, which draws
  // the gaze together.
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
  // The side letter has to complete a bone name, wingL or wingR, the latter coming from mirrored.
  // Multiplying the turns by s as well as the x keeps the wings mirror images.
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

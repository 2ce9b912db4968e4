import { Color } from 'three';
import { type Biped, box, extrude, INK, limb, ring, soft } from '#content/model';
import { person, SKINS } from './person';

const LIME = new Color('#f4ff7a');

/** Louder than his trousers. */
export function rocker(): Biped {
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
    ring(0.34, 0.05, { steps: 18, facets: 5 }).scale(1, 1, 0.9).at(0, 0.56, 0).paint('#ffd24a').gloss(0.7),
  );
  return one;
}

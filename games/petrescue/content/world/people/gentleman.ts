import { type Biped, ball, bothSides, drum, limb, ring } from '#content/model';
import { bowTie, hair, person } from './person';

/** Top hat, bow tie, and a moustache that took years. */
export function gentleman(): Biped {
  const plum = '#7a56b8';
  const one = person(
    {
      torso: plum,
      legs: '#54407f',
      feet: '#33263d',
      waist: 0.58,
      brush: (p, n, c) =>
        void (n.z > 0.35 && p.y > 0.6 && Math.abs(p.x) < 0.1 + (p.y - 0.6) * 0.28 && c.set('#fff6e6')),
    },
    { brows: '#4a3a3f' },
  );
  const dark = '#4a3a4f';
  hair(one, dark);
  one.clay(
    bothSides(
      limb([0.01, -0.165, 0.48], [0.14, -0.185, 0.455], 0.045, 0.045, dark, { melt: 0.03 }),
      limb([0.14, -0.185, 0.455], [0.25, -0.11, 0.42], 0.045, 0.015, dark, { melt: 0.03 }),
    ),
    0.018,
  );
  one.wear(
    drum(0.6, 0.06, { round: 0.028, facets: 30 }).turn(-5, 0, -6).at(0, 0.32, -0.04).paint('#54407f'),
    drum(0.36, 0.52, { top: 0.41, round: 0.05, facets: 28 })
      .turn(-5, 0, -6)
      .at(0, 0.33, -0.04)
      .paint('#6a4fa3')
      .fade('#54407f'),
    drum(0.375, 0.1, { round: 0.02, facets: 28 }).turn(-5, 0, -6).at(0, 0.37, -0.04).paint('#ffc93f'),
    ring(0.115, 0.016, { steps: 24, facets: 6 })
      .turn(90, 8, 0)
      .at(0.19, -0.03, 0.47)
      .paint('#ffd24a')
      .gloss(0.7),
  );
  one.body.ride('chest', ...bowTie('#ffc93f', '#f0a01e'));
  one.body.ride(
    'hips',
    ...[0.62, 0.74].map((y) => ball(0.028, 8).at(0, y, 0.345).paint('#ffd24a').gloss(0.6)),
  );
  return one;
}

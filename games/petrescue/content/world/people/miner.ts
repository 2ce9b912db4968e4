import { type Biped, ball, bib, bothSides, drum, limb, pipe, ring } from '#content/model';
import { hair, person } from './person';

/** Helmet with a lamp that shines, dungarees, a pickaxe on the back. */
export function miner(): Biped {
  const one = person(
    { torso: '#7fb4c9', hands: '#8a5a4a', legs: '#e8743a', feet: '#5a4352', waist: 0.74, girth: 1.05 },
    { brows: '#5a3548' },
  );
  const dark = '#5a3548';
  hair(one, dark);
  one.clay(bothSides(limb([0.02, -0.17, 0.47], [0.17, -0.2, 0.43], 0.05, 0.025, dark, { melt: 0.03 })), 0.02);
  const yellow = '#ffc928';
  one.wear(
    ball([0.56, 0.46, 0.56], 24).at(0, 0.17, -0.04).paint(yellow).gloss(0.25),
    drum(0.62, 0.07, { round: 0.03, facets: 28 })
      .scale(1, 1, 1.04)
      .turn(-6, 0, 0)
      .at(0, 0.14, 0)
      .paint('#f0a81e')
      .gloss(0.25),
    ring(0.55, 0.05, { sweep: 180, steps: 20 })
      .turn(90, 90, 0)
      .scale(1, 0.86, 1)
      .at(0, 0.17, -0.04)
      .paint('#f0a81e'),
    drum(0.13, 0.12, { round: 0.04, facets: 16 }).turn(80, 0, 0).at(0, 0.36, 0.44).paint('#5a5f78'),
    drum(0.095, 0.05, { round: 0.02, facets: 16 }).turn(80, 0, 0).at(0, 0.345, 0.55).paint('#fff6c8').glow(),
  );
  one.body.ride('chest', ...bib('#e8743a'));
  one.body.ride(
    'chest',
    pipe(
      [
        [-0.36, 0.42, -0.4],
        [0.34, 1.2, -0.4],
      ],
      0.035,
    ).paint('#b9734a'),
    pipe(
      [
        [0.02, 1.3, -0.42],
        [0.3, 1.2, -0.42],
        [0.5, 0.92, -0.42],
      ],
      0.05,
    )
      .paint('#aab4c8')
      .gloss(0.5),
  );
  one.body.ride('hips', ring(0.375, 0.03).scale(1.05, 1, 0.92).at(0, 0.56, 0).paint('#5a4352'));
  return one;
}

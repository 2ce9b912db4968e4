import { type Biped, ball, box, drum, limb, ring } from '#content/model';
import { hair, person } from './person';

/** The explorer: yellow shirt, red scarf, far too large a backpack. */
export function boy(): Biped {
  const one = person({ torso: '#ffcb45', legs: '#2f9fb0', feet: '#7a4a38', waist: 0.66 });
  const brown = '#6a4030';
  hair(one, brown, [
    limb([0.05, 0.5, 0.05], [0.2, 0.66, 0.12], 0.1, 0.04, brown, { melt: 0.08 }),
    limb([-0.08, 0.52, 0], [-0.02, 0.7, 0.05], 0.1, 0.04, brown, { melt: 0.08 }),
  ]);
  one.body.ride(
    'chest',
    ring(0.24, 0.075).scale(1.08, 1, 1).at(0, 1, 0).paint('#ff5f6d'),
    box(0.52, 0.6, 0.3, { round: 0.12, steps: 3 }).at(0, 0.76, -0.38).paint('#8a5a9e').fade('#6a3f86'),
    box(0.54, 0.2, 0.33, { round: 0.09 }).at(0, 0.97, -0.38).paint('#a877c0'),
    drum(0.13, 0.62, { round: 0.06, facets: 14 }).turn(0, 0, 90).at(0.31, 1.14, -0.38).paint('#7fd6c0'),
    ball(0.04, 8).at(0, 0.9, -0.54).paint('#ffd24a').gloss(0.7),
  );
  return one;
}

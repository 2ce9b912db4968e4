import { type Biped, box, drum, extrude, ring, star } from '#content/model';
import { hair, person } from './person';

/** The police officer: a cap too large, a star to be proud of. */
export function officer(): Biped {
  const blue = '#3f66c4';
  const one = person({ torso: blue, legs: '#2d4590', feet: '#33263d', waist: 0.6 }, { brows: '#4a3a3f' });
  hair(one, '#4a3a3f');
  const gold = '#ffd24a';
  one.wear(
    drum(0.47, 0.24, { top: 0.6, round: 0.06, facets: 30 })
      .turn(-8, 0, 0)
      .at(0, 0.33, -0.04)
      .paint(blue)
      .fade('#2d4590'),
    drum(0.485, 0.12, { round: 0.03, facets: 30 }).turn(-8, 0, 0).at(0, 0.23, -0.03).paint('#22336e'),
    drum(0.42, 0.05, { top: 0.38, round: 0.02, facets: 28 })
      .scale(1, 1, 0.9)
      .turn(12, 0, 0)
      .at(0, 0.24, 0.22)
      .paint('#2a2748')
      .gloss(0.5),
    extrude(star(0.12), 0.06).turn(-14, 0, 0).at(0, 0.44, 0.53).paint(gold).gloss(0.6),
  );
  one.body.ride(
    'chest',
    extrude(star(0.085), 0.05).turn(-12, 22, 0).at(0.14, 0.86, 0.27).paint(gold).gloss(0.6),
    box(0.1, 0.26, 0.05, { round: 0.02 }).turn(-14, 0, 0).at(0, 0.84, 0.295).paint('#ff5f6d'),
    ring(0.18, 0.05).scale(1.1, 1, 1).at(0, 1, 0).paint('#fff6e6'),
  );
  one.body.ride(
    'hips',
    ring(0.37, 0.045).scale(1, 1, 0.88).at(0, 0.58, 0.005).paint('#33263d'),
    box(0.14, 0.12, 0.06, { round: 0.02 }).at(0, 0.58, 0.345).paint(gold).gloss(0.6),
  );
  return one;
}

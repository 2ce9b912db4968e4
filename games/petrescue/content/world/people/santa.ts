import { type Biped, ball, box, clay, cut, drum, egg, limb, ring } from '#content/model';
import { person } from './person';

const RED = '#f0453f';
const FUR = '#fffaf2';

/** Off duty, but still in uniform. The sack is empty. */
export function santa(): Biped {
  const one = person(
    { torso: RED, hands: '#4fae6c', legs: RED, feet: '#4a3440', girth: 1.12 },
    { brows: '#fffaf2' },
  );
  // The beard hangs from ear to ear and leaves room for the smile.
  one.clay(
    [
      egg([0, -0.27, 0.12], [0.45, 0.32, 0.4], FUR),
      egg([0, -0.46, 0.3], [0.22, 0.24, 0.16], FUR, { melt: 0.12 }),
      cut(egg([0, 0.03, 0.5], [0.36, 0.26, 0.4], FUR, { melt: 0.06 })),
      cut(egg([0, 0.35, 0], [0.9, 0.4, 0.9], FUR, { melt: 0.08 })),
      limb([0.02, -0.16, 0.49], [0.15, -0.19, 0.46], 0.05, 0.03, FUR, { melt: 0.02 }),
      limb([-0.02, -0.16, 0.49], [-0.15, -0.19, 0.46], 0.05, 0.03, FUR, { melt: 0.02 }),
    ],
    0.026,
  );
  one.clay(
    [
      egg([0, 0.2, -0.04], [0.5, 0.4, 0.48], RED),
      limb([0, 0.45, -0.05], [0.2, 0.72, -0.12], 0.26, 0.15, RED, { melt: 0.1 }),
      limb([0.2, 0.72, -0.12], [0.48, 0.66, -0.1], 0.15, 0.08, RED, { melt: 0.05 }),
      cut(egg([0, -0.42, 0.1], [1, 0.62, 1], RED, { melt: 0.05 })),
    ],
    0.03,
  );
  one.wear(
    ring(0.48, 0.1, { steps: 30 }).scale(1.02, 1, 0.98).turn(-6, 0, 0).at(0, 0.22, -0.03).paint(FUR),
    ball(0.13, 14).at(0.56, 0.6, -0.1).paint(FUR),
  );
  one.body.ride(
    'hips',
    ring(0.4, 0.05).scale(1.02, 1, 0.9).at(0, 0.62, 0).paint('#4a3440'),
    box(0.18, 0.15, 0.06, { round: 0.02 }).at(0, 0.62, 0.385).paint('#ffd24a').gloss(0.6),
    ring(0.36, 0.07).scale(1.08, 1, 0.95).at(0, 0.38, 0).paint(FUR),
  );
  one.body.ride(
    'chest',
    clay(
      [
        egg([0, 0.72, -0.55], [0.36, 0.4, 0.3], '#b98a5a'),
        limb([0, 1.05, -0.5], [0, 1.2, -0.48], 0.1, 0.15, '#b98a5a'),
      ],
      0.05,
    ).fade('#8a5a4a'),
    drum(0.12, 0.06, { round: 0.02, facets: 14 }).at(0, 1.05, -0.5).paint('#ffd24a'),
  );
  return one;
}

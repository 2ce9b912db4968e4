import { type Biped, drum, egg, pipe, ring, skirt } from '#content/model';
import { glasses } from './garments';
import { hair, person } from './person';

/** Smaller than her bun. */
export function granny(): Biped {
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
}

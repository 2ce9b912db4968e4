import { type Biped, box, drum, extrude, INK, limb, ring } from '#content/model';
import { brim } from './garments';
import { hair, person, SKINS } from './person';

/** All leg and briefcase, and late. */
export function clerk(): Biped {
  const one = person({
    outfit: { torso: '#4a5fae', legs: '#3b4a8c', feet: INK, girth: 0.78, waist: 0.5 },
    belt: INK,
    skin: SKINS[1],
    head: [0.72, 0.82],
    jaw: 0.86,
    face: { eyes: [0.145, -0.01], eyeSize: 0.8, mouthSize: 0.6, cheeks: null, brows: '#33263d' },
  });
  hair(one, '#4a3548', [limb([0.2, 0.36, 0.2], [-0.2, 0.3, 0.28], 0.09, 0.05, '#4a3548', { melt: 0.04 })], {
    wide: 0.74,
    high: 0.84,
  });
  one.wear(
    drum(0.33, 0.3, { top: 0.3, round: 0.12, facets: 20 }).at(0, 0.3, -0.03).paint('#3a3358').fade('#2b2444'),
    brim(0.5, '#3a3358', 0).at(0, 0.28, -0.03),
    ring(0.335, 0.035, { steps: 20, facets: 5 }).at(0, 0.36, -0.03).paint('#ff6f61'),
  );
  one.body.ride(
    'chest',
    extrude(
      [
        [-0.13, 0.16],
        [0.13, 0.16],
        [0, -0.22],
      ],
      0.05,
      { bevel: 0.015 },
    )
      .turn(-14, 0, 0)
      .at(0, 0.87, 0.255)
      .paint('#fffaf2'),
    extrude(
      [
        [-0.045, 0.14],
        [0.045, 0.14],
        [0.06, -0.12],
        [0, -0.2],
        [-0.06, -0.12],
      ],
      0.05,
      { bevel: 0.012 },
    )
      .turn(-14, 0, 0)
      .at(0, 0.84, 0.29)
      .paint('#ff5f4a'),
  );
  one.body.ride(
    'handR',
    box(0.16, 0.32, 0.46, { round: 0.05 }).at(-0.64, 0.46, 0.08).paint('#c9783f').fade('#8a4a3a'),
    box(0.05, 0.06, 0.14, { round: 0.02 }).at(-0.64, 0.64, 0.08).paint('#ffd24a').gloss(0.6),
  );
  return one;
}

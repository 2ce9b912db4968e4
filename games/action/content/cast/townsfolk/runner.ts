import { type Biped, bothSides, egg, limb, ring } from '#content/model';
import { hair, person, SKINS } from './person';

/** Runs even when nobody chases her. */
export function runner(): Biped {
  const one = person({
    outfit: {
      torso: '#2fc4b0',
      arms: SKINS[0],
      legs: '#5a63c9',
      feet: '#ff5f8d',
      girth: 0.8,
      waist: 0.56,
    },
    belt: '#ffd24a',
    head: [0.86, 0.86],
    face: { brows: '#b0562a', eyes: [0.175, -0.02], smile: 'open', mouthSize: 0.7 },
  });
  const red = '#f07a3a';
  hair(one, red, [], { wide: 0.88, high: 0.88 });
  one.clay(
    bothSides(egg([0, 0.3, -0.5], [0.12, 0.12, 0.12], red))
      .slice(0, 1)
      .concat([
        limb([0, 0.32, -0.48], [0, 0.2, -0.82], 0.12, 0.17, red, { melt: 0.05 }),
        limb([0, 0.2, -0.82], [0, -0.16, -0.98], 0.17, 0.05, red, { melt: 0.05 }),
      ]),
    0.036,
  );
  one.wear(
    ring(0.445, 0.05, { steps: 24, facets: 6 })
      .scale(1, 1.5, 1)
      .turn(-12, 0, 0)
      .at(0, 0.17, -0.02)
      .paint('#fffaf2'),
  );
  return one;
}

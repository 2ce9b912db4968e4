import { type Biped, ball, box, cut, drum, egg } from '#content/model';
import { hair, person, SKINS } from './person';

/** A cap, a rucksack, no plan. */
export function boy(): Biped {
  const one = person({
    outfit: { torso: '#ff6f61', arms: SKINS[1], legs: '#4f86c9', feet: '#fffaf2', waist: 0.55 },
    belt: '#ffe9a8',
    skin: SKINS[1],
    head: [1.08, 1.02],
    face: { smile: 'open', mouthSize: 0.85, eyeSize: 1.12, eyes: [0.2, -0.03] },
  });
  hair(one, '#6a4030', [], { wide: 1.06, high: 0.98 });
  one.clay(
    [
      egg([0, 0.2, -0.02], [0.56, 0.42, 0.54], '#3fa9f0'),
      cut(egg([0, -0.46, 0], [1, 0.62, 1], '#3fa9f0', { melt: 0.03 })),
    ],
    0.04,
  );
  one.wear(
    drum(0.4, 0.06, { round: 0.03, facets: 18 })
      .scale(1, 1, 0.9)
      .turn(-14, 0, 0)
      .at(0, 0.2, -0.48)
      .paint('#ff5f4a'),
    ball(0.06, 8).at(0, 0.63, -0.02).paint('#ff5f4a'),
  );
  one.body.ride(
    'chest',
    box(0.5, 0.52, 0.26, { round: 0.11 }).at(0, 0.76, -0.42).paint('#ffc93f').fade('#f0903a'),
    box(0.32, 0.2, 0.1, { round: 0.04 }).at(0, 0.66, -0.56).paint('#35b0a0'),
  );
  return one;
}

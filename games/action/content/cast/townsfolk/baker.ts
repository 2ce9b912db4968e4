import { Color } from 'three';
import { type Biped, drum, egg, limb, ring, soft } from '#content/model';
import { moustache, sash } from './garments';
import { hair, person } from './person';

const SHADOW = new Color('#d9b6d6');

/** As round as his bread, with a hat like a soufflé. */
export function baker(): Biped {
  const one = person({
    outfit: { torso: '#fffaf2', legs: '#6f8fd8', feet: '#5a4352', girth: 1.34, waist: 0.44 },
    head: [0.94, 0.86],
    jaw: 1.14,
    face: { mouth: null, brows: '#8a4a2a', eyeSize: 0.82, eyes: [0.16, 0.02] },
  });
  hair(one, '#a8582c', [], { wide: 0.94, high: 0.82 });
  one.wear(...moustache(one, -0.17, 1.25, '#a8582c', 26));
  one.clay(
    [
      limb([0, 0.3, -0.04], [0, 0.6, -0.04], 0.34, 0.36, '#fffdf8'),
      ...[0, 1, 2, 3, 4, 5].map((i) =>
        egg(
          [Math.cos(i * 1.047) * 0.3, 0.78, Math.sin(i * 1.047) * 0.3 - 0.04],
          [0.24, 0.2, 0.24],
          '#fffdf8',
          { melt: 0.06 },
        ),
      ),
      egg([0, 0.88, -0.04], [0.3, 0.18, 0.3], '#fffdf8', { melt: 0.06 }),
    ],
    0.045,
    (p, _n, c) => void c.lerp(SHADOW, 0.35 * (1 - soft(0.35, 0.8, p.y))),
  );
  one.body.ride(
    'chest',
    ring(0.2, 0.07, { steps: 16, facets: 7 }).scale(1.2, 1, 1.1).at(0, 1, 0.02).paint('#ff5f4a'),
  );
  one.body.ride(
    'hips',
    drum(0.58, 0.36, { top: 0.555, round: 0.06, facets: 20 })
      .scale(1, 1, 0.88)
      .at(0, 0.3, 0.01)
      .paint('#ff8f6a')
      .fade('#e2557a'),
    sash('#c9305f', 0.65, 0.535, 0.475),
  );
  return one;
}

import { type Biped, bothSides, drum, egg, limb, skirt } from '#content/model';
import { sash } from './garments';
import { hair, person } from './person';

/** Plaits like handlebars and the largest lolly in town. */
export function girl(): Biped {
  const one = person({
    outfit: { torso: '#ff7fa8', arms: '#ff7fa8', legs: '#fffaf2', feet: '#e8503f', girth: 0.9 },
    head: [1.1, 1.02],
    face: { eyeSize: 1.2, eyes: [0.21, -0.04], brows: '#e0a040' },
  });
  const gold = '#ffc94a';
  hair(one, gold, [], { wide: 1.08, high: 1 });
  one.clay(
    bothSides(
      egg([0.58, 0.22, -0.08], [0.13, 0.13, 0.13], '#ff5f8d', { bone: 'earL' }),
      limb([0.66, 0.26, -0.08], [0.9, 0.18, -0.08], 0.13, 0.18, gold, {
        bone: 'earL',
        melt: 0.03,
        blur: 0.01,
      }),
      limb([0.9, 0.18, -0.08], [1.02, -0.14, -0.06], 0.18, 0.07, gold, { bone: 'earL', melt: 0.06 }),
    ),
    0.04,
  );
  one.body.ride('hips', skirt('#ff7fa8', '#e0457f', 0.54, 0.46), sash('#fffaf2', 0.66, 0.35));
  one.body.ride(
    'handR',
    drum(0.025, 0.5, { facets: 6 }).at(-0.62, 0.7, 0.16).paint('#fffaf2'),
    drum(0.22, 0.09, { round: 0.04, facets: 18 })
      .turn(90, 0, 0)
      .at(-0.62, 1.32, 0.12)
      .paint(
        (p, _n, c) =>
          void c.set(
            Math.sin(Math.atan2(p.y - 1.32, p.x + 0.62) * 3 + Math.hypot(p.y - 1.32, p.x + 0.62) * 22) > 0
              ? '#ff4f74'
              : '#fffaf2',
          ),
      )
      .gloss(0.5),
  );
  return one;
}

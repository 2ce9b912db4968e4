import { type Biped, ball, bothSides, box, egg, ring, skirt } from '#content/model';
import { hair, person } from './person';

/** Bun, pearls and a handbag: dressed for the theatre, not for planks. */
export function lady(): Biped {
  const one = person(
    { torso: '#35b0a0', hands: '#ffd2ad', legs: '#ffd2ad', feet: '#e8503f', girth: 0.86 },
    { brows: '#5a3548' },
  );
  const dark = '#6a3a5a';
  hair(
    one,
    dark,
    [
      egg([0, 0.64, -0.12], [0.24, 0.22, 0.24], dark, { melt: 0.05 }),
      egg([0.14, 0.33, 0.28], [0.3, 0.13, 0.16], dark, { turn: [0, 0, -24], melt: 0.1 }),
      ...bothSides(egg([0.46, -0.12, 0.08], [0.08, 0.16, 0.1], dark, { melt: 0.05 })),
    ],
    0.02,
  );
  one.wear(
    ring(0.17, 0.05).at(0, 0.5, -0.1).paint('#ff6f8d'),
    ...[-1, 1].map((side) =>
      ball([0.05, 0.065, 0.05], 10)
        .at(side * 0.5, -0.25, 0.03)
        .paint('#ffd24a')
        .gloss(0.8),
    ),
  );
  one.body.ride('hips', skirt('#35b0a0', '#23789a'));
  const pearls = Array.from({ length: 9 }, (_, i) => {
    const angle = ((i - 4) / 4) * 1.25;
    return ball(0.036, 8)
      .at(Math.sin(angle) * 0.21, 0.98 - Math.cos(angle) * 0.05, 0.08 + Math.cos(angle) * 0.17)
      .paint('#fffaf2')
      .gloss(0.7);
  });
  one.body.ride('chest', ...pearls);
  one.body.ride(
    'handL',
    box(0.28, 0.2, 0.12, { round: 0.05 }).at(0.66, 0.5, 0.08).paint('#ffc93f').fade('#f0903a'),
    ring(0.09, 0.018, { steps: 16, facets: 6 }).turn(90, 0, 0).at(0.66, 0.62, 0.08).paint('#b9734a'),
  );
  return one;
}

import { type Biped, box, clay, cut, drum, egg, extrude, lathe, limb, ring, star } from '#content/model';
import { hair, person } from './person';

/** A hat as wide as the prairie. */
export function cowboy(): Biped {
  const one = person(
    {
      torso: '#fff0d8',
      legs: '#4f86c9',
      feet: '#8a4f34',
      waist: 0.62,
      brush: (p, _n, c) =>
        void (p.y > 0.62 && Math.abs(p.x) < 0.33 && (Math.abs(p.x) > 0.1 || p.z < 0) && c.set('#a8623a')),
    },
    { brows: '#b9682f' },
  );
  hair(one, '#d98a3f', [limb([0.1, 0.3, 0.36], [0.3, 0.2, 0.34], 0.08, 0.05, '#d98a3f', { melt: 0.06 })]);
  const felt = '#b9734a';
  const brim = lathe(
    [
      [0.4, 0],
      [0.6, -0.01],
      [0.8, 0],
      [0.86, 0.035],
      [0.8, 0.07],
      [0.6, 0.06],
      [0.4, 0.07],
    ],
    { facets: 40 },
  )
    .scale(1, 1, 0.8)
    .warp((point) => {
      point.y += 0.42 * Math.max(0, Math.abs(point.x) - 0.3) ** 1.6 - 0.12 * point.z ** 2;
    })
    .paint(felt);
  const crown = clay(
    [
      egg([0, 0.2, 0], [0.46, 0.4, 0.43], felt),
      cut(limb([0, 0.66, -0.4], [0, 0.62, 0.5], 0.1, 0.13, felt, { melt: 0.12 })),
      cut(egg([0, -0.6, 0], [1, 0.55, 1], felt, { melt: 0.02 })),
    ],
    0.04,
  );
  one.wear(
    ...[brim, crown].map((shape) => shape.turn(-7, 0, 0).at(0, 0.25, -0.03)),
    ring(0.46, 0.04, { steps: 28 }).scale(1, 1, 0.94).turn(-7, 0, 0).at(0, 0.32, -0.03).paint('#6a3f34'),
  );
  one.body.ride(
    'chest',
    ring(0.22, 0.08).scale(1.08, 1, 1).at(0, 1, 0).paint('#ff5f4a'),
    extrude(
      [
        [-0.2, 0.05],
        [0.2, 0.05],
        [0, -0.24],
      ],
      0.07,
      { bevel: 0.02 },
    )
      .turn(-18, 0, 0)
      .at(0, 0.95, 0.28)
      .paint('#ff5f4a'),
    extrude(star(0.08), 0.05).turn(-10, 24, 0).at(0.2, 0.78, 0.27).paint('#ffd24a').gloss(0.6),
  );
  one.body.ride(
    'hips',
    ring(0.37, 0.04).scale(1, 1, 0.88).at(0, 0.6, 0.005).paint('#6a3f34'),
    box(0.16, 0.12, 0.06, { round: 0.02 }).at(0, 0.6, 0.345).paint('#ffd24a').gloss(0.6),
    ...[-1, 1].map((side) =>
      drum(0.16, 0.08, { round: 0.03, facets: 16 })
        .at(side * 0.17, 0.24, 0)
        .paint('#a8623a'),
    ),
  );
  return one;
}

import { type Biped, cut, egg, pipe, ring } from '#content/model';
import { brim } from './garments';
import { person, SKINS } from './person';

/** Builds what the deer knocks over. */
export function builder(): Biped {
  const one = person({
    outfit: {
      torso: '#ff8a2a',
      arms: '#5a86d0',
      hands: SKINS[3],
      legs: '#4a5a9c',
      feet: '#c9783f',
      girth: 1.14,
      waist: 0.5,
    },
    belt: '#8a4f34',
    skin: SKINS[3],
    head: [0.88, 0.84],
    jaw: 1.12,
    face: { brows: '#33263d', eyes: [0.17, 0.02], eyeSize: 0.85, mouth: [0, -0.2] },
  });
  // Beard, from ear to ear.
  one.clay(
    [
      egg([0, -0.2, 0.06], [0.48, 0.26, 0.42], '#4a2c35'),
      cut(egg([0, 0.04, 0.5], [0.34, 0.26, 0.4], '#4a2c35', { melt: 0.05 })),
      cut(egg([0, 0.35, 0], [0.9, 0.4, 0.9], '#4a2c35', { melt: 0.05 })),
    ],
    0.036,
  );
  one.clay(
    [
      egg([0, 0.16, -0.02], [0.5, 0.42, 0.5], '#ffd23a'),
      cut(egg([0, -0.5, 0], [1, 0.66, 1], '#ffd23a', { melt: 0.03 })),
    ],
    0.04,
  );
  one.body.ride(
    'chest',
    ring(1, 0.1, { steps: 20, facets: 5 })
      .scale(0.425, 0.5, 0.375)
      .at(0, 0.69, 0.01)
      .paint('#fff27a')
      .glow(0.2),
    ...[-1, 1].map((s) =>
      pipe(
        [
          [s * 0.2, 0.7, 0.36],
          [s * 0.22, 0.9, 0.31],
          [s * 0.22, 1.06, 0.1],
          [s * 0.21, 1.0, -0.18],
          [s * 0.2, 0.72, -0.35],
        ],
        0.042,
        { facets: 5, steps: 8 },
      )
        .paint('#fff27a')
        .glow(0.2),
    ),
  );
  one.wear(
    ring(0.5, 0.065, { sweep: 180, steps: 14, facets: 6 })
      .turn(90, 90, 0)
      .scale(1, 0.86, 1)
      .at(0, 0.16, -0.02)
      .paint('#ffb52e'),
  );
  one.wear(brim(0.6, '#ffc21f', 0.0).scale(1, 1, 1.06).turn(-4, 0, 0).at(0, 0.13, 0.02));
  return one;
}

import { type Biped, ball, bothSides, egg, extrude, ring, skirt, star } from '#content/model';
import { hair, person } from './person';

/** Two plaits that fly, a swinging dress, rain boots. */
export function girl(): Biped {
  const one = person(
    { torso: '#ff7fa0', hands: '#ffd2ad', legs: '#ffd2ad', feet: '#ffc93f', girth: 0.86 },
    { brows: '#8a4a35' },
  );
  const brown = '#9a5238';
  hair(
    one,
    brown,
    [egg([0.06, 0.33, 0.3], [0.34, 0.13, 0.17], brown, { turn: [0, 0, -10], melt: 0.1 })],
    0.06,
  );
  one.clay(
    bothSides(
      egg([0.62, -0.04, -0.08], [0.13, 0.15, 0.13], brown, { bone: 'earL' }),
      egg([0.68, -0.24, -0.06], [0.11, 0.13, 0.11], brown, { bone: 'earL', melt: 0.03 }),
      egg([0.71, -0.41, -0.04], [0.08, 0.11, 0.08], brown, { bone: 'earL', melt: 0.03 }),
    ),
  );
  for (const side of [-1, 1])
    one.wear(
      ball([0.06, 0.075, 0.075], 10)
        .at(side * 0.54, 0.06, -0.08)
        .paint('#59c7e8'),
    );
  one.wear(extrude(star(0.11), 0.06).turn(-20, -30, 10).at(-0.3, 0.42, 0.36).paint('#ffd24a').gloss(0.5));
  one.body.ride(
    'hips',
    skirt('#ff7fa0', '#d8457f'),
    ring(0.41, 0.03).at(0, 0.36, 0).scale(1, 1, 0.92).paint('#fff6e6'),
  );
  one.body.ride('chest', ring(0.19, 0.055).scale(1.1, 1, 1).at(0, 1, 0).paint('#fff6e6'));
  return one;
}

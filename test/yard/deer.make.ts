import type { Make } from '#content/make';
import { box, figure, gltf, join, part } from '#content/model';
import { DEER, deer } from '../../games/action/content/animals/deer';
import { DEER_MOVES } from '../../games/action/content/animals/deerMoves';

/** The deer, and a floor with stripes to see whether its feet stay put. */
const make: Make = async (out) => {
  const hero = figure('Deer', {
    frame: DEER,
    layers: { body: deer() },
    clips: DEER_MOVES,
    start: { play: 'walk' },
  });
  const stripes = Array.from({ length: 60 }, (_, i) =>
    box(8, 0.2, 0.48, { round: 0.02, steps: 1 })
      .at(0, -0.1, (i - 10) * 0.5)
      .paint(i % 2 ? '#ffd9bd' : '#f6b9a2'),
  );
  const sun = part('Sun')
    .turn(-52, -35, 0)
    .light({ kind: 'sun', color: '#fff0d2', intensity: 2.6, shadow: { distance: 24, size: 6 } });
  const sky = part('Sky').light({ kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 });
  const camera = part('Camera').at(6.4, 2.6, 3.2).aim(0, 1.5, 0).camera({ fov: 36 });
  await out.write(
    'deer.ls',
    await gltf([hero, part('Floor', join(stripes)), sun, sky, camera], {
      sky: { colors: ['#ffe9dc', '#fff0e6', '#d9f0fb', '#5fbcf0'], stops: [-0.2, 0, 0.13, 0.42] },
    }),
  );
};
export default make;

/*
 * Writes `deer.ls`: the action game's deer on a striped floor, with lights, a sky and a camera
 * aimed at a height of 0.8.
 */
import type { Make } from '#content/make';
import { box, gltf, join, part } from '#content/model';
import { deerPrefab } from '../../games/action/content/deer/prefab';

/** The deer, and a floor with stripes to see whether its feet stay put. */
const make: Make = async (out) => {
  // Stripes of 0.48 at steps of 0.5, with their tops at y = 0. They run from z = -5 to 24.5, so
  // most of the floor lies ahead of the deer, which `deer.ts` moves towards +z.
  const stripes = Array.from({ length: 60 }, (_, i) =>
    box(8, 0.2, 0.48, { round: 0.02, steps: 1 })
      .at(0, -0.1, (i - 10) * 0.5)
      .paint(i % 2 ? '#ffd9bd' : '#f6b9a2'),
  );
  const sun = part('Sun')
    .turn(-52, -35, 0)
    .light({ kind: 'sun', color: '#fff0d2', intensity: 2.6, shadow: { distance: 24, size: 6 } });
  const sky = part('Sky').light({ kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 });
  const camera = part('Camera').at(3.4, 1.5, 1.7).aim(0, 0.8, 0).camera({ fov: 36 });
  await out.write(
    'deer.ls',
    await gltf([deerPrefab(), part('Floor', join(stripes)), sun, sky, camera], {
      sky: { colors: ['#ffe9dc', '#fff0e6', '#d9f0fb', '#5fbcf0'], stops: [-0.2, 0, 0.13, 0.42] },
    }),
  );
};
export default make;

import type { Make } from '#content/make';
import { clip, gltf, part } from '#content/model';
import { SPOT } from '../hand/anatomy';
import { handPoint, ORNAMENT_AT } from '../hand/hand';
import { CHARMS } from '../nails/charms';

/** Seven ornaments at the work spot, waiting below the nail until they fly onto it. */
const make: Make = async (out) => {
  const all = part('zhuangshiAll')
    .at(SPOT.x, SPOT.y, SPOT.z)
    .scale(SPOT.half)
    .add(
      CHARMS.map(({ make: shape }, i) =>
        part(`Ornament${i + 1}`, shape())
          .at(...ORNAMENT_AT)
          .off(),
      ),
    )
    .animate([
      clip(
        'idle',
        2.4,
        {
          zhuangshiAll: {
            at: [
              [0, [0, 0.035, 0.066]],
              [1.2, [0, 0.043, 0.062]],
              [2.4, [0, 0.035, 0.066]],
            ],
            turn: [
              [0, [16, -14, 0]],
              [1.2, [24, 14, 0]],
              [2.4, [16, -14, 0]],
            ],
            scale: [[0, [1.35, 1.35, 1.35]]],
          },
        },
        { loop: true },
      ),
      clip('Move', 0.66, {
        zhuangshiAll: {
          at: [
            [0, [0, 0.04, 0.064]],
            [0.26, [0, 0.06, 0.02]],
            [0.5, [0, 0, 0], 'in'],
          ],
          turn: [
            [0, [20, 0, 0]],
            [0.2, [-12, 180, 0]],
            [0.5, [0, 360, 0], 'out'],
          ],
          scale: [
            [0, [1.35, 1.35, 1.35]],
            [0.5, [1, 1, 1]],
            [0.56, [1.12, 0.8, 1.12], 'out'],
            [0.66, [1, 1, 1]],
          ],
        },
      }),
    ]);
  const path = 'Unity/LayaScene_PlayerMode/LayaScene_ZhuangshiMode/Conventional/zhuangshi.lh';
  await out.write(path, await gltf([part('zhuangshi').add(handPoint(), all)]));
};
export default make;

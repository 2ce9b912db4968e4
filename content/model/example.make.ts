/*
 * Joins painted solids into two parts, a hammer with a looping clip and a coin with a trigger, and
 * writes both into one model file.
 */
import type { Make } from '#content/make';
import { ball, box, clip, drum, extrude, gltf, join, part, star } from '#content/model';

/** A hammer that swings across the road, and a coin to take: run by the tests, read by whoever starts here. */
const make: Make = async (out) => {
  const head = join(
    drum(0.8, 1.8, { round: 0.2 }).at(0, -0.9, 0).turn(0, 0, 90).paint('#ff4f74').fade('#a93a7c'),
    extrude(star(0.5), 0.12).at(0, 0, 0.82).paint('#ffc21f').gloss(0.6),
  );
  const handle = box(0.25, 3, 0.25).at(0, -1.5, 0).paint('#ffe2b8');
  // The clip finds its part by the name "Hammer", so both must change together or it throws. The
  // first and last keys are equal, which closes the loop without a jump. Keys without an ease run
  // 'soft': at 0.6 s half the way is done, a turn of 0.
  const hammer = part('HammerSwing')
    .at(0, 5, 0)
    .add(part('Hammer', join(handle, head.at(0, -3, 0))).solid('box', { moving: true, restitution: 0.4 }))
    .animate(
      [
        clip(
          'swing',
          2.4,
          {
            Hammer: {
              turn: [
                [0, [0, 0, -65]],
                [1.2, [0, 0, 65]],
                [2.4, [0, 0, -65]],
              ],
            },
          },
          { loop: true },
        ),
      ],
      { play: 'swing' },
    );

  const coin = part('Coin_Flat')
    .at(2, 1, 0)
    .trigger({ kind: 'sphere', radius: 0.5 })
    .add(
      part(
        'coin',
        join(drum(0.4, 0.12).turn(90, 0, 0), ball(0.1).at(0, 0, 0.1))
          .paint('#ffc21f')
          .gloss(0.7),
      ),
    );

  await out.write('res/Example.lh', await gltf([hammer, coin]));
};
export default make;

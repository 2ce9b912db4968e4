import type { Make } from '#content/make';
import { type Clip, clip, gltf, type Part, part } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { SPOT } from '../hand/anatomy';
import { brushAt, film } from '../hand/film';
import { nailsOf } from '../hand/hand';
import { arch } from '../hand/nail';
import { HAND, onWorkedNail } from '../salon/units';
import { drop, lacquer, polishBottle } from '../tools/bottles';
import { pose, put, twoHomes } from '../tools/exhibit';
import { polishBrush } from '../tools/handTools';
import { colourCard } from '../tools/shopTools';
import { THEMES } from '../tools/themes';

/** Pictures of the wet polish, from the first touch to the whole nail. */
const FRAMES = 91;
const BOTTLE_AT: Triple = [SPOT.x - 0.072, 0, SPOT.z + 0.05];
const LEAN: Triple = [-26, 0, -42];
const AWAY: Triple = [0.17, 0.05, -0.02];
const CARD_HELD = pose([SPOT.x + 0.058, SPOT.y - 0.05, SPOT.z - 0.02], [8, -16, 0], HAND * 0.4);
const CARD_SHOWN = pose([0, 0.136, 0], [80, 0, 0], HAND * 0.94);
const START = onWorkedNail(0, 1.75, 0.08);

const strokes = async (): Promise<Part[]> => {
  const wet = await lacquer('polish');
  return Array.from({ length: FRAMES }, (_, i) => {
    const { x, z } = brushAt((i + 1) / FRAMES);
    return part(`Nail${i}`, film((i + 1) / FRAMES, { grain: 0.16 }).gloss(1), wet)
      .at(SPOT.x, SPOT.y, SPOT.z)
      .scale(SPOT.half)
      .shadow(false)
      .add(part('Tip').at(x, arch(x, z) + 0.08, z))
      .off();
  });
};

const minus = (a: Triple, b: Triple): Triple => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];

/** The bottle hops in, its cap turns and rises with the brush, and a first drop falls onto the nail. */
function opening(): Clip[] {
  const neck: Triple = [BOTTLE_AT[0], 0.04, BOTTLE_AT[2]];
  const over: Triple = [neck[0] + 0.01, 0.12, neck[2] - 0.02];
  const hop = (height: number): [number, Triple, ('soft' | 'in' | 'out')?][] => [
    [0, [-0.12, 0.02, 0.03]],
    [0.3, [0, 0.03 * height, 0], 'out'],
    [0.45, [0, 0, 0], 'in'],
  ];
  return [
    clip('In', 3, {
      Container001: {
        at: hop(1),
        turn: [
          [0, [0, -40, 0]],
          [0.45, [0, 0, 0]],
        ],
      },
      Brush: {
        at: [
          [0, minus(neck, START)],
          [1, minus(neck, START)],
          [1.55, minus(over, START), 'out'],
          [2.1, [0, 0.03, 0]],
          [3, [0, 0.004, 0]],
        ],
        turn: [
          [0, [26, 0, 42]],
          [1.4, [26, 0, 42]],
          [2.1, [0, 0, 0]],
        ],
        scale: [
          [0, [0.001, 0.001, 0.001]],
          [1, [1, 1, 1], 'jump'],
        ],
      },
      NailBall: {
        at: [
          [0, [0, 0.03, 0]],
          [2.25, [0, 0.03, 0]],
          [2.4, [0, 0, 0], 'in'],
        ],
        scale: [
          [0, [0.001, 0.001, 0.001]],
          [2.05, [0.001, 0.001, 0.001]],
          [2.25, [0.8, 1.2, 0.8]],
          [2.4, [1, 1, 1], 'in'],
          [2.6, [2.1, 0.45, 2.1], 'out'],
          [2.75, [2.3, 0.35, 2.5]],
          [3, [0.5, 0.3, 0.5], 'in'],
        ],
      },
    }),
    clip('Out', 1, {
      Container002: {
        at: [
          [0, [0, 0, 0]],
          [0.2, [0, 0.012, 0], 'out'],
          [0.9, [-0.16, 0, 0.04], 'in'],
        ],
      },
    }),
  ];
}

const make: Make = async (out) => {
  const standing = async (name: string, closed: boolean) =>
    (await polishBottle(name, closed))
      .at(...BOTTLE_AT)
      .turn(0, 24, 0)
      .scale(HAND * 0.9);
  const container = part('Container')
    .add(
      await standing('Container001', true),
      (await standing('Container002', false)).off(),
      (await polishBrush('Brush'))
        .at(...START)
        .turn(...LEAN)
        .scale(HAND),
      (await drop('NailBall')).at(...onWorkedNail(0, 1.6, 0.1)).scale(HAND * 0.7),
    )
    .animate(opening(), { play: 'In' });

  // The card with sample nails: it slides in beside the nail while one chooses.
  const { node, inside } = twoHomes('card', CARD_SHOWN, CARD_HELD);
  const ruler = await colourCard(THEMES[0], 'Ruler');
  ruler.shape = ruler.shape!.transform(inside);
  const card = put(ruler, node).animate([
    clip('In', 0.6, {
      Ruler: {
        at: [
          [0, [0.14, 0.04, -0.04]],
          [0.42, [-0.004, 0, 0], 'out'],
          [0.6, [0, 0, 0]],
        ],
        turn: [
          [0, [0, -60, 0]],
          [0.45, [0, 4, 0], 'out'],
          [0.6, [0, 0, 0]],
        ],
      },
    }),
    clip('Out', 0.5, {
      Ruler: {
        at: [
          [0, [0, 0, 0]],
          [0.5, [0.16, 0.05, -0.03], 'in'],
        ],
      },
    }),
  ]);

  const brush = part('Brush').add(
    part('Follow').add(
      (await polishBrush('Brush001'))
        .at(...START)
        .turn(...LEAN)
        .scale(HAND)
        .animate([
          clip('Out', 0.7, {
            Brush001: {
              at: [
                [0, [0, 0, 0]],
                [0.15, [0, 0.02, 0], 'out'],
                [0.7, AWAY, 'in'],
              ],
            },
          }),
        ]),
    ),
  );
  const parts = [
    container,
    card,
    brush,
    part('GameObject').add(await strokes()),
    (await nailsOf('fang', 'NailShow')).off(),
  ];
  await out.write(
    'Unity/LayaScene_LevelMode/Conventional/LvNode2.lh',
    await gltf([part('LvNode2').add(parts)]),
  );
};
export default make;

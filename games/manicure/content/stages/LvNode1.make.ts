import type { Make } from '#content/make';
import { ball, clip, dice, extrude, gltf, join, mix, type Part, part } from '#content/model';
import { SPOT } from '../hand/anatomy';
import { outline } from '../hand/nail';
import { HAND, onWorkedNail } from '../salon/units';
import { pose, put, twoHomes } from '../tools/exhibit';
import { polisher } from '../tools/shopTools';
import { THEMES } from '../tools/themes';
import { nailDust } from './dust';

const PIECES = 20;
/** How many of them are splinters of the ragged edge; the rest is dust that lies on the nail. */
const SPLINTERS = 13;
/** With its head beside the node that follows the finger, and on the shop's turntable. */
const HELD = pose([0.099, 0.159, 0.052], [38, 0, -46], HAND * 0.66);
const SHOWN = pose([-0.068, 0.004, 0], [0, 0, -24], HAND * 0.84);

function splinter(random: (from: number, to: number) => number, i: number): Part {
  const angle = Math.PI * (1.02 + (i / (SPLINTERS - 1)) * 0.96);
  const [x, z] = outline('fang', angle);
  const [long, wide] = [random(0.14, 0.32), random(0.2, 0.3)];
  const flake: [number, number][] = [
    [-wide, -0.16],
    [wide, -0.16],
    [wide * random(0.7, 1.05), long * random(0.35, 0.9)],
    [random(-0.05, 0.1), long * random(0.7, 1)],
    [-wide * random(0.3, 0.6), long * random(0.3, 0.6)],
    [-wide * random(0.8, 1.1), long * random(0.4, 0.9)],
  ];
  const outward = Math.abs(z) > 0.93 ? 0 : x < 0 ? 84 : -84;
  const shape = extrude(flake, 0.13, { bevel: 0.035, steps: 2 })
    .turn(-90, 0, 0)
    .turn(random(4, 18), outward + random(-14, 14), 0);
  return piece(i, shape.paint(mix('#e6d2b8', '#c9a98c', random(0, 0.8))), x * 0.97, z * 2.34);
}

/** A few crumbs that lie together. */
function crumbs(random: (from: number, to: number) => number, i: number): Part {
  const k = i - SPLINTERS;
  const heap = Array.from({ length: 6 }, () =>
    ball([random(0.05, 0.12), random(0.03, 0.06), random(0.05, 0.11)], 8)
      .at(random(-0.24, 0.24), 0.03, random(-0.22, 0.22))
      .paint(mix('#f4e6d2', '#c9a98c', random(0, 0.7))),
  );
  return piece(i, join(heap), [-0.45, 0.42, -0.1, 0.5, -0.55, 0.3, -0.2][k], -1.55 + k * 0.52);
}

const piece = (i: number, shape: Part['shape'], x: number, z: number): Part =>
  part(`NailPart_${i + 1}`, shape)
    .at(...onWorkedNail(x, z, 0.01))
    .scale(SPOT.half);

const make: Make = async (out) => {
  const random = dice(5);
  const dust = Array.from({ length: PIECES }, (_, i) =>
    i < SPLINTERS ? splinter(random, i) : crumbs(random, i),
  );
  const tools = await Promise.all(
    THEMES.map(async (theme, i) => {
      const name = `Polisher00${i + 1}`;
      const { node, inside } = twoHomes('polisher', SHOWN, HELD);
      const tool = put(part(name), node)
        .add(put(await polisher(theme, 'Tool'), inside))
        .animate([
          clip('Out', 0.5, {
            [name]: {
              at: [
                [0, [0, 0, 0]],
                [0.12, [-0.004, 0.006, 0.004], 'out'],
                [0.5, [0.16, 0.12, -0.05], 'in'],
              ],
            },
          }),
        ]);
      return i ? tool.off() : tool;
    }),
  );
  const parts = [part('NailPart').add(dust), part('Polisher').add(nailDust('Dust'), tools)];
  await out.write(
    'Unity/LayaScene_LevelMode/Conventional/LvNode1.lh',
    await gltf([part('LvNode1').add(parts)]),
  );
};
export default make;

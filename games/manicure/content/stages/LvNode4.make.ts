import { PlaneGeometry } from 'three';
import type { Make } from '#content/make';
import { clip, gltf, type Part, part, Shape } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { SPOT } from '../hand/anatomy';
import { nailsOf } from '../hand/hand';
import { arch, SHAPES } from '../hand/nail';
import { whitePicture } from '../hand/pictures';
import { HAND } from '../salon/units';
import { squeezer } from '../tools/bottles';
import { pen } from '../tools/handTools';

/** The pen's tip, seen from the node that follows the finger: the painter counts on it. */
const PEN_TIP: Triple = [0.02, 0.152, 0.07];
/** Where the sheet is folded when it comes and goes. */
const FOLD: Triple = [SPOT.x, SPOT.y, 0.325];
/** Where the bottle waits, and its mouth from there: at the far edge of what it paints. */
const BOTTLE_Z = 0.2817621;
const MOUTH: Triple = [SPOT.x, 0.154, 0.038];

/** Lies over the whole painted picture, hugs the nail, and runs on over the skin beside it. */
function sheetOver(): Shape {
  const [width, depth] = [512 / 5000, 512 / 4500];
  return Shape.from(new PlaneGeometry(width, depth, 28, 14))
    .turn(-90, 0, 0)
    .at(0.019 + width / 2, SPOT.y, 0.325 + depth / 2)
    .warp((p) => {
      const [x, z] = [(p.x - SPOT.x) / SPOT.half, (p.z - SPOT.z) / SPOT.half];
      const fall = Math.max(0, Math.abs(x) - 1) * -0.12 + Math.max(0, z - 1.1) * 0.12;
      p.y += (arch(Math.min(1, Math.max(-1, x)), Math.min(z, 1.1)) + fall + 0.12) * SPOT.half;
    })
    .at(-FOLD[0], -FOLD[1], -FOLD[2])
    .gloss(0.9);
}

async function stickers(): Promise<Part> {
  const picture = await whitePicture();
  const sheet = sheetOver();
  const five = [1, 2, 3, 4, 5].map((finger) =>
    part(`Sticker${finger}`, sheet, { name: `sheet${finger}`, picture, clear: true, coat: 0.5 })
      .shadow(false)
      .off(),
  );
  return part('Sticker')
    .add(five)
    .at(...FOLD)
    .animate([
      clip('In', 0.7, {
        Sticker: {
          at: [
            [0, [0.02, 0.07, -0.1]],
            [0.4, [0, 0.012, 0], 'out'],
            [0.6, [0, 0, 0]],
          ],
          turn: [
            [0, [-70, 20, 12]],
            [0.42, [-14, 0, 0], 'out'],
            [0.62, [0, 0, 0], 'out'],
          ],
        },
      }),
      clip('Out', 0.8, {
        Sticker: {
          turn: [
            [0, [0, 0, 0]],
            [0.45, [-62, 0, 6], 'in'],
            [0.8, [-96, 12, 18]],
          ],
          at: [
            [0, [0, 0, 0]],
            [0.3, [0, 0.004, 0]],
            [0.8, [0.1, 0.11, -0.08], 'in'],
          ],
        },
      }),
    ]);
}

/** "Bottle" follows the painted band, "Reach" its own longer way, and the clips move what stands on it. */
async function bottle(): Promise<Part> {
  const body = (await squeezer()).turn(-12, 0, 0).scale(HAND);
  const still: Triple = [0, 0, 0];
  return part('Bottle')
    .at(0, 0, BOTTLE_Z)
    .add(
      part('Reach').add(
        part('Mouth')
          .at(...MOUTH)
          .add(body),
      ),
    )
    .animate([
      clip('In', 0.7, {
        Squeezer: {
          at: [
            [0, [0.14, 0.08, -0.03]],
            [0.5, [0, 0.012, 0], 'out'],
            [0.7, still],
          ],
          turn: [
            [0, [0, -30, -20]],
            [0.55, [0, 0, 0], 'out'],
          ],
        },
      }),
      clip('Apply1', 0.2, {
        Squeezer: {
          at: [
            [0, still],
            [0.2, [0, -0.0016, 0], 'out'],
          ],
          turn: [
            [0, still],
            [0.2, [7, 0, -3], 'out'],
          ],
        },
      }),
      clip('Apply2', 0.25, {
        Squeezer: {
          at: [
            [0, [0, -0.0016, 0]],
            [0.25, still, 'out'],
          ],
          turn: [
            [0, [7, 0, -3]],
            [0.25, still, 'out'],
          ],
        },
      }),
      clip('Out', 0.7, {
        Squeezer: {
          at: [
            [0, still],
            [0.16, [0, 0.02, 0], 'out'],
            [0.7, [0.2, 0.1, 0], 'in'],
          ],
          turn: [
            [0, still],
            [0.7, [0, -30, -24], 'in'],
          ],
        },
      }),
    ]);
}

const make: Make = async (out) => {
  const pencil = part('Pen')
    .at(0.075, 0, 0.35)
    .add(
      part('Pen001', pen())
        .at(...PEN_TIP)
        .turn(-30, 0, -34)
        .scale(HAND)
        .animate([
          clip('In', 0.3, {
            Pen001: {
              at: [
                [0, [0.1, 0.06, -0.04]],
                [0.3, [0, 0, 0], 'out'],
              ],
            },
          }),
          clip('Out', 0.7, {
            Pen001: {
              at: [
                [0, [0, 0, 0]],
                [0.15, [0.002, 0.02, 0], 'out'],
                [0.7, [0.17, 0.1, -0.06], 'in'],
              ],
            },
          }),
        ]),
    );
  const nails = await Promise.all(SHAPES.map(async (shape) => (await nailsOf(shape)).off()));
  const parts = [...nails, pencil.off(), await stickers(), (await bottle()).off()];
  await out.write(
    'Unity/LayaScene_LevelMode/Conventional/LvNode4.lh',
    await gltf([part('LvNode4').add(parts)]),
  );
};
export default make;

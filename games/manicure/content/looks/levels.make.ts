import type { Make } from '#content/make';
import { picture } from '#content/picture';
import { packPng, toPixels } from '#content/picture/picture';
import { SHAPES } from '../hand/nail';
import { LEVELS } from '../levels/levels';
import { charms, colours, patterns, stencilled } from './drawn';
import { handful } from './handful';
import { tip } from './tips';
import { wishedNails } from './wishes';

/** Each level as the hand that it ends with. */
const make: Make = async (out) => {
  const [paints, drawn, ornaments] = await Promise.all([colours(), patterns(), charms()]);
  for (const [i, level] of LEVELS.entries()) {
    const shape = SHAPES[level.Shape - 1];
    const polish = Number(level.targetPng?.match(/\d+/)?.[0]);
    const tips = await Promise.all(
      wishedNails(level).map(async ({ colour, pattern, stencil, charm }) => {
        if (pattern) return tip(shape, drawn[pattern - 1]);
        if (stencil) return tip(shape, await stencilled(stencil, polish));
        return tip(shape, paints[colour - 1], charm ? ornaments[charm - 1] : undefined, 1.12);
      }),
    );
    const pixels = await toPixels(picture(450, 330, handful(tips)), 1.5);
    await out.write(`res/image/item/1-${i + 1}.png`, await packPng(pixels));
  }
};
export default make;

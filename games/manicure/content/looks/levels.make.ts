import type { Make } from '#content/make';
import { picture } from '#content/picture';
import { packPng, toPixels } from '#content/picture/picture';
import { printPolish } from '../../polishColors';
import { SHAPES } from '../hand/nail';
import { LEVELS } from '../levels/levels';
import { opaque, over } from '../nails/frame';
import { stamped } from '../nails/stencils';
import { charms, colours, masks, patterns } from './drawn';
import { handful } from './handful';
import { tip } from './tips';
import { wishedNails } from './wishes';

/** Each level as the hand that it ends with. */
const make: Make = async (out) => {
  const paints = colours();
  const [drawn, cuts, ornaments] = await Promise.all([patterns(), masks(), charms()]);
  for (const [i, level] of LEVELS.entries()) {
    const shape = SHAPES[level.Shape - 1];
    const tips = await Promise.all(
      wishedNails(level).map(async ({ colour, pattern, stencil, charm }) => {
        let nail = paints[colour - 1];
        if (pattern) nail = over(drawn[pattern - 1], nail);
        if (stencil) nail = over(stamped(cuts[stencil - 1], paints[printPolish(level) - 1]), nail);
        return tip(shape, await opaque(nail), charm ? ornaments[charm - 1] : undefined, 1.12);
      }),
    );
    const pixels = await toPixels(picture(450, 330, handful(tips)), 1.5);
    await out.write(`res/image/item/1-${i + 1}.png`, await packPng(pixels));
  }
};
export default make;

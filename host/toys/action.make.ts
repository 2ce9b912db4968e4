import sharp from 'sharp';
import type { Make } from '#content/make';
import { heroPeeking } from '../../games/action/content/ui/drawing/portraits';
import { writeToy } from './writeToy';

/** The deer as far as its chest: antlers and face are what one wants to see. */
const make: Make = async (out) => {
  const deer = await heroPeeking(960);
  await writeToy(out, await sharp(deer).extract({ left: 130, top: 20, width: 620, height: 620 }).toBuffer());
};
export default make;

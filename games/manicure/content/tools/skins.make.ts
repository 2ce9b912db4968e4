import type { Make } from '#content/make';
import { type Picture, packPng, toPixels } from '#content/picture/picture';
import { cardPrint, filePrint, THEMES } from './themes';

const pack = async (print: Picture) => packPng(await toPixels(print, 1));

/** What colour card and file wear, by shop tab and number. */
const make: Make = async (out) => {
  for (const [i, theme] of THEMES.entries()) {
    await out.write(`res/image/2_${i + 1}.png`, await pack(cardPrint(theme)));
    await out.write(`res/image/3_${i + 1}.png`, await pack(filePrint(theme)));
  }
};
export default make;

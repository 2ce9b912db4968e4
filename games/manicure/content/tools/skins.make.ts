import type { Make } from '#content/make';
import { toPng } from '#content/picture/picture';
import { cardPrint, filePrint, THEMES } from './themes';

/** What colour card and file wear, by shop tab and number. */
const make: Make = async (out) => {
  for (const [i, theme] of THEMES.entries()) {
    await out.write(`res/image/2_${i + 1}.png`, await toPng(cardPrint(theme)));
    await out.write(`res/image/3_${i + 1}.png`, await toPng(filePrint(theme)));
  }
};
export default make;

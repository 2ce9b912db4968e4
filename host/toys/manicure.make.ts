import type { Make } from '#content/make';
import { photo, picture, toPng } from '#content/picture';
import { showHand } from '../../games/manicure/content/loading/showHand';
import { writeToy } from './writeToy';

/** A hand with five finished nails; its arm ends with the picture. */
const make: Make = async (out) =>
  writeToy(out, await toPng(picture(640, 640, photo(await showHand(1300), 0, 330, 1300, 1300))));
export default make;

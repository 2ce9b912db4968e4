import type { Make } from '#content/make';
import { part } from '#content/model';
import { at, photo, picture, portrait, toPng } from '#content/picture';
import { showHand } from '../../games/manicure/content/loading/showHand';
import { sitter } from '../../games/manicure/content/people/customers';
import { writeToy } from './writeToy';

/** A happy customer, and what she is happy about: five finished nails. Both end with the picture. */
const make: Make = async (out) => {
  const customer = part('customer').add(sitter(0, 'calm').at(0, -1.33, 0));
  const drawing = [
    photo(await portrait(customer, 600, { turn: [4, -14, 4], reach: 0.66 }), 28, 30, 580, 580),
    at(-90, 404, photo(await showHand(800), 0, 0, 800, 800), 1, -6),
  ];
  await writeToy(out, await toPng(picture(640, 640, drawing.join(''))));
};
export default make;

import type { Make } from '#content/make';
import { LEVELS } from './levels';

/** The file that the game reads its levels from. */
const make: Make = (out) =>
  out.write(
    'res/level/leveldata.json',
    JSON.stringify(Object.fromEntries(LEVELS.map((level, i) => [`L${i + 1}`, level]))),
  );
export default make;

import type { Make } from '#content/make';
import { writeFont } from '#content/picture';
import { fontPath, fonts } from './fonts';

const make: Make = async (out) => {
  for (const [name, font] of Object.entries(fonts)) await writeFont(out, fontPath(name), font);
};
export default make;

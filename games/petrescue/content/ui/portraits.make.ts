import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { faces } from './pictures/faces';
import { SHEET_SCALE } from './pictures/style';

/** Everybody's portrait. */
const make: Make = (out) => writeAtlas(out, 'res/atlas/icon', faces, { scale: SHEET_SCALE });
export default make;

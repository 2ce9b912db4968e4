import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { faces } from './pictures/faces';

/** Everybody's portrait. */
const make: Make = (out) => writeAtlas(out, 'res/atlas/icon', faces, { scale: 1.35 });
export default make;

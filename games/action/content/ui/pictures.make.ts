import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { sheets } from './pictures';

/** All pictures of the game's screens. */
const make: Make = async (out) => {
  // One after the other: each sheet takes much memory while it is drawn.
  for (const [name, { pictures, ...options }] of Object.entries(sheets))
    await writeAtlas(out, `fgui/atlas/${name}`, pictures, options);
};
export default make;

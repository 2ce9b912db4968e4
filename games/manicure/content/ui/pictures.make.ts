import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { atlases } from './pictures';

const FINE = /^(end|light|customer\d+)$/;

/** All pictures of the game's screens. */
const make: Make = async (out) => {
  // One after the other: each sheet takes much memory while it is drawn.
  for (const [name, pictures] of Object.entries(atlases))
    await writeAtlas(out, `res/atlas/${name}`, pictures, { allColors: FINE.test(name) });
};
export default make;

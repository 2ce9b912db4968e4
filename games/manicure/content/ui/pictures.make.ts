import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { atlases } from './pictures';

const FINE = ['end', 'light', 'customers'];

/** All pictures of the game's screens. */
const make: Make = async (out) => {
  // One after the other: each sheet takes much memory while it is drawn.
  for (const [name, pictures] of Object.entries(atlases))
    await writeAtlas(out, `res/atlas/${name}`, pictures, { allColors: FINE.includes(name) });
};
export default make;

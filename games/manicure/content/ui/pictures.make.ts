import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { atlases } from './pictures';

const FINE = /^(end|light|customer\d+)$/;
/** The end screen shows a portrait larger than it is drawn. */
const PORTRAIT_SCALE = 2.4;

/** All pictures of the game's screens. */
const make: Make = async (out) => {
  // One after the other: each sheet takes much memory while it is drawn.
  for (const [name, pictures] of Object.entries(atlases))
    await writeAtlas(out, `res/atlas/${name}`, pictures, {
      allColors: FINE.test(name),
      scale: name.startsWith('customer') ? PORTRAIT_SCALE : undefined,
    });
};
export default make;

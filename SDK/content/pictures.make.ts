/*
 * Writes the SDK's picture groups one after another as atlases; a group whose name ends in `Light`
 * gets `allColors`.
 */
import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { atlases } from './pictures';

/** The pictures of the SDK's widgets. */
const make: Make = async (out) => {
  for (const [name, pictures] of Object.entries(atlases))
    await writeAtlas(out, `res/atlas/sdkRes/${name}`, pictures, { allColors: name.endsWith('Light') });
};
export default make;

import type { Make } from '#content/make';
import { toPng, writeAtlas } from '#content/picture';
import { atlases } from './pictures';
import { backdrops } from './pictures/sky';
import { SHEET_SCALE } from './pictures/style';

/** All pictures of the game's screens but the portraits, which take longest. */
const make: Make = async (out) => {
  // One after the other: each sheet takes much memory while it is drawn.
  const { icon: _, ...others } = atlases;
  for (const [name, pictures] of Object.entries(others))
    await writeAtlas(out, `res/atlas/${name}`, pictures, { scale: SHEET_SCALE });
  // Soft enough to be drawn small.
  for (const [path, backdrop] of Object.entries(backdrops)) await out.write(path, await toPng(backdrop, 0.4));
};
export default make;

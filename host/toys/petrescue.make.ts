import type { Make } from '#content/make';
import { photo, picture, toPng } from '#content/picture';
import { petPortrait } from '../../games/petrescue/content/world/portraits';
import { writeToy } from './writeToy';

/** Number, size and place of each pet; the last stands in front. */
const PETS = [
  [3, 390, -150, -70],
  [4, 350, 158, -44],
  [10, 430, 6, 96],
] as const;

/** Three of those that can be freed. */
const make: Make = async (out) => {
  const photos = await Promise.all(
    PETS.map(async ([pet, size, x, y]) => photo(await petPortrait(pet, size), x, y, size, size)),
  );
  await writeToy(out, await toPng(picture(640, 640, photos.join(''))));
};
export default make;

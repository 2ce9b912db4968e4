import { box, down, group, inside, oval, type Picture, photo, picture } from '#content/picture';
import { MaxPetCount, MaxPlayerCount } from '../../../data/limits';
import { personPortrait, petPortrait } from '../../world/portraits';

/** Width and height of a pet's portrait, in pixels. */
const SIZE = 348;

const numbers = (count: number): number[] => Array.from({ length: count }, (_, i) => i);

/** Portraits by the pet's number. Some are used in two images, but each is rendered only once. */
const taken = new Map<number, Promise<Buffer>>();
const petPhoto = (number: number): Promise<Buffer> => {
  const photo = taken.get(number) ?? petPortrait(number, SIZE);
  taken.set(number, photo);
  return photo;
};

const face = (take: () => Promise<Buffer>, size = 232): Picture =>
  picture(size, size, async () => photo(await take(), 0, 0, size, size));

/** Pets that are offered first sit in a little landscape. */
const WIDE = [1, 2, 6, 10, 11];

const meadow = (pet: number): Picture =>
  picture(361, 229, async () => {
    const frame = box(0, 0, 353, 221, 34, {});
    return (
      group(
        box(0, 0, 361, 229, 0, { fill: down('#8fd6f2', '#e6f6fb', '#ffe3d2') }) +
          oval(-110, -62, 46, 15, { fill: '#fff', opacity: 0.8 }) +
          oval(-80, -72, 30, 17, { fill: '#fff', opacity: 0.8 }) +
          oval(118, -36, 40, 13, { fill: '#fff', opacity: 0.7 }) +
          oval(-120, 122, 170, 60, { fill: '#a9e28c' }) +
          oval(90, 128, 220, 64, { fill: '#7fd06a' }),
        { clip: inside(frame) },
      ) +
      photo(await petPhoto(pet), 0, 8, 206, 206) +
      box(0, 0, 353, 221, 34, { fill: 'none', stroke: '#fff', strokeWidth: 6 })
    );
  });

/** Portraits of all characters and pets, by model number. */
export const faces: Record<string, Picture> = {
  ...Object.fromEntries(
    numbers(MaxPlayerCount).map((i) => [`icon/role${i}.png`, face(() => personPortrait(i, SIZE))]),
  ),
  ...Object.fromEntries(numbers(MaxPetCount).map((i) => [`icon/npc${i}.png`, face(() => petPhoto(i))])),
  ...Object.fromEntries(WIDE.map((i) => [`icon/npcc${i}.png`, meadow(i)])),
};

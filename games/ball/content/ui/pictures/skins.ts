import { type Picture, photo, picture, portrait, type Svg } from '#content/picture';

import { skins } from '../../world/models/skins';

/** Enough for the shop; the loading screen shows its ball a little soft. */
const PIXELS = 320;
const SMALL = ['05', '12', '13', '14', '15', '16'];

const taken = new Map<number, Promise<Buffer>>();

/** A ball as it rolls in the game, seen a little from above and from the side. */
export function ballPhoto(skin: number, size: number): () => Promise<Svg> {
  return async () => {
    let png = taken.get(skin);
    if (!png) {
      png = portrait(skins()[skin - 1], PIXELS, { turn: [12, -18, 0], reach: 0.6 });
      taken.set(skin, png);
    }
    return photo(await png, 0, 0, size, size);
  };
}

/** The six balls: large for shop and chests, small for the lives column. */
export const skinPictures: Record<string, Picture> = Object.fromEntries(
  SMALL.flatMap((number, i) => [
    [`UIRes/shop/Image_shop_${String(i + 5).padStart(2, '0')}.png`, picture(164, 164, ballPhoto(i + 1, 164))],
    [`UIRes/game/Image_game_${number}.png`, picture(56, 56, ballPhoto(i + 1, 50))],
  ]),
);

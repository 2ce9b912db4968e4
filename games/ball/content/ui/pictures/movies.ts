import type { Part } from '#content/model';
import {
  at,
  CONFETTI,
  confetto,
  glow,
  type Picture,
  photo,
  picture,
  portrait,
  shape,
  star,
  starPath,
} from '#content/picture';

import { skins } from '../../world/models/skins';

const SIZE = 300;
const REACH = 0.65;
/** The first so many skins have a face. */
const FACES = 3;

/** A ball from the front. */
const front = (skin: Part): Picture =>
  picture(SIZE, SIZE, async () =>
    photo(await portrait(skin, SIZE * 1.5, { reach: REACH }), 0, 0, SIZE, SIZE),
  );

/** Parts of the little films that play when a run ends. */
export const movies: Record<string, Picture> = {
  'movie/ball.png': front(skins()[0]),
  ...Object.fromEntries(
    skins(['Scared'])
      .slice(0, FACES)
      .map((skin, i) => [`movie/dizzy_${i + 1}.png`, front(skin)]),
  ),
  'movie/star.png': picture(100, 100, at(0, -2, star(), 1.3)),
  'movie/sparkle.png': picture(
    64,
    64,
    glow(32, '#ffffff', 0.8) + shape(starPath(30, 0.2, 4), { fill: '#ffffff' }),
  ),
  ...Object.fromEntries(
    CONFETTI.map((color, i) => [`movie/paper_${i + 1}.png`, picture(26, 20, confetto(i, color))]),
  ),
};

import {
  at,
  CONFETTI,
  confetto,
  glow,
  line,
  oval,
  type Picture,
  photo,
  picture,
  portrait,
  type Svg,
  shape,
  star,
  starPath,
} from '#content/picture';

import { skins } from '../../world/models/skins';

const SIZE = 300;
const REACH = 0.65;
/** Pixels of the picture for a metre of the ball. */
const SCALE = SIZE / 2 / REACH;

/** The first ball from the front. */
const face = (): Promise<Buffer> => portrait(skins()[0], SIZE * 1.5, { reach: REACH });

/** The first ball with other eyes and another mouth laid over its own. */
function dizzy(face: Buffer): Svg {
  const eye = (side: number): Svg => {
    const [x, y] = [side * 0.17 * SCALE, -0.06 * SCALE];
    return (
      oval(x, y, 25, 32, { fill: '#ff9f38' }) +
      line(`M${x - side * 15} ${y - 13}L${x + side * 9} ${y}L${x - side * 15} ${y + 13}`, '#33263d', 8)
    );
  };
  return (
    photo(face, 0, 0, SIZE, SIZE) +
    eye(-1) +
    eye(1) +
    oval(0, 0.15 * SCALE, 30, 15, { fill: '#fff3df' }) +
    oval(0, 0.16 * SCALE, 11, 13, { fill: '#7a2f45' })
  );
}

/** Parts of the little films that play when a run ends. */
export const movies: Record<string, Picture> = {
  'movie/ball.png': picture(SIZE, SIZE, async () => photo(await face(), 0, 0, SIZE, SIZE)),
  'movie/dizzy.png': picture(SIZE, SIZE, async () => dizzy(await face())),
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

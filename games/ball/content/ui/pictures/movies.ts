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

/** A ball from the front. */
const face = (skin = 0): Promise<Buffer> => portrait(skins()[skin], SIZE * 1.5, { reach: REACH });

/** How a face is painted over: what lies around eyes and mouth, and the eyes themselves. */
interface Mask {
  lid: string;
  eye: string;
  muzzle: string;
}

/** Of the balls that have a face, in the skins' order. */
const MASKS: Mask[] = [
  { lid: '#ff9f38', eye: '#33263d', muzzle: '#fff3df' },
  { lid: '#33263d', eye: '#fffaf2', muzzle: '#fffaf2' },
  { lid: '#63cf5c', eye: '#33263d', muzzle: '#63cf5c' },
];

/** The ball with other eyes and another mouth laid over its own. */
function dizzy(face: Buffer, { lid, eye, muzzle }: Mask): Svg {
  const squint = (side: number): Svg => {
    const [x, y] = [side * 0.17 * SCALE, -0.06 * SCALE];
    return (
      oval(x, y, 25, 32, { fill: lid }) +
      line(`M${x - side * 15} ${y - 13}L${x + side * 9} ${y}L${x - side * 15} ${y + 13}`, eye, 8)
    );
  };
  return (
    photo(face, 0, 0, SIZE, SIZE) +
    squint(-1) +
    squint(1) +
    oval(0, 0.15 * SCALE, 30, 15, { fill: muzzle }) +
    oval(0, 0.16 * SCALE, 11, 13, { fill: '#7a2f45' })
  );
}

/** Parts of the little films that play when a run ends. */
export const movies: Record<string, Picture> = {
  'movie/ball.png': picture(SIZE, SIZE, async () => photo(await face(), 0, 0, SIZE, SIZE)),
  ...Object.fromEntries(
    MASKS.map((mask, i) => [
      `movie/dizzy_${i + 1}.png`,
      picture(SIZE, SIZE, async () => dizzy(await face(i), mask)),
    ]),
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

import {
  across,
  at,
  blur,
  box,
  disc,
  down,
  logo,
  outwards,
  oval,
  type Picture,
  photo,
  picture,
  type Svg,
  TONES,
} from '#content/picture';
import { barFill } from '../ui/pictures/meter';
import { GOLD, PLUM, porcelain } from '../ui/pictures/parts';
import { showHand } from './showHand';

/** The brush that lays the bar; its tip is at 0, 0. */
const brush = (): Svg =>
  at(
    0,
    0,
    box(0, -118, 40, 120, 14, { fill: down('#ffffff', '#ffd9e5'), stroke: '#c9688f', strokeWidth: 3 }) +
      box(-9, -118, 7, 88, 3.5, { fill: '#fff' }) +
      box(0, -58, 44, 12, 6, { fill: GOLD, stroke: '#a86f1c', strokeWidth: 2.5 }) +
      box(0, -38, 9, 30, 3, { fill: '#fff3ee', stroke: '#c9688f', strokeWidth: 2.5 }) +
      `<path d="M-9-26H9L12-4C12 8 6 13 0 13C-6 13-12 8-12-4Z" fill="${TONES.berry.bottom}" stroke="${TONES.berry.lip}" stroke-width="2.5"/>` +
      box(-4, -8, 4, 20, 2, { fill: '#fff', opacity: 0.7 }),
    0.86,
    // Steep: the whole brush stays on the screen when the bar is full.
    166,
  );

/** A lace cushion with flowers, on which the hand lies. */
function plate(): Svg {
  const around = (count: number, radius: number, one: (i: number) => Svg): Svg =>
    Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * Math.PI * 2;
      return at(Math.cos(angle) * radius, Math.sin(angle) * radius, one(i));
    }).join('');
  const flower = (petal: string, heart: string): Svg =>
    [0, 72, 144, 216, 288].map((turn) => at(0, 0, oval(0, -19, 14, 18, { fill: petal }), 1, turn)).join('') +
    disc(0, 0, 11, { fill: heart });
  return (
    disc(0, 22, 352, { fill: PLUM, opacity: 0.3, filter: blur(12) }) +
    around(24, 326, () => disc(0, 0, 48, { fill: down('#ffffff', '#f5e4f2') })) +
    around(24, 338, () => disc(0, 0, 9, { fill: '#f6a9c6' })) +
    disc(0, 0, 326, { fill: down('#ffffff', '#fbeaf4') }) +
    disc(0, 0, 288, { fill: outwards(['#ffd3de', 1, 0], ['#ffc4d4', 1, 1]) }) +
    around(48, 307, () => disc(0, 0, 5, { fill: '#f3c3d8' })) +
    at(-262, -206, flower('#ff8fb8', '#ffc658'), 1.3) +
    at(268, -196, flower('#ffffff', '#ffc658'), 1.45, 20) +
    at(318, -96, flower('#ff8fb8', '#ffe6a6'), 0.8)
  );
}

/** What shows while the game loads. */
export const loading: Record<string, Picture> = {
  'loading/plate.png': picture(760, 760, plate()),
  'loading/hand.png': picture(640, 1180, async () => photo(await showHand(1500), 0, 0, 1180, 1180)),
  /** The wall: nothing in it minds being stretched. */
  'loading/loading-01.jpg': picture(
    90,
    160,
    box(0, 0, 90, 160, 0, { fill: down('#e3bdfb', ['#d5a3f7', 1, 0.45], '#9a58b6') }) +
      box(0, 0, 90, 160, 0, { fill: outwards(['#ffffff', 0.3, 0], ['#ffffff', 0, 0.8]) }) +
      box(0, 0, 90, 160, 0, { fill: across(['#7a2a8f', 0.12], ['#7a2a8f', 0, 0.5], ['#7a2a8f', 0.12]) }),
  ),
  'loading/floor.png': picture(
    8,
    200,
    box(0, 0, 10, 200, 0, { fill: down(['#8a3a8f', 0], ['#8a3a8f', 0.7]) }),
  ),
  'loading/loading-02.png': picture(
    577,
    50,
    porcelain(577, 50) + box(0, 0, 565, 30, 15, { fill: '#f3d6e0' }),
  ),
  'loading/loading-03.png': picture(565, 30, barFill(565, 30), [0, 16, 0, 16]),
  'loading/brush.png': picture(140, 330, brush()),
  'loading/logo.png': picture(620, 240, logo(0, -10, 128, '美甲小屋', TONES.berry)),
};

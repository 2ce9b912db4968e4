import {
  across,
  at,
  box,
  down,
  logo,
  outwards,
  type Picture,
  picture,
  type Svg,
  TONES,
} from '#content/picture';
import { barFill } from './meter';
import { GOLD, porcelain } from './parts';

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
    142,
  );

/** What shows while the game loads. */
export const loading: Record<string, Picture> = {
  /** The wall: nothing in it minds being stretched. */
  'loading/loading-01.jpg': picture(
    90,
    160,
    box(0, 0, 90, 160, 0, { fill: down('#e3bdfb', ['#d5a3f7', 1, 0.45], '#9a58b6') }) +
      box(0, 0, 90, 160, 0, { fill: outwards(['#ffffff', 0.3, 0], ['#ffffff', 0, 0.8]) }) +
      box(0, 0, 90, 160, 0, { fill: across(['#7a2a8f', 0.12], ['#7a2a8f', 0, 0.5], ['#7a2a8f', 0.12]) }),
  ),
  'loading/loading-02.png': picture(
    577,
    50,
    porcelain(577, 50) + box(0, 0, 565, 30, 15, { fill: '#f3d6e0' }),
  ),
  'loading/loading-03.png': picture(565, 30, barFill(565, 30), [0, 16, 0, 16]),
  'loading/brush.png': picture(220, 260, brush()),
  'loading/logo.png': picture(620, 240, logo(0, -10, 128, '美甲小屋', TONES.berry)),
};

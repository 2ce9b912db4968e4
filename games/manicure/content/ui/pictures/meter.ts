import { box, down, line, type Svg, shape, TONES } from '#content/picture';
import { GOLD } from './parts';

/** Wet polish that runs to the right. */
export const barFill = (width: number, height: number): Svg =>
  box(0, 0, width, height, height / 2, { fill: down(TONES.berry.top, TONES.berry.bottom) }) +
  box(-2, -height * 0.2, width - height * 0.9, height * 0.2, height, { fill: '#fff', opacity: 0.65 });

const BEAD = 'M-12 9C-12 18-7 21 0 21C7 21 12 18 12 9V-4C12-15 6-21 0-21C-6-21-12-15-12-4Z';

/** One stage of the level, as a small nail: bare, painted, or just being painted. */
export const BEADS = {
  later: shape(BEAD, { fill: '#f6dbe5', stroke: '#e3b3c6', strokeWidth: 2.5 }),
  done:
    shape(BEAD, {
      fill: down(TONES.berry.top, TONES.berry.bottom),
      stroke: TONES.berry.lip,
      strokeWidth: 2.5,
    }) + line('M-6-8V3', '#fff', 3.6, { opacity: 0.85 }),
  now:
    shape(BEAD, { fill: 'none', stroke: GOLD, strokeWidth: 11 }) +
    shape(BEAD, { fill: down('#ffffff', '#ffe1ea'), stroke: '#fff', strokeWidth: 4 }) +
    line('M-6-8V3', '#fff', 3.6),
};

import {
  at,
  box,
  caption,
  down,
  line,
  type Picture,
  picture,
  type Svg,
  shape,
  starPath,
  TONES,
} from '#content/picture';
import { props } from './props';

const { wood, leaf, coral, sun } = TONES;
/** Height of the plank's middle. */
const PLANK_Y = 14;

const platform = (x: number, color: string): Svg =>
  box(x, 48, 58, 38, 6, { fill: down(color, '#fff4e0') }) +
  box(x, 32, 70, 18, 8, { fill: down(leaf.top, leaf.bottom), stroke: leaf.ink, strokeWidth: 3 });

const board = (from: number, to: number, tone = wood): Svg =>
  box((from + to) / 2, PLANK_Y, to - from, 17, 5, {
    fill: down(tone.top, tone.bottom),
    stroke: tone.ink,
    strokeWidth: 3,
  });

const spark = (x: number, y: number, size: number): Svg =>
  at(x, y, shape(starPath(size, 0.4, 4), { fill: sun.top, stroke: sun.lip, strokeWidth: 2 }));

const revive = caption(-104, -34, 36, '复活', { ink: leaf.ink });

/** The saw takes off what reaches beyond the platform. */
const sawing = (): Svg =>
  platform(-122, '#ffa27a') +
  platform(44, '#c9a2f5') +
  board(-130, 74) +
  `<g transform="rotate(24 84 ${PLANK_Y})">${board(86, 150, coral)}</g>` +
  at(100, -26, props[1], 0.82, -28) +
  spark(52, -12, 11) +
  spark(34, -34, 7) +
  revive;

/** The hammer drives the plank on to the platform. */
const hammering = (): Svg =>
  platform(-122, '#ffa27a') +
  platform(122, '#c9a2f5') +
  board(0, 126, leaf) +
  line([44, 68, 92].map((x) => `M${x - 3} ${PLANK_Y - 5}l7 5l-7 5`).join(''), '#fff', 3.5) +
  board(-130, 14) +
  at(40, -28, props[2], 0.72, -100) +
  spark(-24, -10, 11) +
  spark(-30, -40, 7) +
  revive;

/** What each tool does to a plank that missed, by the tool's number. */
export const repairs: Record<string, Picture> = {
  'uiTwo/repair_1.png': picture(324, 144, sawing()),
  'uiTwo/repair_2.png': picture(324, 144, hammering()),
};

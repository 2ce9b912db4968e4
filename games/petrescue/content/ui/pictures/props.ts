/** The tools that a player collects, about 100 wide around 0, 0. */
import { at, box, disc, down, line, type Svg, shape, TONES } from '#content/picture';

const STEEL = { fill: down('#f4f8ff', '#a9b8d4'), stroke: '#47557a', strokeWidth: 4 };
const { wood, sun, berry } = TONES;
const HANDLE = { fill: down(wood.top, wood.bottom), stroke: wood.ink, strokeWidth: 4 };

const MARKS = [-36, -24, -12, 0, 12, 24, 36].map((x, i) => `M${x}-16V${i % 2 ? -7 : -1}`).join('');

const ruler = (): Svg =>
  box(0, 5, 100, 34, 8, { fill: sun.lip, stroke: sun.ink, strokeWidth: 4 }) +
  box(0, 0, 100, 34, 8, { fill: down(sun.top, sun.bottom), stroke: sun.ink, strokeWidth: 4 }) +
  line(MARKS, sun.ink, 4) +
  line('M-40 10H20', '#fff', 4, { opacity: 0.7 });

const TEETH = Array.from({ length: 8 }, (_, i) => `L${-46 + i * 8} 22L${-42 + i * 8} 13`).join('');

const saw = (): Svg =>
  shape(`M20-20L-46-4V13${TEETH}L20 22Z`, STEEL) +
  line('M-38 0L12-12', '#fff', 4.5, { opacity: 0.9 }) +
  shape('M14-26C30-32 52-24 52-4C52 18 40 30 20 28C12 27 12 20 14 12Z', HANDLE) +
  shape('M28-10C36-12 40-6 39 1C38 10 33 14 28 13Z', { fill: '#fff4e0', stroke: wood.ink, strokeWidth: 4 });

const hammer = (): Svg =>
  at(
    0,
    12,
    box(0, 12, 18, 78, 8, HANDLE) +
      box(0, 44, 18, 16, 7, { fill: berry.bottom, stroke: wood.ink, strokeWidth: 4 }),
  ) +
  box(4, -26, 62, 34, 9, STEEL) +
  box(-32, -26, 18, 42, 7, STEEL) +
  line('M-12-34H24', '#fff', 5, { opacity: 0.95 }) +
  disc(0, -26, 4, { fill: '#47557a' });

/** 0 ruler, 1 saw, 2 hammer. */
export const props: Svg[] = [at(0, 0, ruler(), 1, -35), at(0, 0, saw(), 1, -18), at(0, -2, hammer(), 1, 24)];

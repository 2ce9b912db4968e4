import {
  at,
  box,
  disc,
  doneTick,
  down,
  line,
  oval,
  type Picture,
  picture,
  type Svg,
  shape,
  starPath,
  TONES,
  type Tone,
} from '#content/picture';

const [WIDTH, HEIGHT] = [144, 138];

const tree = (x: number, color: string): Svg =>
  line(`M${x} 52V34`, '#a8705a', 6) + disc(x, 26, 15, { fill: color });
const tent = (x: number, color: string): Svg =>
  shape(`M${x - 20} 56V38L${x} 16L${x + 20} 38V56Z`, { fill: color }) +
  shape(`M${x - 7} 56L${x} 18L${x + 7} 56Z`, { fill: '#fff' });
const peak = (x: number, top: number): Svg =>
  shape(`M${x - 26} 56L${x} ${top}L${x + 26} 56Z`, { fill: '#fff' });
const twinkle = (x: number, y: number, size: number): Svg =>
  at(x, y, shape(starPath(size, 0.4, 4), { fill: '#ffe27a' }));
const ground = (color: string): Svg =>
  shape('M-68 44Q0 30 68 44Q66 62 46 62H-46Q-66 62-68 44Z', { fill: color });

/** Sky, frame and a few things of each world, in the order of the scenes. */
const WORLDS: [sky: [string, string], frame: Tone, things: Svg][] = [
  [['#8fd8fa', '#e6fbe0'], TONES.leaf, ground('#7ed35f') + tree(-46, '#ff9db8') + tree(46, '#3fb45a')],
  [['#c88af0', '#ffcf96'], TONES.berry, ground('#f2a65e') + tent(-42, '#ff4a5e') + tent(42, '#8a4fd8')],
  [['#8f9cf0', '#a8ecf4'], TONES.sky, peak(-40, 10) + peak(42, 18) + ground('#e6f4ff')],
  [
    ['#2a2070', '#8a52c8'],
    TONES.night,
    disc(-42, 36, 14, { fill: '#ff9d6a' }) +
      at(-42, 36, oval(0, 0, 23, 6, { fill: 'none', stroke: '#ffe9a8', strokeWidth: 3 }), 1, -18) +
      twinkle(44, 38, 12) +
      twinkle(6, 48, 7) +
      twinkle(-48, -44, 8),
  ],
];

/** Cells of the level list, and the marks on them. */
export const levelCells: Record<string, Picture> = {
  ...Object.fromEntries(
    WORLDS.map(([sky, { lip, bottom }, things], i) => [
      `level/box_${i + 1}.png`,
      picture(
        156,
        153,
        box(0, 3, WIDTH, HEIGHT, 28, { fill: lip, stroke: lip, strokeWidth: 5 }) +
          box(0, -3, WIDTH, HEIGHT, 28, { fill: down(...sky), stroke: bottom, strokeWidth: 5 }) +
          things,
      ),
    ]),
  ),
  'level/won.png': picture(56, 56, doneTick(44)),
  'level/current.png': picture(
    156,
    153,
    box(0, 0, WIDTH - 2, HEIGHT, 28, { fill: 'none', stroke: TONES.sun.lip, strokeWidth: 14 }) +
      box(0, 0, WIDTH - 2, HEIGHT, 28, { fill: 'none', stroke: TONES.sun.top, strokeWidth: 9 }) +
      shape('M-14 20L20 39L-14 58Z', { fill: TONES.sun.top, stroke: TONES.sun.ink, strokeWidth: 4 }),
  ),
};

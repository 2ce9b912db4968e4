/** One-colour signs on a 64 grid around 0, 0; `hole` is the colour of what is cut out of them. */
import { box, disc, line, round, type Svg, shape } from './shapes';

type Icon = (color: string, hole?: string) => Svg;

/**
 * The stroke has the colour of the fill and lies half outside the path, so a sign reaches edge / 2
 * beyond its coordinates, 2.5 by default.
 */
const solid = (path: string, color: string, edge = 5): Svg =>
  shape(path, { fill: color, stroke: color, strokeWidth: edge });

/**
 * Worked out once on loading. Teeth stand 2π / 8 = 0.785 apart, the first pointing up; each runs
 * from reach 17 out to 24 and back, and its foot takes 0.6 of that angle, which leaves 0.185 as
 * the valley.
 */
const gearPath = (() => {
  const teeth = 8;
  let path = '';
  for (let i = 0; i < teeth; i++) {
    const angle = (i / teeth) * Math.PI * 2 - Math.PI / 2;
    const corner = (reach: number, turn: number) =>
      `${round(Math.cos(angle + turn) * reach)} ${round(Math.sin(angle + turn) * reach)}`;
    path += `${i ? 'L' : 'M'}${corner(17, -0.3)}L${corner(24, -0.2)}L${corner(24, 0.2)}L${corner(17, 0.3)}`;
  }
  // The closing circle of radius 8 is the hole. It stays open only because `gear` fills by the
  // even-odd rule.
  return `${path}ZM8 0A8 8 0 1 0-8 0A8 8 0 1 0 8 0Z`;
})();

/**
 * `satisfies` checks each entry but keeps the keys exact, so `IconName` follows from this list and
 * a new sign needs no second entry elsewhere.
 */
export const ICONS = {
  close: (c) => line('M-14-14L14 14M14-14L-14 14', c, 11),
  back: (c) => line('M8-17L-10 0L8 17', c, 11),
  forward: (c) => line('M-8-17L10 0L-8 17', c, 11),
  home: (c) => solid('M0-22L23-2H16V19H6V6H-6V19H-16V-2H-23Z', c, 6),
  gear: (c) =>
    `<path d="${gearPath}" fill="${c}" fill-rule="evenodd" stroke="${c}" stroke-width="4" stroke-linejoin="round"/>`,
  sound: (c) =>
    solid('M-22-7H-13L-2-17V17L-13 7H-22Z', c) + line('M8-8A11 11 0 0 1 8 8M15-16A22 22 0 0 1 15 16', c, 6),
  mute: (c) => solid('M-22-7H-13L-2-17V17L-13 7H-22Z', c) + line('M9-7L22 7M22-7L9 7', c, 7),
  music: (c) =>
    line('M-9 14V-15L15-20V9', c, 6) +
    `<ellipse cx="-14" cy="15" rx="8" ry="6.5" fill="${c}"/><ellipse cx="10" cy="10" rx="8" ry="6.5" fill="${c}"/>`,
  shake: (c) =>
    box(0, 0, 20, 40, 5, { fill: 'none', stroke: c, strokeWidth: 6 }) +
    disc(0, 12, 2.6, { fill: c }) +
    line('M-20-10L-17-3L-21 3L-18 10M20-10L17-3L21 3L18 10', c, 5),
  pause: (c) => line('M-8-13V13M8-13V13', c, 11),
  play: (c) => solid('M-9-15L15 0L-9 15Z', c, 8),
  again: (c) => line('M15-10A18 18 0 1 0 18 4', c, 8) + solid('M18-20L19-5L5-7Z', c, 4),
  plus: (c) => line('M0-14V14M-14 0H14', c, 11),
  check: (c) => line('M-15 1L-4 12L16-11', c, 11),
  lock: (c) => line('M-10-4V-11A10 10 0 0 1 10-11V-4', c, 7) + box(0, 7.5, 34, 25, 7, { fill: c }),
  shirt: (c) => solid('M-9-19C-5-13 5-13 9-19L24-9L17 3L12 0V20H-12V0L-17 3L-24-9Z', c),
  // The header line and the tick are painted over the body in `hole`, so that colour should match
  // what lies behind the sign.
  calendar: (c, hole = '#2f9bf7') =>
    box(0, 3, 44, 40, 8, { fill: c }) +
    line('M-10-23V-15M10-23V-15', c, 7) +
    line('M-22-6H22', hole, 4) +
    line('M-9 8L-3 14L9 2', hole, 6),
  cup: (c) =>
    solid('M-13-20H13V-6A13 13 0 0 1-13-6Z', c) +
    line('M-14-15H-23C-23-5-18-1-12-1M14-15H23C23-5 18-1 12-1M0 8V16M-10 19H10', c, 6),
  flag: (c) => line('M-14-20V22', c, 7) + solid('M-13-19C-4-25 4-13 18-19V2C4 8-4-4-13 2Z', c, 4),
  // Four squares of 17 with centres 23 apart, which leaves gaps of 6.
  list: (c) =>
    [-1, 1].flatMap((x) => [-1, 1].map((y) => box(x * 11.5, y * 11.5, 17, 17, 5, { fill: c }))).join(''),
  skip: (c) => solid('M-20-13L-4 0L-20 13ZM2-13L18 0L2 13Z', c, 6),
  share: (c) =>
    line('M-13 0L11-12M-13 0L11 12', c, 6) +
    disc(-14, 0, 7, { fill: c }) +
    disc(13, -13, 7, { fill: c }) +
    disc(13, 13, 7, { fill: c }),
} satisfies Record<string, Icon>;

export type IconName = keyof typeof ICONS;

/**
 * The cast is needed because most entries declare only one parameter, and those simply ignore
 * `hole`. An undefined `hole` lets the default of `calendar` apply.
 */
export const icon = (name: IconName, color: string, hole?: string): Svg => (ICONS[name] as Icon)(color, hole);

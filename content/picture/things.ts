/** Things in full colour, about 64 wide around 0, 0. They look the same in every game. */
import { blur, down } from './paint';
import { at, box, disc, group, line, type Svg, shape, starPath } from './shapes';
import { COLORS, TONES, type Tone } from './tones';

/**
 * Painted from back to front: a darker disc 2.5 lower shows as thickness, and a dark arc along the
 * top of the inner disc makes it look sunken.
 */
export function coin(): Svg {
  // An outline used twice, for the star and its shade. Inside this function the name hides
  // `star()`.
  const star = starPath(12.5, 0.54);
  return (
    disc(0, 2.5, 29, { fill: '#b9590a' }) +
    disc(0, 0, 29, { fill: down('#ffe66b', '#ffab1c'), stroke: '#c9660a', strokeWidth: 3 }) +
    disc(0, 0, 20.5, { fill: down('#ffb321', '#ffcf3f') }) +
    line('M-20.5 0A20.5 20.5 0 0 1 20.5 0', '#e07f10', 3) +
    at(0, 2.5, shape(star, { fill: '#d97a0d', stroke: '#d97a0d', strokeWidth: 5 })) +
    shape(star, { fill: '#fff7c4', stroke: '#fff7c4', strokeWidth: 4 }) +
    line('M-22-12A25 25 0 0 1-8-23.5', '#fffbe0', 4.5)
  );
}

/** One to three coins, the front one in the middle. */
export const coins = (count: 1 | 2 | 3): Svg =>
  ({
    // The entries are functions, so only the chosen count is drawn.
    1: () => at(0, 0, coin(), 1.15),
    2: () => at(-16, 8, coin(), 0.95) + at(16, -4, coin()),
    // The middle coin comes last because later drawings cover earlier ones. Three coins are about
    // 104 wide: 26 + 0.86 × 30.5 is about 52 to each side.
    3: () => at(-26, 10, coin(), 0.86) + at(26, 10, coin(), 0.86) + at(0, -10, coin()),
  })[count]();

/**
 * Runs from the lower tip up the left side to the notch at 0, -15 and back down the mirrored right
 * side. A change on one side needs the same on the other.
 */
const HEART = 'M0 24C-34 2-30-24-13-24C-5-24 0-18 0-15C0-18 5-24 13-24C30-24 34 2 0 24Z';

/**
 * The dark copy sits 3 lower with a stroke twice as wide, so it shows 1.75 at the sides but 4.75
 * below the tip.
 */
export const heart = (): Svg =>
  at(0, 3, shape(HEART, { fill: '#a6142f', stroke: '#a6142f', strokeWidth: 7 })) +
  shape(HEART, { fill: down('#ff7d8f', '#f2354f'), stroke: '#a6142f', strokeWidth: 3.5 }) +
  line('M-20-8C-20-15-16-18-12-18', '#fff', 5.5, { opacity: 0.9 });

export function star(): Svg {
  // The wide round strokes blunt the tips and add to the size: 25 plus half of 13 reaches 31.5.
  // Gold with a stroke of 7 leaves a dark rim of 3.
  const path = starPath(25);
  const gold = down('#ffe95e', '#ffa61a');
  const dark = '#c2620a';
  return (
    at(0, 4, shape(path, { fill: dark, stroke: dark, strokeWidth: 13 })) +
    shape(path, { fill: dark, stroke: dark, strokeWidth: 13 }) +
    shape(path, { fill: gold, stroke: gold, strokeWidth: 7 }) +
    line('M-15-8L-4.5-9L0-19', '#fffbe0', 4.5)
  );
}

/**
 * The light facets in `gem` repeat these corners as numbers, so moving one here means moving it
 * there too.
 */
const GEM = 'M-16-20H16L28-4L0 26L-28-4Z';

export const gem = (): Svg =>
  at(0, 3, shape(GEM, { fill: '#1b4fae', stroke: '#1b4fae', strokeWidth: 6 })) +
  shape(GEM, { fill: down('#9af3ff', '#2f8cf5'), stroke: '#1b5fc4', strokeWidth: 3.5 }) +
  shape('M-16-20L-9-4H9L16-20ZM-9-4L0 26L9-4Z', { fill: '#fff', opacity: 0.38 }) +
  shape('M-28-4H-9L-16-20Z', { fill: '#fff', opacity: 0.6 });

/**
 * The shackle is one path stroked twice: 5.5 of light over 11 of dark leaves 2.75 of edge on each
 * side. The body follows, to cover its open ends.
 */
export const padlock = (): Svg =>
  line('M-11-2V-11A11 11 0 0 1 11-11V-2', '#6c7690', 11) +
  line('M-11-2V-11A11 11 0 0 1 11-11V-2', '#e8ecf6', 5.5) +
  box(0, 10.5, 38, 31, 8, { fill: '#a8590c' }) +
  box(0, 8, 38, 30, 8, { fill: down('#ffdc55', '#ffa922'), stroke: '#a8590c', strokeWidth: 3 }) +
  disc(0, 5, 4.5, { fill: '#8f4a06' }) +
  box(0, 10.5, 4, 9, 2, { fill: '#8f4a06' });

/** The mark of every offer that is paid with a video. */
export const videoMark = (tone: Tone = TONES.grape): Svg =>
  box(0, 2, 54, 40, 11, { fill: tone.ink }) +
  box(0, -1, 54, 40, 11, { fill: '#fff', stroke: tone.ink, strokeWidth: 3 }) +
  shape('M-6-10L10-1L-6 8Z', { fill: tone.bottom, stroke: tone.bottom, strokeWidth: 6 });

/**
 * The lid must follow the upright ribbon to cover its top, and the bow comes last to hide where it
 * meets the lid. The ribbon on the lid is 11 high, exactly what the lid's stroke leaves free of
 * its 14.
 */
export const gift = (paper: Tone = TONES.berry, bow: Tone = TONES.sun): Svg =>
  box(0, 10, 46, 32, 7, { fill: paper.ink }) +
  box(0, 7.5, 46, 31, 7, { fill: down(paper.top, paper.bottom), stroke: paper.ink, strokeWidth: 3 }) +
  box(0, 7.5, 12, 31, 0, { fill: down(bow.top, bow.bottom) }) +
  box(0, -8, 54, 14, 6, { fill: down(paper.shine, paper.top), stroke: paper.ink, strokeWidth: 3 }) +
  box(0, -8, 12, 11, 0, { fill: down(bow.shine, bow.top) }) +
  shape('M0-15C-20-13-20-31-9-30C-3-29 0-20 0-15C0-20 3-29 9-30C20-31 20-13 0-15Z', {
    fill: down(bow.top, bow.bottom),
    stroke: bow.ink,
    strokeWidth: 3,
  });

/** A gloved hand; the tip of its pointing finger is at about -14, -54. */
export function hand(): Svg {
  // The whole hand in one style, so that shadow, outline and skin have the same form. The thumb is
  // the last box, turned 42 degrees counter-clockwise.
  const parts = (style: object): Svg =>
    box(-14.5, -19, 21, 74, 10.5, style) +
    box(2.5, -2, 19, 36, 9.5, style) +
    box(17, 1, 18, 34, 9, style) +
    box(28.5, 5, 15, 30, 7.5, style) +
    box(5.5, 18, 61, 40, 18, style) +
    at(-26, 14, box(-0.5, -1, 19, 42, 9.5, style), 1, -42);
  const ink = COLORS.text;
  // All outlines are painted before any white, which then hides the edges between fingers and palm
  // and leaves one outline of 4.5 around the hand. The cuff comes last and covers the lower end of
  // the palm.
  return (
    at(3, 8, group(parts({ fill: COLORS.shadow }), { opacity: 0.28, filter: blur(4) })) +
    parts({ fill: ink, stroke: ink, strokeWidth: 9 }) +
    parts({ fill: '#fff' }) +
    line('M-5-8V6M10-6V7M23-2V8', '#b9b0d8', 4) +
    line('M-19-40V-30', '#dcd6ee', 4) +
    box(6, 43.5, 52, 17, 8, { fill: TONES.sky.bottom, stroke: ink, strokeWidth: 4.5 })
  );
}

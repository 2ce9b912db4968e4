/*
 * Draws what shows while a level runs: progress, the customer's wish, the drawer of choices and
 * the hints for the hand. Small helpers return shapes around 0, 0, and picture then sets the
 * canvas, which must leave room for strokes and blurred shadows. Some sizes belong together: the
 * bar is 344 by 16, just like the groove drawn into the header, and the three beads share one
 * canvas so that a stage can change its state in place.
 */
import {
  at,
  blur,
  box,
  disc,
  down,
  icon,
  line,
  type Picture,
  picture,
  type Svg,
  shape,
  slab,
  TONES,
} from '#content/picture';
import { BEADS, barFill } from './meter';
import {
  cell,
  EDGE,
  GOLD,
  PLUM,
  pointer,
  porcelain,
  quietVideo,
  salonSign,
  swipeTrack,
  words,
} from './parts';
import type { SignName } from './signs';

/** The tail points to where the customer sits. */
const BUBBLE =
  'M-44-76H-16Q-6-78 0-100Q6-78 16-76H44Q80-76 80-40V48Q80 84 44 84H-44Q-80 84-80 48V-40Q-80-76-44-76Z';

/**
 * All three layers use the same path, so the gold line of 2 runs along the middle of the white
 * stroke of 7. The shadow lies 7 lower and has to come first.
 */
const wish = (): Svg =>
  at(0, 7, shape(BUBBLE, { fill: PLUM, opacity: 0.28, filter: blur(6) })) +
  shape(BUBBLE, { fill: down('#fff', '#fff1f6'), stroke: '#fff', strokeWidth: 7 }) +
  shape(BUBBLE, { fill: 'none', stroke: GOLD, strokeWidth: 2, strokeOpacity: 0.6 });

const heart = (): Svg =>
  disc(0, 3, 23, { fill: PLUM, opacity: 0.2, filter: blur(3) }) +
  disc(0, 0, 22, { fill: '#fff' }) +
  shape('M0 11C-16 0-12-12-5-11C-2-11 0-8 0-6C0-8 2-11 5-11C12-12 16 0 0 11Z', { fill: TONES.berry.bottom });

/**
 * Width and height of a choice, shared by its cell and by the frame around the chosen one, so both
 * change together. As a const tuple it can be spread into the arguments of cell.
 */
const CELL = [132, 172] as const;

/** Only the frame: the look shows through. */
const chosen = (): Svg => {
  const [wide, high] = CELL;
  // The blurred glow goes below the sharp border, and the tick on top of both. The tick's middle
  // at 52, -76 lets it stick out over the corner at 66, -86: it reaches 75 to the right, within
  // the canvas's half width of 86.
  return (
    box(0, 0, wide + 4, high + 4, 36, {
      fill: 'none',
      stroke: '#ff5c93',
      strokeWidth: 14,
      opacity: 0.5,
      filter: blur(6),
    }) +
    box(0, 0, wide, high, 34, { fill: 'none', stroke: TONES.berry.bottom, strokeWidth: 7 }) +
    at(
      52,
      -76,
      slab(46, 46, TONES.berry, { radius: 23, lip: 4, shadow: false }) +
        at(0, -2, icon('check', '#fff'), 0.62),
    )
  );
};

/**
 * salonSign takes the name first and returns the function that draws with two colours, hence the
 * double call.
 */
const title = (name: SignName, text: string): Picture =>
  picture(240, 56, at(-62, -1, salonSign(name)(TONES.berry.bottom, '#fff'), 0.68) + words(22, 0, 34, text));

/** While a level runs. */
export const play: Record<string, Picture> = {
  'play/header.png': picture(
    396 + 2 * EDGE,
    102 + 2 * EDGE,
    porcelain(396, 102, 40) + box(0, 28, 344, 16, 8, { fill: '#f3d6e0' }),
  ),
  'play/bar.png': picture(344, 16, barFill(344, 16), [0, 8, 0, 8]),
  'play/thread.png': picture(60, 4, line('M-30 0H30', '#eec9d7', 4)),
  'res/image/state1.png': picture(48, 60, BEADS.later),
  'res/image/state2.png': picture(48, 60, BEADS.done),
  'res/image/state3.png': picture(48, 60, at(0, 0, BEADS.now, 1.1)),

  'play/wish.png': picture(160 + 2 * EDGE, 200 + 2 * EDGE, wish()),
  'play/heart.png': picture(60, 60, heart()),

  'play/drawer.png': picture(
    720,
    340,
    box(0, 190, 720, 680, 50, { fill: PLUM, opacity: 0.3, filter: blur(10) }) +
      box(0, 200, 720, 680, 50, { fill: down('#ffffff', ['#ffeaf1', 1, 0.5], '#ffeaf1') }) +
      line('M-357 -88Q-357 -137 -308 -137H308Q357 -137 357 -88', GOLD, 2.5, { strokeOpacity: 0.65 }),
    [120, 60, 20, 60],
  ),
  'play/cell.png': picture(CELL[0] + 8, CELL[1] + 16, cell(...CELL)),
  'play/chosen.png': picture(CELL[0] + 40, CELL[1] + 44, chosen()),
  'play/video.png': picture(64, 52, at(0, 0, quietVideo(), 0.84)),
  'res/image/item/title_2.png': title('bottle', '选颜色'),
  'res/image/item/title_4.png': title('pen', '选图案'),
  'res/image/item/title_5.png': title('stencil', '选印花'),
  'res/image/item/title_6.png': title('ornament', '选饰品'),

  'play/ring.png': picture(
    136,
    136,
    disc(0, 0, 58, { fill: '#fff', fillOpacity: 0.3, stroke: '#fff', strokeWidth: 7 }) +
      disc(0, 0, 37, { fill: '#fff', fillOpacity: 0.55, stroke: TONES.berry.bottom, strokeWidth: 6 }),
  ),
  /** The finger tip is 20 below the upper edge, in the middle. */
  'play/hand.png': picture(160, 180, at(0, -70, pointer(1.25))),
  'play/down.png': picture(96, 380, swipeTrack(280, 1)),
  'play/up.png': picture(96, 380, swipeTrack(280, -1)),
};

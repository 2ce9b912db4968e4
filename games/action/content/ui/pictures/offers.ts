/*
 * Draws the parts for offers: blank buttons, day and prize cells, keys, small marks and a prize
 * wheel. Nearly all are single calls to shared drawing functions; the wheel is worked out from the
 * constants below. Paired states such as `key` and `keyGone`, or `done` and `undone`, keep the
 * same size, so one can replace the other in place.
 */
import {
  at,
  box,
  cell,
  coin,
  disc,
  down,
  gift,
  glass,
  group,
  icon,
  inside,
  type Picture,
  picture,
  ribbon,
  type Svg,
  shape,
  slab,
  star,
  TONES,
  type ToneName,
  videoMark,
} from '#content/picture';
import { sheet } from '../drawing/menuParts';

/** Words come from the layout. */
const blank = (tone: ToneName, thing: Svg = ''): Picture =>
  picture(320, 130, slab(292, 102, TONES[tone]) + at(-98, -6, thing, 0.86));

/**
 * Eight fields of 45 degrees. Keep the number even: with two colours in turn, an odd count would
 * put two fields of the same colour side by side where the circle closes.
 */
const FIELDS = 8;
/**
 * The rim adds 12 and half its stroke of 6, so the wheel is 554 across and just fits its picture
 * of 560. A larger radius needs a larger picture.
 */
const RADIUS = 262;
const PAINT = ['#ffd84a', '#ff8fb4'];

/** The first field lies on top. */
function wheel(): Svg {
  // Half a field's angle, in radians as Math.sin expects: 22.5 degrees for eight fields. The wedge
  // extends this far to either side of straight up.
  const half = Math.PI / FIELDS;
  // The right outer corner of the top wedge, about 100.3 and -242.1; y is negative because up is
  // negative in SVG. The left corner mirrors x.
  const [x, y] = [Math.sin(half) * RADIUS, -Math.cos(half) * RADIUS];
  // From the middle to the left corner, then clockwise along the circle to the right one. The arc
  // flags ask for the short way round, which holds while a field spans less than 180 degrees.
  const wedge = `M0 0L${-x} ${y}A${RADIUS} ${RADIUS} 0 0 1 ${x} ${y}Z`;
  // Every field is the top wedge turned clockwise by whole fields: field 2 is turned by 90 degrees
  // and gets the first colour again.
  const fields = Array.from({ length: FIELDS }, (_, i) =>
    at(0, 0, shape(wedge, { fill: PAINT[i % 2] }), 1, i * (360 / FIELDS)),
  );
  const rim = disc(0, 0, RADIUS + 12, {
    fill: down('#8458f2', '#5a33bd'),
    stroke: '#3a1f86',
    strokeWidth: 6,
  });
  // The rim is a full disc, so it must come first; the fields then cover all but its outer ring.
  return rim + group(fields.join(''), { clip: inside(disc(0, 0, RADIUS, {})) });
}

/**
 * Ring, shaft and tooth overlap in one colour, so they read as a single shape. `keyGone` fades
 * them as a group for the same reason: faded one by one, the overlaps would show darker.
 */
const key = (): Svg =>
  disc(0, -18, 17, { fill: 'none', stroke: '#e08a1c', strokeWidth: 11 }) +
  box(0, 14, 10, 44, 3, { fill: '#e08a1c' }) +
  box(9, 26, 16, 9, 3, { fill: '#e08a1c' });

/** For the framework's ready-made offers. */
export const offers: Record<string, Picture> = {
  'offer/sun.png': blank('sun'),
  'offer/video.png': blank('leaf', videoMark(TONES.leaf)),
  'offer/quiet.png': picture(320, 92, glass(300, 74, 0.5)),
  'offer/ribbon.png': picture(520, 120, ribbon(380, 84, '', 'berry')),
  'offer/coin.png': picture(96, 96, at(0, 0, coin(), 1.5)),
  'offer/gift.png': picture(96, 96, at(0, 0, gift(), 1.2)),
  'offer/star.png': picture(180, 180, at(0, 0, star(), 2)),
  'offer/glass.png': picture(620, 92, glass(600, 74, 0.72)),
  'offer/day.png': picture(150, 212, cell(138, 196, 'plain', 26)),
  'offer/today.png': picture(150, 212, cell(138, 196, 'today', 26)),
  'offer/taken.png': picture(150, 212, cell(138, 196, 'done', 26)),
  'offer/box.png': picture(132, 118, cell(120, 106, 'special', 26)),
  'offer/opened.png': picture(132, 118, cell(120, 106, 'chosen', 26)),
  'offer/closed.png': picture(96, 96, at(0, 0, gift(TONES.grape), 0.85)),
  'offer/mark.png': picture(48, 40, at(0, 0, videoMark(TONES.leaf), 0.6)),
  'offer/key.png': picture(64, 90, key()),
  'offer/keyGone.png': picture(64, 90, group(key(), { opacity: 0.25 })),
  'offer/done.png': picture(60, 60, disc(0, 0, 24, { fill: '#59c84b', stroke: '#fff', strokeWidth: 5 })),
  'offer/undone.png': picture(60, 60, disc(0, 0, 24, { fill: '#d9d3ea', stroke: '#fff', strokeWidth: 5 })),
  'offer/wheel.png': picture(560, 560, wheel()),
  'offer/pointer.png': picture(
    90,
    100,
    shape('M-30 -30H30L0 36Z', { fill: '#ff5f57', stroke: '#7a1616', strokeWidth: 7 }),
  ),
  'offer/game.png': picture(250, 120, sheet(226, 96, TONES.milk)),
  'offer/red.png': picture(28, 28, disc(0, 0, 11, { fill: '#ff4438', stroke: '#fff', strokeWidth: 3 })),
  'offer/wait.png': picture(80, 80, at(0, 0, icon('again', '#ffffff'), 1.4)),
};

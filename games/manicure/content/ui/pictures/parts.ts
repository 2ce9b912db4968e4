/** What all screens of the salon share. Read things are porcelain, pressed things are moulded, one of them is berry. */
import {
  at,
  blur,
  box,
  button,
  COLORS,
  caption,
  coin,
  down,
  hand,
  type IconName,
  icon,
  line,
  note,
  type Picture,
  picture,
  ribbon,
  type Svg,
  shape,
  slab,
  TONES,
  type Tone,
  type ToneName,
  textWidth,
  videoMark,
} from '#content/picture';
import { type SignName, sign } from './signs';

/** Dark plum: every dimming, every letter, every soft shadow of this game. */
export const PLUM = '#6d2a57';
export const GOLD = '#e3a94e';
/** Room for shadows around porcelain and slabs. */
export const EDGE = 16;

/** White porcelain with a breath of gold: whatever is only read. */
export const porcelain = (width: number, height: number, radius = height / 2, opacity = 0.94): Svg =>
  box(0, 6, width - 6, height, radius, { fill: PLUM, opacity: 0.26, filter: blur(5) }) +
  box(0, 0, width, height, radius, { fill: down(['#ffffff', opacity], ['#fff3f7', opacity]) }) +
  box(0, 0, width - 5, height - 5, radius - 2.5, {
    fill: 'none',
    stroke: GOLD,
    strokeOpacity: 0.55,
    strokeWidth: 2,
  });

/** A sign with a little thickness below. */
const onTone = (tone: ToneName, scale: number, draw: (color: string, hole: string) => Svg): Svg =>
  at(0, 3.4 * scale, draw(TONES[tone].ink, TONES[tone].ink), scale) +
  at(0, 0, draw('#fff', TONES[tone].bottom), scale);

/** A feature's button, with its word below. */
export const feature = (
  size: number,
  tone: ToneName,
  draw: (color: string, hole: string) => Svg,
  word: string,
): Picture => {
  const lip = Math.round(size * 0.085);
  return picture(
    size + 24,
    size + 66,
    at(
      0,
      -18,
      slab(size, size, TONES[tone], { radius: size * 0.36, lip }) +
        at(0, -lip / 2, onTone(tone, size * 0.0112, draw)) +
        caption(0, size / 2 + 15, 25, word, { ink: TONES[tone].ink, font: 'heavy', edge: 0.2 }),
    ),
  );
};

/** The one accent of a screen. */
export const main = (
  width: number,
  text: string,
  { thing, height = 124, size = height * 0.46 }: { thing?: Svg; height?: number; size?: number } = {},
): Picture =>
  picture(
    width + 2 * EDGE,
    height + 2 * EDGE,
    button(width, height, 'berry', { text, thing, textSize: size }),
  );

/** The way past an offer: only words, but a full target. */
export const link = (text: string, size = 30): Picture =>
  picture(260, 88, caption(0, 0, size, text, { ink: PLUM, font: 'heavy', edge: 0.2 }));

/** White with a rosy lip. */
const PEARL: Tone = {
  shine: '#ffffff',
  top: '#ffffff',
  bottom: '#fff0f5',
  lip: '#e9b3c8',
  ink: '#b4577f',
};

/** Ways in and out: round, white, never the accent. */
export const pearl = (name: IconName, size = 88): Picture =>
  picture(
    size + 24,
    size + 24,
    slab(size, size, PEARL, { radius: size / 2, lip: size * 0.08 }) +
      at(0, -size * 0.04, icon(name, '#c2447a', '#fff'), size * 0.0098),
  );

/** The second choice: white, with dark words. */
export const quiet = (width: number, height: number, text: string, thing: Svg): Picture => {
  const size = height * 0.4;
  const words = textWidth(text, size);
  return picture(
    width + 2 * EDGE,
    height + 2 * EDGE,
    slab(width, height, PEARL) +
      at(-words / 2 - 6, -height * 0.047, thing, height * 0.0088) +
      caption(34, -height * 0.047, size, text, { fill: PLUM }),
  );
};

/** The pointing hand of all hints, in the salon's colours; its finger tip is at 0, 0. */
export const pointer = (size = 1): Svg =>
  at(
    14 * size,
    54 * size,
    hand().replaceAll(TONES.sky.bottom, TONES.berry.top).replaceAll(COLORS.text, PLUM),
    size,
  );

export const video = (): Svg => videoMark(TONES.berry);
export const quietVideo = (): Svg => videoMark(TONES.lilac);
export const bigCoin = (): Svg => at(0, 0, coin(), 0.96);

const TWINKLE = 'M0-20C2-5 5-2 20 0C5 2 2 5 0 20C-2 5-5 2-20 0C-5-2-2-5 0-20Z';
export const twinkle = (x: number, y: number, size = 1, color = '#fff'): Svg =>
  at(x, y, shape(TWINKLE, { fill: color }), size);

/** A title over the game. */
export const headline = (text: string, size = 92): Picture =>
  picture(
    text.length * size * 1.3 + 60,
    size * 1.6,
    caption(0, 0, size, text, {
      ink: '#9c2458',
      fill: down('#ffffff', '#ffe3ed'),
      edge: 0.17,
      spacing: 4,
    }) +
      twinkle(-text.length * size * 0.58, -size * 0.3, size * 0.016, '#fff3c4') +
      twinkle(text.length * size * 0.58, size * 0.1, size * 0.012),
  );

/** A title on a panel. */
export const banner = (width: number, text: string): Picture =>
  picture(width + 150, 140, ribbon(width, 96, text, 'pink'));

/** A panel: porcelain in a pink frame, with a fine gold line inside. */
export function sheet(width: number, height: number, radius = 56): Svg {
  const { shine, top, bottom, lip, ink } = TONES.pink;
  return (
    box(0, 0, width - 5, height - 5, radius, { fill: lip, stroke: ink, strokeWidth: 5 }) +
    box(0, -6, width - 9, height - 18, radius, { fill: down(top, bottom) }) +
    box(0, -6, width - 17, height - 26, radius - 4, {
      fill: 'none',
      stroke: down([shine, 1, 0], [shine, 0.4, 0.2], [shine, 0, 0.5]),
      strokeWidth: 5,
    }) +
    box(0, -5, width - 38, height - 48, radius - 14, { fill: down('#ffffff', '#fff4f7') }) +
    box(0, -5, width - 52, height - 62, radius - 20, {
      fill: 'none',
      stroke: GOLD,
      strokeOpacity: 0.5,
      strokeWidth: 2,
    })
  );
}

interface CellLook {
  radius?: number;
  chosen?: boolean;
}
/** A place in a list: porcelain with a lip; the chosen one glows. */
export const cell = (width: number, height: number, { radius = 34, chosen }: CellLook = {}): Svg =>
  (chosen
    ? box(0, 2, width + 10, height + 10, radius + 4, { fill: '#ff5c93', opacity: 0.5, filter: blur(7) })
    : '') +
  box(0, 5, width, height, radius, { fill: chosen ? TONES.berry.lip : '#eec6d6' }) +
  box(0, 0, width, height, radius, {
    fill: down('#ffffff', chosen ? '#ffe3ec' : '#fff1f5'),
    stroke: chosen ? TONES.berry.bottom : '#f8d5e1',
    strokeWidth: chosen ? 7 : 3,
  });

export const words = (
  x: number,
  y: number,
  size: number,
  text: string,
  align: 'left' | 'middle' = 'middle',
): Svg => note(x, y, size, text, { fill: PLUM, font: 'heavy', align });

/** Chevrons that run along a swipe. */
export const swipeTrack = (length: number, way: 1 | -1): Svg =>
  box(0, 0, 76, length + 76, 38, {
    fill: way > 0 ? down(['#fff', 0.2], ['#fff', 0.78]) : down(['#fff', 0.78], ['#fff', 0.2]),
  }) +
  [-0.2, 0.05, 0.3]
    .map((share) =>
      at(0, way * length * share, line(`M-13 ${-7 * way}L0 ${7 * way}L13 ${-7 * way}`, '#f75590', 8)),
    )
    .join('');

export const salonSign =
  (name: SignName) =>
  (color: string, hole: string): Svg =>
    sign(name, color, hole);
export const plainIcon =
  (name: IconName) =>
  (color: string, hole: string): Svg =>
    icon(name, color, hole);

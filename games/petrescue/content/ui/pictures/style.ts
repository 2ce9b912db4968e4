/** How the plank game's pictures are dressed: wood frames, green main buttons, cocoa glass. */
import {
  at,
  box,
  button,
  caption,
  type Picture,
  picture,
  type Svg,
  TONES,
  type ToneName,
  textWidth,
  videoMark,
} from '#content/picture';

/** What fits on one sheet per folder; the phone's page is about as sharp. */
export const SHEET_SCALE = 1.35;

/** Behind live numbers, and outline of white words on the sky. */
export const COCOA = '#5b2a3a';

export const glass = (width: number, height: number, radius = height / 2, opacity = 0.62): Svg =>
  box(0, 0, width, height, radius, {
    fill: COCOA,
    fillOpacity: opacity,
    stroke: '#fff',
    strokeOpacity: 0.45,
    strokeWidth: 2.5,
  });

const BRIEF = 0.6;

/**
 * One colour that is stretched over the whole screen. So large that the sheet's palette has just this colour: grains of
 * others would be stretched, too.
 */
export const sheet = (fill: string): Picture => picture(88, 88, box(0, 0, 88, 88, 0, { fill }), [4, 4, 4, 4]);

/** Bursts and light show for a moment and in motion: drawn small, they are enlarged by their layout. */
export const brief = (width: number, height: number, drawing: Svg): Picture =>
  picture(width * BRIEF, height * BRIEF, at(0, 0, drawing, BRIEF));

/** Room around a button for its outline and shadow, as shares of its height. */
const SIDE = 0.15;
const BELOW = 0.24;

/** A button's body; its words are a picture of their own. */
export const body = (width: number, height: number, tone: ToneName): Picture =>
  picture(width + 2 * SIDE * height, height * (1 + 2 * BELOW), button(width, height, tone));

export const words = (text: string, tone: ToneName, size: number): Picture =>
  picture(textWidth(text, size) + size, size * 1.6, caption(0, 0, size, text, { ink: TONES[tone].ink }));

/** Words behind the mark that says "for a video". */
export function videoWords(text: string, tone: ToneName, size: number): Picture {
  const mark = size * 1.1;
  const width = textWidth(text, size);
  const left = -(mark + 14 + width) / 2;
  return picture(
    mark + width + 14 + size,
    size * 1.6,
    at(left + mark / 2, 0, videoMark(TONES[tone]), mark / 58) +
      caption(left + mark + 14 + width / 2, 0, size, text, { ink: TONES[tone].ink }),
  );
}

/** A cat's paw, 60 wide. */
export const paw = (color: string): Svg =>
  `<g fill="${color}"><path d="M0-4C11-4 22 9 19 18C16 26 7 22 0 22C-7 22-16 26-19 18C-22 9-11-4 0-4Z"/>` +
  '<ellipse cx="-22" cy="-2" rx="6.5" ry="9" transform="rotate(-25 -22 -2)"/><ellipse cx="-9" cy="-16" rx="7" ry="9.5" transform="rotate(-8 -9 -16)"/>' +
  '<ellipse cx="9" cy="-16" rx="7" ry="9.5" transform="rotate(8 9 -16)"/><ellipse cx="22" cy="-2" rx="6.5" ry="9" transform="rotate(25 22 -2)"/></g>';

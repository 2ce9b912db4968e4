/** Words as the game's buttons and links carry them. */
import {
  at,
  button,
  caption,
  line,
  type Picture,
  picture,
  TONES,
  type ToneName,
  textWidth,
  videoMark,
} from '#content/picture';

/** Room around a button for its outline and shadow, as shares of its height. */
const SIDE = 0.15;
const BELOW = 0.24;

/** A button's body; its words are a picture of their own. */
export const body = (width: number, height: number, tone: ToneName): Picture =>
  picture(width + 2 * SIDE * height, height * (1 + 2 * BELOW), button(width, height, tone));

/** All words for buttons are equally large pictures, so that code can put one in another's place. */
export const words = (text: string, tone: ToneName, size = 48): Picture =>
  picture(280, 72, caption(0, 0, size, text, { ink: TONES[tone].ink }));

/** Words behind the mark that says "for a video". */
export function videoWords(text: string, tone: ToneName, size = 48): Picture {
  const mark = size * 1.15;
  const width = textWidth(text, size);
  const left = -(mark + 14 + width) / 2;
  return picture(
    280,
    72,
    at(left + mark / 2, 0, videoMark(TONES[tone]), mark / 58) +
      caption(left + mark + 14 + width / 2, 0, size, text, { ink: TONES[tone].ink }),
  );
}

const LINK_INK = '#2a1a78';

/** A quiet choice without a button, underlined; easy to hit all the same. */
export function link(text: string): Picture {
  const size = 36;
  const half = textWidth(text, size) / 2;
  return picture(
    320,
    88,
    caption(0, -4, size, text, { ink: LINK_INK, fill: '#ece5ff' }) +
      line(`M${-half} 25H${half}`, '#ece5ff', 3, { opacity: 0.6 }),
  );
}

/** What stands beside a check box. */
export const checkWords = (text: string): Picture =>
  picture(
    320,
    48,
    caption(-155, 0, 30, text, { ink: LINK_INK, fill: '#fff', align: 'left', font: 'heavy', edge: 0.17 }),
  );

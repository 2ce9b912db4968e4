import { type BitmapFont, TONES } from '#content/picture';
import { PLUM } from './pictures/parts';

/** Digits for everything that counts. */
export const fonts: Record<string, BitmapFont> = {
  /** On porcelain. */
  plum: { size: 34, fill: PLUM, font: 'digits' },
  /** Over the game. */
  white: { size: 44, ink: PLUM, font: 'digits' },
  /** On the button that buys. */
  price: { size: 56, ink: TONES.berry.ink, font: 'digits' },
};

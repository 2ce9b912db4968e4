import { type BitmapFont, down, TONES } from '#content/picture';
import { COCOA } from './pictures/style';

/** The score, and the score that beats the best. */
export const fonts: Record<string, BitmapFont> = {
  font_num_4: { size: 104, ink: COCOA, characters: '0123456789' },
  font_num_5: {
    size: 104,
    ink: TONES.sun.ink,
    fill: down('#fffbe0', '#ffd23d'),
    characters: '0123456789',
  },
};

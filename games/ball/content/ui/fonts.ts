import { type BitmapFont, down, TONES } from '#content/picture';

const gold = down('#fffbe0', '#ffd23d');

/** Digits for everything that counts, in the colours of what they stand on. */
export const fonts: Record<string, BitmapFont> = {
  /** On dark glass. */
  font01: { size: 40, ink: '#1c2450' },
  /** Coins won. */
  font02: { size: 56, ink: TONES.sun.ink, fill: gold },
  /** On level cells. */
  font03: { size: 64, ink: TONES.grape.ink },
  /** On golden things: level badge, prices, the wheel's reward. */
  font04: { size: 46, ink: TONES.sun.ink },
  /** On the beads of the level row. */
  font05: { size: 32, ink: '#2b2153' },
  /** On the sign-in cards. */
  font06: { size: 36, ink: '#43366f' },
};

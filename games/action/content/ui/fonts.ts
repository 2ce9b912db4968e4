import { type BitmapFont, down, TONES } from '#content/picture';
import { NIGHT } from './drawing/hudParts';

const CHARACTERS = '0123456789x+-/:%.';

/** Numbers that change, in the colours of what they stand on. */
export const fonts: Record<string, BitmapFont> = {
  /** On glass and over the town. */
  glass: { size: 44, ink: NIGHT, edge: 0.17, characters: `${CHARACTERS}：()m`, drawnAs: { '：': ':' } },
  gold: { size: 40, ink: NIGHT, fill: '#ffe27a', edge: 0.17, characters: CHARACTERS },
  /** Blows. */
  blow: { size: 52, ink: '#7a1616', fill: down('#fff8c4', '#ffb52e'), edge: 0.18, characters: CHARACTERS },
  /** Coins that one wins or pays. */
  coin: { size: 112, ink: '#8f3d04', fill: down('#fff6b8', '#ffb52e'), characters: CHARACTERS },
  price: { size: 50, ink: TONES.sun.ink, characters: '0123456789' },
  loading: { size: 34, ink: '#5a2a5c', characters: '加载中.0123456789% ' },
};

export const fontPath = (name: string): string => `fgui/fonts/${name}`;

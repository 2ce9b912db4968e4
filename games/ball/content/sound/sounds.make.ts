import type { Make } from '#content/make';
import { writeSounds } from '#content/sound/writeSounds';
import { effects } from './effects';
import { sky } from './sky';

const make: Make = (out) =>
  writeSounds(out, 'res/Sounds', { effects, format: 'ogg', music: { BGM2: sky }, musicFormat: 'mp3' });
export default make;

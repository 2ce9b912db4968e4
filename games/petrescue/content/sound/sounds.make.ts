import type { Make } from '#content/make';
import { writeSounds } from '#content/sound/writeSounds';
import { people } from './people';
import { tools } from './tools';

const make: Make = (out) =>
  writeSounds(out, 'res/sound', { effects: { ...tools, ...people }, format: 'mp3' });
export default make;

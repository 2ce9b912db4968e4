import type { Make } from '#content/make';
import { writeSounds } from '#content/sound/writeSounds';
import { moments } from './moments';
import { salon } from './salon';
import { tools } from './tools';

const make: Make = (out) =>
  writeSounds(out, 'res/sound', { effects: { ...moments, ...tools }, format: 'ogg', music: { bgm: salon } });
export default make;

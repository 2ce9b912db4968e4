import type { Make } from '#content/make';
import { writeSounds } from '#content/sound/writeSounds';
import { mischief } from './mischief';
import { stroll } from './stroll';

/** BGM01 plays at home, BGM02 in the town. */
const make: Make = (out) =>
  writeSounds(out, 'res/url/music', {
    effects: {},
    format: 'mp3',
    music: { BGM01: stroll, BGM02: mischief },
  });
export default make;

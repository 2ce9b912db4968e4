/*
 * Draws 24 pictures of a star and packs them, with a list, into an atlas that `clips.ts` plays by
 * the name `star`.
 */
import type { Make } from '#content/make';
import { at, picture, shape, starPath, writeAtlas } from '#content/picture';

const FRAMES = 24;

/** A clip package: a star that turns once and swells meanwhile. */
const make: Make = (out) => {
  const frames = Array.from({ length: FRAMES }, (_, i) => {
    // Size 70 at frame 0, 95 at frame 12. The last frame stands at 345 degrees, so the loop
    // doesn't show 0 twice.
    const size = 70 + 25 * Math.sin((i / FRAMES) * Math.PI);
    const star = at(0, 0, shape(starPath(size), { fill: '#ffc531' }), 1, (i / FRAMES) * 360);
    return [`starAni/${String(i).padStart(2, '0')}.png`, picture(200, 200, star)];
  });
  return writeAtlas(out, 'res/ani/star_atlas0', Object.fromEntries(frames), { list: 'res/ani/star.fui' });
};
export default make;

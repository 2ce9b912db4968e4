/** Clouds that drift by, endlessly. Each band is 750 wide around 0, 0. */
import { image, point, timeline, track, view } from '#content/layout';
import type { LayoutFile } from '#engine/layout/schema';

interface Puff {
  picture: 1 | 2 | 3;
  y: number;
  alpha: number;
  /** Where in the round it starts, 0 to 1. */
  phase: number;
}

/** The bands lie to the right of the middle, so the way is long enough to cross the whole screen. */
const FROM = 620;
const WAY = -1700;
const FPS = 24;

function band(seconds: number, puffs: Puff[]): LayoutFile {
  const frames = seconds * FPS;
  const name = (i: number) => `puff${i}`;
  return view(
    { width: 750, height: 250, mouseEnabled: false },
    puffs.map(({ picture, y, alpha }, i) =>
      image(`cloud/cloud_${picture}.png`, { name: name(i), ...point(FROM, 125 + y), alpha }),
    ),
    {
      drift: timeline(
        'loop',
        ...puffs.map(({ phase }, i) => {
          // It jumps back unseen, on the frame before its round is full.
          const back = Math.round((1 - phase) * frames);
          const start = FROM + WAY * phase;
          return track(name(i), 'x', { 0: start, [back - 1]: FROM + WAY, [back]: FROM, [frames]: start });
        }),
      ),
    },
  );
}

export const clouds: Record<string, LayoutFile> = {
  cloudAnimationOne: band(96, [
    { picture: 2, y: -10, alpha: 0.9, phase: 0.3 },
    { picture: 3, y: 50, alpha: 0.7, phase: 0.75 },
  ]),
  cloudAnimationTwo: band(70, [
    { picture: 1, y: 0, alpha: 0.85, phase: 0.62 },
    { picture: 3, y: -60, alpha: 0.75, phase: 0.12 },
  ]),
  cloudAnimationThree: band(52, [
    { picture: 1, y: 20, alpha: 0.7, phase: 0.25 },
    { picture: 2, y: -40, alpha: 0.6, phase: 0.8 },
  ]),
};

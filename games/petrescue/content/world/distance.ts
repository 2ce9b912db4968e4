import { type Part, part } from '#content/model';
import { COLORS, pillar } from './pillars';

/** Where the camera's look meets the ground, seen from the camera. */
const MIDDLE = [-28.5, -30, 28.5];

/** Metres to the right on the screen, metres away over the ground, height; size and colour as the game's own. */
const PLACES: [right: number, away: number, y: number, size: number, color: number][] = [
  [-3.1, 13, -6.4, 1.7, 1],
  [3.3, 15, -6.8, 2, 2],
  [5.9, 13, -6.2, 1.7, 1],
  [-5.8, 16, -7.2, 2, 2],
];

/** Pillars that nobody ever reaches: they hang on the camera, so they stand still on the screen as far things do. */
export function distance(camera: Part): Part {
  const [pitch, yaw] = camera.euler;
  const pillars = PLACES.map(([right, away, y, size, color], i) =>
    part('far', pillar(size, COLORS[color], 20 + i, 650))
      .at(MIDDLE[0] - (right + away) / Math.SQRT2, MIDDLE[1] + y, MIDDLE[2] + (away - right) / Math.SQRT2)
      .shadow(false, false),
  );
  // Upright again, however the camera is turned.
  return part('Distance')
    .turn(-pitch, 0, 0)
    .add(part('Upright').turn(0, -yaw, 0).add(pillars));
}

import type { Point } from '#engine';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** Of the deer, in metres. */
const HEIGHT = 1.6;
/** Half of its width on the screen, as a share of its height there. */
const HALF_WIDTH = 0.2;

/**
 * The x for a label at a point of the stage. What the deer hits is mostly hidden behind it, and a damage number on its own
 * back reads as its own wound: such a label moves to the right, the side on which the camera looks past the deer; with
 * `side` -1 to the left.
 */
export function besideDeer({ x, y }: Point, halfWidth: number, side: 1 | -1 = 1): number {
  const { deer } = Game3d.instance;
  if (!deer?.displayObject || deer.isDriving) return x;
  const place = deer.pos();
  const hooves = GlobalUnit.camera.toStage(place);
  const head = GlobalUnit.camera.toStage(place.setY(place.y + HEIGHT));
  const clear = (hooves.y - head.y) * HALF_WIDTH + halfWidth;
  const covers = y > head.y && y < hooves.y && Math.abs(x - head.x) < clear;
  return covers ? head.x + side * clear : x;
}

import type { Triple } from '#engine/scene/schema';
import { GROUND } from '../kit/palette';
import { distance, lengthOf, type Spot, stepAt } from '../plan/lines';
import { GROUND_LEVEL, REACH } from '../plan/Plan';
import type { Areas } from './areas';
import type { Tiles } from './Tiles';

/** So many are one from afar. */
const FAR_STONES = 4;

/** Stones in two colours along all roads. */
export function layKerbs(tiles: Tiles, { roads }: Areas): void {
  for (const contour of roads.toPolygons()) {
    const line = [...contour, contour[0]] as Spot[];
    const long = lengthOf(line);
    const stones = Math.round(long / 3) * 2;
    const spots = Array.from(
      { length: stones + 1 },
      (_, i) => stepAt(line, Math.min(long - 1e-3, (i / stones) * long)).at,
    );
    for (let i = 0; i < stones; i++) {
      const [a, b] = [spots[i], spots[i + 1]];
      const long = distance(a, b);
      if (long < 0.05 || Math.max(...a.map(Math.abs)) > REACH - 0.5) continue;
      // The road lies to the left.
      const out: Spot = [(b[1] - a[1]) / long, -(b[0] - a[0]) / long];
      /** From one height and distance off the road to the next. */
      const side = (from: Spot, to: Spot, [near, low]: Spot, [far, high]: Spot): Triple[] => [
        [to[0] + out[0] * near, GROUND_LEVEL + low, to[1] + out[1] * near],
        [from[0] + out[0] * near, GROUND_LEVEL + low, from[1] + out[1] * near],
        [from[0] + out[0] * far, GROUND_LEVEL + high, from[1] + out[1] * far],
        [to[0] + out[0] * far, GROUND_LEVEL + high, to[1] + out[1] * far],
      ];
      const paint = GROUND.kerb[i % 2];
      const { near, far } = tiles.at(a);
      near.quad(side(a, b, [0, -0.02], [0.06, 0.13]), [-out[0] * 0.8, 0.6, -out[1] * 0.8], paint);
      near.quad(side(a, b, [0.06, 0.13], [0.4, 0.13]), [0, 1, 0], paint);
      near.quad(side(a, b, [0.4, 0.13], [0.46, -0.02]), [out[0] * 0.8, 0.6, out[1] * 0.8], paint);
      if (i % FAR_STONES === 0) {
        const end = spots[Math.min(i + FAR_STONES, stones)];
        far.quad(side(a, end, [0, 0.1], [0.42, 0.1]), [0, 1, 0], '#ffdcc8');
      }
    }
  }
}

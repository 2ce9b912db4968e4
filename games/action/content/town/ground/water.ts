import { dice } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { type Area, CrossSection } from '../kit/bits';
import { WATER } from '../kit/palette';
import { distance, polygon, type Spot } from '../plan/lines';
import { GROUND_LEVEL, type Plan, REACH, WATER_LEVEL } from '../plan/Plan';
import type { Areas } from './areas';
import type { Layer, Tiles } from './Tiles';

/** The water, less a strip of that many metres along the shore. */
const off = (water: Area, metres: number): Area => water.offset(-metres, 'Round', 2, 12);

/** Foam along the shore, deeper further out. */
export function waters({ water }: Areas): Layer[] {
  const [foam, shallow, deep] = [water, off(water, 0.7), off(water, 3.4)];
  const y = WATER_LEVEL;
  return [
    { area: foam.subtract(shallow), paint: '#e6fbff', y, gloss: 0.3 },
    { area: shallow.subtract(deep), paint: '#86dcee', y, gloss: 0.5 },
    { area: deep, paint: WATER, y, gloss: 0.6 },
  ];
}

export function ripples(plan: Plan, { water }: Areas): Layer {
  const roll = dice(78);
  const afloat = Array.from({ length: 9000 }, (): Spot => [roll(-REACH, REACH), roll(-REACH, REACH)])
    .filter((at) => plan.inWater(at))
    .slice(0, 650);
  const waves = CrossSection.union(
    afloat.map(([x, z]) => {
      const long = roll(0.9, 2.4);
      return polygon([
        [x - long, z],
        [x - long * 0.4, z - 0.13],
        [x + long * 0.5, z - 0.13],
        [x + long, z + 0.05],
        [x + long * 0.4, z + 0.17],
        [x - long * 0.5, z + 0.17],
      ]);
    }),
  );
  return { area: waves.intersect(off(water, 4)), paint: '#c9f3fb', y: WATER_LEVEL + 0.02, near: true };
}

/** The walls of its banks. */
export function buildQuays(tiles: Tiles, { water }: Areas): void {
  const [top, lip, foot] = [GROUND_LEVEL, GROUND_LEVEL - 0.25, WATER_LEVEL - 0.1];
  for (const contour of water.toPolygons()) {
    const line = [...contour, contour[0]] as Spot[];
    for (let i = 1; i < line.length; i++) {
      const [a, b] = [line[i - 1], line[i]];
      if ([0, 1].some((axis) => Math.abs(a[axis]) > REACH - 0.1 && Math.abs(b[axis]) > REACH - 0.1)) continue;
      const long = distance(a, b);
      if (long < 0.01) continue;
      const normal: Triple = [-(b[1] - a[1]) / long, 0, (b[0] - a[0]) / long];
      const wall = (high: number, low: number): Triple[] => [
        [b[0], high, b[1]],
        [a[0], high, a[1]],
        [a[0], low, a[1]],
        [b[0], low, b[1]],
      ];
      const { near, far } = tiles.at([(a[0] + b[0]) / 2, (a[1] + b[1]) / 2]);
      for (const sheet of [near, far]) {
        sheet.quad(wall(top, lip), normal, '#fff0e0');
        sheet.quad(wall(lip, foot), normal, '#eaa692');
      }
    }
  }
}

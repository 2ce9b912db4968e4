import { dice } from '#content/model';
import { type Area, CrossSection } from '../kit/bits';
import { GROUND } from '../kit/palette';
import { circle, polygon, type Spot } from '../plan/lines';
import { GROUND_LEVEL, type Plan } from '../plan/Plan';
import type { Areas } from './areas';
import type { Layer, Tiles } from './Tiles';

/** Side of the pavement's slabs, and how much higher than the ground what is painted on it lies. */
const SLAB = 1.9;
const PAINT = 0.012;

const rectangle = (x: number, z: number, wide: number, deep: number): Area =>
  polygon([
    [x, z],
    [x + wide, z],
    [x + wide, z + deep],
    [x, z + deep],
  ]);

/** Pavements with flagstones, and squares with rings. */
export function paving(plan: Plan, { pavement, edge, squares }: Areas): Layer[] {
  const roll = dice(40);
  const flags = CrossSection.union(
    Array.from({ length: 600 }, () =>
      rectangle(roll(-210, 210), roll(-210, 210), roll(0.7, 1.6), roll(0.5, 0.9)),
    ),
  ).intersect(pavement);
  const layers: Layer[] = [
    { area: pavement.subtract(flags), paint: GROUND.walk },
    { area: flags, paint: '#ffd8b6' },
    { area: edge, paint: '#ffc9a6' },
  ];
  let rest = squares;
  for (const spots of plan.squares) {
    const middle: Spot = [
      spots.reduce((sum, [x]) => sum + x, 0) / spots.length,
      spots.reduce((sum, [, z]) => sum + z, 0) / spots.length,
    ];
    const rings = CrossSection.union(
      [7, 13, 19, 25, 31].map((radius) =>
        polygon(circle(middle, radius + 1.1, 40)).subtract(polygon(circle(middle, radius, 40))),
      ),
    );
    const here = rings.intersect(polygon(spots)).intersect(squares);
    layers.push({ area: here, paint: '#ffe9d2' });
    rest = rest.subtract(here);
  }
  return [...layers, { area: rest, paint: GROUND.square }];
}

/** Every second slab of the pavement, a shade deeper. */
export function laySlabs(tiles: Tiles, { pavement }: Areas): void {
  const slabs = (square: Area, [x, z]: Spot, side: number): Area => {
    const count = Math.ceil(side / SLAB);
    const dark = Array.from({ length: count * count }, (_, i) => [i % count, Math.floor(i / count)])
      .filter(([a, b]) => (a + b) % 2)
      .map(([a, b]) => rectangle(x + a * SLAB, z + b * SLAB, SLAB, SLAB));
    return CrossSection.compose(dark).intersect(pavement.intersect(square));
  };
  tiles.layClose(slabs, GROUND_LEVEL + PAINT, '#ffd9b6');
}

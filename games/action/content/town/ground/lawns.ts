import { dice, mix } from '#content/model';
import { CrossSection } from '../kit/bits';
import { GROUND } from '../kit/palette';
import { GARAGES } from '../plan/inhabitants';
import { circle, distance, inside, polygon, type Spot } from '../plan/lines';
import { GROUND_LEVEL, type Plan, REACH } from '../plan/Plan';
import type { Areas } from './areas';
import type { Layer, Tiles } from './Tiles';

/** Tries to plant grass, over the whole map. */
const GRASS = 10_000;
/** Metres around a police garage in which grass would come through its floor. */
const GARAGE_FLOOR = 6;

/** Each in two colours. */
const FIELDS = {
  wheat: ['#ffdd7d', '#ffe9a0'],
  soil: ['#d9a070', '#8fd07a'],
  sand: ['#ffe9b8', '#fff3d0'],
  mown: ['#7dc05c', '#92cf6a'],
} as const;

/** Soft patches of meadow, mown stripes, fields. */
export function lawns(plan: Plan, { lawn }: Areas): Layer[] {
  const layers: Layer[] = [];
  let grass = lawn;
  const bars = CrossSection.union(
    Array.from({ length: 60 }, (_, i) =>
      polygon([
        [-REACH * 1.5, i * 8 - 240],
        [REACH * 1.5, i * 8 - 240],
        [REACH * 1.5, i * 8 - 236],
        [-REACH * 1.5, i * 8 - 236],
      ]),
    ),
  );
  for (const { spots, kind } of plan.fields) {
    const field = polygon(spots).intersect(grass);
    const turf = kind === 'mown';
    const [plain, striped] = FIELDS[kind];
    if (kind === 'sand') layers.push({ area: field, paint: plain });
    else {
      const stripes = bars.rotate(kind === 'soil' ? 0 : 24).intersect(field);
      layers.push({ area: field.subtract(stripes), paint: plain, turf });
      layers.push({ area: stripes, paint: striped, turf });
    }
    grass = grass.subtract(field);
  }
  const meadow = patches().intersect(grass);
  return [
    ...layers,
    { area: grass.subtract(meadow), paint: GROUND.lawn, turf: true },
    { area: meadow, paint: GROUND.meadow, turf: true },
  ];
}

function patches() {
  const roll = dice(77);
  return CrossSection.union(
    Array.from({ length: 260 }, () => {
      const at: Spot = [roll(-REACH, REACH), roll(-REACH, REACH)];
      const size = roll(3, 9);
      return polygon(circle(at, size, 14)).add(
        polygon(circle([at[0] + size * roll(-0.9, 0.9), at[1] + size * roll(-0.9, 0.9)], size * 0.75, 12)),
      );
    }),
  );
}

/** Little bunches, where nobody walks. */
export function plantGrass(tiles: Tiles, { lawn }: Areas): void {
  const tips = [
    mix(GROUND.lawn, '#3f9a5a', 0.45),
    mix(GROUND.meadow, '#f4f79a', 0.4),
    GROUND.meadow,
  ] as const;
  const roll = dice(19);
  const green = lawn.toPolygons() as Spot[][];
  for (let i = 0; i < GRASS; i++) {
    const at: Spot = [roll(-REACH, REACH), roll(-REACH, REACH)];
    if (green.filter((contour) => inside(contour, at)).length % 2 === 0) continue;
    if (GARAGES.some((garage) => distance(garage, at) < GARAGE_FLOOR)) continue;
    const { close } = tiles.at(at);
    for (let k = 0; k < 3; k++) {
      const [turn, tall, away] = [roll(0, 3.1), roll(0.1, 0.26), roll(0, 0.14)];
      const [dx, dz] = [Math.cos(turn) * 0.035, Math.sin(turn) * 0.035];
      const [x, z] = [at[0] + Math.cos(k * 1.7) * away, at[1] + Math.sin(k * 1.7) * away];
      close.blade(
        [x - dx, GROUND_LEVEL, z - dz],
        [x + dx, GROUND_LEVEL, z + dz],
        [x + (x - at[0]) * 0.8, GROUND_LEVEL + tall, z],
        tips[k % 3],
      );
    }
  }
}

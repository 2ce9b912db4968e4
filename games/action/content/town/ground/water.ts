import { mix } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import type { Area } from '../kit/bits';
import { WATER } from '../kit/palette';
import { distance, type Spot } from '../plan/lines';
import { GROUND_LEVEL, REACH, WATER_LEVEL } from '../plan/Plan';
import type { Areas } from './areas';
import type { Sheets } from './Sheets';
import type { Layer, Tiles } from './Tiles';

/** Metres. */
const STONE = 1.5;
const STONES = ['#eaa692', '#f2b49e', '#e2988a'] as const;
const WET = '#a8688c';

/** The water, less a strip of that many metres along the shore. */
const off = (water: Area, metres: number): Area => water.offset(-metres, 'Round', 2, 12);

/** Foam along the shore, deeper further out. */
export function waters({ water }: Areas): Layer[] {
  const [foam, shallow, deep] = [water, off(water, 0.7), off(water, 3.4)];
  const y = WATER_LEVEL;
  return [
    { area: foam.subtract(shallow), paint: '#e6fbff', y, gloss: 0.3 },
    { area: shallow.subtract(deep), paint: '#86dcee', y, gloss: 0.5, rippled: true },
    { area: deep, paint: WATER, y, gloss: 0.6, rippled: true },
  ];
}

/** Two rows of them, the lower one wet. */
function layStones(sheet: Sheets, [b, a, , low]: Triple[], normal: Triple): void {
  const count = Math.max(1, Math.round(distance([a[0], a[2]], [b[0], b[2]]) / STONE));
  const rows = [b[1], (b[1] + low[1]) / 2, low[1]];
  const along = (share: number, y: number): Triple => [
    a[0] + (b[0] - a[0]) * share,
    y,
    a[2] + (b[2] - a[2]) * share,
  ];
  for (const row of [0, 1])
    for (let i = 0; i < count + row; i++) {
      // The lower row is shifted by half a stone.
      const [from, to] = [i, i + 1].map((edge) => Math.min(1, Math.max(0, (edge - row / 2) / count)));
      const [high, deep] = [rows[row], rows[row + 1]];
      const corners = [along(to, high), along(from, high), along(from, deep), along(to, deep)];
      const paint = STONES[(i * 2 + row) % 3];
      sheet.quad(corners, normal, row ? mix(paint, WET, 0.3) : paint);
    }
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
      for (const sheet of [near, far]) sheet.quad(wall(top, lip), normal, '#fff0e0');
      far.quad(wall(lip, foot), normal, STONES[0]);
      layStones(near, wall(lip, foot), normal);
    }
  }
}

import type { Triple } from '#engine/scene/schema';
import { nearest, type Spot } from './lines';
import { GROUND_LEVEL, type Plan, REACH, WATER_BED } from './Plan';

/** How exact shores are: what looks like land always bears, and nobody wades on below it. */
const GRAIN = 0.625;
const THICK = 2;

interface Floor {
  water: boolean;
  size: Triple;
  center: Triple;
}

/** What one walks on as few flat boxes: land, and the beds of waters, which lie lower. */
export function floors(plan: Plan): Floor[] {
  const count = Math.round((REACH * 2) / GRAIN);
  const isBridge = (at: Spot) =>
    plan.streets.some(({ line, width, walk }) => nearest(line, at).away < width / 2 + walk);
  const corners = Array.from({ length: (count + 1) ** 2 }, (_, i) =>
    plan.inWater([(i % (count + 1)) * GRAIN - REACH, Math.floor(i / (count + 1)) * GRAIN - REACH]),
  );
  const wet = Array.from({ length: count * count }, (_, i) => {
    const [x, z] = [i % count, Math.floor(i / count)];
    const corner = z * (count + 1) + x;
    if (![0, 1, count + 1, count + 2].every((next) => corners[corner + next])) return false;
    return !isBridge([(x + 0.5) * GRAIN - REACH, (z + 0.5) * GRAIN - REACH]);
  });
  const done = new Uint8Array(count * count);
  const boxes: Floor[] = [];
  for (let i = 0; i < wet.length; i++) {
    if (done[i]) continue;
    const [x, z] = [i % count, Math.floor(i / count)];
    const free = (a: number, b: number) => !done[b * count + a] && wet[b * count + a] === wet[i];
    let [wide, deep] = [1, 1];
    while (x + wide < count && free(x + wide, z)) wide++;
    while (z + deep < count && Array.from({ length: wide }, (_, k) => free(x + k, z + deep)).every(Boolean))
      deep++;
    for (let b = z; b < z + deep; b++) done.fill(1, b * count + x, b * count + x + wide);
    boxes.push({
      water: wet[i],
      size: [wide * GRAIN, THICK, deep * GRAIN],
      center: [
        (x + wide / 2) * GRAIN - REACH,
        (wet[i] ? WATER_BED : GROUND_LEVEL) - THICK / 2,
        (z + deep / 2) * GRAIN - REACH,
      ],
    });
  }
  return boxes;
}

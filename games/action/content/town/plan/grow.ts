import { dice } from '#content/model';
import { distance, type Spot } from './lines';
import type { Plan } from './Plan';

/** Metres: a police garage, and the lawn in front of it. */
const KEPT = 12;

/** These want some air around them. */
const TREE = /Tree|Blossom|Amber|Pine|Poplar/;

/** Trees and bushes where there is room, but not where something else will come out of the ground. */
export function grow(plan: Plan, reach: number, kept: readonly Spot[]): void {
  const roll = dice(5);
  for (const district of plan.districts) {
    const { wild = [], spread = 9 } = district;
    for (const [x, z] of wild.length ? grid(reach, spread) : []) {
      const at: Spot = [x + roll(0, spread), z + roll(0, spread)];
      const prefab = wild[Math.floor(roll(0, wild.length))];
      const size = roll(0.85, 1.2);
      if (plan.districtAt(at) !== district) continue;
      const margin = TREE.test(prefab) ? 1.5 : prefab === 'Hedge' ? 1.2 : 0.5; // the deer gets past a hedge's ends
      if (!plan.fits(prefab, at, { margin })) continue;
      const turn = roll(0, 360);
      if (kept.some((other) => distance(other, at) < KEPT)) continue;
      plan.put(prefab, at, turn, { size: Math.round(size * 100) / 100 });
    }
  }
}

function* grid(reach: number, every: number): Generator<Spot> {
  for (let x = -reach; x < reach; x += every) for (let z = -reach; z < reach; z += every) yield [x, z];
}

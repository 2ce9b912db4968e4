import { bearing, circle, distance, lengthOf, type Spot, steps } from '../plan/lines';
import type { Plan } from '../plan/Plan';

/** Far from the streets, for those who found wheels: places to jump, to bowl, and to lose oneself. */
export function playgrounds(plan: Plan): void {
  flyOverCars(plan);
  flyOverRiver(plan);
  bowl(plan);
  hedgeRings(plan);
  stoneRing(plan);
}

/** South of the town: a ramp to the west, and what has to be cleared. */
function flyOverCars(plan: Plan): void {
  const z = 208;
  plan.keepFree([76, z], 76, 13);
  plan.put('Ramp', [82, z], -90);
  for (const [i, car] of ['CarBug', 'CarMint', 'CarPink'].entries()) plan.put(car, [75 - i * 3, z], i * 180);
  for (let x = 104; x > 40; x -= 8)
    for (const side of [-1, 1]) if (x > 86 || x < 64) plan.put('Cone', [x, z + side * 4.6]);
}

/** From the farm to the foot of the castle's hill, and back. */
function flyOverRiver(plan: Plan): void {
  plan.keepFree([-195, -76], 9, 44);
  plan.put('Ramp', [-195, -94.5], 180);
  plan.keepFree([-200, -132], 20, 32);
  plan.put('Ramp', [-206, -119.5], 0);
}

/** Barrels instead of pins. */
function bowl(plan: Plan): void {
  const [x, z]: Spot = [-142, 202];
  plan.keepFree([x + 14, z], 44, 11);
  for (let row = 0; row < 4; row++)
    for (let i = 0; i <= row; i++) plan.put('Barrel', [x - row * 1.5, z + (i - row / 2) * 1.6]);
  for (let i = 0; i < 5; i++) for (const side of [-1, 1]) plan.put('Cone', [x + 6 + i * 6, z + side * 4]);
}

/** Three, one inside the other; each has its door elsewhere. */
function hedgeRings(plan: Plan): void {
  const [x, z]: Spot = [-44, -203];
  plan.keepFree([x, z], 34, 34);
  for (const [radius, door] of [
    [4.6, [x - 4.6, z]],
    [9, [x + 6, z - 6.7]],
    [13.4, [x, z + 13.4]],
  ] as [number, Spot][]) {
    const ring = circle([x, z], radius, 40);
    const long = lengthOf(ring);
    for (const { at, ahead } of steps(ring, long / Math.ceil(long / 1.9)))
      if (distance(at, door) > 2) plan.put('Hedge', at, bearing(ahead) + 90);
  }
  for (const i of [0, 1, 2])
    plan.put('Treasure', [x + Math.cos(i * 2.1) * 1.6, z + Math.sin(i * 2.1) * 1.6], i * 120, { size: 0.8 });
}

/** By the sea, in the north-east. */
function stoneRing(plan: Plan): void {
  const middle: Spot = [172, -168];
  plan.keepFree(middle, 18, 18);
  for (const [i, at] of circle(middle, 6.5, 9).slice(1).entries())
    if (i !== 4) plan.put('Rock', at, i * 70, { size: 0.9 + (i % 3) * 0.25 });
  plan.put('Treasure', middle, 200);
}

import { bearing, bent, beside, type Spot, steps } from '../plan/lines';
import { type Plan, WATER_LEVEL } from '../plan/Plan';

/** Hulls lie a little deeper than the water. */
export const AFLOAT = WATER_LEVEL - 0.2;
const PADDLES = WATER_LEVEL - 0.02;

/** Halfway between the river's banks. */
const RIVER: Spot[] = [
  [-220, -100],
  [-150, -119.5],
  [-80, -115.5],
  [0, -111.5],
  [70, -111.5],
  [130, -99.5],
  [186, -91],
];
/** Metres from one family of ducks to the next; lilies grow between them. */
const APART = 26;
/** Metres from the middle of the river to its lilies. */
const ASHORE = 4.6;

/** Whoever swims has company. */
export function afloat(plan: Plan): void {
  for (const [i, at] of (
    [
      [-42, 110],
      [-39, 113],
      [-44, 114],
      [-30, 118],
    ] as Spot[]
  ).entries())
    plan.put('Duck', at, i * 63, { level: PADDLES, size: 1.3 });
  for (const at of [
    [-50, 118],
    [-27, 109],
  ] as Spot[])
    plan.put('Lilies', at, at[0], { level: WATER_LEVEL });
  for (const [i, z] of [-52, -18, 14, 34, 56, 80].entries())
    plan.put(`Boat${(i % 3) + 1}`, [193.5 + (i % 2) * 9, z + 4], i * 47, { level: AFLOAT });
  for (const [i, x] of [-116, -45, 35, 62].entries())
    plan.put(`Boat${(i % 2) + 2}`, [x, [-118, -115, -111, -111][i]], 90, { level: AFLOAT, size: 0.8 });

  const river = bent(RIVER);
  for (const [i, step] of steps(river, APART).entries()) {
    const aside = i % 2 ? 2.4 : -2.4;
    // The old one first, the small ones behind her.
    for (const child of [0, 1, 2, 3]) {
      const at = beside(step, aside + (child % 2) * 0.3);
      const behind = child && 0.5 + child * 0.95;
      plan.put(
        'Duck',
        [at[0] - step.ahead[0] * behind, at[1] - step.ahead[1] * behind],
        bearing(step.ahead) + (child % 2) * 14,
        { level: PADDLES, size: child ? 0.7 : 1.4 },
      );
    }
  }
  for (const [i, step] of steps(river, APART / 2, APART / 4).entries())
    plan.put('Lilies', beside(step, i % 2 ? ASHORE : -ASHORE), i * 77, { level: WATER_LEVEL });
}

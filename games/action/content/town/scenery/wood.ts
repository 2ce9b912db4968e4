import { dice, join, type Part, part, type Shape } from '#content/model';
import type { Detail } from '../kit/bits';
import { GROUND_LEVEL, REACH } from '../plan/Plan';
import { bush, pine, tree } from '../things/plants';

/** Metres: a stretch of it, and its distance from where nobody gets any further. */
const LONG = 25;
const BEHIND = 3;
/** Metres from the camera up to which one tells its trees from each other, and at which it vanishes. */
const [CLEAR, GONE] = [75, 320];
const GREENS = ['#6fcf63', '#8ad860', '#63c774'] as const;

/** It closes the view where the map ends on land: nobody wonders why they can't go on. */
export function wood(): Part {
  const kinds = [1, 2, 3].map((seed) => ({ mid: stretch(seed, 'mid'), far: stretch(seed, 'far') }));
  const edge = REACH + BEHIND;
  const places = Array.from({ length: (REACH * 2) / LONG }, (_, i) => (i + 0.5) * LONG - REACH);
  const sides = [
    ...places.filter((x) => x < 190).flatMap((x) => [[x, -edge, 0] as const, [x, edge, 180] as const]),
    ...places.map((z) => [-edge, z, 90] as const),
  ];
  return part('Wood').add(
    sides.map(([x, z, turn], i) => {
      const { mid, far } = kinds[i % kinds.length];
      const versions = [part('mid', mid), part('far', far)];
      versions[0].extras.range = [0, CLEAR];
      versions[1].extras.range = [CLEAR, GONE];
      return part(`wood${i}`)
        .at(x, GROUND_LEVEL - 0.12, z)
        .turn(0, turn, 0)
        .add(versions.map((one) => one.shadow(false)));
    }),
  );
}

/** Along x, with its border towards +z: bushes, and trees behind them. */
function stretch(seed: number, detail: Detail): Shape {
  const roll = dice(seed * 7);
  const along = (i: number, count: number): number => ((i + roll(0.2, 0.8)) / count - 0.5) * LONG;
  const trees = Array.from({ length: 8 }, (_, i) => {
    const green = GREENS[(i + seed) % 3];
    const one = (i + seed) % 2 ? pine('#46b58a', detail) : tree(green, i, detail);
    return one.scale(roll(1, 1.5)).at(along(i, 8), 0, i % 2 ? -roll(2, 4) : -roll(5, 8));
  });
  const bushes = Array.from({ length: 7 }, (_, i) =>
    bush(GREENS[i % 3], detail)
      .scale(roll(1.3, 2))
      .at(along(i, 7), 0, -roll(0, 1)),
  );
  return join(trees, detail === 'far' ? [] : bushes);
}

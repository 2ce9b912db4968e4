import { dice } from '#content/model';
import { circle, distance, nearest, type Spot } from '../plan/lines';
import { type Plan, REACH } from '../plan/Plan';

type Piece = [prefab: string, x: number, z: number, turn?: number, size?: number];

const ring = (prefab: string, radius: number, count: number, size?: number): Piece[] =>
  circle([0, 0], radius, count)
    .slice(0, count)
    .map(([x, z], i) => [prefab, x, z, i * 70, size]);

/** What somebody left on the grass: all of it fits on a square of twice `HALF` metres. */
const SCENES: Piece[][] = [
  // A picnic
  [
    ['Parasol1', 0, 0],
    ['Bench', -2.7, 0, 90],
    ['Bench', 2.7, 0, -90],
    ['Crates', 0.4, -2.8, 20],
    ['Daisies', -2.6, 3],
    ['Daisies', 2.9, 2.8],
  ],
  // Barrels that ask to be bowled over
  [0, 1, 2].flatMap((row) =>
    Array.from({ length: row + 1 }, (_, i): Piece => ['Barrel', (i - row / 2) * 1.5, row * 1.4 - 2]),
  ),
  // Somebody's treasure, behind roses
  [['Treasure', 0, 0, 30], ...ring('RoseBush', 3.6, 5)],
  // A night out
  [
    ['Campfire', 0, 0.6],
    ['Tent1', -3.2, -1.6, 50],
    ['Tent2', 3.2, -1.6, -50],
    ['Barrel', 0.6, -3.4],
  ],
  // Fruit, fresh from the garden
  [
    ['Building_24', 0, 0, 180],
    ['Barrel', -3, 0.4],
    ['Crates', 3, 0.2, 15],
    ['Tub', -2.8, 2.8],
    ['Tub', 2.8, 2.8],
  ],
  // A sea of sunflowers
  [-3, 0, 3].flatMap((x) => [-3, 0, 3].map((z): Piece => ['Sunflower', x, z + x / 4, x * 30])),
  // Where children play
  [
    ['Slide', 0, -1.4, 20],
    ['Sandcastle', 2.8, 2.6],
    ['Sandcastle', -2.6, 2.4, 90, 0.8],
    ['Bench', 0, 4, 180],
  ],
  // Nobody planted this
  [['Rock', 0, 0], ...ring('Mushrooms', 3.2, 5, 0.8)],
];
const HALF = 5;
/** Metres from one to the next, and from the middle of a street: what stands there is seen anyway. */
const APART = 40;
const OFF_THE_STREET = 15;
/** The town begins here, police come out of the ground, cows graze: all need their lawn. */
const KEPT = 24;
const MEADOW: Spot = [-178, 50];

/** Wherever the grass would be bare there is something to run to, to find, or to break. */
export function glades(plan: Plan, kept: readonly Spot[]): void {
  const roll = dice(3);
  const reach = REACH - 12;
  const found: Spot[] = [];
  for (let tries = 0; tries < 6000; tries++) {
    const at: Spot = [Math.round(roll(-reach, reach)), Math.round(roll(-reach, reach))];
    if (found.some((other) => distance(other, at) < APART)) continue;
    if ([MEADOW, ...kept].some((other) => distance(other, at) < KEPT)) continue;
    if (plan.streets.some(({ line }) => nearest(line, at).away < OFF_THE_STREET)) continue;
    if (!plan.fits('Barrel', at, { margin: HALF })) continue;
    const turn = Math.round(roll(0, 360));
    for (const [prefab, right, ahead, own = 0, size] of SCENES[found.length % SCENES.length])
      plan.put(prefab, turned(at, turn, right, ahead), turn + own, { size });
    found.push(at);
  }
}

const turned = ([x, z]: Spot, turn: number, right: number, ahead: number): Spot => {
  const [sin, cos] = [Math.sin((turn * Math.PI) / 180), Math.cos((turn * Math.PI) / 180)];
  return [x + right * cos + ahead * sin, z - right * sin + ahead * cos];
};

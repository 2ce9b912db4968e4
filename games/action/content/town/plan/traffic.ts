import { plainer, type Spot } from './lines';
import type { Plan } from './Plan';
import { loop } from './routes';

/** Round trips of the streets, by their last letter, each through these junctions and home. Pick-ups lie along them. */
const RING: Spot[] = [
  [72, 0],
  [0, 72],
  [-72, 0],
  [0, -72],
];
const LOOPS: Record<string, { via: Spot[]; cars: number }> = {
  3: { via: RING, cars: 3 },
  4: { via: [...RING].reverse(), cars: 3 },
  5: {
    via: [
      [146, 0],
      [0, 152],
      [-158, 0],
      [0, -152],
    ],
    cars: 4,
  },
  6: {
    via: [
      [0, -152],
      [-158, 0],
      [0, 152],
      [146, 0],
    ],
    cars: 4,
  },
  7: {
    via: [
      [72, 0],
      [146, 0],
      [112, 125],
      [51, 51],
    ],
    cars: 2,
  },
  8: {
    via: [
      [0, -72],
      [0, -152],
      [-112, -134],
      [-51, -51],
    ],
    cars: 2,
  },
  9: {
    via: [
      [0, 72],
      [0, 152],
      [-120, 122],
      [-51, 51],
    ],
    cars: 2,
  },
};
const KINDS = [
  'CarTaxi',
  'CarSedan',
  'CarBug',
  'CarVan',
  'CarMint',
  'CarPink',
  'car4',
  'CarIcecream',
  'CarPolice',
  'CarPickup',
];

interface Drive {
  /** The route is called "road_" and this; so ends the name of the car that drives it. */
  mark: string;
  car: string;
  line: Spot[];
}

/** A car starts where its route does, so each has a route of its own: the same round trip, begun elsewhere. */
export function traffic(plan: Plan): Drive[] {
  const letters = [...'abcdefghijklmnopqrstuvwxyz'];
  const drives: Drive[] = [];
  for (const [digit, { via, cars }] of Object.entries(LOOPS)) {
    const line = plainer(loop(plan, via), 0.15, 24);
    for (let i = 0; i < cars; i++) {
      const first = Math.round((line.length * i) / cars);
      drives.push({
        mark: i ? letters.shift()! : digit,
        car: KINDS[((drives.length + 1) * 7) % KINDS.length],
        line: [...line.slice(first), ...line.slice(0, first)],
      });
    }
  }
  return drives;
}

import type { Triple } from '#engine/scene/schema';
import type { Spot } from './lines';

interface Flight {
  mark: string;
  /** Who flies there; the winged cow finds its way by itself. */
  who?: string;
  line: Triple[];
}

/** From the farm over castle, clock tower and park to the launch ground. */
const COW: Triple[] = [
  [-167, -1, 48],
  [-172, 8, 30],
  [-172, 24, -10],
  [-158, 38, -90],
  [-120, 42, -140],
  [-40, 42, -150],
  [8, 42, -146],
  [32, 41, -124],
  [32, 40, -96],
  [8, 40, -68],
  [-34, 38, -26],
  [-50, 34, 40],
  [-54, 32, 100],
  [-62, 28, 170],
  [-120, 16, 212],
  [-162, 4, 208],
  [-176, 0, 202],
];

const circle = ([x, z]: Spot, away: number, high: number, from: number): Triple[] =>
  Array.from({ length: 12 }, (_, i) => {
    const angle = ((i * 30 + from) * Math.PI) / 180;
    return [x + Math.cos(angle) * away, high, z + Math.sin(angle) * away];
  });

/** Above all roofs, and low enough to be told apart and shot at from the street. Nobody is attacked who leaves them alone. */
export function flights(): Flight[] {
  const letters = [...'abcdefghijklmnopqrstuvwxyz'];
  const circling: [who: string, count: number, around: Spot, away: number, high: number][] = [
    ['Fly', 3, [-150, 136], 30, 19],
    ['Fly', 2, [40, 120], 30, 19],
    ['Elephant', 3, [-124, 60], 32, 23],
    ['Whale', 1, [150, 40], 70, 30],
  ];
  return [
    { mark: '5', line: COW },
    ...circling.flatMap(([who, count, around, away, high]) =>
      Array.from({ length: count }, (_, i) => ({
        mark: letters.shift()!,
        who,
        line: circle(around, away, high, (i * 360) / count),
      })),
    ),
  ];
}

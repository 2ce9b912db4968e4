import type { Triple } from '#engine/scene/schema';
import type { Spot } from './lines';

interface Flight {
  mark: string;
  /** Who flies there; the winged cow finds its way by itself. */
  who?: string;
  line: Triple[];
}

/** From the farm in one wide bend over the town and the park to the launch ground: about twenty seconds. */
const COW: Triple[] = [
  [-167, -1, 48],
  [-166, 6, 30],
  [-156, 15, 12],
  [-134, 23, 4],
  [-100, 27, 10],
  [-74, 28, 34],
  [-64, 28, 70],
  [-70, 26, 112],
  [-90, 22, 154],
  [-122, 15, 186],
  [-158, 5, 203],
  [-176, 0, 204],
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

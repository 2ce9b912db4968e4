/**
 * How the run gets harder. Rows are [from step, to step, chances …]; `to` 0 = open end. The chances of a row add up to
 * 1 and belong to the values named above each table. Every fifth or tenth step is harder than its neighbours.
 */
export type StepRow = readonly [from: number, to: number, ...chances: number[]];

/** Sizes 2, 1.7, 1.2. */
export const dicPlatformScaleCfg: readonly StepRow[] = [
  [1, 4, 0.4, 0.5, 0.1],
  [5, 9, 0.5, 0.5, 0],
  [10, 14, 0.4, 0.6, 0],
  [15, 15, 0.3, 0.6, 0.1],
  [16, 19, 0.2, 0.7, 0.1],
  [20, 20, 0.3, 0.4, 0.3],
  [21, 24, 0.2, 0.6, 0.2],
  [25, 25, 0.4, 0.3, 0.3],
  [26, 29, 0.2, 0.6, 0.2],
  [30, 30, 0.5, 0.5, 0],
  [31, 34, 0.2, 0.6, 0.2],
  [35, 35, 0.4, 0.3, 0.3],
  [36, 39, 0.2, 0.6, 0.2],
  [40, 40, 0.4, 0.3, 0.3],
  [41, 44, 0.2, 0.6, 0.2],
  [45, 45, 0.4, 0.3, 0.3],
  [46, 49, 0.2, 0.6, 0.2],
  [50, 50, 0.4, 0.3, 0.3],
  [51, 59, 0.3, 0.5, 0.2],
  [60, 60, 0.2, 0.3, 0.5],
  [61, 69, 0.3, 0.5, 0.2],
  [70, 70, 0.2, 0.3, 0.5],
  [71, 79, 0.3, 0.5, 0.2],
  [80, 80, 0.1, 0.1, 0.8],
  [81, 89, 0.3, 0.5, 0.2],
  [90, 90, 0.1, 0.1, 0.8],
  [91, 99, 0.3, 0.5, 0.2],
  [100, 100, 0.1, 0.1, 0.8],
  [101, 200, 0.2, 0.4, 0.4],
  [201, 0, 0.2, 0.3, 0.5],
];

/** Gaps 4, 5, 6, 8, 10. */
export const dicPlatformDistanceCfg: readonly StepRow[] = [
  [1, 9, 0.5, 0.5, 0, 0, 0],
  [10, 10, 0.1, 0.2, 0.7, 0, 0],
  [11, 15, 0.4, 0.5, 0.1, 0, 0],
  [16, 19, 0.3, 0.5, 0.2, 0, 0],
  [20, 20, 0, 0.5, 0.5, 0, 0],
  [21, 24, 0.3, 0.5, 0.2, 0, 0],
  [25, 25, 0, 0.1, 0.9, 0, 0],
  [26, 29, 0.2, 0.5, 0.3, 0, 0],
  [30, 30, 0, 0, 0.3, 0.7, 0],
  [31, 34, 0.2, 0.5, 0.2, 0.1, 0],
  [35, 35, 0, 0, 0.2, 0.8, 0],
  [36, 39, 0.2, 0.4, 0.3, 0.1, 0],
  [40, 40, 0, 0, 0.2, 0.8, 0],
  [41, 49, 0.2, 0.4, 0.3, 0.1, 0],
  [50, 50, 0, 0, 0.2, 0.8, 0],
  [51, 59, 0.2, 0.4, 0.3, 0.1, 0],
  [60, 60, 0, 0, 0.2, 0.8, 0],
  [61, 69, 0.2, 0.3, 0.3, 0.2, 0],
  [70, 70, 0, 0, 0.4, 0.3, 0.3],
  [71, 79, 0.2, 0.3, 0.3, 0.2, 0],
  [80, 80, 0, 0, 0.4, 0.3, 0.3],
  [81, 89, 0.2, 0.3, 0.3, 0.2, 0],
  [90, 90, 0, 0, 0.4, 0.3, 0.3],
  [91, 99, 0.2, 0.3, 0.3, 0.2, 0],
  [100, 100, 0, 0, 0.4, 0.3, 0.3],
  [101, 200, 0.1, 0.1, 0.3, 0.3, 0.2],
  [201, 0, 0.1, 0.1, 0.2, 0.3, 0.3],
];

/** Chance of a chest on the next platform: with share mode, and without. */
export const chestChances: Record<'share' | 'other', readonly StepRow[]> = {
  share: [
    [1, 20, 0],
    [21, 50, 0.03],
    [51, 150, 0.05],
    [151, 0, 0.1],
  ],
  other: [[1, 0, 0.016]],
};

/** Step → chance that a pet waits there caged, and which one in rescue order. */
export type PetSteps = Readonly<Record<number, readonly [chance: number, pet: number]>>;

const laterPets: PetSteps = {
  80: [1, 5],
  100: [1, 6],
  150: [1, 7],
  200: [1, 8],
  260: [1, 9],
  300: [1, 10],
  360: [1, 11],
};
export const petSteps: Record<'share' | 'other', PetSteps> = {
  share: { 4: [1, 0], 8: [1, 1], 20: [0.3, 2], 40: [0.3, 3], 60: [0.3, 4], ...laterPets },
  other: { 4: [0.3, 0], 10: [0.3, 1], 20: [0.3, 2], 40: [0.3, 3], 60: [0.3, 4], ...laterPets },
};

/** A row of chances read with a draw: the first index whose running sum reaches it, else 0. */
export function indexByChance(chances: readonly number[], draw: number): number {
  let sum = 0;
  const found = chances.findIndex((chance) => {
    sum += chance;
    return sum >= draw;
  });
  return Math.max(0, found);
}

export function rowOfStep(table: readonly StepRow[], step: number): readonly number[] {
  const row = table.find(([from, to]) => step >= from && (to === 0 || step <= to));
  return row?.slice(2) ?? [];
}

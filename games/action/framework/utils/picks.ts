/** Random picks. */

/** Shuffles the list itself. */
export function Shuffle<T>(a: T[]): T[] {
  for (let i = a.length; i > 0; i--) {
    const at = Math.floor(Math.random() * i);
    [a[i - 1], a[at]] = [a[at], a[i - 1]];
  }
  return a;
}

export const rand = <T>(a: readonly T[]): T | undefined => a[Math.floor(Math.random() * a.length)];

/** The place of the weight that was drawn. */
export function randByWeight(...weights: readonly (number | string)[]): number {
  const numbers = weights.map(Number);
  const drawn = Math.random() * numbers.reduce((sum, one) => sum + one, 0);
  let sum = 0;
  for (const [at, one] of numbers.entries()) {
    sum += one;
    if (drawn <= sum) return at;
  }
  return 0;
}

/** A whole number from `min` up to, but without, `max`. */
export const randomRangeInt = (min: number, max: number): number =>
  Math.trunc(Math.random() * (max - min) + min);

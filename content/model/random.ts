/** A dice that always falls the same way for the same seed, so that a rebuilt meadow is the same meadow. */
export function dice(seed: number): (from?: number, to?: number) => number {
  let state = seed | 0;
  return (from = 0, to = 1) => {
    state = (state + 0x6d2b79f5) | 0;
    let bits = Math.imul(state ^ (state >>> 15), 1 | state);
    bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits;
    return from + ((to - from) * ((bits ^ (bits >>> 14)) >>> 0)) / 2 ** 32;
  };
}

import { Vector3 } from 'three';

export const UP = new Vector3(0, 1, 0);

/** The same throws for the same number, every time. */
export function random(seed: number): () => number {
  let a = Math.imul(seed, 0x9e3779b1) | 0;
  return () => {
    a = (a + 0x6d2b79f5) | 0;
    let t = Math.imul(a ^ (a >>> 15), 1 | a);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** Values at even steps over a life, blended. */
export function valueAt(steps: readonly number[], age: number): number {
  const at = age * (steps.length - 1);
  const i = Math.min(Math.floor(at), steps.length - 1);
  return steps[i] + ((steps[i + 1] ?? steps[i]) - steps[i]) * (at - i);
}

/** The raw material: a sound is a plain function of time, sampled. */
export const SAMPLE_RATE = 44100;
export const TAU = Math.PI * 2;

export type Mono = Float32Array;
export interface Stereo {
  left: Mono;
  right: Mono;
}

export const decibels = (db: number): number => 10 ** (db / 20);
export const hertz = (midi: number): number => 440 * 2 ** ((midi - 69) / 12);

/** Every sound fades out over its last 8 ms, so nobody can write one that ends in a click. */
const LAST_FADE = 0.008 * SAMPLE_RATE;

export function render(seconds: number, sample: (t: number, i: number) => number): Mono {
  const length = Math.ceil(seconds * SAMPLE_RATE);
  const fade = Math.min(length, LAST_FADE);
  const out = new Float32Array(length);
  for (let i = 0; i < length; i++) out[i] = sample(i / SAMPLE_RATE, i) * Math.min(1, (length - 1 - i) / fade);
  return out;
}

/** Seeded noise between -1 and 1: every build gives the same bytes. */
export function noise(seed: number): () => number {
  let state = (seed * 2654435761) | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 31 - 1;
  };
}

/** One thing starting at a time (seconds) with a loudness of its own. */
export type Layer = [when: number, loud: number, sound: Mono];

export function layers(...parts: Layer[]): Mono {
  const end = Math.max(...parts.map(([when, , sound]) => Math.round(when * SAMPLE_RATE) + sound.length));
  const out = new Float32Array(end);
  for (const [when, loud, sound] of parts) {
    const start = Math.round(when * SAMPLE_RATE);
    for (let i = 0; i < sound.length; i++) out[start + i] += sound[i] * loud;
  }
  return out;
}

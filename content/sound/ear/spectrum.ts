import { type Mono, SAMPLE_RATE, TAU } from '../signal/signal';

const SIZE = 2048;
export const BIN = SAMPLE_RATE / SIZE;

/** How much of each pitch is in the 46 ms from `at` on: 1024 powers, `BIN` hertz apart. */
export function spectrum(sound: Mono, at: number): Float64Array {
  const re = new Float64Array(SIZE);
  const im = new Float64Array(SIZE);
  for (let i = 0, j = 0; i < SIZE; i++) {
    re[j] = (sound[at + i] ?? 0) * (0.5 - 0.5 * Math.cos((TAU * i) / SIZE));
    let bit = SIZE >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
  }
  for (let size = 2; size <= SIZE; size *= 2) {
    for (let k = 0; k < size / 2; k++) {
      const c = Math.cos((TAU * k) / size);
      const s = -Math.sin((TAU * k) / size);
      for (let a = k; a < SIZE; a += size) {
        const b = a + size / 2;
        const xr = re[b] * c - im[b] * s;
        const xi = re[b] * s + im[b] * c;
        re[b] = re[a] - xr;
        im[b] = im[a] - xi;
        re[a] += xr;
        im[a] += xi;
      }
    }
  }
  return re.subarray(0, SIZE / 2).map((r, i) => r * r + im[i] * im[i]);
}

const BANDS = 16;
const LOWEST = 250;

/** Levels of third-octave bands over time, each band sorted from soft to loud. */
function bandLevels(sound: Mono, hop: number): number[][] {
  const bands: number[][] = Array.from({ length: BANDS }, () => []);
  for (let at = 0; at < sound.length; at += hop) {
    const frame = new Array<number>(BANDS).fill(1e-9);
    spectrum(sound, at).forEach((power, i) => {
      const band = Math.floor(3 * Math.log2((i * BIN) / LOWEST));
      if (band >= 0 && band < BANDS) frame[band] += power;
    });
    frame.forEach((level, b) => {
      bands[b].push(level);
    });
  }
  return bands.map((levels) => levels.sort((a, b) => a - b));
}

/** How far an effect rises above the music in its best band, in dB. Below 5 it drowns. */
export function standsOut(effect: Mono, music: Mono): number {
  const under = bandLevels(music, 8192).map((levels) => levels[Math.floor(levels.length * 0.8)]);
  return Math.max(...bandLevels(effect, 1024).map((levels, b) => 10 * Math.log10(levels.at(-1)! / under[b])));
}

import { type Mono, SAMPLE_RATE, TAU } from './signal';

const SIZE = 2048;
const HIGHEST = 18000;
const tables: Mono[] = [];

/** One wave with as many overtones as fit below the highest audible pitch; more would fold back as hiss. */
function waveFor(hz: number): Mono {
  const power = 31 - Math.clz32(Math.max(1, HIGHEST / hz));
  let table = tables[power];
  if (!table) {
    table = new Float32Array(SIZE + 1);
    for (let k = 1; k <= 2 ** power; k++) {
      for (let i = 0; i <= SIZE; i++) table[i] += (Math.sin((TAU * k * i) / SIZE) / k) * 0.6;
    }
    tables[power] = table;
  }
  return table;
}

/** A saw wave, all overtones: the raw material of strings, brass and throats. The pitch may change at any sample. */
export function saw(phase = 0): (hz: number) => number {
  return (hz) => {
    const table = waveFor(hz);
    phase = (phase + hz / SAMPLE_RATE) % 1;
    const x = phase * SIZE;
    const i = Math.floor(x);
    return table[i] + (table[i + 1] - table[i]) * (x - i);
  };
}

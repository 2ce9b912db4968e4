import { SAMPLE_RATE } from './signal';

type Filter = (x: number, hz: number, sharpness?: number) => number;

/** A state-variable filter: stays calm while its frequency moves, which the common biquad does not. */
export function filter(kind: 'low' | 'band' | 'high'): Filter {
  let a = 0;
  let b = 0;
  let g = 0;
  let h = 0;
  let tunedTo = 0;
  return (x, hz, sharpness = 0.7) => {
    const k = 1 / sharpness;
    if (hz !== tunedTo) {
      g = Math.tan((Math.PI * Math.min(hz, 0.45 * SAMPLE_RATE)) / SAMPLE_RATE);
      h = 1 / (1 + g * (g + k));
      tunedTo = hz;
    }
    const band = h * (a + g * (x - b));
    const low = b + g * band;
    a = 2 * band - a;
    b = 2 * low - b;
    if (kind === 'low') return low;
    return kind === 'band' ? band * k : x - k * band - low;
  };
}

import { type Mono, SAMPLE_RATE } from '../signal/signal';

type Biquad = [b0: number, b1: number, b2: number, a1: number, a2: number];

/** The two filters of ITU-R BS.1770: lift what the head lifts, drop the lowest bass. */
function earFilters(): Biquad[] {
  const shelf = Math.tan((Math.PI * 1681.974) / SAMPLE_RATE);
  const high = 10 ** (3.99984 / 20);
  const mid = high ** 0.49967;
  const q = 0.70718;
  const d = 1 + shelf / q + shelf ** 2;
  const pass = Math.tan((Math.PI * 38.1355) / SAMPLE_RATE);
  const q2 = 0.50033;
  const d2 = 1 + pass / q2 + pass ** 2;
  return [
    [
      (high + (mid * shelf) / q + shelf ** 2) / d,
      (2 * (shelf ** 2 - high)) / d,
      (high - (mid * shelf) / q + shelf ** 2) / d,
      (2 * (shelf ** 2 - 1)) / d,
      (1 - shelf / q + shelf ** 2) / d,
    ],
    [1, -2, 1, (2 * (pass ** 2 - 1)) / d2, (1 - pass / q2 + pass ** 2) / d2],
  ];
}

function asHeard(sound: Mono): Mono {
  const out = Float32Array.from(sound);
  for (const [b0, b1, b2, a1, a2] of earFilters()) {
    let x1 = 0;
    let x2 = 0;
    let y1 = 0;
    let y2 = 0;
    for (let i = 0; i < out.length; i++) {
      const x = out[i];
      const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
      x2 = x1;
      x1 = x;
      y2 = y1;
      y1 = y;
      out[i] = y;
    }
  }
  return out;
}

const toLufs = (power: number): number => -0.691 + 10 * Math.log10(power + 1e-12);

/** Power of overlapping blocks over all channels. */
function blockPowers(channels: Mono[], seconds: number): number[] {
  const size = Math.round(seconds * SAMPLE_RATE);
  const hop = size >> 2;
  const weight = channels.length === 1 ? 2 : 1; // mono comes out of both speakers
  const powers: number[] = [];
  for (const channel of channels.map(asHeard)) {
    for (let b = 0; b === 0 || b * hop + size <= channel.length; b++) {
      let sum = 0;
      for (let i = b * hop; i < Math.min(channel.length, b * hop + size); i++) sum += channel[i] ** 2;
      powers[b] = (powers[b] ?? 0) + (sum / size) * weight;
    }
  }
  return powers;
}

const mean = (values: number[]): number => values.reduce((a, b) => a + b, 0) / (values.length || 1);

/** For music: the usual integrated loudness, quiet passages left out. */
export function loudness(channels: Mono[]): number {
  const audible = blockPowers(channels, 0.4).filter((power) => toLufs(power) > -70);
  const gate = toLufs(mean(audible)) - 10;
  return toLufs(mean(audible.filter((power) => toLufs(power) > gate)));
}

/** For effects: the loudest 200 ms. Integrated loudness calls a tap silence, because most of its time is. */
export const punch = (channels: Mono[]): number => toLufs(Math.max(...blockPowers(channels, 0.2)));

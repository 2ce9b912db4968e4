import { decibels, type Mono } from './signal';

const BLOCK = 64;
/** The codecs add up to 1 dB of peak. */
const CEILING = decibels(-2.5);

/** Turns the volume down around peaks, a little ahead of them. In a loop the volume flows across the seam. */
function limit(channels: Mono[], loop: boolean): void {
  const length = channels[0].length;
  const blocks = Math.ceil(length / BLOCK);
  const size = length / blocks; // equal blocks, or the seam would jump
  const clamp = (b: number): number => (loop ? (b + blocks) % blocks : Math.min(blocks - 1, Math.max(0, b)));

  const allowed = new Float32Array(blocks).fill(1);
  for (const channel of channels) {
    for (let i = 0; i < length; i++) {
      const b = Math.floor(i / size);
      allowed[b] = Math.min(allowed[b], CEILING / Math.abs(channel[i] || 1e-9));
    }
  }
  const lowest = allowed.map((_, b) => Math.min(...[-2, -1, 0, 1, 2].map((d) => allowed[clamp(b + d)])));
  const gain = lowest.map((_, b) => (lowest[clamp(b - 1)] + lowest[b] + lowest[clamp(b + 1)]) / 3);
  for (const channel of channels) {
    for (let i = 0; i < length; i++) {
      const x = i / size - 0.5;
      const b = Math.floor(x);
      channel[i] *= gain[clamp(b)] + (gain[clamp(b + 1)] - gain[clamp(b)]) * (x - b);
    }
  }
}

/** Brings a sound to its loudness without clipping. Works in place. */
export function master(
  channels: Mono[],
  loudness: number,
  measure: (channels: Mono[]) => number,
  loop: boolean,
): void {
  // The limiter takes a little loudness away; the second pass gives it back.
  for (let pass = 0; pass < 2; pass++) {
    const gain = decibels(loudness - measure(channels));
    for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i] *= gain;
    limit(channels, loop);
  }
}

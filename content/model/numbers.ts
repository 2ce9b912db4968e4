/** Numbers as the file stores them: as small as the eye allows. 1 becomes the greatest whole number that fits. */

type Numbers = ArrayLike<number>;

export const bytes = (values: Numbers) =>
  Uint8Array.from(values, (v) => Math.round(Math.min(1, Math.max(0, v)) * 255));
export const words = (values: Numbers) =>
  Uint16Array.from(values, (v) => Math.round(Math.min(1, Math.max(0, v)) * 65535));
export const signedBytes = (values: Numbers) => Int8Array.from(values, (v) => Math.round(v * 127));
export const signedWords = (values: Numbers) => Int16Array.from(values, (v) => Math.round(v * 32767));

/** Weights must still add up to exactly 255: the strongest bone takes the rounding error. */
export function weightBytes(weights: Numbers): Uint8Array<ArrayBuffer> {
  const out = bytes(weights);
  for (let i = 0; i < out.length; i += 4) out[i] += 255 - (out[i] + out[i + 1] + out[i + 2] + out[i + 3]);
  return out;
}

/** To a 4000th of the shape's size: nobody sees it, and numbers with few digits pack well. */
export function rounded(positions: Float32Array): Float32Array<ArrayBuffer> {
  const size = positions.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-6);
  const step = 2 ** Math.round(Math.log2(size / 4000));
  return Float32Array.from(positions, (value) => Math.round(value / step) * step);
}

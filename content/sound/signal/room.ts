import { filter } from './filter';
import { SAMPLE_RATE } from './signal';

/** Lengths without common factors, so that the echoes never fall together. */
const ECHOES = [1031, 1327, 1523, 1801, 2053, 2311, 2593, 2903];
/** No echo below this: it is only mud on a phone. */
const DEEPEST = 250;

/** A small bright room: eight echoes that feed each other. Gives the echoes only, without the sound itself. */
export function room(seconds: number, damping = 4500): (left: number, right: number) => [number, number] {
  const lines = ECHOES.map((length) => ({
    buffer: new Float32Array(length),
    at: 0,
    gain: 10 ** ((-3 * length) / SAMPLE_RATE / seconds),
    soften: filter('low'),
  }));
  const thinLeft = filter('high');
  const thinRight = filter('high');
  const out = new Float64Array(lines.length);
  return (left, right) => {
    let shared = 0;
    lines.forEach((line, i) => {
      out[i] = line.soften(line.buffer[line.at], damping, 0.5) * line.gain;
      shared += out[i];
    });
    // A Householder mix: every line hears all others and no energy is lost or won.
    lines.forEach((line, i) => {
      line.buffer[line.at] = out[i] - shared / 4 + (i % 2 ? right : left);
      line.at = (line.at + 1) % line.buffer.length;
    });
    return [
      thinLeft(out[0] + out[2] - out[4] + out[6], DEEPEST) * 0.35,
      thinRight(out[1] - out[3] + out[5] + out[7], DEEPEST) * 0.35,
    ];
  };
}

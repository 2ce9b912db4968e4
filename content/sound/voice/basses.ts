import { filter } from '../signal/filter';
import { saw } from '../signal/saw';
import { rise, struck } from '../signal/shape';
import { render, TAU } from '../signal/signal';
import type { Voice } from './voice';

/** A phone plays nothing below 300 Hz, so a bass is heard by its upper tones: both basses have plenty. */
const OVERTONES = [0.8, 0.8, 0.7, 0.6, 0.4, 0.25];

export const roundBass: Voice = (hz, hold, hard) =>
  render(hold + 0.12, (t) => {
    const wave = OVERTONES.reduce(
      (sum, loud, k) => sum + loud * Math.sin(TAU * hz * (k + 1) * t) * Math.exp(-t * k * 1.4),
      0,
    );
    return wave * 0.5 * hard * struck(t, 0.007, 0.9) * (1 - rise(t - hold, 0.1));
  });

export const funkBass: Voice = (hz, hold, hard) => {
  const wave = saw();
  const snap = filter('low');
  return render(hold + 0.06, (t) => {
    const sound = snap(wave(hz), 500 + 2200 * hard * Math.exp(-t / 0.07), 1.6) + 0.2 * Math.sin(TAU * hz * t);
    return Math.tanh(1.6 * sound) * 0.6 * hard * struck(t, 0.004, 0.7) * (1 - rise(t - hold, 0.05));
  });
};

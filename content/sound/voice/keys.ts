import { rise, struck } from '../signal/shape';
import { render, TAU } from '../signal/signal';
import type { Voice } from './voice';

/** Frequency modulation twice: a round body and a short "tine" on top. */
export const electricPiano: Voice = (hz, hold, hard) =>
  render(Math.min(4, hold + 0.35), (t) => {
    const warmth = (0.5 + 1.8 * hard) * Math.exp(-t / 0.35);
    const body = Math.sin(TAU * hz * t + warmth * Math.sin(TAU * hz * t));
    const tine = Math.sin(TAU * hz * t + 0.5 * hard * Math.exp(-t / 0.06) * Math.sin(TAU * hz * 7 * t));
    const tremolo = 1 + 0.12 * Math.sin(TAU * 4.6 * t);
    return (body * 0.6 + tine * 0.4) * hard * struck(t, 0.004, 1.1) * (1 - rise(t - hold, 0.3)) * tremolo;
  });

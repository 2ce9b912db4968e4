import { filter } from '../signal/filter';
import { rise } from '../signal/shape';
import { noise, render, SAMPLE_RATE } from '../signal/signal';
import type { Voice } from './voice';

interface Plucked {
  /** Seconds until it is silent. */
  ring: number;
  /** 0 = thumb on nylon, 1 = nail on steel. */
  bright: number;
  /** The two strongest resonances of the wooden body. */
  body: [number, number];
}

/** A burst of noise runs round a delay as long as one wave and gets duller with each turn: a plucked string. */
function plucked({ ring, bright, body }: Plucked): Voice {
  return (hz, hold, hard, seed) => {
    const period = SAMPLE_RATE / hz;
    const soften = 0.5 - 0.35 * bright; // averaging two samples delays by this part of one
    const whole = Math.floor(period - soften - 0.2);
    const rest = period - soften - whole;
    const tune = (1 - rest) / (1 + rest);

    const hiss = noise(seed);
    const tone = filter('low');
    const line = new Float32Array(whole);
    const burst = line.map(() => tone(hiss(), hz * (3 + 9 * bright * hard), 0.6));
    const power = Math.sqrt(burst.reduce((sum, x) => sum + x * x, 0) / whole) || 1; // noise is luck: level every note
    const finger = Math.round(whole * 0.18);
    burst.forEach((x, i) => {
      line[i] = ((x - burst[(i + finger) % whole]) / power) * 0.35;
    });

    const keep = 10 ** (-3 / (hz * ring));
    const low = filter('band');
    const high = filter('band');
    let before = 0;
    let lastIn = 0;
    let lastOut = 0;
    return render(Math.min(ring, hold + 0.25), (t, i) => {
      const x = line[i % whole];
      const dull = (x * (1 - soften) + before * soften) * keep;
      before = x;
      // An all-pass stands for the fraction of a sample, else high notes are out of tune.
      lastOut = tune * (dull - lastOut) + lastIn;
      lastIn = dull;
      line[i % whole] = lastOut;
      const sound = x + low(x, body[0], 2) * 0.8 + high(x, body[1], 2) * 0.6;
      return sound * hard * rise(t, 0.002) * (1 - rise(t - hold, 0.2));
    });
  };
}

export const ukulele = plucked({ ring: 1.1, bright: 0.45, body: [420, 900] });
export const guitar = plucked({ ring: 2.2, bright: 0.35, body: [220, 480] });

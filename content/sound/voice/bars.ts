import { filter } from '../signal/filter';
import { rise } from '../signal/shape';
import { noise, render, TAU } from '../signal/signal';
import type { Voice } from './voice';

interface Bar {
  /** Ratio to the ground tone, loudness, and how long it rings at 440 Hz. */
  tones: [ratio: number, loud: number, ring: number][];
  /** The tiny knock of the mallet. Without it the ear hears a test tone. */
  knock: { hz: number; loud: number };
  tremolo?: number;
}

const HIGHEST = 15000;

/** Struck bars, tines and bells: a sum of dying sines. A harder stroke brings out the upper ones. */
function bar({ tones, knock, tremolo = 0 }: Bar): Voice {
  return (hz, _hold, hard, seed) => {
    const ring = Math.min(1.6, (440 / hz) ** 0.6);
    const hiss = noise(seed);
    const mallet = filter('band');
    const heard = tones.filter(([ratio]) => ratio * hz < HIGHEST);
    return render(Math.min(3.5, tones[0][2] * ring * 6), (t) => {
      let x = 0;
      for (const [ratio, loud, decay] of heard) {
        const brightness = ratio > 1.5 ? 0.35 + hard : 1;
        x += Math.sin(TAU * hz * ratio * t) * loud * brightness * Math.exp(-t / (decay * ring));
      }
      if (t < 0.03) x += mallet(hiss(), knock.hz, 1) * knock.loud * Math.exp(-t / 0.004);
      return x * rise(t, 0.0025) * hard * (1 - tremolo * (0.5 - 0.5 * Math.cos(TAU * 5 * t)));
    });
  };
}

export const marimba = bar({
  tones: [
    [1, 0.7, 0.3],
    [3.98, 0.16, 0.08],
    [9.8, 0.05, 0.025],
  ],
  knock: { hz: 1400, loud: 0.5 },
});
export const kalimba = bar({
  tones: [
    [1, 0.7, 0.5],
    [2.01, 0.1, 0.2],
    [5.4, 0.09, 0.06],
    [8.9, 0.03, 0.03],
  ],
  knock: { hz: 2400, loud: 0.35 },
});
export const vibes = bar({
  tones: [
    [1, 0.7, 0.9],
    [4, 0.1, 0.3],
    [10.1, 0.025, 0.06],
  ],
  knock: { hz: 1800, loud: 0.2 },
  tremolo: 0.3,
});
export const glock = bar({
  tones: [
    [1, 0.5, 0.7],
    [2.756, 0.14, 0.25],
    [5.404, 0.06, 0.1],
  ],
  knock: { hz: 4000, loud: 0.2 },
});
export const bell = bar({
  tones: [
    [0.5, 0.2, 1],
    [1, 0.5, 0.7],
    [1.19, 0.1, 0.4],
    [2, 0.2, 0.4],
    [3.01, 0.08, 0.2],
  ],
  knock: { hz: 3000, loud: 0.2 },
});
export const wood = bar({
  tones: [
    [1, 0.8, 0.05],
    [2.57, 0.35, 0.03],
    [4.6, 0.15, 0.015],
  ],
  knock: { hz: 1800, loud: 0.9 },
});
export const metal = bar({
  tones: [
    [1, 0.4, 0.3],
    [1.52, 0.3, 0.24],
    [2.43, 0.3, 0.16],
    [3.71, 0.2, 0.1],
    [5.1, 0.1, 0.06],
  ],
  knock: { hz: 3200, loud: 0.5 },
});
export const rim = bar({
  tones: [
    [1, 0.6, 0.02],
    [1.72, 0.4, 0.012],
  ],
  knock: { hz: 2500, loud: 0.6 },
});

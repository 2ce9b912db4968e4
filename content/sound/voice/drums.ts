import { filter } from '../signal/filter';
import { struck } from '../signal/shape';
import { layers, noise, render, SAMPLE_RATE, TAU } from '../signal/signal';
import type { Voice } from './voice';

interface Puff {
  kind: 'low' | 'band' | 'high';
  hz: number;
  sharp: number;
  attack: number;
  decay: number;
  loud?: number;
}

/** Noise through one filter: most small percussion, and half of all effects. */
export const puff =
  ({ kind, hz, sharp, attack, decay, loud = 1 }: Puff): Voice =>
  (_hz, _hold, hard, seed) => {
    const hiss = noise(seed);
    const shape = filter(kind);
    return render(
      attack + decay * 7,
      (t) => shape(hiss(), hz, sharp) * loud * hard * struck(t, attack, decay),
    );
  };

interface Skin {
  from: number;
  to: number;
  /** Seconds in which the pitch falls. */
  fall: number;
  decay: number;
  drive: number;
}

/** A drum skin: a sine that drops quickly. */
const skin =
  ({ from, to, fall, decay, drive }: Skin): Voice =>
  (_hz, _hold, hard) => {
    let phase = 0;
    return render(decay * 6, (t) => {
      phase += (TAU * (to + (from - to) * Math.exp(-t / fall))) / SAMPLE_RATE;
      return Math.tanh(Math.sin(phase) * drive) * hard * struck(t, 0.002, decay);
    });
  };

const together =
  (a: Voice, b: Voice): Voice =>
  (...note) =>
    layers([0, 1, a(...note)], [0, 1, b(...note)]);

export const kick = skin({ from: 170, to: 58, fall: 0.03, decay: 0.09, drive: 1.8 });
export const snare = together(
  puff({ kind: 'band', hz: 2300, sharp: 0.5, attack: 0.002, decay: 0.05, loud: 0.9 }),
  skin({ from: 260, to: 185, fall: 0.02, decay: 0.05, drive: 1 }),
);
export const brush = puff({ kind: 'band', hz: 3200, sharp: 0.5, attack: 0.012, decay: 0.045 });
export const shaker = puff({ kind: 'band', hz: 6000, sharp: 1, attack: 0.018, decay: 0.02 });
export const hat = puff({ kind: 'high', hz: 7000, sharp: 0.8, attack: 0.002, decay: 0.018, loud: 0.6 });

/** Two quick hands and the room that answers. */
export const clap: Voice = (_hz, _hold, hard, seed) => {
  const hiss = noise(seed);
  const palms = filter('band');
  return render(0.25, (t) => {
    const loud = struck(t, 0.001, 0.005) + struck(t - 0.011, 0.001, 0.005) + struck(t - 0.023, 0.001, 0.035);
    return palms(hiss(), 1500, 1.2) * hard * loud;
  });
};

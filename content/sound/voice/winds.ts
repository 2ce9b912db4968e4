import { filter } from '../signal/filter';
import { saw } from '../signal/saw';
import { held, rise } from '../signal/shape';
import { noise, render, SAMPLE_RATE, TAU } from '../signal/signal';
import type { Voice } from './voice';

/** A person whistling: slides into the note, breathes, and only long notes tremble. */
export const whistle: Voice = (hz, hold, hard, seed) => {
  const hiss = noise(seed);
  const breath = filter('band');
  let phase = 0;
  return render(hold + 0.12, (t) => {
    const scoop = -0.7 * Math.exp(-t / 0.025);
    const vibrato = 0.16 * rise(t - 0.22, 0.3) * Math.sin(TAU * 5.3 * t);
    const now = hz * 2 ** ((scoop + vibrato) / 12);
    phase += (TAU * now) / SAMPLE_RATE;
    const sound = Math.sin(phase) + 0.07 * Math.sin(2 * phase) + 0.25 * breath(hiss(), now, 6);
    return sound * hard * held(t, 0.045, hold, 0.11);
  });
};

/** Three players. Brass gets brighter as it gets louder: the filter follows the breath. */
export const brass: Voice = (hz, hold, hard) => {
  const players = [0.9965, 1.003, 1.0005].map((detune, i) => ({ wave: saw(i * 0.37), hz: detune * hz }));
  const bell = filter('low');
  return render(hold + 0.1, (t) => {
    const breath = held(t, 0.035, hold, 0.09) * (0.75 + 0.25 * Math.exp(-t / 0.12));
    const scoop = 1 - 0.02 * Math.exp(-t / 0.02);
    const sound = players.reduce((sum, player) => sum + player.wave(player.hz * scoop), 0);
    return bell(sound, 250 + hz * (1 + 5 * hard * breath), 0.8) * 0.4 * hard * breath;
  });
};

/** A soft choir of saws under everything. */
export const pad: Voice = (hz, hold, hard) => {
  const saws = [0.996, 1, 1.0045].map((detune, i) => ({ wave: saw(i * 0.31), hz: detune * hz }));
  const soften = filter('low');
  return render(hold + 0.8, (t) => {
    const sound = saws.reduce((sum, one) => sum + one.wave(one.hz), 0);
    return soften(sound, 500 + hz * 1.5, 0.5) * 0.3 * hard * held(t, 0.35, hold, 0.8);
  });
};

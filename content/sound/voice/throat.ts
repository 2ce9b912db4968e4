import { filter } from '../signal/filter';
import { saw } from '../signal/saw';
import { curve } from '../signal/shape';
import { type Mono, noise, render } from '../signal/signal';

interface Call {
  seconds: number;
  pitch(t: number): number;
  /** How the mouth moves: time and its three resonances in hertz. */
  vowels: [time: number, first: number, second: number, third: number][];
  loud(t: number): number;
  breath?: number;
  seed?: number;
}

/** People and animals: a larynx (a rich tone that is never quite steady) and a mouth (three moving resonances). */
export function throat({ seconds, pitch, vowels, loud, breath = 0.1, seed = 1 }: Call): Mono {
  const cords = saw();
  const hiss = noise(seed);
  const wander = filter('low');
  const mouth = ([1, 0.9, 0.5] as const).map((level, k) => ({
    level,
    resonance: filter('band'),
    sharp: 6 + 2 * k,
    path: vowels.map((vowel): [number, number] => [vowel[0], vowel[k + 1]]),
  }));
  return render(seconds, (t) => {
    const source = cords(pitch(t) * (1 + wander(hiss(), 12, 0.7) * 0.6)) + hiss() * breath;
    const sound = mouth.reduce(
      (sum, { level, resonance, sharp, path }) => sum + resonance(source, curve(t, ...path), sharp) * level,
      0,
    );
    return loud(t) * sound;
  });
}

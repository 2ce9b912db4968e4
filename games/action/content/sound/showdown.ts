import type { Tune } from '#content/sound/tune/tune';

/** Somebody large has woken up. Short, so that it never outstays the fight. */
export const showdown: Tune = {
  bpm: 138,
  key: 'D minor',
  form: 'A B',
  chords: {
    A: 'Dm | Dm | Bb | C | Dm | Dm | Gm | A7',
    B: 'Bb | C | Dm | Dm | Bb | C | A7 | A7',
  },
  parts: [
    {
      voice: 'brass',
      role: 'melody',
      level: 0,
      pan: -0.1,
      room: 0.25,
      octave: 4,
      play: {
        A: `d' . d' . f' - . .  | e' . d' . a - . .   | bb . bb . d' - . .   | c' - g - . . . .
          | d' . d' . f' - . .  | a' - f' - . . . .   | g' . f' . d' - . .   | c#' - e' - . . . .`,
        B: `d' - - . f' - . .   | e' - - . c' - . .   | f' . d' . a' - . .   | f' - d' - . . . .
          | f' - - . d' - . .   | g' - - . e' - . .   | e' . c#' . a - . .   | a . c#' . e' . . .`,
      },
    },
    {
      voice: 'marimba',
      role: 'chords',
      level: -7,
      pan: 0.3,
      room: 0.15,
      octave: 4.6,
      play: { '*': '1 2 3 2 1 2 3 2' },
    },
    { voice: 'funkBass', role: 'bass', level: -3, room: 0, octave: 2, play: { '*': '1 . 1 1 . 1 5 ^' } },
    { voice: 'kick', role: 'drum', level: -7, room: 0, octave: 4, play: { '*': 'x . x . x . x .' } },
    {
      voice: 'snare',
      role: 'drum',
      level: -11,
      pan: 0.05,
      room: 0.2,
      octave: 4,
      play: { '*': '. . X . . . X o' },
    },
    {
      voice: 'hat',
      role: 'drum',
      level: -18,
      pan: -0.35,
      room: 0.08,
      octave: 4,
      play: { '*': 'x x X x x x X x' },
    },
  ],
};

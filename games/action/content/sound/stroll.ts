import type { Tune } from '#content/sound/tune/tune';

/** The town on a Sunday, before anybody has let the deer in. Whistled on the way, a guitar over the shoulder. */
export const stroll: Tune = {
  bpm: 104,
  key: 'F major',
  swing: 0.2,
  form: 'A A2 B A2',
  chords: {
    A: 'F | Dm7 | Gm7 | C7 | F | Dm7 | Bb | C7',
    A2: 'F | Dm7 | Gm7 | C7 | F | D7 | Gm7 C7 | F',
    B: 'Bb | Am7 | Gm7 | F | Bb | Am7 | G7 | C7',
  },
  parts: [
    {
      voice: 'whistle',
      role: 'melody',
      level: 0,
      pan: -0.1,
      room: 0.3,
      octave: 5,
      play: {
        A: `c' - . a . c' d' - | c' - a . . . . .  | bb . a g . bb d' - | e' - - . . . . .
          | c' - . a . c' f' - | d' - c' . . . . .  | bb . d' f' . d' bb - | g - - . . . . .`,
        A2: `c' - . a . c' d' - | c' - a . . . . .  | bb . a g . bb d' - | e' - - . . . . .
          | c' - . a . c' f' - | f#' - d' . . . . . | bb . a g e . g -     | a - - . . . . .`,
        B: `d' - - - f' - d' .  | c' - - - . . . .  | bb - - - d' - bb .   | a - - - . . . .
          | d' - - - f' - d' .  | e' - c' - . . . . | b - d' - f' - d' .   | e' - - . . . . .`,
      },
    },
    {
      voice: 'kalimba',
      role: 'melody',
      level: -8,
      pan: 0.35,
      room: 0.4,
      octave: 5,
      play: {
        A: `. . . . . . . . | . . . . f a c' . | . . . . . . . . | . . . . e g bb .
          | . . . . . . . . | . . . . f a c' . | . . . . . . . . | . . . . c e g .`,
        A2: `. . . . . . . . | . . . . f a c' . | . . . . . . . . | . . . . e g bb .
          | . . . . . . . . | . . . . a c' d' . | . . . . . . . . | . . . . a c' f' .`,
        B: `. . . . . . . . | . . . . e g c' . | . . . . . . . . | . . . . f a c' .
          | . . . . . . . . | . . . . e g c' . | . . . . . . . . | . . . . g bb c' .`,
      },
    },
    {
      voice: 'guitar',
      role: 'chords',
      level: -5,
      pan: 0.25,
      room: 0.15,
      octave: 4.4,
      play: { '*': '1 . x o 2 . x o', B: '1 2 3 4 3 2 3 2' },
    },
    {
      voice: 'roundBass',
      role: 'bass',
      level: -4,
      room: 0,
      octave: 2,
      play: { '*': '1 - . . 5 - . .', B: '1 - - . 5 - ^ .' },
    },
    {
      voice: 'brush',
      role: 'drum',
      level: -14,
      pan: 0.1,
      room: 0.15,
      octave: 4,
      play: { '*': '. . x . . . x .' },
    },
    {
      voice: 'shaker',
      role: 'drum',
      level: -17,
      pan: -0.4,
      room: 0.1,
      octave: 4,
      play: { '*': 'x o X o x o X o' },
    },
  ],
};

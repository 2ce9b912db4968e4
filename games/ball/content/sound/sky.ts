import type { Tune } from '#content/sound/tune/tune';

/** Light and bouncing, high above the clouds. The lead leaves room on the beats where coins ring. */
export const sky: Tune = {
  bpm: 120,
  key: 'C major',
  form: 'A A2 B A3',
  chords: {
    A: 'C | Em7 | F | G | C | A7 | Dm7 | G7',
    A2: 'C | Em7 | F | G | C | A7 | Dm7 G7 | C',
    B: 'F | Fm6 | Em7 | A7 | Dm7 | D7 | G9sus | G7',
    A3: 'C | Em7 | F | G | C | A7 | Dm7 G7 | C',
  },
  parts: [
    {
      voice: 'marimba',
      role: 'melody',
      level: 0,
      pan: -0.1,
      room: 0.25,
      octave: 5,
      play: {
        A: `e . g e . g c' -  | b - . g - . . .      | a . c' a . c' d' -  | d' - . b - . . .
          | e . g e . g c' -  | c#' - . e' - . d' .  | d' - a - f - a -    | g - . . . d e f`,
        A2: `e . g e . g c' - | b - . g - . e g      | a . c' a . c' d' -  | d' - . b - . . .
          | e g . e . g c' -  | c#' - . e' - . g' e' | d' . c' a b . g -   | c' - . g c' - . .`,
        B: `a - - - c' - - a  | ab - - - c' - . .    | g - - - b - - g     | e - g - c#' - . .
          | d' - . d' - . c' d' | f#' - - d' - - a - | c' - . g - c' d' -  | d' - b - . d e f`,
        A3: `e . g e . g c' - | b - . g - . e g      | a . c' a . c' f' -  | d' - . b - . . .
          | e' . c' g . g c' - | c#' - . e' - . g' e' | f' . d' a b . d' - | c' - . . . . . .`,
      },
    },
    {
      // Answers where the lead rests.
      voice: 'glock',
      role: 'melody',
      level: -9,
      pan: 0.35,
      room: 0.5,
      octave: 6,
      play: {
        A2: `. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . g b d'
          | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . g c'`,
        B: `. . . . . c f - | . . . . . . c f | . . . . . . . . | . . . . . . a e
          | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . .`,
        A3: `. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . g b d'
          | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . g . e c .`,
      },
    },
    {
      voice: 'ukulele',
      role: 'chords',
      level: -5,
      pan: 0.3,
      room: 0.15,
      octave: 4.5,
      play: { '*': 'X - . x . x x . | x - . x . x x o', B: '1 2 3 4 3 2 3 2' },
    },
    {
      voice: 'roundBass',
      role: 'bass',
      level: -4,
      room: 0,
      octave: 2,
      play: { '*': '1 - . 5 - . 8 . | 1 - . 5 - . 5 ^', B: '1 - - - 5 - - .' },
    },
    {
      voice: 'kick',
      role: 'drum',
      level: -10,
      room: 0,
      octave: 4,
      play: { '*': 'x . . . x . . .', B: 'x . . . . . . .' },
    },
    {
      voice: 'shaker',
      role: 'drum',
      level: -16,
      pan: -0.4,
      room: 0.1,
      octave: 4,
      play: { '*': 'x o X o x o X o' },
    },
    {
      voice: 'clap',
      role: 'drum',
      level: -13,
      pan: 0.1,
      room: 0.4,
      octave: 4,
      play: { A: '. . . .', '*': '. x . x', B: '. . . x' },
    },
  ],
};

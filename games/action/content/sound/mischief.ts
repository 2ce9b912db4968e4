import type { Tune } from '#content/sound/tune/tune';

/** Tiptoes, then runs: a bass that can't sit still, and a marimba that has just had an idea. */
export const mischief: Tune = {
  bpm: 116,
  key: 'A minor',
  form: 'A A2 B A2',
  chords: {
    A: 'Am7 | D7 | Am7 | D7 | F | G | Am7 | E7',
    A2: 'Am7 | D7 | Am7 | D7 | F | G | C | E7',
    B: 'F | G | Em7 | Am7 | Dm7 | G7 | C | E7',
  },
  parts: [
    {
      voice: 'marimba',
      role: 'melody',
      level: 0,
      pan: -0.1,
      room: 0.22,
      octave: 5,
      play: {
        A: `a . c' . . a . g    | a - . . . . . .      | a . c' . . e' . d'   | c' - . . . . . .
          | c' . a . . c' . a   | b . g . . b d' .     | c' - a - . . . .     | g# - b - . . . .`,
        A2: `a . c' . . a . g   | a - . . . . . .      | a . c' . . e' . d'   | c' - . . . . . .
          | c' . a . . c' . f'  | d' . b . . d' g' .   | e' - c' - . . . .    | b - g# - . . . .`,
        B: `a - . c' - . f' -   | d' - . b - . . .     | g - . b - . e' -     | c' - . a - . . .
          | f' - . d' - . a -   | b - . d' - . . .     | e' . d' . c' . g .   | g# - b - . . . .`,
      },
    },
    {
      // Says the same thing from around the corner.
      voice: 'wood',
      role: 'melody',
      level: -9,
      pan: 0.4,
      room: 0.25,
      octave: 5,
      play: {
        A: `. . . . . . . . | . . . . a f# d . | . . . . . . . . | . . . . a f# d .
          | . . . . . . . . | . . . . . . . . | . . . . . e' c' a | . . . . . e' d' b`,
        A2: `. . . . . . . . | . . . . a f# d . | . . . . . . . . | . . . . a f# d .
          | . . . . . . . . | . . . . . . . . | . . . . . g' e' c' | . . . . . e' d' b`,
      },
    },
    {
      voice: 'ukulele',
      role: 'chords',
      level: -6,
      pan: 0.3,
      room: 0.12,
      octave: 4.6,
      play: { '*': '. . X . . x . . | . . X . . x . o', B: '1 2 3 4 3 2 3 2' },
    },
    {
      voice: 'funkBass',
      role: 'bass',
      level: -4,
      room: 0,
      octave: 2,
      play: { '*': '1 . . 1 . 5 8 . | 1 . . 1 . 5 . ^', B: '1 - . . 5 - . ^' },
    },
    {
      voice: 'kick',
      role: 'drum',
      level: -9,
      room: 0,
      octave: 4,
      play: { '*': 'x . . x . . . .', B: 'x . . . x . . .' },
    },
    { voice: 'clap', role: 'drum', level: -12, pan: 0.1, room: 0.35, octave: 4, play: { '*': '. x . x' } },
    {
      voice: 'hat',
      role: 'drum',
      level: -18,
      pan: -0.35,
      room: 0.08,
      octave: 4,
      play: { '*': 'x o x o x o x X' },
    },
  ],
};

import type { Tune } from '#content/sound/tune/tune';

/** A small bossa for quiet hands: the bass on one and three, the chords against it. */
export const salon: Tune = {
  bpm: 88,
  key: 'F major',
  form: 'A A2 B A3',
  chords: {
    A: 'Fmaj9 | D7 | Gm9 | C13 | Am7 | D7b9 | Gm7 | C9',
    A2: 'Fmaj9 | D7 | Gm9 | C13 | Am7 | D7b9 | Gm7 C9 | F6',
    B: 'Bbmaj7 | Bbm6 | Am7 | D7b9',
    A3: 'Gm9 | C13 | Fmaj9 | C9sus',
  },
  parts: [
    {
      voice: 'vibes',
      role: 'melody',
      level: 0,
      pan: 0.12,
      room: 0.4,
      octave: 4,
      play: {
        A: `. c' - a - - g a   | - - f# - - . . .     | . bb - g - - f g   | - - e - - . . .
          | . e' - c' - - a c' | - - eb' - d' - c' -  | bb - - d' - - f' - | e' - - d' - - . .`,
        A2: `. c' - a - - g a  | - - f# - - . a d'    | . bb - g - - f g   | - - e - - . . .
          | . e' - c' - - e' g' | - - eb' - d' - c' - | bb - a g e - d e   | f - - - - . . .`,
        B: `f' - - d' - - c' d' | - - db' - - - . .   | c' - - e' - - g' - | eb' - d' - c' - a -`,
        A3: `. bb - g - - f g  | - - e - - - . .      | . a - c' - - e' -  | d' - - - c' - . .`,
      },
    },
    {
      voice: 'electricPiano',
      role: 'chords',
      level: -5,
      pan: -0.2,
      room: 0.3,
      octave: 4.25,
      play: { '*': 'x - . x - . x - | . x - . x - . .' },
    },
    {
      // Comes in with the second verse.
      voice: 'guitar',
      role: 'chords',
      level: -9,
      pan: 0.35,
      room: 0.2,
      octave: 4.5,
      play: { A: '. . . . . . . .', '*': '. . 1 2 3 . 4 . | . 4 . 3 . 2 . .' },
    },
    { voice: 'roundBass', role: 'bass', level: -4, room: 0, octave: 2, play: { '*': '1 - - 5 5 - - 1' } },
    { voice: 'pad', role: 'chords', level: -13, room: 0.5, octave: 4, play: { A: '.', '*': 'x' } },
    {
      voice: 'rim',
      role: 'drum',
      level: -15,
      pan: 0.2,
      room: 0.4,
      octave: 4,
      play: { '*': 'x . . x . . x . | . . x . . x . .' },
    },
    {
      voice: 'brush',
      role: 'drum',
      level: -17,
      pan: -0.2,
      room: 0.1,
      octave: 4,
      play: { '*': 'o o x o o o x o' },
    },
  ],
};

import type { VoiceName } from '../voice/voices';

/** A loop of music, written down. The marks of the lines are explained in `notation.ts`. */
export interface Tune {
  bpm: number;
  /** "C major", "E minor": what the proofreader holds the notes against. */
  key: string;
  /** 0 plays straight, 0.33 like triplets. */
  swing?: number;
  /** The order of the sections, e.g. "A A2 B A3". */
  form: string;
  /** By section: bars split by `|`, one or more chords each. */
  chords: Record<string, string>;
  /** The first part is the lead. */
  parts: Part[];
}

export interface Part {
  voice: VoiceName;
  role: 'melody' | 'chords' | 'bass' | 'drum';
  /** Loudness against the lead in LU. The stem is measured and set to it, so nobody has to guess. */
  level: number;
  /** -1 left … 1 right. */
  pan?: number;
  /** Share that goes to the room. */
  room?: number;
  /** Octave of unmarked letters, of the bass (from e up), or of the middle of the chords. */
  octave: number;
  /** By section; `*` serves all that are not named. A short line repeats until the section is full. */
  play: Record<string, string>;
}

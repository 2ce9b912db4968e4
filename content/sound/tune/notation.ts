/**
 * Music as text. A line is split into bars by `|`, and the marks of a bar share its time equally: eight marks are
 * eighths, sixteen are sixteenths, three are triplets.   `.` rest   `-` hold the note before
 *
 *   melody   c d e f g a b, then # or b, then ' an octave up or , down, then ! loud or ? soft
 *   chords   x the whole chord, X loud, o soft, 1 2 3 4 one voice of it from below
 *   bass     1 3 5 7 of the chord, 8 the octave, ^ a half step below the next chord's root
 *   drum     x, X loud, o soft
 */
import { type Chord, leadVoices, pitchClass, readChord } from './chord';
import type { Part, Tune } from './tune';

export interface Note {
  part: Part;
  /** From the start of the tune, and how long, in beats. */
  beat: number;
  length: number;
  midi: number;
  hard: number;
  chord: Chord;
  section: string;
  bar: number;
}

interface Bar {
  section: string;
  /** Position within its section. */
  index: number;
  chords: Chord[];
}

const BEATS = 4;
const DRUM_PITCH = 79;

/** Reads the whole tune into notes. The synth plays them, the proofreader looks at them. */
export function readTune(tune: Tune): { notes: Note[]; bars: number } {
  const song = tune.form.split(' ').flatMap((section): Bar[] =>
    splitBars(tune.chords[section]).map((names, index) => ({
      section,
      index,
      chords: names.map(readChord),
    })),
  );
  const notes = tune.parts.flatMap((part) => readPart(part, song));
  return { notes, bars: song.length };
}

const splitBars = (line: string): string[][] =>
  line
    .split('|')
    .map((bar) => bar.trim().split(/\s+/).filter(Boolean))
    .filter((bar) => bar.length);

function readPart(part: Part, song: Bar[]): Note[] {
  const notes: Note[] = [];
  const pitchesOf = pitchReader(part);
  song.forEach((bar, number) => {
    const marks = marksOf(part, bar);
    const step = BEATS / marks.length;
    marks.forEach((mark, m) => {
      if (mark === '.') return;
      const beat = number * BEATS + m * step;
      if (mark === '-') {
        holdLast(notes, beat + step);
        return;
      }
      const c = Math.floor((m / marks.length) * bar.chords.length);
      const chord = bar.chords[c];
      const next = bar.chords[c + 1] ?? song[(number + 1) % song.length].chords[0];
      for (const midi of pitchesOf(mark, chord, next)) {
        // One NaN in one note would silence the whole loop, without a word.
        if (!Number.isFinite(midi)) throw new Error(`${nameOf(part, bar)}: cannot read "${mark}"`);
        const hard = hardness(mark, m * step);
        notes.push({ part, beat, length: step, midi, hard, chord, section: bar.section, bar: number });
      }
    });
  });
  return notes;
}

/** What a part plays in a bar; nothing where it rests. */
function marksOf(part: Part, bar: Bar): string[] {
  const line = part.play[bar.section] ?? part.play['*'];
  if (!line) return [];
  const bars = splitBars(line);
  const marks = bars[bar.index % bars.length];
  if (16 % marks.length && 12 % marks.length) throw new Error(`${nameOf(part, bar)}: ${marks.length} marks`);
  return marks;
}

const nameOf = (part: Part, bar: Bar): string =>
  `${part.voice}, section ${bar.section}, bar ${bar.index + 1}`;

/** All notes that began last sound until this beat. */
function holdLast(notes: Note[], until: number): void {
  const last = notes.at(-1);
  for (const note of notes) if (note.beat === last?.beat) note.length = until - note.beat;
}

/** Reads the marks of one part, in their order: each chord is laid close to the one before. */
function pitchReader({ role, octave }: Part): (mark: string, chord: Chord, next: Chord) => number[] {
  const base = 12 * (octave + 1);
  let voicing = [base];
  return (mark, chord, next) => {
    if (role === 'drum') return [DRUM_PITCH];
    if (role === 'melody') return [melodyPitch(mark, octave)];
    if (role === 'bass') return [bassPitch(mark, octave, chord, next)];
    voicing = leadVoices(chord.tones, voicing, base);
    return chordPitches(mark, voicing);
  };
}

function hardness(mark: string, beatInBar: number): number {
  if (/[X!]/.test(mark)) return 1;
  if (/[o?]/.test(mark)) return 0.4;
  if (beatInBar === 0) return 0.85;
  return beatInBar % 1 === 0 ? 0.75 : 0.66;
}

function melodyPitch(mark: string, octave: number): number {
  const match = /^([a-g])([#b]?)([',]*)[!?]?$/.exec(mark);
  if (!match) return Number.NaN;
  const shifts = [...match[3]].reduce((sum, x) => sum + (x === "'" ? 12 : -12), 0);
  const sign = match[2] === '#' ? 1 : match[2] === 'b' ? -1 : 0;
  return 12 * (octave + 1) + pitchClass(match[1]) + sign + shifts;
}

function chordPitches(mark: string, voicing: number[]): number[] {
  if (/[xo]/i.test(mark)) return voicing;
  const voice = Number(mark);
  return [voicing[(voice - 1) % voicing.length] + (voice > voicing.length ? 12 : 0)];
}

function bassPitch(mark: string, octave: number, now: Chord, next: Chord): number {
  const base = 12 * (octave + 1);
  if (mark === '^') return base + 4 + ((next.bass + 7) % 12);
  const lowest = base + 4 + ((now.bass + 8) % 12); // e is the lowest string
  const has = (step: number): boolean => now.tones.includes((now.root + step) % 12);
  const seventh = has(11) ? 11 : 10;
  // High roots take the fifth below and no octave, or the bass climbs into the chords.
  const high = lowest > base + 8;
  const steps: Record<string, number> = {
    1: 0,
    3: has(4) ? 4 : 3,
    5: high ? -5 : 7,
    7: high ? seventh - 12 : seventh,
    8: high ? 0 : 12,
  };
  return lowest + steps[mark];
}

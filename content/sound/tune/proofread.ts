import type { VoiceName } from '../voice/voices';
import { type Note, readTune } from './notation';
import type { Tune } from './tune';

const NAMES = ['c', 'c#', 'd', 'eb', 'e', 'f', 'f#', 'g', 'ab', 'a', 'bb', 'b'];
const noteName = (midi: number): string => NAMES[midi % 12] + (Math.floor(midi / 12) - 1);

/** Where each instrument sounds like itself. */
const RANGES: Partial<Record<VoiceName, [number, number]>> = {
  marimba: [55, 91],
  kalimba: [59, 91],
  vibes: [53, 89],
  glock: [79, 103],
  whistle: [72, 91],
  brass: [52, 84],
  roundBass: [40, 57],
  funkBass: [40, 60],
};
const MAJOR = [0, 2, 4, 5, 7, 9, 11];
const MINOR = [0, 2, 3, 5, 7, 8, 10];
const LONGEST_SONG = 0.85;

/** What a music teacher would mark in red, found without listening. */
export function proofread(tune: Tune): string[] {
  const { notes, bars } = readTune(tune);
  const marks = new Set<string>();
  const mark = (n: Note, text: string): void => {
    const place = `${n.section} bar ${n.bar + 1}, beat ${1 + (n.beat % 4)}`;
    marks.add(`${place}: ${n.part.voice} ${noteName(n.midi)} over ${n.chord.name} ${text}`);
  };
  const scale = scaleOf(tune.key);
  for (const note of notes) {
    const [from, to] = RANGES[note.part.voice] ?? [0, 127];
    if (note.part.role !== 'drum' && (note.midi < from || note.midi > to)) {
      mark(note, 'leaves the range of the instrument');
    }
    if (note.part.role === 'melody') checkHarmony(note, notes, scale, mark);
  }
  const lead = notes.filter((note) => note.part === tune.parts[0]);
  checkLine(
    lead,
    notes.filter((note) => note.part.role === 'bass'),
    mark,
  );
  const sung = lead.reduce((sum, note) => sum + note.length, 0) / (bars * 4);
  if (sung > LONGEST_SONG)
    marks.add(`The lead never breathes: it sounds ${Math.round(sung * 100)} % of the time`);
  return [...marks];
}

function scaleOf(key: string): number[] {
  const [tonic, mode] = key.split(' ');
  const root = NAMES.indexOf(tonic.toLowerCase());
  return (mode === 'minor' ? MINOR : MAJOR).map((step) => (root + step) % 12);
}

type Marker = (note: Note, text: string) => void;

function checkHarmony(note: Note, all: Note[], scale: number[], mark: Marker): void {
  const tone = note.midi % 12;
  const inChord = note.chord.tones.includes(tone) || note.chord.root === tone;
  if (inChord) return;
  if (!scale.includes(tone)) mark(note, 'is neither in the key nor in the chord');
  const strong = note.beat % 2 === 0 || note.length >= 1;
  if (!strong) return;
  for (const other of all) {
    if (other.part === note.part || other.part.role === 'drum') continue;
    const end = Math.min(note.beat + note.length, other.beat + other.length);
    const together = end - Math.max(note.beat, other.beat);
    const apart = Math.abs(other.midi - note.midi);
    // A half step, or its octave, held against the tune.
    if (together >= 0.5 && (apart === 1 || apart === 13)) {
      mark(note, `rubs against ${other.part.voice} ${noteName(other.midi)}`);
    }
  }
}

/** Leaps nobody could sing, and octaves or fifths that run along with the bass. */
function checkLine(lead: Note[], bass: Note[], mark: Marker): void {
  const under = (note: Note): number => bass.findLast((b) => b.beat <= note.beat)?.midi ?? 0;
  lead.forEach((note, i) => {
    const next = lead[i + 1];
    if (!next) return;
    const leap = next.midi - note.midi;
    if (Math.abs(leap) > 12) mark(note, `leaps ${leap} half steps`);
    const step = under(next) - under(note);
    const apart = (note.midi - under(note)) % 12;
    const still = (next.midi - under(next)) % 12 === apart;
    const bare = apart === 0 || apart === 7;
    if (leap && step && still && bare && next.beat % 4 === 0 && Math.sign(leap) === Math.sign(step)) {
      mark(next, `runs parallel with the bass (${apart ? 'fifths' : 'octaves'})`);
    }
  });
}

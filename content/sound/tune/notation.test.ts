/*
 * Feeds tiny two-bar tunes through the reader and the proofreader and checks pitches, timing and
 * messages. The two helpers fill in a plain C major tune, so each test spells out only the marks
 * it is about.
 */
import { expect, test } from 'vitest';
import { readTune } from './notation';
import { proofread } from './proofread';
import type { Part, Tune } from './tune';

const part = (more: Partial<Part>): Part => ({
  voice: 'marimba',
  role: 'melody',
  level: 0,
  octave: 5,
  play: {},
  ...more,
});
const tune = (...parts: Part[]): Tune => ({
  bpm: 120,
  key: 'C major',
  form: 'A',
  chords: { A: 'C | G7' },
  parts,
});

test('marks share their bar, rests are silent and dashes hold', () => {
  // The e' is 72 + 4 + 12 = 88, and g alone fills its bar.
  const { notes, bars } = readTune(tune(part({ play: { A: "c - . e' | g" } })));
  expect(bars).toBe(2);
  expect(notes.map(({ beat, length, midi }) => [beat, length, midi])).toEqual([
    [0, 2, 72],
    [3, 1, 88],
    [4, 4, 79],
  ]);
});

test('bass follows the chords, chords take the nearest inversion', () => {
  const bass = part({ role: 'bass', octave: 2, play: { A: '1 ^' } });
  const chords = part({ role: 'chords', octave: 4, play: { A: 'x' } });
  const { notes } = readTune(tune(bass, chords));
  const pitches = (which: Part) => notes.filter((note) => note.part === which).map((note) => note.midi);
  // The one-bar line serves both bars, and the last ^ wraps round to the first chord: a half step
  // below C is 47.
  expect(pitches(bass)).toEqual([48, 42, 43, 47]);
  // C lands on 55, 60, 64 and G7 on 55, 59, 62, 65, hence three pitches and then four.
  const [first, second] = [pitches(chords).slice(0, 3), pitches(chords).slice(3)];
  for (const voice of second)
    expect(Math.min(...first.map((v) => Math.abs(v - voice)))).toBeLessThanOrEqual(2);
});

test('a mark nobody can read names its place', () => {
  expect(() => readTune(tune(part({ play: { A: 'c h' } })))).toThrow(
    'marimba, section A, bar 1: cannot read "h"',
  );
});

test('the proofreader finds wrong notes and a lead that never breathes', () => {
  const marks = proofread(tune(part({ play: { A: 'c# - - - | g' } })));
  expect(marks.join()).toContain('neither in the key nor in the chord');
  expect(marks.join()).toContain('never breathes');
});

import { loudness } from '../ear/loudness';
import { master } from '../signal/master';
import { room } from '../signal/room';
import { decibels, hertz, type Mono, noise, SAMPLE_RATE, type Stereo } from '../signal/signal';
import { voices } from '../voice/voices';
import { type Note, readTune } from './notation';
import type { Part, Tune } from './tune';

const MUSIC_LOUDNESS = -20;
const LEAD_LOUDNESS = -26;
/** Fingers cross the strings one after the other. */
const STRUM = 0.011 * SAMPLE_RATE;
const STRUMMED = new Set(['ukulele', 'guitar']);

/** Plays a tune into a loop. What rings past the end is written to the beginning: the seam is one more bar line. */
export function playTune(tune: Tune): Stereo {
  const { notes, bars } = readTune(tune);
  // A length that is whole in samples at 44.1 and 48 kHz stays gapless when the phone resamples.
  const seconds = Math.round(((bars * 4 * 60) / tune.bpm) * 300) / 300;
  const length = Math.round(seconds * SAMPLE_RATE);
  const perBeat = length / (bars * 4);
  const mix: Stereo = { left: new Float32Array(length), right: new Float32Array(length) };
  const toRoom: Stereo = { left: new Float32Array(length), right: new Float32Array(length) };

  for (const part of tune.parts) {
    const own = notes.filter((note) => note.part === part);
    const stem = playStem(part, own, { length, perBeat, swing: tune.swing ?? 0 });
    const gain = decibels(LEAD_LOUDNESS + part.level - loudness([stem]));
    const pan = part.pan ?? 0;
    const wet = part.room ?? 0.2;
    for (let i = 0; i < length; i++) {
      const left = stem[i] * gain * Math.min(1, 1 - pan);
      const right = stem[i] * gain * Math.min(1, 1 + pan);
      mix.left[i] += left;
      mix.right[i] += right;
      toRoom.left[i] += left * wet;
      toRoom.right[i] += right * wet;
    }
  }
  addRoom(mix, toRoom);
  master([mix.left, mix.right], MUSIC_LOUDNESS, loudness, true);
  return mix;
}

function playStem(part: Part, notes: Note[], time: { length: number; perBeat: number; swing: number }): Mono {
  const stem = new Float32Array(time.length);
  const luck = noise(notes.length + 7);
  let strum = 0;
  let beatBefore = -1;
  notes.forEach((note, index) => {
    strum = note.beat === beatBefore && STRUMMED.has(part.voice) ? strum + STRUM : 0;
    beatBefore = note.beat;
    const late = part.role === 'drum' ? 0 : (luck() + 1) * 0.003 * SAMPLE_RATE;
    const start = Math.round(swung(note.beat, time.swing) * time.perBeat + strum + late);
    const hold = ((note.length * time.perBeat) / SAMPLE_RATE) * 0.92;
    const hard = note.hard * (1 + luck() * 0.08);
    const sound = voices[part.voice](hertz(note.midi), hold, hard, index + 1);
    for (let i = 0; i < sound.length; i++) stem[(start + i) % time.length] += sound[i];
  });
  return stem;
}

/** Moves the second half of each beat a little later. */
function swung(beat: number, swing: number): number {
  const x = beat % 1;
  const middle = 0.5 + swing / 2;
  return beat - x + (x < 0.5 ? x * 2 * middle : middle + (x - 0.5) * 2 * (1 - middle));
}

function addRoom(mix: Stereo, toRoom: Stereo): void {
  const echo = room(1.1);
  // The first round only fills the room with the echoes of the tune's end.
  for (const heard of [false, true]) {
    for (let i = 0; i < mix.left.length; i++) {
      const [left, right] = echo(toRoom.left[i], toRoom.right[i]);
      if (!heard) continue;
      mix.left[i] += left;
      mix.right[i] += right;
    }
  }
}

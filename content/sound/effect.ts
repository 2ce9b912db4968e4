import { punch } from './ear/loudness';
import { filter } from './signal/filter';
import { master } from './signal/master';
import { room } from './signal/room';
import { struck } from './signal/shape';
import { hertz, type Layer, type Mono, render, SAMPLE_RATE, TAU } from './signal/signal';
import { type VoiceName, voices } from './voice/voices';

export interface Effect {
  make(): Mono;
  /** Against the common level, in LU. The more often it is heard, the softer. */
  loud?: number;
  /** Share that goes to the room. Things in your hand are dry, rewards are not. */
  wet?: number;
  /** Turns round without a seam; `make` must give a whole turn (see `renderLoop`). */
  loop?: boolean;
}

const EFFECT_LOUDNESS = -16;
const SILENCE = 0.006;

/** The effect as it will be heard: in its room, trimmed, at its loudness. */
export function bake(effect: Effect): Mono {
  const wet = withRoom(effect.make(), effect.wet ?? 0);
  const sound = effect.loop ? wet : trim(wet);
  master([sound], EFFECT_LOUDNESS + (effect.loud ?? 0), punch, !!effect.loop);
  return sound;
}

function withRoom(dry: Mono, share: number): Mono {
  if (!share) return dry;
  const echo = room(0.55);
  return Float32Array.from({ length: dry.length + SAMPLE_RATE / 2 }, (_, i) => {
    const x = dry[i] ?? 0;
    const [left, right] = echo(x, x);
    return x + (left + right) * share;
  });
}

/** Cuts the tail nobody hears and takes away the rumble below 60 Hz. */
function trim(sound: Mono): Mono {
  const top = sound.reduce((max, x) => Math.max(max, Math.abs(x)), 0);
  const last = sound.findLastIndex((x) => Math.abs(x) > top * SILENCE);
  const clean = filter('high');
  return render((last + 1) / SAMPLE_RATE, (_t, i) => clean(sound[i], 60) * Math.min(1, (last - i) / 4000));
}

interface Slide {
  seconds: number;
  pitch(t: number): number;
  loud(t: number): number;
  /** How much of the first overtones is in it. */
  rich?: number;
}

/** A sine that follows a curve of pitch: pops, drops, slide whistles. */
export function slide({ seconds, pitch, loud, rich = 0.1 }: Slide): Mono {
  let phase = 0;
  return render(seconds, (t) => {
    phase += (TAU * pitch(t)) / SAMPLE_RATE;
    return (Math.sin(phase) + rich * Math.sin(2 * phase) + rich * 0.5 * Math.sin(3 * phase)) * loud(t);
  });
}

/** The dull part of every knock: falls from one pitch to another in 20 ms. */
export const thump = (from: number, to: number, decay: number): Mono =>
  slide({
    seconds: decay * 7,
    pitch: (t) => to + (from - to) * Math.exp(-t / 0.02),
    loud: (t) => struck(t, 0.002, decay),
    rich: 0.3,
  });

interface Notes {
  when?: number;
  loud?: number;
  /** Seconds between the notes; 0 is a chord. */
  step?: number;
  hold?: number;
  hard?: number;
}

/** Notes of one instrument as layers: arpeggios, chords, fanfares. */
export function notes(voice: VoiceName, midi: number[], how: Notes = {}): Layer[] {
  const { when = 0, loud = 1, step = 0, hold = step, hard = 0.7 } = how;
  return midi.map((pitch, i) => [when + i * step, loud, voices[voice](hertz(pitch), hold, hard, i + 1)]);
}

/** A sound that repeats without a seam. Its parts must turn a whole number of times; noise comes from `noiseTurn`. */
export function renderLoop(seconds: number, sample: (t: number, i: number) => number): Mono {
  const length = Math.round(seconds * SAMPLE_RATE);
  const out = new Float32Array(length);
  // The second round is kept: by then all filters have settled.
  for (let round = 0; round < 2; round++) {
    for (let i = 0; i < length; i++) out[i] = sample(i / SAMPLE_RATE, i);
  }
  return out;
}

export function noiseTurn(seconds: number, source: () => number): Mono {
  return new Float32Array(Math.round(seconds * SAMPLE_RATE)).map(source);
}

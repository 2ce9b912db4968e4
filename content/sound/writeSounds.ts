import type { Output } from '../make';
import { faults } from './ear/faults';
import { standsOut } from './ear/spectrum';
import { bake, type Effect } from './effect';
import { encode, type Format, LOOP_MARGIN, withMargins, withTail } from './encode';
import { type Mono, SAMPLE_RATE } from './signal/signal';
import { playTune } from './tune/play';
import { proofread } from './tune/proofread';
import type { Tune } from './tune/tune';

interface SoundFolder {
  effects: Record<string, Effect>;
  format: Format;
  music?: Record<string, Tune>;
  musicFormat?: Format;
}

/** What the player must know of a file; one entry per name in `sounds.json`. */
interface SoundFacts {
  /** Length, for loops of one turn. */
  seconds: number;
  /** Where the sound really begins; a decoder may put silence in front. */
  onset: number;
  loopStart?: number;
}

const MUSIC_CENTRE: [number, number] = [300, 1000];
const EFFECT_CENTRE: [number, number] = [250, 2300];
const AUDIBLE = 5;

/** Renders, checks and writes a folder of sounds. Throws with all complaints when something is not good enough. */
export async function writeSounds(out: Output, folder: string, sounds: SoundFolder): Promise<void> {
  const facts: Record<string, SoundFacts> = {};
  const complaints: string[] = [];
  const complain = (name: string, texts: string[]): void => {
    complaints.push(...texts.map((text) => `${name} ${text}`));
  };
  const save = async (name: string, channels: Mono[], loop: boolean, format: Format, music: boolean) => {
    facts[name] = { seconds: channels[0].length / SAMPLE_RATE, onset: onset(channels[0]) };
    if (loop) facts[name].loopStart = LOOP_MARGIN;
    const padded = channels.map(loop ? withMargins : withTail);
    // Older iPhones know no Ogg; they get the mp3 beside it.
    for (const ending of format === 'ogg' ? (['ogg', 'mp3'] as const) : [format])
      await out.write(
        `${folder}/${name}.${ending}`,
        await encode(padded, ending, music ? 'music' : 'effect'),
      );
  };

  const background: Mono[] = [];
  for (const [name, tune] of Object.entries(sounds.music ?? {})) {
    complain(name, proofread(tune));
    const { left, right } = playTune(tune);
    complain(name, faults([left, right], { loop: true, centre: MUSIC_CENTRE }));
    await save(name, [left, right], true, sounds.musicFormat ?? sounds.format, true);
    background.push(left);
  }
  for (const [name, effect] of Object.entries(sounds.effects)) {
    const sound = bake(effect);
    complain(name, faults([sound], { loop: !!effect.loop, centre: EFFECT_CENTRE }));
    for (const music of background) {
      const clear = standsOut(sound, music);
      if (clear < AUDIBLE) complain(name, [`drowns in the music (${clear.toFixed(0)} dB)`]);
    }
    await save(name, [sound], !!effect.loop, sounds.format, false);
  }
  if (complaints.length) throw new Error(complaints.join('\n'));
  await out.write(`${folder}/sounds.json`, JSON.stringify(facts, null, 1));
}

/** The first sample above a quarter of the peak; players find the same point after decoding. */
function onset(sound: Mono): number {
  const top = sound.reduce((max, x) => Math.max(max, Math.abs(x)), 0);
  return sound.findIndex((x) => Math.abs(x) > top / 4) / SAMPLE_RATE;
}

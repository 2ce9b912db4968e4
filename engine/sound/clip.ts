import { addFileKind } from '../load/kinds';
import { loader } from '../load/loader';
import { speaker } from './speaker';

/** One entry of a folder's "sounds.json", which the workshop writes beside the sounds. Times in seconds. */
interface SoundFacts {
  seconds: number;
  /** Where the sound really begins. */
  onset: number;
  /** Loops carry a bit of themselves on both ends; this is where the turn begins. */
  loopStart?: number;
}

/** A decoded sound. */
export interface Clip {
  buffer: AudioBuffer;
  /** Where to begin: decoders put up to 50 ms of silence in front, too much for a tap. */
  start: number;
  loopStart: number;
  loopEnd: number;
}

addFileKind<Clip>('sound', ['ogg', 'mp3', 'wav'], {
  // Older iPhones know no Ogg: the workshop lays an mp3 beside each.
  insteadOf: (path) => (playsOgg() ? path : mp3Of(path)),
  async open(response, path) {
    const { context } = speaker;
    if (!context) throw new Error('this browser has no sound');
    const [buffer, folder] = await Promise.all([
      decode(context, response, path),
      loader.load<Record<string, SoundFacts>>(path.replace(/[^/]*$/, 'sounds.json')),
    ]);
    const facts = folder?.[path.replace(/^.*\//, '').replace(/\.\w+$/, '')];
    if (!facts) return { buffer, start: 0, loopStart: 0, loopEnd: buffer.duration };
    const { loopStart, onset, seconds } = facts;
    if (loopStart !== undefined) return { buffer, start: loopStart, loopStart, loopEnd: loopStart + seconds };
    return { buffer, start: Math.max(0, beginning(buffer) - onset), loopStart: 0, loopEnd: buffer.duration };
  },
});

/** Some web views claim to play Ogg and then can't decode it. */
async function decode(context: AudioContext, response: Response, path: string): Promise<AudioBuffer> {
  const bytes = await response.arrayBuffer();
  try {
    return await context.decodeAudioData(bytes);
  } catch (error) {
    if (!path.endsWith('.ogg') || !playsOgg()) throw error;
    return context.decodeAudioData(await (await loader.read(mp3Of(path))).arrayBuffer());
  }
}

const mp3Of = (path: string): string => path.replace(/\.ogg$/, '.mp3');

const playsOgg = (): boolean =>
  document.createElement('audio').canPlayType('audio/ogg; codecs="vorbis"') !== '';

/** The first sample above a quarter of the peak: the workshop measured `onset` the same way. */
function beginning(buffer: AudioBuffer): number {
  const samples = buffer.getChannelData(0);
  let peak = 0;
  for (const sample of samples) peak = Math.max(peak, Math.abs(sample));
  return (
    Math.max(
      0,
      samples.findIndex((sample) => Math.abs(sample) > peak / 4),
    ) / buffer.sampleRate
  );
}

import { loader } from '../load/loader';
import type { Clip } from './clip';
import { Playing, type SoundOptions } from './Playing';
import { speaker } from './speaker';

/** A short sound that arrives later than this, because it had to be fetched first, would only puzzle. */
const TOO_LATE_MS = 700;

/** One of the two ways to the speaker, with its own volume. */
class Channel {
  readonly playing = new Set<Playing>();
  private gain: GainNode | undefined;
  private level = 1;
  private silent = false;

  get volume(): number {
    return this.level;
  }
  set volume(volume: number) {
    this.level = volume;
    this.apply();
  }

  get mute(): boolean {
    return this.silent;
  }
  set mute(mute: boolean) {
    this.silent = mute;
    this.apply();
  }

  play(path: string, options: SoundOptions, waitsForIt: boolean): Playing | null {
    const { context } = speaker;
    if (!context) return null;
    if (!this.gain) {
      this.gain = context.createGain();
      this.gain.connect(context.destination);
      this.apply();
    }
    const playing = new Playing(path, options, context, this.gain, (one) => this.playing.delete(one));
    this.playing.add(playing);
    const ready = loader.get<Clip>(path);
    if (ready) this.begin(playing, ready, waitsForIt);
    else void this.fetch(playing, waitsForIt);
    return playing;
  }

  private async fetch(playing: Playing, waitsForIt: boolean): Promise<void> {
    const asked = performance.now();
    const clip = await loader.load<Clip>(playing.path);
    const late = !waitsForIt && performance.now() - asked > TOO_LATE_MS;
    this.begin(playing, late ? null : clip, waitsForIt);
  }

  private begin(playing: Playing, clip: Clip | null, waitsForIt: boolean): void {
    // Short sounds that nobody could hear are skipped, or they would all ring out at once when the speaker opens.
    if (clip && (speaker.open || waitsForIt)) playing.begin(clip);
    else playing.finish();
  }

  private apply(): void {
    const { context } = speaker;
    this.gain?.gain.setTargetAtTime(this.silent ? 0 : this.level, context?.currentTime ?? 0, 0.02);
  }
}

const effects = new Channel();
const music = new Channel();
let tune: Playing | null = null;

/**
 * Effects and one piece of music. Everything stands still while the engine is paused or the page is out of sight, and
 * nothing is heard before the player has touched the page.
 */
export const sound = {
  /** Load it before (`loader.load`) if it must come at once. null = there is no sound here at all. */
  play(path: string, options: SoundOptions = {}): Playing | null {
    return effects.play(path, options, options.loops === 0);
  },

  /** Music, endless unless `loops` says how often; null ends it. The same again goes on undisturbed. `fade` in seconds. */
  music(path: string | null, { fade = 0.6, loops = 0 } = {}): Playing | null {
    if (tune && !tune.ended && tune.path === path) return tune;
    const last = tune;
    last?.stop(fade);
    tune = path ? music.play(path, { loops }, true) : null;
    // Decoded music is large (20 MB a minute): only the one that is heard is kept.
    if (last) loader.free(last.path);
    return tune;
  },

  /** Ends an effect wherever it plays; without a path, all of them. */
  stop(path?: string): void {
    for (const playing of [...effects.playing])
      if (path === undefined || playing.path === path) playing.stop();
  },

  get muteMusic(): boolean {
    return music.mute;
  },
  set muteMusic(mute: boolean) {
    music.mute = mute;
  },

  get muteEffects(): boolean {
    return effects.mute;
  },
  set muteEffects(mute: boolean) {
    effects.mute = mute;
  },

  get musicVolume(): number {
    return music.volume;
  },
  set musicVolume(volume: number) {
    music.volume = volume;
  },

  get effectVolume(): number {
    return effects.volume;
  },
  set effectVolume(volume: number) {
    effects.volume = volume;
  },

  /** How many effects are on their way: for finding what was left behind. */
  get playing(): number {
    return effects.playing.size;
  },
};

import type { Clip } from './clip';

export interface SoundOptions {
  /** How often; 0 = until it is stopped. */
  loops?: number;
  volume?: number;
  /** 2 = twice as fast and an octave higher. */
  rate?: number;
  /** Seconds into the sound at which it begins. */
  start?: number;
  /** It has played out, or could not be played; not called for one that was stopped. */
  onDone?: () => void;
}

/** One sound on its way to the ear. Can be changed and stopped before it is even loaded. */
export class Playing {
  ended = false;
  private readonly gain: GainNode;
  private source: AudioBufferSourceNode | undefined;
  private level: number;
  private speed: number;

  constructor(
    readonly path: string,
    private readonly options: SoundOptions,
    private readonly context: AudioContext,
    output: AudioNode,
    private readonly onEnd: (playing: Playing) => void,
  ) {
    this.level = options.volume ?? 1;
    this.speed = options.rate ?? 1;
    this.gain = context.createGain();
    this.gain.gain.value = this.level;
    this.gain.connect(output);
  }

  get volume(): number {
    return this.level;
  }
  set volume(volume: number) {
    if (volume === this.level) return;
    this.level = volume;
    // A few ms of way, or it clicks.
    this.gain.gain.setTargetAtTime(volume, this.context.currentTime, 0.01);
  }

  get rate(): number {
    return this.speed;
  }
  set rate(rate: number) {
    this.speed = rate;
    this.source?.playbackRate.setTargetAtTime(rate, this.context.currentTime, 0.02);
  }

  /** @internal */
  begin(clip: Clip): void {
    if (this.ended) return;
    const { loops = 1, start = 0 } = this.options;
    const source = this.context.createBufferSource();
    source.buffer = clip.buffer;
    source.playbackRate.value = this.speed;
    source.loop = loops !== 1;
    source.loopStart = clip.loopStart;
    source.loopEnd = clip.loopEnd;
    source.connect(this.gain);
    source.onended = () => this.finish();
    source.start(0, clip.start + start);
    if (loops > 1)
      source.stop(this.context.currentTime + ((clip.loopEnd - clip.loopStart) * loops - start) / this.speed);
    this.source = source;
  }

  /** @internal It is over without having been stopped. */
  finish(): void {
    if (this.ended) return;
    this.close();
    this.options.onDone?.();
  }

  /** `fade` in seconds. */
  stop(fade = 0.02): void {
    if (this.ended) return;
    this.ended = true;
    this.onEnd(this);
    const now = this.context.currentTime;
    this.gain.gain.setTargetAtTime(0, now, fade / 3);
    if (this.source) {
      this.source.onended = () => this.gain.disconnect();
      this.source.stop(now + fade * 1.5);
    } else this.gain.disconnect();
  }

  private close(): void {
    this.ended = true;
    this.gain.disconnect();
    this.onEnd(this);
  }
}

import { amount, StoredRecord, whole } from '#engine';
import { LocalDataStore } from './LocalDataStore';

const DEFAULTS = { soundVolume: 1, musicVolume: 1, musicMute: 0, soundMute: 0, mute: 0, vibrator: 1 };
type AudioData = typeof DEFAULTS;

/** Volumes and switches, kept at every change. Mutes are 1 when off, vibration is 1 when on. */
export class AudioDataStore extends LocalDataStore {
  private readonly audio: AudioData = { ...DEFAULTS };
  private readonly kept = new StoredRecord('game-audio', this.audio, {
    checks: {
      soundVolume: amount(0, 1),
      musicVolume: amount(0, 1),
      musicMute: whole(0, 1),
      soundMute: whole(0, 1),
      mute: whole(0, 1),
      vibrator: whole(0, 1),
    },
  });

  constructor() {
    super();
    this.kept.load();
    this.save();
  }

  override save(): void {
    this.kept.save();
  }

  private change(key: keyof AudioData, value: number): void {
    this.audio[key] = value;
    this.save();
  }

  get soundVolume(): number {
    return this.audio.soundVolume;
  }
  set soundVolume(volume: number) {
    this.change('soundVolume', volume);
  }

  get musicVolume(): number {
    return this.audio.musicVolume;
  }
  set musicVolume(volume: number) {
    this.change('musicVolume', volume);
  }

  get musicMute(): number {
    return this.audio.musicMute;
  }
  set musicMute(mute: number) {
    this.change('musicMute', mute);
  }

  get soundMute(): number {
    return this.audio.soundMute;
  }
  set soundMute(mute: number) {
    this.change('soundMute', mute);
  }

  get mute(): number {
    return this.audio.mute;
  }
  set mute(mute: number) {
    this.change('mute', mute);
  }

  get vibrator(): number {
    return this.audio.vibrator;
  }
  set vibrator(on: number) {
    this.change('vibrator', on);
  }
}

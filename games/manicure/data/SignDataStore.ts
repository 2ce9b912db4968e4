import { whole } from '#engine';
import { isOfToday } from './dayDiff';
import { LocalDataStore } from './LocalDataStore';

const DAYS = 7;

/** On how many days the calendar has been opened. */
export class SignDataStore extends LocalDataStore {
  private static own: SignDataStore | null = null;
  static get inst(): SignDataStore {
    SignDataStore.own ??= new SignDataStore();
    return SignDataStore.own;
  }

  protected override readonly checks = { time: whole(), day: whole(0, DAYS) };
  private signed = false;

  getData(): void {
    this.init({ name: 'game-singed' });
    this._data.time ||= 0;
    this._data.day ||= 0;
    this.signed = isOfToday(this.signTime);
    if (!this.signed && this.signDay >= DAYS) this._data.day = 0;
    this.save();
  }

  sign(): void {
    if (this.signed) return;
    this.signed = true;
    this._data.day = this.signDay + 1;
    this._data.time = Date.now();
    this.save();
  }

  get isSigned(): boolean {
    return this.signed;
  }
  get signDay(): number {
    return this._data.day as number;
  }
  get signTime(): number {
    return this._data.time as number;
  }
}

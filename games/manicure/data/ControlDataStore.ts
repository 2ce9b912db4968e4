import { LocalDataStore } from './LocalDataStore';

const COUNTERS = [
  'gw_click_award_num',
  'gw_ready_click_num',
  'gw_click_award_num1',
  'gw_native_close_num',
  'gw_native_result_close_num',
  'gw_banner_nl_cs',
  'gw_banner_bx_cs',
];

/** Counters of ad placements, values that hold for one day, and a few switches that last as long as the page. */
export class ControlDataStore extends LocalDataStore {
  private static own: ControlDataStore | null = null;
  static get inst(): ControlDataStore {
    ControlDataStore.own ??= new ControlDataStore();
    return ControlDataStore.own;
  }

  private videounlockon = false;
  private videonoadcount = 0;
  private videoShared = false;
  private nativebtnswitch = true;
  private isPlaygame = false;

  getData(): void {
    this.clear();
    this.init({ name: 'game-control' });
    for (const counter of COUNTERS) this._data[counter] ||= 0;
    this.save();
  }

  /** Off at first, then turned over at every call. */
  getvideounlockon(): boolean {
    if (this.videonoadcount === 0) this.videonoadcount = 1;
    else this.videounlockon = !this.videounlockon;
    return this.videounlockon;
  }

  getShareResult(): boolean {
    return this.videoShared;
  }
  setShareResult(shared: boolean): void {
    this.videoShared = shared;
  }

  getnativebtnswitch(): boolean {
    this.nativebtnswitch = !this.nativebtnswitch;
    return this.nativebtnswitch;
  }

  getIsPlaygame(): boolean {
    return this.isPlaygame;
  }
  setIsPlaygame(playing: boolean): void {
    this.isPlaygame = playing;
  }

  /** A value that is 0 again on the next day. */
  getValByToday(key: string, otherwise = 0): number {
    if (this._data[key] === undefined) this._data[key] = otherwise;
    else if (this.dayDiff((this._data[`${key}_time`] as number) ?? 0, Date.now()) > 0) this._data[key] = 0;
    return this._data[key] as number;
  }

  /** Without a value it counts on by one. */
  setValByToday(key: string, value?: number): void {
    this._data[key] = value || ((this._data[key] as number) ?? 0) + 1;
    this._data[`${key}_time`] = Date.now();
    this.save();
  }
}

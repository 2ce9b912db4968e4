import { whole, words } from '#engine';
import { LocalDataStore } from './LocalDataStore';

export const UserDataName = { name: 'game-userdata' };

interface UserData {
  gold: number;
  level: number;
  /** Ids of the unlocked skins, joined by "|". */
  skins: string;
  useSkin: string;
  singTime: number;
  kbtip: number;
  jintian: number;
  /** Runs 1, 2, 3, 4, 1 … through a day. */
  cjcs: number;
  /** Day of the month on which `cjcs` was last counted. */
  jtmf?: number;
}

const DEFAULTS: Readonly<UserData> = {
  gold: 0,
  level: 1,
  skins: '1',
  useSkin: '1',
  singTime: 0,
  kbtip: 0,
  jintian: 0,
  cjcs: 0,
};
const ALL_SKINS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** What the player owns. */
export class UserDataStore extends LocalDataStore {
  private static own: UserDataStore | null = null;
  static get inst(): UserDataStore {
    UserDataStore.own ??= new UserDataStore();
    return UserDataStore.own;
  }

  protected override readonly checks = {
    gold: whole(),
    level: whole(1),
    skins: words(),
    singTime: whole(),
    cjcs: whole(0, 4),
    jtmf: whole(1, 31),
  };

  /** Gold that has been spent in this page only. */
  private spentHere = 0;

  private get user(): UserData {
    return this._data as unknown as UserData;
  }

  getData(): void {
    this.clear();
    this.spentHere = 0;
    this.init(UserDataName);
    this.login();
    this.initDatas();
    this.save();
  }

  initDatas(): void {
    for (const [key, value] of Object.entries(DEFAULTS)) this._data[key] ||= value;
    if (this.hasmfcs()) this.user.cjcs = 0;
  }

  get gold(): number {
    return this.user.gold - this.spentHere;
  }

  /**
   * Answers the new balance. A negative one was refused, and nothing has changed. `isKept` false: after a restart it will be
   * as if this had never happened.
   */
  setGold(delta: number, isKept = true): number {
    const gold = this.gold + delta;
    if (gold < 0) return gold;
    if (isKept) this.set('gold', this.user.gold + delta);
    else this.spentHere -= delta;
    return gold;
  }

  get level(): number {
    return this.user.level;
  }

  setLevel(level: number | null = null): void {
    this.set('level', level || this.user.level + 1);
  }

  get singTime(): number {
    return this.user.singTime;
  }

  setSingTime(time?: number): void {
    this.set('singTime', time || Date.now());
  }

  get kbtip(): number {
    return this.user.kbtip;
  }
  set kbtip(value: number) {
    this.user.kbtip = value;
  }

  get cjcs(): number {
    return this.user.cjcs;
  }

  addcjcs(): void {
    this.user.jtmf = new Date().getDate();
    this.set('cjcs', (this.user.cjcs % 4) + 1);
  }

  /** Nothing has been counted today. */
  hasmfcs(): boolean {
    return this.user.jtmf !== new Date().getDate();
  }

  get useSkin(): string {
    return this.user.useSkin;
  }

  changeSkin(id: number | string): boolean {
    if (String(id) === String(this.user.useSkin)) return false;
    this.set('useSkin', id);
    return true;
  }

  unlockSkin(id: number | string): boolean {
    if (this.isUnlockSkin(id)) return false;
    this.set('skins', this.user.skins ? `${this.user.skins}|${id}` : `${id}`);
    return true;
  }

  isUnlockSkin(id: number | string): boolean {
    return this.user.skins.split('|').includes(String(id));
  }

  /** Those that are still locked. */
  getUnlockSkins(): number[] {
    return ALL_SKINS.filter((id) => !this.isUnlockSkin(id));
  }
}

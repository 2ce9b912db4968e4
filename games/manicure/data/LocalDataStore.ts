import { type Checks, StoredRecord, storage } from '#engine';
import { dayDiff } from './dayDiff';

interface Login {
  loginTime: number;
  loginCount: number;
  loginTodayCount: number;
  /** Different days with a login. */
  loginDay: number;
  interval: number;
}

type Document = Record<string, unknown>;

/** A record that the phone keeps as JSON under one key, written whole at every change. */
export class LocalDataStore {
  protected readonly _data: Document = {};
  /** What its fields may be; others are kept as they are. */
  protected readonly checks: Checks<Document> = {};
  private record: StoredRecord<Document> | null = null;
  protected _localName = 'game-storage';
  protected _isLoginSecondDay = false;

  /**
   * The record stored under a key; an empty one when there is none. Text that can't be read is put aside under a
   * second key, so that the next save doesn't wipe what support could still mend.
   */
  static getJson<T extends object = Document>(key: string): Partial<T> {
    const text = storage.get(key);
    if (!text) return {};
    try {
      const value: unknown = JSON.parse(text);
      if (typeof value === 'object' && value !== null && !Array.isArray(value)) return value as Partial<T>;
    } catch {
      // Told below.
    }
    console.error(`The record "${key}" can't be read: starting afresh`);
    storage.remove(key); // first, or a full memory has no room for the copy
    storage.set(`${key}_damaged`, text);
    return {};
  }

  static getItem(key: string): string | null {
    return storage.get(key) || null;
  }

  static getInt(key: string): number {
    return Number.parseInt(storage.get(key) || '0', 10) || 0;
  }

  static getFloat(key: string): number {
    return Number.parseFloat(storage.get(key) || '0') || 0;
  }

  static setItem(key: string, text: string): void {
    storage.set(key, text);
  }

  /** false = the phone has no room for it: it counts in this page only. */
  static setJson(key: string, value: unknown): boolean {
    return storage.set(key, JSON.stringify(value));
  }

  init(options: { name?: string }): void {
    options.name ||= this._localName;
    if (!this.record || options.name !== this._localName)
      this.record = new StoredRecord(options.name, this._data, { checks: this.checks });
    this._localName = options.name;
    this.clear();
    this.record.load();
  }

  save(): void {
    this.record?.save();
  }

  /** In memory only. */
  clear(): void {
    for (const field of Object.keys(this._data)) delete this._data[field];
  }

  /** A field that was never set gets the default, which is stored. */
  get<T = number>(key: string, value = 0 as T): T {
    if (this._data[key] === undefined) this.set(key, value);
    return this._data[key] as T;
  }

  set(key: string, value: unknown): void {
    this._data[key] = value;
    this.save();
  }

  /** Adds to a number that must not fall below 0; -1 when it would, and nothing changes. */
  use(key: string, delta: number): number {
    const value = this.get(key) + delta;
    if (value < 0) return -1;
    this.set(key, value);
    return value;
  }

  isUse(key: string, amount: number): boolean {
    return this.get(key) >= amount;
  }

  /** Counts a start of the game. The caller saves. */
  login(): void {
    const login: Login = {
      loginTime: 0,
      loginCount: 0,
      loginTodayCount: 0,
      loginDay: 0,
      interval: 0,
      ...(this._data.login as Login | undefined),
    };
    const now = Date.now();
    if (this.dayDiff(login.loginTime, now) > 0) {
      login.loginTodayCount = 0;
      login.loginDay++;
      this._isLoginSecondDay = true;
    }
    login.loginTodayCount++;
    login.loginCount++;
    login.interval = now - login.loginTime;
    login.loginTime = now;
    this._data.login = login;
  }

  dayDiff(from: number | Date, to: number | Date): number {
    return dayDiff(from, to);
  }
}

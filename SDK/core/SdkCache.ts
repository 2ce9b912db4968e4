import { StoredRecord, storage } from '#engine';

type Entries = Record<string, unknown>;

/** Two values are of one kind when `typeof` says so: records, lists and null are one kind. */
const sameKind = (a: unknown, b: unknown): boolean => a !== undefined && typeof a === typeof b;

/**
 * The SDK's memory from one start to the next.
 *
 * With a key: the values of a tag live together in one record, which is written 20 ms after a change.
 * Without a key: the tag names a whole entry that holds one value, read and written at once.
 * A record counts as changed only when it is another object, so store texts or new records.
 */
export class SdkCache {
  static readonly NEW_PLAYER = 'sdk_new_player';
  static readonly OPENID_UUID = 'sdk_openid_uuid';
  static readonly ONLINE_TIME = 'sdk_online_time';
  static readonly ONLINE_SP = 'sdk_online_sp';
  static readonly ONLINE_DATA = 'sdk_online_data';
  static readonly ONLINE_VERSION = 'sdk_online_version';
  static readonly DOT_HAVE_TRACK = 'sdk_dot_have_track';
  static readonly MG_SIDE_CACHE = 'sdk_mg_side_cache';
  static readonly MG_ICON_CLICK = 'sdk_mg_icon_click';
  static readonly SDK_MUSIC_STATE = 'sdk_music_state';
  static readonly SDK_SOUND_STATE = 'sdk_sound_state';
  static readonly SDK_VIBRATE_STATE = 'sdk_vibrate_state';

  static readonly prefix = '$sdk$_';
  static readonly defTag = 'def';
  static cache: Record<string, StoredRecord<Entries>> = {};
  static writes: Record<string, 1> = {};
  private static _timeout: ReturnType<typeof setTimeout> | null = null;

  /** The stored value, or the default, which is then stored. Without a default a keyed read answers nothing. */
  static getItem<T>(key: string | undefined, value: T, tag: string = SdkCache.defTag): T {
    if (!key) return readWhole(tag, value);
    const entries = SdkCache.getCache(tag);
    if (sameKind(entries[key], value)) return entries[key] as T;
    if (value !== undefined) {
      entries[key] = value;
      SdkCache.signSave(tag);
    }
    return value;
  }

  static setItem(key: string | undefined, value: unknown, tag: string = SdkCache.defTag): void {
    if (!key) {
      const old = parse(storage.get(tag));
      if (old !== value) writeWhole(tag, value);
      return;
    }
    const entries = SdkCache.getCache(tag);
    if (entries[key] === value) return;
    entries[key] = value;
    SdkCache.signSave(tag);
  }

  /** Forgets a tag, or every tag read so far. */
  static clear(tag?: string): void {
    const tags = tag === undefined ? Object.keys(SdkCache.cache) : [tag];
    for (const one of tags) {
      if (!SdkCache.cache[one]) continue;
      delete SdkCache.cache[one];
      SdkCache.signSave(one);
    }
  }

  /** Writes what waits, at once. */
  static save(): void {
    if (SdkCache._timeout !== null) clearTimeout(SdkCache._timeout);
    SdkCache._timeout = null;
    const tags = Object.keys(SdkCache.writes);
    SdkCache.writes = {};
    for (const tag of tags) {
      const record = SdkCache.cache[tag];
      if (record) record.save();
      else storage.remove(SdkCache.prefix + tag);
    }
  }

  private static getCache(tag: string): Entries {
    SdkCache.cache[tag] ??= openRecord(SdkCache.prefix + tag);
    return SdkCache.cache[tag].data;
  }

  private static signSave(tag: string): void {
    SdkCache.writes[tag] = 1;
    SdkCache._timeout ??= setTimeout(() => SdkCache.save(), 20);
  }
}

/** Removes everything the page has stored, the games' saves too. */
export function clearStorage(): void {
  // Also what the cache holds in memory: its next change would write it back.
  SdkCache.clear();
  SdkCache.save();
  storage.clear();
}

// A page that goes away inside the 20 ms must not lose what the player has just earned.
globalThis.addEventListener?.('pagehide', () => SdkCache.save());
globalThis.document?.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'hidden') SdkCache.save();
});

function openRecord(name: string): StoredRecord<Entries> {
  const record = new StoredRecord<Entries>(name, {}, { checks: {} });
  record.load();
  return record;
}

function readWhole<T>(name: string, value: T): T {
  const stored = parse(storage.get(name));
  if (sameKind(stored, value)) return stored as T;
  writeWhole(name, value);
  return value;
}

function writeWhole(name: string, value: unknown): void {
  if (!value) storage.remove(name);
  else if (!storage.set(name, JSON.stringify(value))) console.error(`sdk: could not save "${name}"`);
}

/** An absent entry reads as null, and so does one that holds no JSON. */
function parse(text: string | null): unknown {
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

import { storage } from '#engine';

/** Where the text of a record that can't be read is kept, for whoever may mend it. */
const damagedKey = (key: string): string => `${key}.damaged`;

/**
 * Saved records are JSON whose text was encoded once more. What is stored lies over the defaults, also fields that
 * these don't have, so that an older version of the game takes nothing away.
 */
export function readRecord<T extends object>(key: string, defaults: T): T {
  const stored = storage.get(key);
  if (!stored) return defaults;
  try {
    const text: unknown = JSON.parse(stored);
    const record: unknown = typeof text === 'string' && text ? JSON.parse(text) : text;
    if (!record) return defaults;
    if (typeof record !== 'object' || Array.isArray(record)) throw new Error('it is no record');
    for (const [name, value] of Object.entries(record)) {
      // A stored "__proto__" must stay a field.
      Object.defineProperty(defaults, name, { value, writable: true, enumerable: true, configurable: true });
    }
  } catch (error) {
    console.error(`The saved game "${key}" can't be read and begins anew: ${(error as Error).message}`);
    storage.set(damagedKey(key), stored);
  }
  return defaults;
}

export function writeRecord(key: string, record: object): void {
  if (!storage.set(key, JSON.stringify(JSON.stringify(record))))
    console.error(`The game "${key}" could not be saved`);
}

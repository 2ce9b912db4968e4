import { type Checks, StoredRecord } from '#engine';

/** The framework keeps its records as JSON whose text was encoded once more. */
const TWICE = {
  read: (text: string): unknown => {
    const inner: unknown = JSON.parse(text);
    return typeof inner === 'string' ? JSON.parse(inner) : inner;
  },
  write: (record: object): string => JSON.stringify(JSON.stringify(record)),
};

/** A saved record over its defaults. */
export function openRecord<T extends object>(key: string, defaults: T, checks: Checks<T>): StoredRecord<T> {
  const record = new StoredRecord(key, defaults, { checks, ...TWICE });
  record.load();
  return record;
}

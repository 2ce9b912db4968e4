import type { Check } from './checks';
import { storage } from './storage';

export type Checks<T> = { readonly [Field in keyof T]?: Check<T[Field]> };

interface RecordOptions<T> {
  /** What each field may be. Fields without a line here are kept as they are. */
  checks: Checks<T>;
  /** How the record stands in the phone's memory, if not as plain JSON. */
  read?: (text: string) => unknown;
  write?: (record: T) => string;
}

/**
 * A saved game: a record under one key of the phone's memory. Change `data` as you like, then `save`.
 * - What no longer makes sense is left out when it is read, so that the game's defaults stand.
 * - A text that can't be read is put aside under the key + "_damaged" for whoever may mend it.
 * - Two pages may play the same game: each writes only what it has changed itself, and sees what the other one wrote.
 */
export class StoredRecord<T extends object> {
  /** Each field as it was when memory and page last agreed. */
  private agreed = new Map<string, string | undefined>();
  private readonly start: T;

  constructor(
    private readonly key: string,
    /** The fields as they are now; those that the memory holds are laid over what is given. */
    readonly data: T,
    private readonly options: RecordOptions<T>,
  ) {
    this.start = { ...data };
    this.agree();
    globalThis.addEventListener?.('storage', (event) => {
      if (event.key === key) this.takeChanges();
    });
  }

  /** Begins anew with what the memory holds; false = nothing, and all stays as it is. */
  load(): boolean {
    const stored = this.read();
    if (!stored) return false;
    for (const field of Object.keys(this.data)) delete this.data[field as keyof T];
    for (const [field, value] of Object.entries({ ...this.start, ...stored })) this.put(field, value);
    this.agree();
    return true;
  }

  save(): void {
    this.takeChanges();
    const { write = JSON.stringify } = this.options;
    // A text that could not be written leaves an older one behind, which must not be taken for another page's.
    if (storage.set(this.key, write(this.data))) this.agree();
    else console.error(`The record "${this.key}" could not be saved`);
  }

  /** What another page has written since; where both have changed a field, this one's stands. */
  private takeChanges(): void {
    for (const [field, value] of Object.entries(this.read() ?? {})) {
      const text = JSON.stringify(value);
      if (text === this.agreed.get(field) || this.textOf(field) !== this.agreed.get(field)) continue;
      this.put(field, value);
      this.agreed.set(field, text);
    }
  }

  private agree(): void {
    this.agreed = new Map(Object.keys(this.data).map((field) => [field, this.textOf(field)]));
  }

  private textOf(field: string): string | undefined {
    return JSON.stringify(this.data[field as keyof T]);
  }

  /** Defined, not assigned: a field called "__proto__" must stay a field. */
  private put(field: string, value: unknown): void {
    Object.defineProperty(this.data, field, { value, writable: true, enumerable: true, configurable: true });
  }

  private read(): object | null {
    const text = storage.saved(this.key);
    if (!text) return null;
    const { read = JSON.parse } = this.options;
    try {
      const record: unknown = read(text);
      if (typeof record === 'object' && record && !Array.isArray(record)) return this.sound(record);
    } catch {
      // Told below, like any other text that holds no record.
    }
    console.error(`The record "${this.key}" can't be read and begins anew; its text is kept`);
    storage.remove(this.key); // first, or a full memory has no room for the copy
    storage.set(`${this.key}_damaged`, text);
    return null;
  }

  private sound(record: object): object {
    const fields = Object.entries(record).flatMap(([field, value]) => {
      const check = Object.hasOwn(this.options.checks, field) && this.options.checks[field as keyof T];
      if (value === null) return [];
      const checked = check ? check(value) : value;
      if (checked === undefined)
        console.error(`"${field}" in "${this.key}" can't be ${JSON.stringify(value)}`);
      return checked === undefined ? [] : [[field, checked]];
    });
    return Object.fromEntries(fields);
  }
}

/**
 * The phone's small memory: texts by name, kept between visits. A browser may refuse it (private mode, full, forbidden
 * by a setting), which never throws here: reading then gives null and writing false.
 */
export const storage = {
  get(key: string): string | null {
    return guarded((memory) => memory.getItem(key), null);
  },

  /** false = it was not kept. */
  set(key: string, text: string): boolean {
    return guarded((memory) => {
      memory.setItem(key, text);
      return true;
    }, false);
  },

  remove(key: string): void {
    guarded((memory) => memory.removeItem(key), undefined);
  },

  clear(): void {
    guarded((memory) => memory.clear(), undefined);
  },
};

function guarded<T>(use: (memory: Storage) => T, otherwise: T): T {
  try {
    return use(window.localStorage);
  } catch {
    return otherwise;
  }
}

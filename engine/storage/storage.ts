/**
 * The phone's small memory: texts by name, kept between visits. A browser may refuse it (private mode, full, forbidden
 * by a setting), which never throws here: writing then gives false, and this page goes on with the text as if it were kept.
 */
export const storage = {
  get(key: string): string | null {
    return unsaved.get(key) ?? storage.saved(key);
  },

  /** What is really kept; another page may have written it. */
  saved(key: string): string | null {
    return guarded((memory) => memory.getItem(key), null);
  },

  /** false = it was not kept. */
  set(key: string, text: string): boolean {
    const isSaved = guarded((memory) => {
      memory.setItem(key, text);
      return true;
    }, false);
    if (isSaved) unsaved.delete(key);
    else unsaved.set(key, text);
    return isSaved;
  },

  remove(key: string): void {
    unsaved.delete(key);
    guarded((memory) => memory.removeItem(key), undefined);
  },

  clear(): void {
    unsaved.clear();
    guarded((memory) => memory.clear(), undefined);
  },
};

/** Texts that there was no room for, by key. */
const unsaved = new Map<string, string>();

function guarded<T>(use: (memory: Storage) => T, otherwise: T): T {
  try {
    return use(window.localStorage);
  } catch {
    return otherwise;
  }
}

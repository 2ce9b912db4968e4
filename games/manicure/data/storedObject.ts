import { storage } from '#engine';

/**
 * Reads a stored JSON object; an empty one when there is none. Text that holds no object is moved aside, so that the
 * game starts from its defaults and support can still look at what was there.
 */
export function storedObject<T extends object = Record<string, unknown>>(key: string): Partial<T> {
  const text = storage.get(key);
  if (!text) return {};
  try {
    const value: unknown = JSON.parse(text);
    if (value !== null && typeof value === 'object' && !Array.isArray(value)) return value as Partial<T>;
  } catch {
    // Falls through: damaged like any other text that holds no object.
  }
  console.error(`Stored "${key}" can't be read and starts afresh; its text is kept as "${key}_damaged"`);
  storage.set(`${key}_damaged`, text);
  storage.remove(key);
  return {};
}

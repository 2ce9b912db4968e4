/** Small work on records. */
export class ObjectUtils {
  merge(target: object | null, source: object | null): void {
    if (target && source) Object.assign(target, source);
  }

  /** A copy that shares nothing; classes become plain records. */
  cloneDeep<T>(value: T): T {
    return clone(value) as T;
  }
}

function clone(value: unknown): unknown {
  if (value === null || typeof value !== 'object') return value;
  if (value instanceof Date) return new Date(value.getTime());
  if (Array.isArray(value)) return value.map(clone);
  if (value instanceof Object)
    return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, clone(part)]));
  throw new Error("Unable to copy obj! Its type isn't supported.");
}

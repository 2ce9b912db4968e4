/** Small work on lists. */
export class ArrayUtils {
  map<T>(list: readonly T[] | null, visit?: (item: T, index: number) => void): void {
    if (visit) list?.forEach(visit);
  }

  /** Keeps the first of all that are equal. */
  // biome-ignore lint/suspicious/noDoubleEquals: "1" and 1 are equal here
  unique<T>(list: T[], equal: (a: T, b: T) => boolean = (a, b) => a == b): boolean {
    const kept = list.filter((item, i) => list.findIndex((one) => equal(one, item)) === i);
    list.splice(0, list.length, ...kept);
    return true;
  }
}

/** Changes lists in place; each call tells whether there was anything to change. */
export class ArrayEx {
  static Replace<T>(arr: T[], oldObj: T, newObj: T): boolean {
    const at = arr.indexOf(oldObj);
    if (at < 0) return false;
    arr[at] = newObj;
    return true;
  }

  static Remove<T>(arr: T[], obj: T): boolean {
    const at = arr.indexOf(obj);
    return at >= 0 && ArrayEx.RemoveAt(arr, at);
  }

  static RemoveAt<T>(arr: T[], index: number): boolean {
    if (index >= arr.length) return false;
    arr.splice(index, 1);
    return true;
  }

  static Contains<T>(arr: readonly T[], obj: T): boolean {
    return arr.indexOf(obj) >= 0;
  }

  static Copy<T>(arr: readonly T[]): T[] {
    return [...arr];
  }
}

/** A map whose keys are texts; 5 and "5" are the same key. */
export class ZNDictionary<T> {
  private items: Record<string, T> = Object.create(null);

  set(key: string | number, value: T): boolean {
    this.items[key] = value;
    return true;
  }

  has(key: string | number): boolean {
    return key in this.items;
  }

  remove(key: string | number): boolean {
    return this.has(key) && delete this.items[key];
  }

  get(key: string | number): T | undefined {
    return this.items[key];
  }

  /** Whole numbers first and rising, then the others in the order they came. */
  keys(): string[] {
    return Object.keys(this.items);
  }

  get length(): number {
    return this.keys().length;
  }

  clear(): void {
    this.items = Object.create(null);
  }
}

const instances = new Map<object, object>();

/** A base for classes of which there is one instance, made at first use. */
export class Singleton {
  static getInst<T extends object>(this: new () => T): T {
    if (!instances.has(this)) instances.set(this, new this());
    return instances.get(this) as T;
  }
}

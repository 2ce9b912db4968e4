import { report } from './report';

// biome-ignore lint/suspicious/noExplicitAny: a listener may take whatever its event brings
export type Handler = (...args: any[]) => unknown;

interface Listener {
  readonly handler: Handler;
  readonly owner: object | undefined;
  readonly once: boolean;
  /** Goes false when it is taken off, also in the middle of an emit. */
  bound: boolean;
}

/**
 * Who wants to be told, and telling them. A listener is (type, handler, owner): binding it again changes nothing.
 * `Events` names the arguments of the well-known events; any other text may be used as a type, too.
 */
export class Emitter<Events extends object = object> {
  /** The lists are never changed in place, so an emit under way keeps walking the one it began with. */
  #listeners: Map<string, readonly Listener[]> | undefined;

  on<K extends keyof Events & string>(
    type: K,
    handler: (...args: ArgsOf<Events, K>) => unknown,
    owner?: object,
  ): this;
  on(type: string, handler: Handler, owner?: object): this;
  on(type: string, handler: Handler, owner?: object): this {
    return this.#bind(type, handler, owner, false);
  }

  once<K extends keyof Events & string>(
    type: K,
    handler: (...args: ArgsOf<Events, K>) => unknown,
    owner?: object,
  ): this;
  once(type: string, handler: Handler, owner?: object): this;
  once(type: string, handler: Handler, owner?: object): this {
    return this.#bind(type, handler, owner, true);
  }

  off(type: string, handler: Handler, owner?: object): this {
    this.#drop(type, (l) => l.handler === handler && l.owner === owner);
    return this;
  }

  /** Takes off everything that belongs to the owner; without one, every listener there is. */
  offAll(owner?: object): this {
    for (const type of [...(this.#listeners?.keys() ?? [])]) {
      this.#drop(type, (l) => owner === undefined || l.owner === owner);
    }
    return this;
  }

  /** Calls the listeners at once, in the order they were bound. Tells whether there was one. */
  emit(type: string, ...args: unknown[]): boolean {
    const list = this.#listeners?.get(type);
    if (!list) return false;
    for (const listener of list) {
      if (!listener.bound) continue;
      if (listener.once) this.#drop(type, (l) => l === listener);
      try {
        listener.handler.apply(listener.owner, args);
      } catch (error) {
        report(error); // the others still hear of it, and whoever tells goes on
      }
    }
    return true;
  }

  hears(type: string): boolean {
    return this.#listeners?.has(type) ?? false;
  }

  #bind(type: string, handler: Handler, owner: object | undefined, once: boolean): this {
    this.#listeners ??= new Map();
    const list = this.#listeners.get(type) ?? [];
    if (!list.some((l) => l.handler === handler && l.owner === owner)) {
      this.#listeners.set(type, [...list, { handler, owner, once, bound: true }]);
    }
    return this;
  }

  #drop(type: string, which: (listener: Listener) => boolean): void {
    const list = this.#listeners?.get(type);
    if (!list) return;
    const rest = list.filter((listener) => {
      if (!which(listener)) return true;
      listener.bound = false;
      return false;
    });
    if (rest.length > 0) this.#listeners?.set(type, rest);
    else this.#listeners?.delete(type);
  }
}

type ArgsOf<Events, K extends keyof Events> = Events[K] extends unknown[] ? Events[K] : never;

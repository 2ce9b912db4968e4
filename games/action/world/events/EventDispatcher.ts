import { Emitter, type Handler } from '#engine';

interface Listener {
  readonly caller: object;
  readonly handler: Handler;
  args: readonly unknown[];
  readonly call: (...data: unknown[]) => void;
}

/**
 * Events with arguments bound at registration: handlers get those first, then the event's data, a list spread out.
 * Registering a caller's handler again changes its bound arguments; it still runs once.
 */
export class EventDispatcher {
  private readonly emitter = new Emitter();
  private readonly listeners = new Map<string, Listener[]>();

  on(type: string, caller: object, handler: Handler, args: readonly unknown[] = []): void {
    const known = this.find(type, caller, handler);
    if (known) {
      known.args = args;
      return;
    }
    const listener: Listener = {
      caller,
      handler,
      args,
      call: (...data) => void handler.apply(caller, [...listener.args, ...data]),
    };
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), listener]);
    this.emitter.on(type, listener.call);
  }

  off(type: string, caller: object, handler: Handler): void {
    const listener = this.find(type, caller, handler);
    if (!listener) return;
    const rest = this.listeners.get(type)!.filter((one) => one !== listener);
    if (rest.length > 0) this.listeners.set(type, rest);
    else this.listeners.delete(type);
    this.emitter.off(type, listener.call);
  }

  /** Every listener has run when this returns. */
  event(type: string, data?: unknown): void {
    if (Array.isArray(data)) this.emitter.emit(type, ...data);
    else if (data === undefined) this.emitter.emit(type);
    else this.emitter.emit(type, data);
  }

  /** How many listen: for finding what was left behind. */
  get size(): number {
    let size = 0;
    for (const list of this.listeners.values()) size += list.length;
    return size;
  }

  private find(type: string, caller: object, handler: Handler): Listener | undefined {
    return this.listeners.get(type)?.find((one) => one.caller === caller && one.handler === handler);
  }
}

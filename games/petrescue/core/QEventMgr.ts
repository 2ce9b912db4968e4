import type { QEventType } from './QEventType';

// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
type Method = (...args: any[]) => unknown;

interface QEventItem {
  method: Method;
  caller: object;
}

/** The game's news: handlers run at once, in the order in which they registered. */
export class QEventMgr {
  private static own: QEventMgr | null = null;
  static get instance(): QEventMgr {
    QEventMgr.own ??= new QEventMgr();
    return QEventMgr.own;
  }

  private readonly dicEvent = new Map<QEventType, QEventItem[]>();

  /** Registering a pair twice makes it run twice. */
  register(id: QEventType, method: Method, caller: object): void {
    const items = this.dicEvent.get(id) ?? [];
    this.dicEvent.set(id, [...items, { method, caller }]);
  }

  unregister(id: QEventType, method: Method, caller: object): void {
    const items = this.dicEvent.get(id) ?? [];
    this.dicEvent.set(
      id,
      items.filter((item) => item.method !== method || item.caller !== caller),
    );
  }

  /** A list reaches the handlers as separate arguments. */
  sendEvent(id: QEventType, payload?: unknown): void {
    const args = Array.isArray(payload) ? payload : payload === undefined ? [] : [payload];
    for (const { method, caller } of this.dicEvent.get(id) ?? []) method.apply(caller, args);
  }
}

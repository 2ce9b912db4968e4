import { timer } from '#engine';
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

  /** The next use begins with nobody registered. */
  static destroy(): void {
    QEventMgr.own = null;
  }

  private readonly dicEvent = new Map<QEventType, QEventItem[]>();

  /** Registering a pair twice makes it run twice. */
  register(id: QEventType, method: Method, caller: object): void {
    this.add(id, { method, caller });
  }

  /** What was still to come for the pair doesn't come any more. */
  unregister(id: QEventType, method: Method, caller: object): void {
    for (const item of this.itemsOf(id)) {
      if (item.method === method && item.caller === caller) this.drop(id, item);
    }
  }

  /** A list reaches the handlers as separate arguments. */
  sendEvent(id: QEventType, payload?: unknown): void {
    for (const item of this.itemsOf(id)) call(item, payload);
  }

  /** Reaches those who are registered now, seconds later. Sent again meanwhile, only the later one counts. */
  sendTimerEvent(id: QEventType, payload: unknown, seconds: number): void {
    for (const item of this.itemsOf(id)) timer.once(seconds * 1000, item, call, item, payload);
  }

  /** Registers for the event, runs once after so many seconds, and is gone. */
  sendTimerHandlerEvent(id: QEventType, method: Method, caller: object, seconds: number): void {
    const item = { method, caller };
    this.add(id, item);
    timer.once(seconds * 1000, item, () => {
      this.drop(id, item);
      call(item);
    });
  }

  private itemsOf(id: QEventType): readonly QEventItem[] {
    return this.dicEvent.get(id) ?? [];
  }

  private add(id: QEventType, item: QEventItem): void {
    this.dicEvent.set(id, [...this.itemsOf(id), item]);
  }

  private drop(id: QEventType, item: QEventItem): void {
    timer.clearAll(item);
    this.dicEvent.set(
      id,
      this.itemsOf(id).filter((one) => one !== item),
    );
  }
}

function call({ method, caller }: QEventItem, payload?: unknown): void {
  const args = Array.isArray(payload) ? payload : payload === undefined ? [] : [payload];
  method.apply(caller, args);
}

import { LOGD } from './host';

// biome-ignore lint/suspicious/noExplicitAny: each event has data of its own
type Handler = (data?: any) => void;
interface Listener {
  scope: object;
  handler: Handler;
}

/** The framework's events. Who listens twice is told twice; who joins during an event still hears it. */
export const NotificationCenter = {
  events: {} as Record<string, Listener[]>,

  listen(name: string, handler: Handler, scope?: object): void {
    NotificationCenter.events[name] ??= [];
    NotificationCenter.events[name].push({ scope: scope ?? NotificationCenter, handler });
  },

  ignore(name: string, handler: Handler, scope?: object): void {
    const { events } = NotificationCenter;
    const owner = scope ?? NotificationCenter;
    const others = events[name]?.filter((one) => one.scope !== owner || one.handler !== handler);
    if (others) events[name] = others;
  },

  ignoreScope(scope: object): void {
    const { events } = NotificationCenter;
    for (const [name, listeners] of Object.entries(events)) {
      events[name] = listeners.filter((one) => one.scope !== scope);
      for (let gone = listeners.length - events[name].length; gone > 0; gone--)
        LOGD('qzwx.NotificationCenter', `xq.NotificationCenter : remove listener by Scope: ${name}`);
    }
  },

  trigger(name: string, data?: unknown): void {
    LOGD('EventTrigger', name);
    for (const { scope, handler } of NotificationCenter.events[name] ?? []) handler.call(scope, data);
  },
};

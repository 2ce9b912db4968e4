import { facade } from '../../facade';

// biome-ignore lint/suspicious/noExplicitAny: what a host answers is its own; each caller knows what it reads
export type Answer = any;
type HostCall = (...args: unknown[]) => Answer;

/** What a mini-game host puts on the page: its functions by name. Which there are differs from host to host. */
export type HostFunctions = Record<string, HostCall>;

/** One advertisement that a host has made for an ad-unit id. */
export interface HostAd {
  show: HostCall;
  load: HostCall;
  destroy: HostCall;
  /** Banners only, both. */
  hide?: HostCall;
  style: Record<string, number>;
  [name: string]: HostCall | Record<string, number> | undefined;
}

export type AdEvents = Partial<
  Record<'load' | 'error' | 'close' | 'hide' | 'resize', (news?: Answer) => void>
>;

/** Does the host do it? A refusal is one log line, whether it is thrown or comes later. */
export async function succeeds(work: () => unknown): Promise<boolean> {
  try {
    await work();
    return true;
  } catch (error) {
    facade.logInfo('the host refused:', error);
    return false;
  }
}

/** For what needs no answer. */
export function tell(host: HostFunctions, name: string, ...args: unknown[]): void {
  void succeeds(() => host[name](...args));
}

/** A host function that answers by `success` and `fail`. */
export function ask(host: HostFunctions, name: string, options: object = {}): Promise<Answer> {
  return new Promise((resolve, reject) => {
    host[name]({ ...options, success: resolve, fail: reject });
  });
}

/** The same for questions of yes and no. */
export const agrees = (host: HostFunctions, name: string, options?: object): Promise<boolean> =>
  succeeds(() => ask(host, name, options));

const call = (ad: HostAd, way: 'on' | 'off', event: string, ...handler: unknown[]): void => {
  const bind = ad[`${way}${event[0].toUpperCase()}${event.slice(1)}`];
  if (typeof bind === 'function') bind.apply(ad, handler);
};

export function listen(ad: HostAd, events: AdEvents): void {
  for (const [event, handler] of Object.entries(events)) call(ad, 'on', event, handler);
}

export function unlisten(ad: HostAd, events: AdEvents): void {
  for (const [event, handler] of Object.entries(events)) call(ad, 'off', event, handler);
}

/** Some hosts hand out the same ad again for the same id: whoever listened before is forgotten. */
export function listenAlone(ad: HostAd, events: AdEvents): void {
  for (const event of Object.keys(events)) call(ad, 'off', event);
  listen(ad, events);
}

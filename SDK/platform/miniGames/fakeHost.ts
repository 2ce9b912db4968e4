import { vi } from 'vitest';
import type { HostFunctions } from './hostCalls';

type Handler = (news?: unknown) => void;

/** An ad as a host makes it: it notes what is asked of it, and tells what the test wants it to tell. */
export class FakeAd {
  readonly asked: string[] = [];
  readonly style = {};
  private readonly handlers: Record<string, Handler[]> = {};

  constructor(readonly adUnitId: string) {
    for (const name of ['load', 'show', 'hide', 'destroy'])
      Object.assign(this, { [name]: async () => void this.asked.push(name) });
    for (const event of ['Load', 'Error', 'Close', 'Hide', 'Resize'])
      Object.assign(this, {
        [`on${event}`]: (handler: Handler) => {
          this.handlers[event] = [...(this.handlers[event] ?? []), handler];
        },
        [`off${event}`]: () => delete this.handlers[event],
      });
  }

  tell(event: 'Load' | 'Error' | 'Close' | 'Hide' | 'Resize', news?: unknown): void {
    for (const handler of this.handlers[event] ?? []) handler(news);
  }
}

/**
 * A mini-game host for an adapter to talk to. It can do everything: it makes ads, says yes, and answers with what `answers`
 * holds under a function's name. A function there is run instead, `undefined` is one that the host doesn't have.
 */
export function fakeHost(globalName: string, answers: Record<string, unknown> = {}) {
  const ads: FakeAd[] = [];
  const asked: string[] = [];
  const host = new Proxy({} as HostFunctions, {
    has: () => true,
    get: (_, name: string) => {
      if (name in answers && (answers[name] === undefined || typeof answers[name] === 'function'))
        return answers[name];
      return (options?: Record<string, (answer?: unknown) => void> & { adUnitId?: string }) => {
        asked.push(name);
        if (/^create.+Ad$/.test(name)) {
          const ad = new FakeAd(String(options?.adUnitId));
          ads.push(ad);
          return ad;
        }
        options?.success?.(answers[name]);
        options?.complete?.();
        return answers[name];
      };
    },
  });
  vi.stubGlobal(globalName, host);
  return { ads, asked, latest: () => ads[ads.length - 1] };
}

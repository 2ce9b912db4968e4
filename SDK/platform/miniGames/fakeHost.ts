import { vi } from 'vitest';
import type { Answer, HostFunctions } from './hostCalls';

type AdEvent = 'Load' | 'Error' | 'Close' | 'Hide' | 'Resize';
type Handler = (news?: unknown) => void;

/** An ad object of a fake host. It records the calls it gets, and can only be closed while it is on the screen. */
export class FakeAd {
  /** The calls so far, by name. */
  readonly asked: string[] = [];
  readonly adUnitId: string;
  readonly style: Record<string, number>;
  isOnScreen = false;
  /** While set, `load` and `show` fail with this error, and the ad raises its error event. */
  failure?: object;
  /** What the load event carries. */
  loadResult?: unknown;
  private readonly handlers: Partial<Record<AdEvent, Handler[]>> = {};
  private last?: [AdEvent, unknown];

  /** `options`: what the factory was called with. */
  constructor(readonly options: Record<string, Answer>) {
    this.adUnitId = options.adUnitId ?? options.posId;
    this.style = { ...options.style };
    for (const event of ['Load', 'Error', 'Close', 'Hide', 'Resize'] as const)
      Object.assign(this, {
        [`on${event}`]: (handler: Handler) => {
          this.handlers[event] = [...(this.handlers[event] ?? []), handler];
        },
        [`off${event}`]: () => delete this.handlers[event],
      });
  }

  get isDestroyed(): boolean {
    return this.asked.includes('destroy');
  }

  /** Raises the load event after the caller has returned. */
  async load(): Promise<void> {
    await this.begin('load');
    this.tell('Load', this.loadResult);
  }

  async show(): Promise<void> {
    this.isOnScreen = !this.failure && !this.isDestroyed;
    await this.begin('show');
  }

  async hide(): Promise<void> {
    this.asked.push('hide');
    this.isOnScreen = false;
  }

  async destroy(): Promise<void> {
    this.asked.push('destroy');
    this.isOnScreen = false;
  }

  reportAdShow({ adId }: { adId: string }): void {
    this.asked.push(`reportAdShow ${adId}`);
  }

  reportAdClick({ adId }: { adId: string }): void {
    this.asked.push(`reportAdClick ${adId}`);
  }

  /** Raises an event, as the host would. */
  tell(event: AdEvent, news?: unknown): void {
    const isClosing = event === 'Close' || event === 'Hide';
    if (isClosing && !this.isOnScreen) throw new Error(`the ad "${this.adUnitId}" is not on the screen`);
    if (isClosing || event === 'Error') this.isOnScreen = false;
    this.last = [event, news];
    this.repeat();
  }

  /** Raises the last event once more: some hosts report twice. */
  repeat(): void {
    if (!this.last) return;
    const [event, news] = this.last;
    for (const handler of this.handlers[event] ?? []) handler(news);
  }

  private async begin(call: 'load' | 'show'): Promise<void> {
    this.asked.push(call);
    const { failure, isDestroyed } = this;
    await Promise.resolve();
    if (isDestroyed) throw new Error(`the ad "${this.adUnitId}" was destroyed`);
    if (!failure) return;
    this.tell('Error', failure);
    throw failure;
  }
}

/**
 * Puts a fake mini-game host on the page. It has only the functions in `names` (separated by blanks) and in `answers`,
 * so a misspelt name fails. A `create…Ad` function makes a `FakeAd`; any other succeeds with what `answers` holds under
 * its name. A function in `answers` is run instead, and `undefined` there takes the function away.
 */
export function fakeHost(globalName: string, names: string, answers: Record<string, unknown> = {}) {
  const ads: FakeAd[] = [];
  /** The calls so far, by name, and the arguments of the latest call of each. */
  const asked: string[] = [];
  const args: Record<string, Answer[]> = {};

  const usual = (name: string) => (options?: Record<string, Answer>) => {
    if (/^create.+Ad$/.test(name) || name === 'createAppBox')
      return ads[ads.push(new FakeAd(options ?? {})) - 1];
    options?.success?.(answers[name]);
    options?.complete?.();
    return answers[name];
  };
  const host: HostFunctions = {};
  for (const name of [...(names.match(/\S+/g) ?? []), ...Object.keys(answers)]) {
    const answer = answers[name];
    if (name in answers && answer === undefined) continue;
    host[name] = (...given) => {
      asked.push(name);
      args[name] = given;
      return (typeof answer === 'function' ? answer : usual(name))(...given);
    };
  }
  vi.stubGlobal(globalName, host);

  return { ads, asked, args, latest: () => ads[ads.length - 1] };
}

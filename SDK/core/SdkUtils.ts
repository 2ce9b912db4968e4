import { backEnd } from '#deployment';
import { type Node, timer } from '#engine';
import { facade } from '../facade';
import { SdkCache } from './SdkCache';
import { type HeaderTarget, WebRequest } from './WebRequest';

type Range = readonly number[];
interface Resolvers<T> {
  promise: Promise<T>;
  resolve(value: T): void;
  reject(reason?: unknown): void;
}

const ACTIVATE_TIMES = 'sdk_activate_times';
const ACTIVATE_DAY = 'sdk_activate_day';
/** How the back end calls two of the hosts. */
const CHANNELS: Record<string, string> = { ios: 'appstore', alipay: 'zhifubao' };

/** Small helpers that the SDK's classes share, and the plain road to the back end's log host. */
export class SdkUtils {
  static openId = '';

  // Requests

  static get httpRoot(): string {
    return backEnd.logHost && `${backEnd.logHost}/mini`;
  }

  static getHttpUrl(): string {
    return SdkUtils.httpRoot;
  }

  /** Sends a record under the log host and forgets it. */
  static async post(path: string, data: unknown): Promise<void> {
    const request = new WebRequest('POST', SdkUtils.httpRoot + path, 5000);
    SdkUtils.initHeader(request);
    // The body is taken on the next turn, so the caller may still complete its record.
    await Promise.resolve();
    const reply = await request.send(typeof data === 'object' ? JSON.stringify(data) : String(data));
    if (reply.kind === 'timeout') facade.logInfo('POST 超时', path);
    if (reply.kind === 'error') facade.logInfo('POST 报错', path);
  }

  /** Gets a text. `callback` runs at most once; without a text when nothing came, not at all on a refusal. */
  static async get2(url: string, callback?: (text?: string) => void): Promise<void> {
    const reply = await new WebRequest('GET', url, 5000).send();
    if (reply.kind === 'reply') {
      if (reply.status >= 200 && reply.status < 400) callback?.(reply.text);
      return;
    }
    facade.logInfo(reply.kind === 'timeout' ? 'get2 超时' : 'GET 报错', url);
    callback?.();
  }

  static initHeader(request: HeaderTarget): void {
    SdkUtils.setCommonResquestHeader(request, [
      { name: 'device', value: JSON.stringify(SdkUtils.setXhrDeviveJson()) },
    ]);
  }

  static setCommonResquestHeader(request: HeaderTarget, extra: { name: string; value: string }[]): void {
    request.setRequestHeader('Content-type', 'application/json; charset=utf-8');
    request.setRequestHeader('channel', SdkUtils.getChannel());
    request.setRequestHeader('platform', String(facade.getPlatform()));
    request.setRequestHeader('umid', facade.getQGameId());
    request.setRequestHeader('uuid', facade.getOpenIdUuid());
    for (const { name, value } of extra) request.setRequestHeader(name, value);
  }

  /** What the back end wants to know of the device, with the caller's fields laid over it. */
  static setXhrDeviveJson(extra: Record<string, unknown> = {}): Record<string, unknown> {
    const system = facade.getSystemInfoSync();
    return {
      sdkVersion: facade.sdkVersion,
      platformVersion: system?.platformVersionCode,
      androidVersion: system?.system,
      model: system?.model,
      networkType: system?.networkType ?? '',
      ...extra,
    };
  }

  static getChannel(): string {
    const name = facade.getPtName();
    return CHANNELS[name] ?? name;
  }

  // The player

  static getOpenid(): string {
    return SdkCache.getItem('openid', SdkUtils.openId);
  }

  static setOpenid(id: string): void {
    if (!id) return;
    SdkUtils.openId = id;
    SdkCache.setItem('openid', id);
  }

  static getOpenUuid(): string {
    return facade.getOpenIdUuid();
  }

  /** Launches so far; `add` counts this one. */
  static getActivateNum(add = false): number {
    const count = SdkCache.getItem(ACTIVATE_TIMES, 0) + (add ? 1 : 0);
    SdkCache.setItem(ACTIVATE_TIMES, count);
    return count;
  }

  /** Days on which this was asked. */
  static getActivateNumDay(): number {
    const today = SdkUtils.getTimeDay();
    const { num, date } = readDays(SdkCache.getItem(ACTIVATE_DAY, 'none'));
    if (date === today) return num;
    SdkCache.setItem(ACTIVATE_DAY, JSON.stringify({ num: num + 1, date: today }));
    return num + 1;
  }

  // Time

  static getTime(): number {
    return Date.now();
  }

  /** The local day as one number that grows: 20240307. */
  static getTimeDay(time = Date.now()): number {
    const date = new Date(time);
    return date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate();
  }

  /** Have `interval` seconds passed since `checkTime`? */
  static checkInterval(checkTime: number, interval: number, now?: number): boolean {
    return ((now || Date.now()) - checkTime) / 1000 >= interval;
  }

  /** Is `now` on a later day than `time`? */
  static dateChange(time: number, now = Date.now()): boolean {
    return SdkUtils.getTimeDay(now) > SdkUtils.getTimeDay(time);
  }

  /** Both hours belong to the window; it may run over midnight. */
  static checkInTimePeriod([start, end]: Range, hour?: number | null): boolean {
    const now = hour ?? new Date().getHours();
    return start <= end ? start <= now && now <= end : now >= start || now <= end;
  }

  /** Runs on the engine's clock, which stands still under an advertisement. */
  static scheduleOnce(callback: () => void, seconds: number): void {
    timer.once(seconds * 1000, SdkUtils, callback);
  }

  static unschedule(callback?: (() => void) | null): void {
    if (callback) timer.clear(SdkUtils, callback);
  }

  // Chance

  static random(min: number, max = 0): number {
    return Math.min(min, max) + Math.random() * Math.abs(max - min);
  }

  static randomInt(min: number, max?: number, exclude?: number): number {
    const number = Math.floor(SdkUtils.random(min, max));
    return number === exclude ? SdkUtils.randomInt(min, max, exclude) : number;
  }

  static randomFloat(min: number, max?: number, exclude?: number): number {
    const number = Math.round(SdkUtils.random(min, max) * 100) / 100;
    return number === exclude ? SdkUtils.randomFloat(min, max, exclude) : number;
  }

  /** Any element, but not `item` when there is another. */
  static randomItem<T>(list: T[] | null | undefined, item?: T): T | undefined {
    if (!list?.length) return undefined;
    const avoided = list.length > 1 && item !== undefined ? list.indexOf(item) : -1;
    const others = list.filter((_, index) => index !== avoided);
    return others[Math.floor(Math.random() * others.length)];
  }

  static radomSort<T>(list: T[]): T[] {
    return list.sort(() => Math.random() - 0.5);
  }

  // Lists, records, touches

  static copyTo<T extends object>(target: T, source: object): T {
    for (const [key, value] of Object.entries(source)) (target as Record<string, unknown>)[key] ??= value;
    return target;
  }

  static removeItem<T>(list: T[], item: T): void {
    const index = list.indexOf(item);
    if (index >= 0) list.splice(index, 1);
  }

  static withResolvers<T = void>(): Resolvers<T> {
    const resolvers = {} as Resolvers<T>;
    resolvers.promise = new Promise<T>((resolve, reject) => Object.assign(resolvers, { resolve, reject }));
    return resolvers;
  }

  static addClick(node: Node, call: () => void): void {
    if (facade.nativeTriggerMode) SdkUtils.addTouch(node, call);
    else SdkUtils.addButton(node, call);
  }

  static addTouch(node: Node, call: () => void): void {
    node.on('press', call, SdkUtils);
  }

  static addButton(node: Node, call: () => void): void {
    node.on('click', call, SdkUtils);
  }
}

/** A record that cannot be read starts the count afresh. */
function readDays(text: string): { num: number; date: number } {
  try {
    const { num, date } = JSON.parse(text);
    if (typeof num === 'number') return { num, date };
  } catch {
    // Also the way of a first start: the default text is no JSON.
  }
  return { num: 0, date: 0 };
}

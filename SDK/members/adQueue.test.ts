// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { SdkManager } from '../SdkManager';

const Kind = { banner: 1, spot: 2, icon: 5 };
const Source = { host: 1, native: 5 };

/** What is on the screen, by the calls that the queue has made. */
const seen = new Set<string>();

function add(name: string, show: number, source: number = Source.host): { name: string } {
  const ad = { name };
  const leave = () => void seen.delete(name);
  SdkManager.addAdQueue(ad, show, source, { show: () => void seen.add(name), hide: leave, close: leave });
  return ad;
}
function leave(ad: { name: string }): void {
  seen.delete(ad.name);
  SdkManager.rmvAdQueue(ad);
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  SdkManager._adQueue.length = 0;
  seen.clear();
});

test('a banner makes room for an interstitial, and comes back after it; icons stay beside both', () => {
  add('icon', Kind.icon);
  add('banner', Kind.banner);
  const spot = add('spot', Kind.spot);
  expect([...seen]).toEqual(['icon', 'spot']);
  leave(spot);
  expect([...seen]).toEqual(['icon', 'banner']);
});

test('an interstitial that the SDK draws is left to its end: a banner waits, a second one is dropped', () => {
  const spot = add('native', Kind.spot, Source.native);
  add('banner', Kind.banner);
  add('second', Kind.spot);
  expect([...seen]).toEqual(['native']);
  leave(spot);
  expect([...seen]).toEqual(['banner']);
});

test('of two banners the newer one stays', () => {
  const first = add('first', Kind.banner);
  add('second', Kind.banner);
  expect([[...seen], SdkManager.isInAdQueue(first)]).toEqual([['second'], false]);
});

// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatformFlags } from '../constants';
import { FakeAd } from '../platform/miniGames/fakeHost';
import type { HostAd } from '../platform/miniGames/hostCalls';
import { SdkManager } from '../SdkManager';
import { AdvertFrame } from './AdvertFrame';

let ads: FakeAd[];
const open = (options = {}) =>
  new AdvertFrame(
    () => {
      ads.push(new FakeAd({ adUnitId: 'id' }));
      return ads[ads.length - 1] as unknown as HostAd;
    },
    'id',
    { name: 'spot', ...options },
  );
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  ads = [];
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.clearAllTimers();
  vi.useRealTimers();
});

test('an ad is shown when it has loaded, and its slot rests after it', async () => {
  const slot = open({ space: 20 });
  slot.show();
  expect(ads[0].asked).toEqual(['load']);
  ads[0].tell('Load');
  ads[0].tell('Close');
  const showings = () => ads[0].asked.filter((what) => what === 'show').length;
  for (const [seconds, expected] of [
    [10, 1],
    [11, 2],
  ]) {
    await wait(seconds);
    slot.show();
    expect(showings()).toBe(expected);
  }
});

test('an ad that loads too late for its showing stays away', async () => {
  const slot = open({ loop: true });
  slot.show();
  slot.hide();
  ads[0].tell('Load');
  expect(ads[0].asked).not.toContain('show');
});

test('after a failure a slot that works ahead makes another ad, later', async () => {
  const slot = open({ preload: true });
  slot.show();
  ads[0].tell('Error', { errCode: 1004 });
  expect(ads[0].asked).toContain('destroy');
  await wait(9);
  expect(ads).toHaveLength(1);
  await wait(2);
  expect(ads).toHaveLength(2);
});

test('a slot without an id stays empty', () => {
  const slot = new AdvertFrame(vi.fn(), '', { name: 'spot' });
  slot.show();
  expect([slot.isShow, slot.isValid]).toEqual([false, false]);
});

test.each([
  ['a new ad', false, 3],
  ['the same ad', true, 1],
])('a banner is refreshed with %s until it is hidden', async (_, loop, made) => {
  const slot = open({ name: 'banner', refresh: 30, loop });
  slot.show();
  await wait(70);
  slot.hide();
  await wait(70);
  const showings = ads.flatMap(({ asked }) => asked).filter((what) => what === 'show');
  expect([ads.length, showings.length, ads.some((ad) => ad.isOnScreen)]).toEqual([made, 3, false]);
});

test('the first showing waits for its delay', async () => {
  open({ first: 5 }).show();
  await wait(4);
  expect(ads).toEqual([]);
  await wait(2);
  expect(ads[0].isOnScreen).toBe(true);
});

test.each([
  ['box_banner', 'load'],
  ['box_banner', 'show'],
  ['spot', 'load'],
] as const)('a %s that the host refuses to %s is given up, and its owner hears of it', async (name, call) => {
  vi.spyOn(FakeAd.prototype, call).mockRejectedValueOnce({ errCode: 1004 });
  const errorCall = vi.fn();
  const slot = open({ name, errorCall });
  slot.show();
  await wait(0.1);
  expect([errorCall.mock.calls.length, slot.isShow, ads[0].isDestroyed]).toEqual([1, false, true]);
});

test.each([
  ['oppo', 15],
  ['vivo', 10],
] as const)('on %s a banner that failed and is asked for again comes after %i s', async (host, rest) => {
  vi.spyOn(SdkManager, 'isPlatform').mockImplementation((hosts) => (hosts & PlatformFlags[host]) > 0);
  const showBanner = vi.spyOn(SdkManager, 'showBanner').mockReturnValue();
  const slot = open({ name: 'banner' });
  slot.show();
  ads[0].tell('Error', { errCode: 1004 });
  slot.show();
  await wait(rest - 1);
  expect(showBanner).not.toHaveBeenCalled();
  await wait(2);
  expect(showBanner).toHaveBeenCalledOnce();
});

test('an ad that takes more than three seconds to load is given up', async () => {
  vi.spyOn(FakeAd.prototype, 'load').mockReturnValueOnce(new Promise(() => {}));
  open({ name: 'banner', preload: true }).show();
  await wait(2.9);
  expect(ads.map((ad) => ad.isDestroyed)).toEqual([false]);
  await wait(0.3);
  expect(ads.map((ad) => ad.isDestroyed)).toEqual([true, false]);
});

// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { SpotMoment } from '../constants';
import { SdkCache } from '../core/SdkCache';
import { SdkManager } from '../SdkManager';
import { SdkConfig } from './SdkConfig';
import { SdkUser } from './SdkUser';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-07T10:00') });
  SdkCache.clear();
  SdkManager._launchTime = Date.now();
  SdkManager.lastSpotTime = 0;
  SdkUser.init();
});
afterEach(() => vi.useRealTimers());

describe('spacing of interstitials', () => {
  const asked = (count: number): boolean[] =>
    Array.from({ length: count }, () => !SdkConfig.isSpotInterval(SpotMoment.pause));

  test('by count: the second, then every third', () => {
    SdkConfig.spotInterval = 0;
    SdkConfig.adInterval = { interval: 1, rates: [{ name: 'pause', rate: 3, index: 2 }] };
    expect(asked(8)).toEqual([false, true, false, false, true, false, false, true]);
  });

  test('by time: not in the first 30 s, then one in 30 s', () => {
    SdkConfig.spotInterval = 30;
    expect(asked(1)).toEqual([false]);
    vi.advanceTimersByTime(30_000);
    expect(asked(1)).toEqual([true]);
    SdkManager.lastSpotTime = Date.now();
    vi.advanceTimersByTime(29_000);
    expect(asked(1)).toEqual([false]);
  });
});

test('a launch query marks how promoted players are treated, and the night has its own schedule', () => {
  vi.setSystemTime(new Date('2026-03-07T23:30'));
  SdkUser.setPromote();
  SdkConfig.setQueryData({
    spots: 'a,b',
    autoShowTime: '90',
    nightAutoShowTime: '60',
    gameCustom: ' {"hat":1} ',
  });
  SdkConfig.applySpotConfig();
  expect(SdkManager.spots).toEqual(['a', 'b']);
  expect(SdkManager.opSpotNew.autoShowTime).toBe(60);
  expect(SdkConfig.getQueryGameCustom()).toEqual({ hat: 1 });
});

describe('the player stays', () => {
  test('after more than half a day', () => {
    vi.advanceTimersByTime(12 * HOUR);
    expect(SdkUser.checkUserType()).toBe(false);
    vi.advanceTimersByTime(1);
    expect(SdkUser.checkUserType()).toBe(true);
    expect(SdkUser.isRemainUser()).toBe(true);
  });

  test('after enough videos, and gets the schedule of those who stay at once', () => {
    SdkConfig.addRemainSpotConfig({ normalUser: { spots: 'x' }, checkRemain: { video: 2 } });
    SdkUser.addVideoCount();
    expect(SdkUser.isRemainUser()).toBe(false);
    SdkUser.addVideoCount();
    expect(SdkUser.isRemainUser()).toBe(true);
    expect(SdkManager.spots).toEqual(['x']);
  });

  test('unless the record is damaged: then a new life begins', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    SdkCache.setItem(SdkUser.UserDataKay, '{"type":');
    SdkUser.init();
    expect(SdkUser.userData).toEqual({ type: 0, time: Date.now() });
  });
});

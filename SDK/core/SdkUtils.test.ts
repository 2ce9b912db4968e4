// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { SdkCache } from './SdkCache';
import { SdkUtils } from './SdkUtils';

const at = (text: string): number => new Date(text).getTime();
afterEach(() => vi.useRealTimers());

test.each([
  ['2025-12-31T23:59', '2026-01-01T00:00', true],
  ['2026-03-07T00:00', '2026-03-07T23:59', false],
  // An earlier day isn't a new one, though its number in the month is higher.
  ['2026-03-15T12:00', '2026-02-20T12:00', false],
])('from %s to %s is a new day: %s', (before, now, isNew) => {
  expect(SdkUtils.dateChange(at(before), at(now))).toBe(isNew);
});

test.each([
  [[9, 19], 19, true],
  [[9, 19], 20, false],
  [[23, 7], 23, true],
  [[23, 7], 0, true],
  [[23, 7], 7, true],
  [[23, 7], 8, false],
  [[7, 7], 7, true],
])('hours %j hold %i: %s', (range, hour, isInside) => {
  expect(SdkUtils.checkInTimePeriod(range, hour)).toBe(isInside);
});

test('a random item avoids the last one as long as there is another', () => {
  for (let i = 0; i < 20; i++) expect(SdkUtils.randomItem(['a', 'b'], 'a')).toBe('b');
  expect(SdkUtils.randomItem(['a'], 'a')).toBe('a');
  expect(SdkUtils.randomItem([], 'a')).toBeUndefined();
});

test('days are counted once each, and a damaged count starts afresh', () => {
  vi.useFakeTimers({ now: at('2026-03-07T10:00') });
  expect([SdkUtils.getActivateNumDay(), SdkUtils.getActivateNumDay()]).toEqual([1, 1]);
  vi.setSystemTime(at('2026-03-09T10:00'));
  expect(SdkUtils.getActivateNumDay()).toBe(2);
  SdkCache.setItem('sdk_activate_day', '{broken');
  expect(SdkUtils.getActivateNumDay()).toBe(1);
});

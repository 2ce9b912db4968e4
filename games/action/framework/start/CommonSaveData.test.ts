// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { CommonSaveData } from './CommonSaveData';

const KEY = 'zng-common-save.sav';
const USED = { isSigned: true, freeRollCount: 0, interstitialCount: 4 };
const FRESH = { isSigned: false, freeRollCount: 1, interstitialCount: 0 };
const KEPT = { signDayCount: 3, isMusicOn: false, levelId: 7 };

afterEach(() => vi.useRealTimers());

test.each([
  ['2026-05-07T23:59Z', { ...USED, isNewDay: false }],
  ['2026-05-08T00:01Z', { ...FRESH, isNewDay: true }],
  ['2026-05-06T23:59Z', { ...FRESH, isNewDay: true }],
])('a record of 7 May, opened at %s, has %o', (now, daily) => {
  const lastOpenTick = Date.parse('2026-05-07T00:01Z');
  localStorage.setItem(KEY, JSON.stringify(JSON.stringify({ ...USED, ...KEPT, lastOpenTick })));
  vi.setSystemTime(now);
  Object.assign(CommonSaveData, { record: null }); // a new page
  const expected = { ...daily, ...KEPT, ExSkinAdCount: 0, lastOpenTick: Date.parse(now) };
  expect(CommonSaveData.instance).toMatchObject(expected);
  expect(JSON.parse(JSON.parse(localStorage.getItem(KEY)!))).toMatchObject(expected);
});

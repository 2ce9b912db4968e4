// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { TimerOp, TxtOp } from './helpers';

afterEach(() => vi.useRealTimers());

test.each([
  [99_999, 5, '99999'],
  [123_456, 5, '123.5k'],
  [1_234_567, 5, '1.23M'],
  [123, 2, ''],
])('%i in %i signs is "%s"', (value, length, text) => expect(TxtOp.setNumSize(value, length)).toBe(text));

test.each([
  [90, 15.5, '01:14'],
  [90, 100, '00:00'],
  [6000, 0, '100:00'],
])('%i s, begun %d s ago, are %s', (total, ago, text) => {
  vi.useFakeTimers();
  expect(TimerOp.CountDownMinSecGetStr(total, Date.now() - ago * 1000)).toBe(text);
});

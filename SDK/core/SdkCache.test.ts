// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { storage } from '#engine';
import { SdkCache } from './SdkCache';

const ENTRY = '$sdk$_def';

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  SdkCache.cache = {};
  SdkCache.save();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('changes are written together, 20 ms later, and read back by the next page', () => {
  const set = vi.spyOn(Storage.prototype, 'setItem');
  SdkCache.setItem('coins', 5);
  SdkCache.setItem('coins', 6);
  expect(SdkCache.getItem('coins', 0)).toBe(6);
  expect(set).not.toHaveBeenCalled();
  vi.advanceTimersByTime(20);
  expect(set).toHaveBeenCalledTimes(1);
  SdkCache.cache = {};
  expect(SdkCache.getItem('coins', 0)).toBe(6);
});

test('a page that is left at once keeps its last change', () => {
  SdkCache.setItem('coins', 7);
  window.dispatchEvent(new Event('pagehide'));
  expect(JSON.parse(localStorage.getItem(ENTRY)!)).toEqual({ coins: 7 });
});

test('two pages that write at the same time keep each other’s changes', () => {
  SdkCache.setItem('coins', 7);
  localStorage.setItem(ENTRY, '{"owed":1}');
  vi.advanceTimersByTime(20);
  expect(JSON.parse(localStorage.getItem(ENTRY)!)).toEqual({ coins: 7, owed: 1 });
  expect(SdkCache.getItem('owed', 0)).toBe(1);
});

test('a value of another kind gives way to the default; without a default nothing is read or lost', () => {
  SdkCache.setItem('level', '5');
  expect(SdkCache.getItem('level', undefined)).toBeUndefined();
  expect(SdkCache.getItem('level', '')).toBe('5');
  expect(SdkCache.getItem('level', 0)).toBe(0);
  expect(SdkCache.getItem('level', undefined)).toBeUndefined();
});

test.each(['{broken', '[1]', '"text"', ''])('an entry that reads %s starts afresh', (text) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.setItem(ENTRY, text);
  expect(SdkCache.getItem('coins', 3)).toBe(3);
});

test('whole entries', () => {
  expect(SdkCache.getItem(undefined, 1, 'consent')).toBe(1);
  expect(localStorage.getItem('consent')).toBe('1');
  localStorage.setItem('consent', '0');
  expect(SdkCache.getItem(undefined, 1, 'consent')).toBe(0);
  localStorage.setItem('consent', '{broken');
  expect(SdkCache.getItem(undefined, 1, 'consent')).toBe(1);
  SdkCache.setItem(undefined, false, 'consent');
  expect(localStorage.getItem('consent')).toBeNull();
});

test('a full memory is told of once per write, and the game goes on with what it knows', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(storage, 'set').mockReturnValue(false);
  SdkCache.setItem('coins', 9);
  vi.advanceTimersByTime(20);
  expect(error).toHaveBeenCalledTimes(1);
  expect(SdkCache.getItem('coins', 0)).toBe(9);
});

test('clearing forgets a tag here and in the memory', () => {
  SdkCache.setItem('coins', 9);
  vi.advanceTimersByTime(20);
  SdkCache.clear();
  vi.advanceTimersByTime(20);
  expect(localStorage.getItem(ENTRY)).toBeNull();
  expect(SdkCache.getItem('coins', 1)).toBe(1);
});

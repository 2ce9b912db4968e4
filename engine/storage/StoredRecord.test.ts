// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { amount, flag, listOf, whole, words } from './checks';
import { StoredRecord } from './StoredRecord';
import { storage } from './storage';

const open = (key = 'game') => {
  const record = new StoredRecord<Record<string, unknown>>(
    key,
    {},
    { checks: { coins: whole(), music: flag } },
  );
  record.load();
  return record;
};
const kept = () => JSON.parse(localStorage.getItem('game') ?? 'null');

beforeEach(() => {
  localStorage.clear();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test.each([
  [whole(0, 9), ['7', 0, 10, 1.5, -1, null, '', Number.NaN], [7, 0]],
  [amount(0, 1), [0.5, 2], [0.5]],
  [flag, [0, 2, false, 'on'], [false, true, false]],
  [words(/^\d+$/), ['12', 'x', 3], ['12']],
  [listOf(whole(1, 3)), [[1, 'x', 9, 3], {}], [[1, 3]]],
])('a check keeps what makes sense', (check, values, sound) => {
  expect(values.flatMap((value) => [check(value)]).filter((value) => value !== undefined)).toEqual(sound);
});

test('what makes no sense is as if it had never been saved, and the rest stays', () => {
  localStorage.setItem('game', '{"coins":-5,"music":0,"note":"mine","__proto__":{"x":1}}');
  const { data } = open();
  expect(Object.keys(data)).toEqual(['music', 'note', '__proto__']);
  expect(data.music).toBe(false);
});

test('two pages of one game keep each other’s progress', () => {
  const shop = open();
  shop.data.coins = 100;
  shop.save();
  const desk = open();
  shop.data.coins = 5100;
  shop.save();
  desk.data.music = false;
  desk.save();
  expect(kept()).toEqual({ coins: 5100, music: false });
  // It has taken over what it saw, and goes on from there.
  desk.data.coins = Number(desk.data.coins) - 300;
  desk.save();
  shop.save();
  expect([shop.data.coins, kept().coins]).toEqual([4800, 4800]);
});

test('a page hears at once what another one saves', () => {
  const page = open();
  localStorage.setItem('game', '{"coins":70}');
  window.dispatchEvent(new StorageEvent('storage', { key: 'game' }));
  expect(page.data.coins).toBe(70);
});

test('while the memory is full nothing is taken back, and the first save with room again writes it all', () => {
  localStorage.setItem('game', '{"coins":100,"music":true}');
  const page = open();
  const full = vi.spyOn(storage, 'set').mockReturnValue(false);
  page.data.coins = 700;
  page.save();
  page.save();
  expect(page.data.coins).toBe(700);
  // Another page had room for its own.
  localStorage.setItem('game', '{"coins":90,"music":false}');
  window.dispatchEvent(new StorageEvent('storage', { key: 'game' }));
  full.mockRestore();
  page.save();
  expect(kept()).toEqual({ coins: 700, music: false });
});

test('a text that can’t be read is put aside', () => {
  localStorage.setItem('game', '{"coins":1');
  const record = open();
  expect(record.data).toEqual({});
  expect(localStorage.getItem('game_damaged')).toBe('{"coins":1');
});

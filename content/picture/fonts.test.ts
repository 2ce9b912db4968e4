/*
 * Checks that a missing character raises an error naming it, and that mixed text is as wide as its
 * parts in their own fonts.
 */
import { expect, test } from 'vitest';
import { outline } from './fonts';

test('a character that the font lacks is named', () => {
  expect(() => outline('领取😀', 30, 'round')).toThrow('font "round" has no "😀"');
});

test('digits come from their own font inside Chinese text', () => {
  const parts = outline('第', 30, 'round').width + outline('12', 30, 'digits').width;
  expect(outline('第12', 30, 'round').width).toBeCloseTo(parts);
});

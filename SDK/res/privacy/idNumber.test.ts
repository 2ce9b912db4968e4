import { expect, test } from 'vitest';
import { isIdNumber } from './idNumber';

test.each([
  ['11010519491231002X', true],
  ['11010519491231002x', true],
  ['130503670401001', true],
  ['110105194912310021', false], // its check character
  ['10010519491231002X', false], // no such province
  ['11010519490229002X', false], // no such day
  ['1305036704010', false],
  ['', false],
])('is %s an identity number? %s', (text, expected) => expect(isIdNumber(text)).toBe(expected));

// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { judgeLanding } from './landing';

it.each([
  ['on the spot', 4, [0, 4, 4]],
  ['still perfect', 4.1, [0, 4, 4.1]],
  ['nearly', 4.11001, [0, 3, 4.11001]],
  ['good', 3.75, [0, 3, 3.75]],
  ['fair', 4.4, [0, 2, 4.4]],
  ['on the near edge', 3, [0, 1, 3]],
  ['on the far edge', 5, [0, 1, 5]],
  ['too short', 2.9, [-1, 0, 2.4]],
  ['far too short', 0.5, [-1, 0, 0.1]],
  ['too long', 5.5, [1, 0, 2.5]],
])('a plank that ends %s', (_, length, [result, multiplier, safeLength]) => {
  expect(judgeLanding(length, 4, 1)).toEqual({ result, multiplier, safeLength });
});

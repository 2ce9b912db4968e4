import { expect, it } from 'vitest';
import { GameUtils } from './GameUtils';
import { MathUtils } from './MathUtils';

const { Array: lists, LargeNum, Math: numbers, Object: records, String: texts, Time: times } = GameUtils;

it.each([
  ['Abcdefghijkl', 'Abcdefghij...'],
  ['Abcdefghij', 'Abcdefghij'],
  ['一二三四五六', '一二三四五...'],
])('cuts %s to %s', (name, short) => {
  expect(texts.cutName(name)).toBe(short);
});

it('writes numbers and times', () => {
  expect([1234, 12345, 1234567].map((one) => texts.numInsertComma(one))).toEqual([
    '1234',
    '12,345',
    '1,234,567',
  ]);
  expect([times.timeToStamp(125), times.timeToStamp(125, false), times.timeToStamp(3725, false)]).toEqual([
    '00:02:05',
    '02:05',
    '01:02:05',
  ]);
  expect(times.timeToStampDay(90_061)).toBe('1天 1:1:1');
});

it('fills in a text only when there are enough values', () => {
  expect(texts.sprintf('%s and %s', 'a')).toBe('');
  expect(texts.sprintf('%s and %s', 'a', '%s')).toBe('a and %s');
});

it('adds numbers of any size', () => {
  expect(new LargeNum([5, 12, 3]).format_string()).toBe('3 012 005');
  const sum = new LargeNum([999]);
  sum.large_add(new LargeNum([1]));
  expect(sum.format_string()).toBe('1 000');
  expect(new LargeNum([1500]).value_set).toEqual([500, 1]);
});

it('draws the same for the same seed, and each number once', () => {
  expect([numbers.seedRandom(10, 1), numbers.seedRandom(100, 12345)]).toEqual([3, 42]);
  expect(MathUtils.getRandNumForRange(3, 7, 5).sort()).toEqual([3, 4, 5, 6, 7]);
  const { x, y } = numbers.randomCircle(10);
  expect(Math.hypot(x, y)).toBeCloseTo(10);
});

it('copies records whole, and drops equal items', () => {
  const record = { day: new Date(5), list: [{ a: 1 }] };
  const copy = records.cloneDeep(record);
  expect(copy).toEqual(record);
  expect(copy.list[0]).not.toBe(record.list[0]);
  expect(() => records.cloneDeep(Object.create(null))).toThrow('Unable to copy obj!');
  const list: unknown[] = [1, '1', 2, 1];
  lists.unique(list);
  expect(list).toEqual([1, 2]);
});

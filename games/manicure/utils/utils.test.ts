import { afterEach, expect, it, vi } from 'vitest';
import { GameUtils } from './GameUtils';
import { MathUtils } from './MathUtils';

const { Array: lists, LargeNum, Math: numbers, Object: records, String: texts, Time: times } = GameUtils;

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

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

const NOON = new Date(2026, 4, 7, 12).getTime();
const HOUR = 3_600_000;

it.each<[() => unknown, unknown]>([
  [() => [5, -1, 2].map((value) => MathUtils.Clamp(value, 0, 3)), [3, 0, 2]],
  [() => [MathUtils.randomInt(0, 10), MathUtils.randRange(2, 6), MathUtils.randRangeInt(1, 4)], [8, 5, 4]],
  [() => [MathUtils.randRangeArray(['a', 'b']), MathUtils.randRangeArray([])], ['b', null]],
  [() => numbers.randomBetween(10), -5],
  [
    () => [numbers.sin(30), numbers.cos(60), numbers.tan(45)].map((one) => one.toFixed(3)),
    ['0.500', '0.500', '1.000'],
  ],
  [() => [numbers.angle({ x: 1, y: 1 }, { x: 1, y: 5 }), numbers.angle2Radian(180)], [90, Math.PI]],
  [() => [numbers.rnd(1), times.rnd(1), times.seedRandom(10, 1)], [58_598 / 233_280, 58_598 / 233_280, 3]],
  [
    () => [texts.dropRepeat('banana'), texts.str2Code('ab'), texts.trim(' a\r\nb ')],
    ['ban', 'a=97\nb=98\n', 'ab'],
  ],
  [
    () => [texts.isNotBlank(' '), texts.isNotEmpty(' '), texts.isEmpty(0), texts.nullToStr(null)],
    [false, true, true, ''],
  ],
  [() => [texts.equals('1', 1), texts.equalsIgnoreCase('Nail', 'nAIL')], [true, true]],
  [
    () => [texts.startWith('nail', 'n.'), texts.startWith('nail', 'a'), texts.endWith('nail', 'il')],
    [true, false, true],
  ],
  [() => [12.1, 11.9, -13].map((hours) => times.dayDiff(NOON, NOON + hours * HOUR)), [1, 0, -1]],
  [() => [23, 25, -1].map((hours) => times.timeDayDiff(NOON, NOON + hours * HOUR)), [0, 1, undefined]],
  [() => [times.intervalNowTime(new Date(NOON - 5000)), times.surplusTime(NOON - 5000, 60)], [5, 55]],
])('example %#, at noon, with 0.75 as the random number', (example, result) => {
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  vi.setSystemTime(NOON);
  expect(example(), String(example)).toEqual(result);
});

it('stops timeouts and intervals all at once', () => {
  vi.useFakeTimers();
  const { Schedule: schedule } = GameUtils;
  const calls: string[] = [];
  for (const ms of [50, 500]) schedule.once(() => calls.push(`once ${ms}`), ms);
  schedule.interval(() => calls.push('again'), 100);
  vi.advanceTimersByTime(250);
  schedule.stopAllOnce();
  schedule.stopAllInterval();
  vi.advanceTimersByTime(1000);
  expect(calls).toEqual(['once 50', 'again', 'again']);
});

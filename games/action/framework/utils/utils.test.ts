// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Node3, Vector3 } from '#engine';
import { MathEx } from './MathEx';
import { Utils } from './Utils';
import { Vector3Ex } from './Vector3Ex';
import { ZNObjPool } from './ZNObjPool';
import { ZNUtils } from './ZNUtils';

const v = (x: number, y: number, z: number): Vector3 => new Vector3(x, y, z);

// Only values above 1000 are divided, so 1000 keeps its digits and 999,999 stops at 999.999,
// rounded to "1000.0K". Six divisions bring 1.5e18 to 1.5 with the first two-letter unit. Negative
// amounts are not shortened.
it.each([
  [999.5, '1000'],
  [1000, '1000'],
  [1001, '1.0K'],
  [1250, '1.3K'],
  [999_999, '1000.0K'],
  [123_456_789, '123.5M'],
  [1.5e18, '1.5aa'],
  [-5000, '-5000'],
  [Number.POSITIVE_INFINITY, '0'],
])('writes %d coins as %s', (coins, text) => expect(ZNUtils.GetCoinStr(coins)).toBe(text));

// A day is split off only above 86,400 seconds, so exactly one day still reads as 24 hours. Whole
// days end in a fixed "00:00" with the narrow colon, while the other times use the wide separator.
it.each([
  [0, '00:00'],
  [59, '00：59'],
  [3600, '01：00：00'],
  [86_400, '24：00：00'],
  [86_401, '1天00：01'],
  [172_800, '2天00:00'],
  [31_536_001, '大于一年'],
])('writes %d seconds as %s', (seconds, text) => expect(ZNUtils.makeTimeLeftString(seconds)).toBe(text));

it('turns the shorter way and stops at the target', () => {
  expect(MathEx.MoveTowardsAngle(350, 10, 5)).toBe(355);
  // The way is -20, less than the step of 30, so it ends exactly on 350 and not on -10 or -20.
  expect(MathEx.MoveTowardsAngle(10, 350, 30)).toBe(350);
  // A half turn could go either way; the positive one is expected.
  expect(MathEx.DeltaAngle(0, -180)).toBe(180);
  expect(Utils.updateRotation(v(1, 0, 0))).toBe(90);
  // First minus second is 340, which the shorter way makes -20.
  expect(Utils.getIncludeAngle(170, -170)).toBe(-20);
  expect([90, 3, -90].map((angle) => Utils.updateRotationByAngle(angle, 0, 5))).toEqual([5, 3, -5]);
});

it('gives no direction between equal points', () => {
  expect(Utils.direOneDisV3(v(1, 2, 3), v(1, 2, 3)).toArray()).toEqual([0, 0, 0]);
  expect(Vector3Ex.v3toOne(v(0, 0, 0)).toArray()).toEqual([0, 0, 0]);
});

it('follows a target smoothly and never passes it', () => {
  // The same vector goes into each call, so the speed reached in one step carries over to the
  // next. Sixty steps make one second, five times the smoothing time of 0.2.
  const speed = v(0, 0, 0);
  let place = v(0, 0, 0);
  const way: number[] = [];
  for (let i = 0; i < 60; i++) {
    place = Vector3Ex.SmoothDamp(place, v(10, 0, 0), speed, 0.2, 100, 1 / 60);
    way.push(place.x);
  }
  // Equal to its sorted copy means that no step went backwards.
  expect(way).toEqual([...way].sort((a, b) => a - b));
  expect(way.at(-1)).toBeCloseTo(10, 1);
  expect(Math.max(...way)).toBeLessThanOrEqual(10);
});

it('draws by weight, and the last one where nothing weighs', () => {
  // Weights 1, 0, 1 add up to 2. 0.49 gives 0.98, within the first weight; 0.51 gives 1.02, past
  // 'a' and the weightless 'b', so 'c'.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.49).mockReturnValueOnce(0.51).mockReturnValueOnce(0.3);
  const draw = (...weights: number[]) => MathEx.RandomFromWithWeight(['a', 'b', 'c'], weights);
  expect([draw(1, 0, 1), draw(1, 0, 1), draw(0, 0, 0)]).toEqual(['a', 'c', 'c']);
});

it('keeps fifty spares of a kind and hands out the latest', () => {
  const pool = ZNObjPool.instance;
  pool.InitObjPool('bullet', new Node3('sample'));
  const spares = Array.from({ length: 51 }, () => new Node3());
  // Index 50 is the 51st spare, the first to be refused. The latest one kept is therefore
  // `spares[49]`.
  expect(spares.map((one) => pool.ReturnObj('bullet', one)).indexOf(false)).toBe(50);
  expect(pool.GetObj('bullet')).toBe(spares[49]);
  pool.clear();
  expect(spares[0].destroyed).toBe(true);
  expect(pool.GetObj('bullet')).toBeNull();
});

it('moves a node to another parent without moving it in the world', () => {
  const [old, next] = [new Node3(), new Node3()];
  next.position.set(10, 0, 0);
  const child = old.add(new Node3());
  // Its world x is 1, and the new parent stands at 10, so its local x must become -9.
  child.position.set(1, 2, 3);
  Utils.SwitchParent(child, next);
  expect(child.position.toArray()).toEqual([-9, 2, 3]);
});

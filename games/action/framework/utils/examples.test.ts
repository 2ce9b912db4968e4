// @vitest-environment happy-dom
import { Bone, BoxGeometry, Skeleton, SkinnedMesh } from 'three';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Camera, Node, Node3, Primitive, stage, ticker, Vector3, World } from '#engine';
import { ArrayEx } from './ArrayEx';
import { Awaiters } from './Awaiters';
import { CameraEx } from './CameraEx';
import { ConsoleConst, ConsoleEx } from './ConsoleEx';
import { MathEx } from './MathEx';
import { randomRangeInt } from './randomRangeInt';
import { Singleton } from './Singleton';
import { StringEx } from './StringEx';
import { Utils } from './Utils';
import { Vector3Ex } from './Vector3Ex';
import { ZNDictionary } from './ZNDictionary';
import { ZNUtils } from './ZNUtils';

const v = (x = 0, y = 0, z = 0): Vector3 => new Vector3(x, y, z);
/**
 * Shared by many examples, so a function that changed one of its arguments would spoil the
 * examples after it. Examples of functions that do change a vector make a fresh one.
 */
const [X, Y, Z] = [v(1), v(0, 1), v(0, 0, 1)];
/**
 * The corners go around in order, as IsPointInMatrix needs. For the point (2, 0, 1) on the edge,
 * the products of opposite sides are 4 and 0, which counts as inside; for (3, 0, 1) the second is
 * -2 × 6 = -12, so it is outside.
 */
const SQUARE = [v(0, 0, 0), v(2, 0, 0), v(2, 0, 2), v(0, 0, 2)] as const;

/** Vectors as lists, and numbers with three decimals. */
function plain(value: unknown): unknown {
  // Adding 0 turns -0 into 0: -0.0001 is rounded to -0, which toEqual tells apart from 0.
  if (typeof value === 'number') return Number(value.toFixed(3)) + 0;
  // Vectors can be walked through like lists, so both end as plain lists, at any depth. Texts
  // aren't objects and stay whole.
  const isList = typeof value === 'object' && value !== null && Symbol.iterator in value;
  return isList ? [...(value as Iterable<unknown>)].map(plain) : value;
}

/** Returns the result of a change, and what was changed. */
const after = <T>(value: T, change: (value: T) => unknown): unknown[] => [change(value), value];

/** A root at (10, 0, 0), turned by 90 degrees. It has a "door" two steps down its first branch, and one as its second child. */
function house(): Node3 {
  const root = new Node3('house');
  root.position.x = 10;
  // This turn takes +z to +x. One step along the house's own z therefore ends at (11, 0, 0), and
  // that place seen from the house is (0, 0, 1).
  root.euler.y = 90;
  // add returns the new child, so this door hangs under the wall. The name of a found door's
  // parent shows which of the two a search reached: findChild gives the one right below the root,
  // GetChildNode the deeper one.
  root.add(new Node3('wall')).add(new Node3('door'));
  root.add(new Node3('door'));
  return root;
}

// Fixed chance and a fixed clock make the results repeatable. With 0.5, a range from 2 to 5 gives
// its middle, 3.5.
beforeEach(() => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // Months count from 0, so 4 is May. Only the date is replaced: setTimeout goes on working, and
  // the waits at the end of these tests depend on it.
  vi.setSystemTime(new Date(2024, 4, 7, 1));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

// Each example is a function, so it runs after beforeEach has fixed the date and the random
// number; plain values would be worked out while the table is built. Some results that surprise: a
// turn with type 0 and speed 1 goes a tenth of the way, 90 giving 9, but 10 is within 18 / 1 and
// is done at once. AngleLerp from 350 to 10 takes the short way of 20, and half of it ends at 360,
// which isn't wrapped to 0.
test.each<[() => unknown, unknown]>([
  // Texts and days
  [() => [1500, 2500].map(ZNUtils.GetCoinStr1), ['2K', '3K']],
  [
    () => [100, 3600, 86_400, 86_401].map((time) => ZNUtils.makeTimeLeftString(time, '：', true)),
    ['01：40', '1时', '24时', '1天'],
  ],
  [() => [86_399_999, 86_400_000].map(ZNUtils.GetCurrentDayCount), [0, 1]],
  [() => [0, 1].map((type) => Utils.TimeToString(3_723_000, type)), ['01:02:03', '01小时02分钟03秒']],
  [() => [Utils.TimeToString(90_000_000), Utils.formatNumber(123)], ['01:00:00', '123']],
  [() => [Utils.GetDate(), Utils.CurrentTime - Utils.TodayMS], ['2024年5月7日', 3_600_000]],
  [() => StringEx.SplitToIntArray('1,x,3.7,12abc,0x10,1e3, -4,', ','), [1, 0, 3, 12, 16, 1, -4, 0]],
  [() => StringEx.IntArrToStr([1, 2.5, 7.4, -2.5, -0.2]), '1,3,7,-3,-0'],
  [() => ['', null, ' '].map(StringEx.IsNullOrEmpty), [true, true, false]],
  [() => ConsoleEx.packError('a', undefined, 3), ['%c 错误: a,,3 ', ConsoleConst.errorStyle]],
  // Lists
  [() => after([1, 2, 2], (list) => ArrayEx.Replace(list, 2, 5)), [true, [1, 5, 2]]],
  [() => after([1, 2, 1], (list) => ArrayEx.Remove(list, 1)), [true, [2, 1]]],
  [() => after([1, 2], (list) => ArrayEx.RemoveAt(list, 2)), [false, [1, 2]]],
  [() => after([1, 2, 1], (list) => ZNUtils.splitNode(list, 1)), [undefined, [2, 1]]],
  [() => [ArrayEx.Contains([1], 1), ArrayEx.Contains([1], 2), ArrayEx.Copy([1, 2])], [true, false, [1, 2]]],
  // Chance
  [
    () => [MathEx.Random(2, 5), MathEx.RandomInt(1, 3), randomRangeInt(3, 3), randomRangeInt(0, 5)],
    [3.5, 2, 3, 2],
  ],
  [() => [50, 50.01].map(MathEx.RandomRatio), [false, true]],
  [() => [MathEx.RandomFromArrayExcept([1, 2, 3], 2), MathEx.RandomFromWithWeight([], [1])], [3, null]],
  [() => MathEx.RandomArrayFromArray([1, 2, 3, 4], 3), [3, 2, 4]],
  [() => [Utils.Shuffle([1, 2, 3, 4]), Utils.rand([1, 2, 3]), Utils.rand([])], [[1, 4, 2, 3], 2, undefined]],
  [() => [Utils.randByWeight(0, 5), Utils.randByWeight(0, 0), Utils.randByWeight('1', 1)], [1, 0, 0]],
  // Numbers and angles
  [
    () => [MathEx.Sign(0), MathEx.Lerp(0, 10, 1.5), MathEx.Lerp(0, 10, -1), MathEx.Repeat(-90, 360)],
    [1, 10, 0, 270],
  ],
  [() => [[0, 9, 100].map(MathEx.GetNumCount), MathEx.ToHex(255)], [[0, 1, 3], 'ff']],
  [() => [Z, v(-1), v(0, 0, -1), v(1, 0, 1)].map(Utils.updateRotation), [0, -90, -180, 45]],
  [() => [Utils.getIncludeAngle(-180, 0), Utils.getIncludeAngle(10, 730)], [180, 0]],
  [() => [90, -90, 10].map((angle) => Utils.updateRotationByAngle(angle, 0, 1, 0)), [9, -9, 10]],
  [
    () => [
      Utils.updateRotationDelayX(Z, 0, 5),
      Utils.updateRotationDelayY(X, 0, 5),
      Utils.updateRotationDelayZ(Y, 0, 5),
    ],
    [5, 5, 5],
  ],
  [
    () => [
      Utils.AngleLerp(350, 10, 0.5),
      Utils.AngleLerp(10, 350, 0.5),
      Utils.AngleLerpWithSpeed(0, 0, 5, 1),
    ],
    [360, 0, 5],
  ],
  [() => [Utils.Angle2(X, v(2, 2)), Utils.deg2rad(180) / Math.PI], [45, 1]],
  // Vectors
  [() => [Vector3Ex.temp.setX(5) === Vector3Ex.temp, Vector3Ex.temp], [true, [0, 0, 0]]],
  [() => Vector3Ex.Add(Vector3Ex.left, Vector3Ex.up, Vector3Ex.back, Vector3Ex.s_up), [-1, 2, -1]],
  [
    () => [Vector3Ex.Subtract(X, Y), Vector3Ex.Cross(X, Y), Vector3Ex.ScaleV3(v(1, 2, 3), v(2, 3, 4))],
    [
      [1, -1, 0],
      [0, 0, 1],
      [2, 6, 12],
    ],
  ],
  [
    () => [
      Vector3Ex.Lerp(X, Y, 2),
      Vector3Ex.CalcPosWithASpeed(2, X, Y, Z),
      Vector3Ex.WrapFromLeftHanded(1, 2, 3),
    ],
    [
      [-1, 2, 0],
      [2, 2, 1],
      [-1, 2, 3],
    ],
  ],
  [
    () => [10, 2.5].map((length) => Vector3Ex.ClampMagnitude(v(3, 4), length)),
    [
      [3, 4, 0],
      [1.5, 2, 0],
    ],
  ],
  [
    () => [Vector3Ex.MagnitudeSqrt, Vector3Ex.Magnitude, Vector3Ex.Magnitude2D].map((of) => of(v(3, 12, 4))),
    [169, 13, 5],
  ],
  [
    () =>
      [Vector3Ex.Distance, Vector3Ex.Distance2D, Vector3Ex.DistanceSqrt, Vector3Ex.DistanceSqrt2D].map((of) =>
        of(v(0, 12), v(3, 0, 4)),
      ),
    [13, 5, 169, 25],
  ],
  [() => [v(0, 0, -1), Z, X].map((to) => Vector3Ex.SignedAngle(X, to, Y)), [90, -90, 0]],
  [() => Vector3Ex.SignAngleAsix(v(1, 5, 0), v(1, -3, 1), v(0, 2)), -45],
  [
    () => [v(0, 9, 5), v(0, 0, 5.1), X].map((target) => Vector3Ex.InSector(v(), target, 5, 90, Z, Y)),
    [true, false, false],
  ],
  [() => after(v(0.001, -2, 0.01), (vector) => Vector3Ex.Fix(vector, 0.01)), [undefined, [0, -2, 0.01]]],
  [
    () => after(v(100), (speed) => Vector3Ex.SmoothDamp(v(), X, speed, 1, 10, 0.1)),
    [
      [1, 0, 0],
      [0, 0, 0],
    ],
  ],
  // Geometry
  [
    () => [Utils.ParseVector3('1,2.5,-3'), Utils.direOneDis(v(3, 4), v())],
    [
      [1, 2.5, -3],
      [0.6, 0.8],
    ],
  ],
  [() => [Utils.PointToSegmentDist(Y, v(-1), X), Utils.PointToSegmentDist2(3, 0, -1, 0, 1, 0)], [1, 2]],
  [() => [Y, v(0, -1)].map((point) => Utils.SignDistancePointWithLine(point, v(), X)), [1, -1]],
  [
    () => [v(0, -1), v(), v(0, 2)].map((end) => Utils.CheckSegmentLineIntersect(Y, end, v(), X)),
    [true, true, false],
  ],
  [() => Utils.SegmentLineIntersectPos(v(0, -1), v(0, 4), v(-5), X), [0, 0, 0]],
  [
    () => after(v(2), (way) => Utils.LineIntersectPos(v(), way, v(1, -1), Y)),
    [
      [1, 0, 0],
      [1, 0, 0],
    ],
  ],
  [
    () => [v(1, 0, 1), v(2, 0, 1), v(3, 0, 1)].map((point) => ZNUtils.IsPointInMatrix(...SQUARE, point)),
    [true, true, false],
  ],
  [() => ZNUtils.PosToPosRoate(v(2, 7, 0), X, Math.PI / 2), [1, 7, 1]],
  // Colours
  [() => Utils.hexToRgba01('#00BFFF'), [0, 0.749, 1, 1]],
  [
    () => [Utils.rgb01ToHex(0, 0.5, 2), Utils.rgb255ToHex(0, 100, 0), Utils.rgb255Torgb01(v(255, 51))],
    ['#0080ff', '#006400', [1, 0.2, 0]],
  ],
  // Nodes
  [
    () => [ZNUtils.findChild, Utils.GetChildNode].map((find) => find(house(), 'door')?.parent?.name),
    ['house', 'wall'],
  ],
  [
    () => [true, false].map((itself) => ZNUtils.findChild(house(), 'house', itself)?.name),
    ['house', undefined],
  ],
  [
    () => [ZNUtils.translate(house(), Z), ZNUtils.InverseTransformPoint(house(), v(11))],
    [
      [11, 0, 0],
      [0, 0, 1],
    ],
  ],
])('example %#, with 0.5 as the random number, on 7 May 2024 at 1:00', (example, result) => {
  // The source text of the example is the message on failure, since the title has only its number.
  expect(plain(example()), String(example)).toEqual(result);
});

test('a dictionary lists whole numbers first, and knows only what was set', () => {
  const map = new ZNDictionary<number>();
  // Five calls, but 10 and "10" are one key, so four remain. A plain object lists whole numbers by
  // size, hence 2 before 10, and "b" last though it came third.
  for (const key of [10, '2', 'b', 1, '10']) map.set(key, 0);
  expect(map.keys()).toEqual(['1', '2', '10', 'b']);
  // The list is worked out from left to right: the first remove takes the 2 that was set as a
  // text, the second finds nothing, and three keys are left. toString would be found if the items
  // inherited from Object.
  expect([map.remove(2), map.remove(2), map.has('toString'), map.length]).toEqual([true, false, false, 3]);
});

test('each singleton class has its own instance', () => {
  class One extends Singleton {}
  class Two extends Singleton {}
  expect(One.getInst()).toBe(One.getInst());
  // Asked for after One has been made: an instance kept in one place for all subclasses would be a
  // One here.
  expect(Two.getInst()).toBeInstanceOf(Two);
});

test('meshes with and without bones are told apart', () => {
  const root = new Node3();
  // The box hangs two steps down, so a search among the root's direct children alone would miss
  // it.
  const box = root.add(new Node3()).add(Primitive.box([1, 1, 1]));
  const skin = new SkinnedMesh(new BoxGeometry());
  // The mesh gets a skeleton with a single bone, enough to make it a skinned one.
  skin.bind(new Skeleton([new Bone()]));
  const figure = root.add(new Node3('figure', skin));
  const [plainOnes, skinned]: [Node3[], Node3[]] = [[], []];
  Utils.GetAllMeshRenderer(root, plainOnes);
  Utils.GetAllSKinMeshRender(root, skinned);
  // Comparing by identity first leaves short lists of booleans, where toEqual on nodes would walk
  // through whole trees. A single true also proves that nothing else was found.
  expect([plainOnes.map((node) => node === box), skinned.map((node) => node === figure)]).toEqual([
    [true],
    [true],
  ]);
});

test('a camera that looks straight down sees the ground below it in the middle of the screen', () => {
  // The middle of the screen is (400, 300); the numbers below are counted from there.
  Object.assign(stage, { width: 800, height: 600 });
  const node = stage.add(new World()).root.add(new Node3());
  node.position.set(3, 10, 0);
  node.euler.x = -90;
  node.addComponent({ type: 'camera', fov: 90 });
  const camera = node.get(Camera)!;
  // At height 10 with a field of view of 90, half the screen's height, 300 pixels, covers 10 on
  // the ground. 700 is 300 to the right of the middle, so the place is 3 + 10 = 13.
  expect(plain(CameraEx.ScreenPosToWorldPos(camera, { x: 700, y: 300 }))).toEqual([13, 0, 0]);
  expect(plain(CameraEx.ScreenPosToRay(camera, { x: 400, y: 300 }).direction)).toEqual([0, -1, 0]);
  // The panel starts at x = 100, so the middle of the screen, 400, is 300 within it.
  const [out, panel] = [{ x: 0, y: 0 }, stage.add(Object.assign(new Node(), { x: 100 }))];
  const inPanel = [
    CameraEx.GetPointFrom3DWorld(camera, v(3), out, panel),
    ZNUtils.GetPointFrom3DWorld(camera, v(3), panel),
  ];
  expect(plain([out, ...inPanel].map(({ x }) => x))).toEqual([400, 300, 300]);
});

/** Returns a function that gives `answer` at its nth call, and the opposite before. */
function atCall(n: number, answer: boolean): () => boolean {
  let calls = 0;
  // The comparison with n comes first, then its result is compared with the answer: atCall(3,
  // false) gives true, true, false, and stays false from then on.
  return () => ++calls >= n === answer;
}

// The numbers fit 60 ticks a second, rounded up: 0.51 seconds are 30.6 ticks, so 31, and 260 ms
// are 15.6, so 16. In the queue the first step waits 2 frames and passes on 3, which the second
// waits for: 5 in all.
test.each<[() => Promise<unknown>, number]>([
  [() => Awaiters.Frames(3), 3],
  [() => Awaiters.Seconds(0.51), 31],
  [() => Utils.WaitTime(0), 0],
  [() => Utils.WaitAnimation(null), 0],
  [() => Utils.WaitWithBlock(atCall(4, true)), 4],
  [() => Utils.WaitTimeWithBlock(260, () => false), 16],
  [() => Utils.WaitTimeWithBlock(260, atCall(2, true)), 2],
  [() => Utils.WaitTimeWithDuartionCall(260, 105, () => {}), 16],
  [() => Utils.WaitTimeWithDuartionCall(0, 105, atCall(3, false)), 13],
  [() => Utils.PromiseQueue(2, (n: number) => Awaiters.Frames(n).then(() => n + 1), Awaiters.Frames), 5],
])('wait %# ends after its number of ticks', async (wait, expected) => {
  let isOver = false;
  // Not awaited, since the wait can only end through the ticks made below.
  void wait().then(() => {
    isOver = true;
  });
  let ticks = 0;
  // The limit makes a wait that never ends fail with 100 instead of hanging.
  for (; ticks < 100; ticks++) {
    // A timer runs only after the pending promise callbacks, so even a long chain of them has
    // settled before the look at isOver. Looking before the step lets a wait that ends at once
    // count 0 ticks.
    await new Promise((done) => setTimeout(done));
    if (isOver) break;
    ticker.step();
  }
  expect(ticks, String(wait)).toBe(expected);
});

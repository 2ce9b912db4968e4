// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { Lines, Node3, Primitive, Quaternion, Ray, ticker, trianglesOf, Vector3, World } from '#engine';
import { Tool } from './Tool';
import { ZNDebug } from './ZNDebug';

const v = (x: number, y: number, z: number): Vector3 => new Vector3(x, y, z);
/**
 * Width, height and depth in the world: each corner is taken out of the node's own frame, then the
 * largest minus the smallest is taken along each axis.
 */
const sizeOf = (node: Node3): number[] => {
  const corners = trianglesOf(node)
    .flat()
    .map((corner) => node.toWorld(corner));
  return (['x', 'y', 'z'] as const).map((axis) => {
    const all = corners.map((corner) => corner[axis]);
    return Number((Math.max(...all) - Math.min(...all)).toFixed(2));
  });
};
afterEach(() => vi.unstubAllGlobals());

test('a wireframe has three lines a triangle of all that is below, where it stands in the world', () => {
  const root = new Node3();
  root.position.set(10, 0, 0);
  root.add(ZNDebug.CreateBox(v(0, 5, 0)));
  // Room for exactly one box: 6 sides of 2 triangles with 3 lines each make 36.
  const lines = new Lines(36);
  Tool.linearModel(root, lines, '#00ff00');
  expect(lines.count).toBe(36);
  expect(sizeOf(lines)).toEqual([0.5, 1, 1]);
  // The lines have no place or turn of their own, so their corners are world positions already.
  // The box stands at (10, 5, 0), with half sizes of 0.25 along x and 0.5 along y.
  const corners = trianglesOf(lines).flat();
  expect(corners.every(({ x, y }) => Math.abs(x - 10) <= 0.25 && Math.abs(y - 5) <= 0.5)).toBe(true);
  // The room is used up, so one more line must be refused with an error that names the limit.
  expect(() => lines.draw(v(0, 0, 0), v(1, 1, 1), '#ffffff')).toThrow('36');
});

test('the box around a thing is twelve rods, each along its edge', () => {
  const [thing, rods] = [Primitive.box([2, 3, 4]), new Node3()];
  thing.position.set(1, 0, 0);
  Tool.DrawBoundingBox(thing, rods);
  // Rounding takes away the thickness of a rod and leaves its length on one axis.
  const long = rods.children.map((rod) => sizeOf(rod).map(Math.round).join());
  expect(long.sort()).toEqual([
    ...Array(4).fill('0,0,4'),
    ...Array(4).fill('0,3,0'),
    ...Array(4).fill('2,0,0'),
  ]);
  // The box is 2 wide around x = 1, so the middle of a rod lies at most 1 away from there.
  expect(rods.children.every((rod) => Math.abs(rod.worldPosition.x - 1) <= 1)).toBe(true);
});

test('lines are shown for their time in the published world, and nowhere without one', async () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // Without a world it ends with no tick at all, though a second was asked for; otherwise this
  // await would hang.
  await ZNDebug.DrawLine(v(0, 0, 0), v(1, 0, 0), '#ff0000', 1);
  expect(complain).toHaveBeenCalledWith('无s3d对象,无法drawline');

  const s3d = new World();
  vi.stubGlobal('s3d', s3d);
  // Neither call is awaited: both add their lines before their first wait, so the next check can
  // count them at once.
  void ZNDebug.DrawRay(new Ray(v(0, 0, 0), v(0, 0, 1)), '#ff0000');
  void ZNDebug.DrawMesh(Primitive.ball(1), v(0, 2, 0), new Quaternion(), '#ff0000', 0.5);
  expect(s3d.root.children.map((lines) => sizeOf(lines)[2])).toEqual([100, 2]);
  // What waits for a tick goes on in promise callbacks; the two empty awaits let these run and
  // destroy the lines before the count.
  const left = async (ticks: number): Promise<number> => {
    ticker.step(ticks);
    await Promise.resolve();
    await Promise.resolve();
    return s3d.root.numChildren;
  };
  // The ray lasts one frame and is gone after the first tick. The ball's half second is still
  // running after 29 ticks in all, and over after 31.
  expect([await left(1), await left(28), await left(2)]).toEqual([1, 1, 0]);
});

test('a tree is written with a mark for each step down', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => undefined);
  const root = new Node3('town');
  root.add(new Node3('house')).add(new Node3('door'));
  // The expected marks rest on add returning the node it was given: the door hangs under the
  // house, two steps down.
  ZNDebug.PrintNodes(root);
  ZNDebug.PrintAvatarNodes(null);
  expect(log.mock.calls.flat()).toEqual(['town', '--|house', '--|--|door', 'null']);
});

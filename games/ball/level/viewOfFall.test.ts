// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Vector3, type World } from '#engine';
import { FALL_DISTANCE, viewOfFall } from './viewOfFall';

/** A road four metres wide runs along z at height 0. */
const castRayAll = (from: Vector3) =>
  from.y > 0 && Math.abs(from.x) < 2 ? [{ node: { name: 'Level' } }] : [];
const world = { physics: { castRayAll } } as unknown as World;

it.each([
  ['off the left edge', 3],
  ['off the right edge', -3],
  ['through a gap', 0],
])('a fall %s is watched from beside the road, looking along it', (_, x) => {
  const ball = new Vector3(x, -1, 0);
  const view = viewOfFall(ball, new Vector3(0, 0, 20), world);
  expect(Math.abs(x - view.x * FALL_DISTANCE)).toBeGreaterThan(3);
  expect(view.z).toBeGreaterThan(0.7);
});

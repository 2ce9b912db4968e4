// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Vector3, type World } from '#engine';
import { Lookout } from './Lookout';

/** A ferry four metres wide lies at height 0, its middle at `middle`. */
const sky = (middle: number) => {
  const castRayAll = (from: Vector3, to: Vector3) => {
    const across = from.clone().lerp(to, from.y / (from.y - to.y));
    const isHit = from.y * to.y < 0 && Math.abs(across.x - middle) < 2;
    return isHit ? [{ node: { name: 'Platform' } }] : [];
  };
  return { physics: { castRayAll } } as unknown as World;
};
const AHEAD = new Vector3(0, 0, 1);

it('watches a fall from above, until a ferry comes over the ball: then from beside it, to the end', () => {
  const lookout = new Lookout();
  const ball = new Vector3(0, -3, 0);
  expect(lookout.placeFor(ball, AHEAD, sky(-4)).x).toBeCloseTo(0);
  const beside = lookout.placeFor(ball, AHEAD, sky(1)).x;
  expect(Math.abs(beside)).toBeGreaterThan(2);
  expect(lookout.placeFor(ball, AHEAD, sky(-4)).x).toBe(beside);
  lookout.reset();
  expect(lookout.placeFor(ball, AHEAD, sky(-4)).x).toBeCloseTo(0);
});

// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { Vector3 } from '#engine';
import { getAllTime, getLinearVelocity } from './getLinearVelocity';

test('what is thrown rises to the highest point and comes down at its goal', () => {
  const [from, top, to] = [new Vector3(1, 2, 3), new Vector3(0, 6, 0), new Vector3(9, -1, 3)];
  const gravity = -20;
  const speed = getLinearVelocity(from, top, to, gravity);
  const seconds = getAllTime(from, top, to, gravity);
  const end = from.clone().addScaledVector(speed, seconds);
  end.y += (gravity * seconds ** 2) / 2;
  expect(from.y + speed.y ** 2 / (-2 * gravity)).toBeCloseTo(top.y);
  expect(end.distanceTo(to)).toBeCloseTo(0);
});

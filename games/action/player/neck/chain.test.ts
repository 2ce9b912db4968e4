// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { Vector3 } from '#engine';
import { FABRIK } from './FABRIK';
import { Physics } from './Physics';
import { PointMass } from './PointMass';
import { SimulateData } from './SimulateData';

const { pointMasses } = SimulateData;
afterEach(() => {
  pointMasses.length = 0;
  vi.restoreAllMocks();
});

/** Steps taken in ticks of these lengths (ms). */
function stepsIn(...ticks: number[]): number[] {
  let now = 5000;
  let steps = 0;
  vi.spyOn(SimulateData, 'currentTime', 'get').mockImplementation(() => now);
  const point = new PointMass(new Vector3());
  point.UpdatePhysics = () => void steps++;
  pointMasses.push(point);
  const physics = new Physics();
  physics.Update();
  return ticks.map((ms) => {
    now += ms;
    steps = 0;
    physics.Update();
    return steps;
  });
}

test.each([
  [
    [17, 17, 17, 17],
    [1, 1, 1, 1],
  ],
  [
    [16, 16, 16, 16],
    [1, 0, 1, 0],
  ],
  [[100], [4]],
  [
    [1000, 16, 16, 16],
    [5, 5, 0, 5],
  ],
])('chains take steps of one length: in ticks of %j ms there are %j', (ticks, steps) => {
  expect(stepsIn(...ticks)).toEqual(steps);
});

test('a chain hangs from where it is pinned, and never below the ground', () => {
  const chain = [9, 8, 7, 6].map((y) => new PointMass(new Vector3(0, y, 0)));
  for (const [i, point] of chain.entries()) if (i > 0) point.AttachTo(chain[i - 1]!, 1, 1);
  chain[0]!.pinned = true;
  chain[0]!.pinPos = new Vector3(3, 3, 0);
  pointMasses.push(...chain);
  let now = 0;
  vi.spyOn(SimulateData, 'currentTime', 'get').mockImplementation(() => now);
  const physics = new Physics();
  for (; now < 20_000; now += 33) physics.Update();
  const heights = chain.map(({ currentPos }) => currentPos.y);
  expect(chain[0]!.currentPos).toEqual(new Vector3(3, 3, 0));
  expect(heights[1]).toBeCloseTo(2, 0);
  expect(Math.min(...heights)).toBeGreaterThan(SimulateData.groundY - 0.1);
});

test('a neck reaches for its goal without growing', () => {
  const joints = [0, 1, 2, 3].map((y) => new Vector3(0, y, 0));
  const goal = new Vector3(1.5, 2, 0);
  for (let i = 0; i < 10; i++) new FABRIK(joints, [1, 1, 1]).solve(goal);
  expect(joints[0]).toEqual(new Vector3());
  expect(joints[3]!.distanceTo(goal)).toBeLessThan(0.05);
  for (const i of [1, 2, 3]) expect(joints[i]!.distanceTo(joints[i - 1]!)).toBeCloseTo(1, 5);
});

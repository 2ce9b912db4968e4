// @vitest-environment happy-dom
import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { Node3, stage, startPhysics, ticker, Vector3, World } from '#engine';
import { BaseSimulate } from './BaseSimulate';
import { DeerNeckIK } from './DeerNeckIK';
import { dogBossArmBone } from './dogBossArmBone';
import { FABRIK } from './FABRIK';
import { IKMath } from './IKMath';
import { NECK_BONES } from './neckBones';
import { Physics } from './Physics';
import { PointMass } from './PointMass';
import { SimulateData } from './SimulateData';

const { pointMasses } = SimulateData;
beforeAll(startPhysics);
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
  const rig = new BaseSimulate();
  const chain = [9, 8, 7, 6].map((y) => rig.CreatePointMass(new Vector3(0, y, 0), 1, `at ${y}`));
  for (const i of [1, 2, 9]) rig.Connect(i, i - 1, 1, 1); // there is no tenth point
  rig.ConnectByName('at 6', 'at 7', 1, 1);
  rig.SetPinByName('at 9', new Vector3(3, 3, 0));
  const locked = rig.CreatePointMass(new Vector3(0, 5, 0), 1, 'locked');
  rig.SetLockByName('locked');
  let now = 0;
  vi.spyOn(SimulateData, 'currentTime', 'get').mockImplementation(() => now);
  const physics = new Physics();
  for (; now < 20_000; now += 33) physics.Update();
  const heights = chain.map(({ currentPos }) => currentPos.y);
  expect(chain[0].currentPos).toEqual(new Vector3(3, 3, 0));
  expect(locked.currentPos.y).toBe(5);
  expect(heights[1]).toBeCloseTo(2, 0);
  expect(Math.min(...heights)).toBeGreaterThan(SimulateData.groundY - 0.1);
});

test('a neck reaches for its goal without growing', () => {
  const joints = [0, 1, 2, 3].map((y) => new Vector3(0, y, 0));
  const goal = new Vector3(1.5, 2, 0);
  const ik = new FABRIK(joints, [1, 1, 1]);
  for (let i = 0; i < 10; i++) ik.Target = goal;
  expect(joints[0]).toEqual(new Vector3());
  expect(ik.EndPos.distanceTo(goal)).toBeLessThan(0.05);
  for (const i of [1, 2, 3]) expect(joints[i].distanceTo(joints[i - 1])).toBeCloseTo(1, 5);
});

test('a joint that is folded too sharply is opened to the limit', () => {
  const joints = [new Vector3(), new Vector3(0, 1, 0), new Vector3(0.5, 0.2, 0)];
  new FABRIK(joints, [1, 1], 100).RootToEnd();
  const [back, ahead] = [0, 2].map((i) => joints[i].clone().sub(joints[1]));
  expect(IKMath.Angle2(back!, ahead!)).toBeCloseTo(100);
});

/** A figure at the origin of a new world, with a chain of bones that each lie at `step` from the one before. */
function figure(names: readonly string[], step: Vector3): Node3 {
  const world = stage.add(new World());
  onTestFinished(() => world.destroy());
  const model = world.root.add(new Node3('model'));
  let last = model;
  for (const name of names) {
    last = last.add(new Node3(name));
    last.position.copy(step);
  }
  return model;
}

test('the neck leans to its aim and the head looks there, wherever the deer has gone', () => {
  const model = figure(NECK_BONES, new Vector3(0, 0.1, 0.02));
  const [top, head] = NECK_BONES.slice(-2).map((name) => model.find(name)!);
  top!.add(new Node3('rootcenter'));
  top!.add(new Node3('endBone')).position.z = 1;
  head!.add(new Node3('headTarget')).position.z = 1;
  const neck = model.addScript(DeerNeckIK);
  model.position.set(30, 0, 30);
  neck.turnNeck(new Vector3(60, 0.6, 30));
  ticker.step(6);
  expect(head!.forward.x).toBeGreaterThan(0.99);
  expect(head!.worldPosition.x - 30).toBeGreaterThan(0.2);
  expect(head!.worldPosition.distanceTo(model.position)).toBeLessThan(0.75);
});

test('the hand of the boss flies to its target, and its points rest once it lets go', async () => {
  const model = figure(['Bip002 R Forearm', 'Bip002 R Hand'], new Vector3(0, 1, 0.5));
  const arm = new dogBossArmBone(model);
  const target = new Vector3(4, 2, 12);
  arm.Enable();
  const arrival = arm.Drag(target, 100, 12);
  ticker.step(20);
  await arrival;
  expect(model.find('Bip002 R Hand')!.worldPosition.distanceTo(target)).toBeLessThan(0.01);
  arm.Release();
  expect(pointMasses).toEqual([]);
});

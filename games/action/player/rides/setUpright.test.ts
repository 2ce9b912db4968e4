// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { Body, Node3, stage, startPhysics, type Triple, ticker, Vector3, World } from '#engine';
import { Chassis } from './Chassis';
import { setUpright } from './setUpright';

let world: World;
beforeAll(startPhysics);
beforeEach(() => {
  world = stage.add(new World());
  const ground = world.root.add(new Node3('ground'));
  ground.addComponent({
    type: 'collider',
    shapes: [{ kind: 'box', size: [40, 2, 40], center: [0, -1, 0] }],
  });
});
afterEach(() => world.destroy());

const SIZES = { motorbike: [0.9, 1.5, 2.4], bus: [2.4, 1.8, 6] } satisfies Record<string, Triple>;

it.each([
  ['motorbike', 90],
  ['motorbike', 180],
  ['bus', 90],
  ['bus', 180],
] as const)('a %s turned over by %i° is back on its wheels within two seconds', (kind, roll) => {
  const ride = new Node3(kind);
  const [wide, high, long] = SIZES[kind];
  ride.position.set(0, 2, 0);
  ride.euler.z = roll;
  ride.addComponent({
    type: 'collider',
    shapes: [{ kind: 'box', size: [wide, high, long], center: [0, high / 2, 0] }],
  });
  ride.addComponent({ type: 'body', mass: 60 * wide * long });
  new Chassis(ride).rolls = true;
  world.root.add(ride);
  for (let tick = 0; tick < 120; tick++) {
    setUpright(ride, ride.get(Body)!);
    ticker.step();
  }
  const up = new Vector3(0, 1, 0).applyQuaternion(ride.worldQuaternion);
  expect(up.y).toBeGreaterThan(0.97);
  expect(ride.worldPosition.y).toBeLessThan(0.3);
});

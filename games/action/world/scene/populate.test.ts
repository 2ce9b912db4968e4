// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Node3 } from '#engine';
import { checkPlacements } from './populate';

it('stops the load of a level that lacks a required placement, and names it', () => {
  const placed = ['deer', 'allCarRoad', 'monsterRoad', 'plane', 'yuncai', 'Building_57', 'Building_58'];
  const prefabs = Object.fromEntries(placed.map((name) => [name, [new Node3()]]));
  expect(() => checkPlacements({ prefabs })).not.toThrow();
  expect(() => checkPlacements({ prefabs: { ...prefabs, plane: [] } })).toThrow('places no "plane"');
});

// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Node3, Vector3 } from '#engine';
import { NodeName } from '../../world/data/NodeName';
import { Build } from './Build';

/** A long house: the ring around it has corners, and points along its fronts. */
const RING = [
  [0, 0],
  [10, 0],
  [20, 0],
  [30, 0],
  [30, 8],
  [20, 8],
  [10, 8],
  [0, 8],
] as const;

function house(): Build {
  const node = new Node3('Building_House');
  const bound = node.add(new Node3(NodeName.buildBound));
  for (const [x, z] of RING) bound.add(new Node3('')).position.set(x, 0, z);
  const build = new Build();
  build.displayObject = node;
  return build;
}

it.each([
  { deer: [20, 30], way: [0, 7, 6, 5] },
  { deer: [29, 12], way: [2, 3, 4] },
  { deer: [10, -5], way: [6, 7, 0, 1] },
])('leads around a house by the shorter way, and never back: $way', ({ deer: [x, z], way }) => {
  const build = house();
  const deer = new Vector3(x, 0, z);
  const [start] = way;
  let point = build.GetNearestWapPointFromBound(new Vector3(RING[start!]![0], 0, RING[start!]![1]), deer);
  const went = [point.index];
  while (went.length < way.length) {
    point = build.GetNextWayPointFromBound(point, deer);
    went.push(point.index);
  }
  expect(went).toEqual(way);
});

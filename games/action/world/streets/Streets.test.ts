// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Node3, Vector3 } from '#engine';
import { EPrefabName } from '../data/enums';
import { Game3d } from '../scene/Game3d';
import { Streets } from './Streets';

/** Two blocks beside each other; the trips round them meet in the middle. */
const TRIPS = {
  road_3: [
    [0, 0],
    [40, 0],
    [80, 0],
    [80, 40],
    [40, 40],
    [0, 40],
  ],
  road_4: [
    [80, 0],
    [160, 0],
    [160, 40],
    [80, 40],
  ],
};

it('knows the shorter way to wherever somebody wants to go', () => {
  const roads = new Node3(EPrefabName.allCarRoad);
  for (const [name, points] of Object.entries(TRIPS)) {
    const road = roads.add(new Node3(name));
    for (const [x, z] of points) road.add(new Node3('')).position.set(x!, 0, z!);
  }
  Game3d.instance.scene = { prefabs: { [EPrefabName.allCarRoad]: [roads] } } as never;
  const way = (to: Vector3): number[][] => {
    const went = [];
    let point = { position: new Vector3(0, 0, 0), index: 0 } as ReturnType<Streets['next']>;
    while (point) {
      went.push([point.position.x, point.position.z]);
      point = Streets.instance.next(point, to);
    }
    return went;
  };
  expect(way(new Vector3(-3, 0, 41)).join(' ')).toBe('0,0 0,40');
  expect(way(new Vector3(158, 0, 2)).join(' ')).toBe('0,0 40,0 80,0 80,0 160,0');
});

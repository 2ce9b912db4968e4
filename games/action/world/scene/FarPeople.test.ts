// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Vector3 } from '#engine';
import type { IPeople } from '../entity/roles';
import { FarPeople } from './FarPeople';
import type { Population } from './Population';

it('lets those rest who are far from the deer, and nobody else', () => {
  const deer = new Vector3();
  const somebody = (x: number, free = true) => {
    const node = { active: true };
    const one = {
      displayObject: node,
      pos: () => new Vector3(x, 0, 0),
      isDie: () => false,
      canRandomMove: () => free,
      setMotion: vi.fn(),
    };
    return { node, one: one as unknown as IPeople };
  };
  const [near, far, follower] = [somebody(40), somebody(200), somebody(200, false)];
  const level = {
    deer: { displayObject: { worldPosition: deer } },
    peoples: [near.one, far.one, follower.one],
  };
  const rest = Object.assign(new FarPeople(), { level: level as unknown as Population });
  const lookAgain = () => {
    for (let tick = 0; tick < 15; tick++) rest.onUpdate();
  };
  rest.onStart();
  lookAgain();
  expect([near, far, follower].map(({ node }) => node.active)).toEqual([true, false, true]);

  deer.x = 100;
  lookAgain();
  expect(far.node.active).toBe(true);
  expect(far.one.setMotion).toHaveBeenCalledWith('idle', true); // else it would glide as it did before
});

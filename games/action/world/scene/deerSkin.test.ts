// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { run, useBareLevel } from '../../enemies/bareLevel';
import { GameData } from '../data/GameData';
import { skinEffect } from './deerSkin';
import { Game3d } from './Game3d';

useBareLevel();

it('the gift lies on the ground, however high the deer flies when it comes', async () => {
  const game = Game3d.instance;
  const drop = vi.spyOn(game, 'randomDropWeapon').mockReturnValue();
  Object.assign(GameData.instance, { currentSkinId: 3, isActiveEffect: true });
  game.deer!.displayObject!.position.set(3, 40, 0);
  skinEffect(game);
  await run(60);
  expect(drop).toHaveBeenCalledOnce();
  const { x, y } = drop.mock.lastCall![0];
  expect([x, y]).toEqual([3, expect.closeTo(0)]);
});

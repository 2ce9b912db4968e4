// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Node3, Vector3 } from '#engine';
import { run, useBareLevel } from '../../enemies/bareLevel';
import { Game3d } from '../scene/Game3d';
import { GlobalUnit } from '../scene/GlobalUnit';
import { dropItemManager } from './dropItemManager';
import { ITEM_TYPE } from './ITEM_TYPE';

vi.mock('#engine', async (original) => ({
  ...(await original<typeof import('#engine')>()),
  loadModel: async () => ({ node: (name: string) => new Node3(name) }),
}));

useBareLevel();

it('a find that was taken comes back after five seconds, also when the deer was dead by then and is revived', async () => {
  const road = [0, 10, 20, 30].map((x) => new Vector3(x, 0, 50));
  vi.spyOn(Game3d.instance, 'getRoute').mockReturnValue(road);
  const finds = Game3d.instance.gameScript!.owner.addScript(dropItemManager);
  await run(0.1);
  const take = () => finds.removeItem(ITEM_TYPE.medkit, finds.find(ITEM_TYPE.medkit)!);
  take();
  await run(4.9);
  expect(finds.find(ITEM_TYPE.medkit)).toBeNull();
  await run(0.2);
  expect(finds.find(ITEM_TYPE.medkit)).not.toBeNull();

  take();
  GlobalUnit.gameOver = true;
  await run(8);
  expect(finds.find(ITEM_TYPE.medkit)).toBeNull();
  GlobalUnit.gameOver = false;
  await run(5);
  expect(finds.find(ITEM_TYPE.medkit)).not.toBeNull();
});

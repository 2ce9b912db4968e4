import { afterAll, beforeAll, it, vi } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { wins } from './wins';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open();
});
afterAll(() => lab.close());

/** Minutes of play, on a busy machine. */
vi.setConfig({ testTimeout: 200_000 });

it('level 8: through the town, and up the castle by the neck', () =>
  wins(lab, 8, async ({ player, world, nextCorner }) => {
    const task = world.scene!.prefabs.task![0];
    const basket = task.worldPosition;
    // From mark to mark, which leads over a bridge.
    for (let corner = nextCorner(player.place, task); corner; corner = nextCorner(player.place, task)) {
      await player.go(corner, 5, 600);
      if (player.place.y < -2) throw new Error(`In the river at ${player.place.toArray()}`);
    }
    await player.go(basket, 18);
    await player.climb(basket.clone().setY(basket.y + 2));
    await player.go(basket, 0.5, 600);
  }));

it('level 10: on the winged cow to where the mecha lands', () =>
  wins(lab, 10, async ({ player, world, run }) => {
    const cow = world.cars.find(({ carConfig }) => carConfig.carPrefabName === 'cattle')!;
    await player.go(cow.pos(), 6);
    await player.attack(cow, 5);
    await player.board(cow);
    while (world.deer!.isDriving) await run(60);
    await player.go(world.scene!.prefabs.Building_58![0].worldPosition, 0.5);
    for (let second = 0; second < 20 && player.plays; second++) await run(60);
  }));

import { afterAll, beforeAll, it, vi } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { wins } from './wins';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open();
});
afterAll(() => lab.close());

/** Minutes of play, on a busy machine. */
vi.setConfig({ testTimeout: 900_000 });

it('level 2: three parked cars', () => wins(lab, 2, ({ player, cars }) => player.rampage(cars)));

it('level 3: four friends', () => wins(lab, 3, ({ player }) => player.befriend()));

it('level 4: ten trees', () => wins(lab, 4, ({ player, trees }) => player.rampage(trees)));

it('level 6: five cars by the sword that lies at the start', () =>
  wins(lab, 6, async ({ player, cars, run, world }) => {
    if (world.deer!.deerForm === 0) await player.tap('bs');
    await run(90);
    await player.rampage(cars);
  }));

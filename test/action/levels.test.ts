import { afterAll, beforeAll, it, vi } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import type { Game } from './game';
import { wins as winsIn } from './wins';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open();
});
afterAll(() => lab.close());

/** Minutes of play, on a busy machine. */
vi.setConfig({ testTimeout: 900_000 });

const wins = (level: number, play: (game: Game) => Promise<void>) => winsIn(lab, level, play);

it('level 2: three parked cars', () => wins(2, ({ player, cars }) => player.rampage(cars)));

it('level 3: four friends', () => wins(3, ({ player }) => player.befriend()));

it('level 4: ten trees', () => wins(4, ({ player, trees }) => player.rampage(trees)));

it('level 5: trouble, and four sheep', () =>
  wins(5, ({ player, trouble }) => player.rampage(trouble, Number.POSITIVE_INFINITY)));

it('level 6: five cars by the sword that lies at the start', () =>
  wins(6, async ({ player, cars, run, world }) => {
    if (world.deer!.deerForm === 0) await player.tap('bs');
    await run(90);
    await player.rampage(cars);
  }));

it('level 7: more trouble, and three bears', () =>
  wins(7, ({ player, trouble }) => player.rampage(trouble, Number.POSITIVE_INFINITY)));

it('level 9: all the trouble there is, and three rabbits', () =>
  wins(9, ({ player, trouble }) => player.rampage(trouble, Number.POSITIVE_INFINITY)));

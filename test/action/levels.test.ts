import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { PhoneShop } from '../phone';
import type { Game } from './game';
import { ActionPhone, learned } from './openGame';

let shop: PhoneShop;
beforeAll(async () => {
  shop = await PhoneShop.open();
});
afterAll(() => shop.close());

/** Minutes of play, on a busy machine. */
vi.setConfig({ testTimeout: 400_000 });

/** A player who uses stick, view and buttons, and nothing else. */
async function wins(level: number, play: (game: Game) => Promise<void>): Promise<void> {
  const game = await ActionPhone.open(shop, learned);
  await game.until(({ screens }) => screens.includes('Main'), 60);
  await game.ask((g, lv) => g.play(lv), level);
  await game.run(30);
  await game.ask(play);
  await game.until(({ screens }) => screens.length > 1, 20);
  await game.look(`won-${level}`);
  expect(await game.ask(({ screens }) => screens)).toEqual(['GameUI', 'SettlementView']);
  expect(game.phone.troubles).toEqual([]);
  await game.phone.close();
}

it('level 2: three parked cars', () => wins(2, ({ player, cars }) => player.rampage(cars)));

it('level 3: four friends', () => wins(3, ({ player }) => player.befriend()));

it('level 4: ten trees', () => wins(4, ({ player, trees }) => player.rampage(trees)));

it('level 5: trouble, and four sheep', () =>
  wins(5, ({ player, cars, trees }) => player.rampage(() => [...cars(), ...trees()])));

it('level 6: five cars by the sword that lies at the start', () =>
  wins(6, async ({ player, cars, run }) => {
    await player.tap('bs');
    await run(90);
    await player.rampage(cars);
  }));

it('level 7: more trouble, and three bears', () =>
  wins(7, ({ player, cars, trees }) => player.rampage(() => [...cars(), ...trees()])));

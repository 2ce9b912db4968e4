import { afterAll, beforeAll, expect, it } from 'vitest';
import { PhoneShop } from '../phone';
import { ActionPhone, learned } from './openGame';
import { wins } from './wins';

let shop: PhoneShop;
beforeAll(async () => {
  shop = await PhoneShop.open();
});
afterAll(() => shop.close());

/** AK, machine gun, pistol and rifle. */
const GUNS = [3, 4, 6, 9];

it.each([
  { boss: 'Fly', from: [5, 10], away: 12 },
  { boss: 'dogBoss', from: [5, 10], away: 12 },
])('$boss can be beaten with guns from the town', { retry: 2 }, async ({ boss, from, away }) => {
  const game = await ActionPhone.open(shop, learned);
  await game.until(({ screens }) => screens.includes('Main'), 60);
  await game.ask((g) => g.play(1));
  await game.run(60);
  const end = await game.ask(
    async ({ world, gunner, run }, { boss, from, away, guns }) => {
      const prey = world.otherMonster.find(({ displayObject }) => displayObject!.name.includes(boss))!;
      const { x, y, z } = prey.pos();
      const ground = boss === 'Fly' ? 0.5 : y + 0.5;
      const deer = world.deer!.displayObject!;
      deer.worldPosition = deer.worldPosition.set(x + from[0]!, ground, z + from[1]!);
      await run(60);
      await gunner.arm(...guns);
      await gunner.duel(prey, away, 2400);
      return { fallen: prey.isDie(), left: prey.hp, deer: world.deer!.hp };
    },
    { boss, from, away, guns: GUNS },
  );
  expect(end.fallen).toBe(true);
  expect(game.phone.troubles).toEqual([]);
  await game.phone.close();
});

it('level 11: the mecha brings down eight of those who fly', { timeout: 400_000, retry: 2 }, () =>
  wins(shop, 11, ({ gunner, world }) =>
    gunner.raid(() =>
      world.otherMonster.filter(({ displayObject }) => /Fly|Elephant/.test(displayObject?.name ?? '')),
    ),
  ),
);

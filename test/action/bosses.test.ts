import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';
import { LIVES, revive, wins } from './wins';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open();
});
afterAll(() => lab.close());

/** AK, machine gun, pistol and rifle. */
const GUNS = [3, 4, 6, 9];

// The panda sits on the castle's terrace, the others fly, but all of them can be shot from the ground.
it.each([
  { boss: 'Fly', from: [5, 10], high: 0.5, away: 12 },
  { boss: 'dogBoss', from: [5, 10], high: 0.5, away: 12 },
  { boss: 'Panda', from: [-8, 8], high: 6, away: 12 },
  { boss: 'Elephant', from: [32, 20], high: 0.5, away: 16 },
  { boss: 'Whale', from: [-30, 10], high: 0.5, away: 14 },
])('$boss can be beaten with guns from the town', { timeout: 200_000 }, async (fight) => {
  const game = await ActionPhone.open(lab, learned);
  await game.until(({ screens }) => screens.includes('Main'), 60);
  await game.ask((g) => g.play(1));
  await game.run(60);
  await game.ask(
    async ({ world, gunner, run }, { boss, from, high, guns }) => {
      const { x, z } = world.otherMonster
        .find(({ displayObject }) => displayObject!.name.includes(boss))!
        .pos();
      const deer = world.deer!.displayObject!;
      deer.worldPosition = deer.worldPosition.set(x + from[0]!, high, z + from[1]!);
      await run(60);
      await gunner.arm(...guns);
    },
    { ...fight, guns: GUNS },
  );
  const duel = () =>
    game.ask(async ({ world, gunner }, { boss, away }) => {
      const prey = world.otherMonster.find(({ displayObject }) => displayObject?.name.includes(boss))!;
      await gunner.duel(prey, away, 3600);
      return { fallen: prey.isDie(), left: prey.hp, deer: world.deer!.hp };
    }, fight);
  let end = await duel();
  for (let life = 1; life < LIVES && end.deer === 0 && !end.fallen; life++) {
    await revive(game);
    end = await duel();
  }
  expect(end).toMatchObject({ fallen: true });
  expect(game.phone.troubles).toEqual([]);
  await game.phone.close();
});

it('level 11: the mecha brings down six of those who fly', { timeout: 400_000 }, () =>
  wins(lab, 11, ({ gunner, world }) =>
    gunner.raid(() =>
      world.otherMonster.filter(({ displayObject }) => /Fly|Elephant/.test(displayObject?.name ?? '')),
    ),
  ),
);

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
/** More than twice as long as the longest fight takes. */
const LONGEST = 10_000;
/** The elephants fly round this place. */
const UNDER_ELEPHANTS = [-124, 60];

// The panda sits on the castle's terrace, the others fly, but all of them can be shot from the ground.
it.each([
  { boss: 'Fly', from: [5, 10], high: 0.5, away: 12 },
  { boss: 'dogBoss', from: [5, 10], high: 0.5, away: 12 },
  { boss: 'Panda', from: [12, 12], high: 6, away: 17 },
  { boss: 'Elephant', at: UNDER_ELEPHANTS, high: 0.5, away: 30 },
  { boss: 'Whale', from: [-30, 10], high: 0.5, away: 14 },
])('$boss can be beaten with guns from the town', async (fight) => {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  await game.ask((g) => g.play(1));
  await game.run(60);
  const armed = await game.ask(
    async ({ world, gunner, run }, { boss, from = [0, 0], at, high, guns }) => {
      const { x, z } = world.otherMonster
        .find(({ displayObject }) => displayObject!.name.includes(boss))!
        .pos();
      const deer = world.deer!.displayObject!;
      const [toX, toZ] = at ?? [x + from[0], z + from[1]];
      deer.worldPosition = deer.worldPosition.set(toX, high, toZ);
      await run(60);
      await gunner.arm(...guns);
      return world.deerWeaponNum;
    },
    { ...fight, guns: GUNS },
  );
  expect(armed).toBe(GUNS.length);
  const duel = () =>
    game.ask(
      async ({ world, gunner }, { boss, away, longest }) => {
        const prey = world.otherMonster.find(({ displayObject }) => displayObject?.name.includes(boss))!;
        await gunner.duel(prey, away, longest);
        return { fallen: prey.isDie(), left: prey.hp, deer: world.deer!.hp };
      },
      { ...fight, longest: LONGEST },
    );
  let end = await duel();
  for (let life = 1; life < LIVES && end.deer === 0 && !end.fallen; life++) {
    await revive(game);
    end = await duel();
  }
  expect(end).toMatchObject({ fallen: true });
  expect(game.phone.troubles).toEqual([]);
  await game.phone.close();
});

it('the dog hurts the deer, shows its bar, gives up, and begins anew with its music', async () => {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  await game.ask((g) => g.play(1));
  const seen = await game.ask(async (g) => {
    const { world, run, until, audio, sound, EEventScene } = g;
    const dog = world.otherMonster.find(({ displayObject }) => displayObject!.name.includes('dogBoss'))!;
    const deer = world.deer!;
    const home = deer.pos();
    const standBefore = () => {
      deer.displayObject!.worldPosition = dog.pos().add({ x: 3, y: 0.5, z: 6 });
    };
    const music = () => ({ boss: audio.isLooping('bossBGM'), town: !sound.muteMusic });
    g.listen(EEventScene.bossStartAtt, EEventScene.bossEndAtt);
    standBefore();
    await run(70);
    dog.atted(103);
    const woken = { music: music(), bar: g.hud.m_bossBar.visible && g.hud.m_bossBar.m_now.value };
    const hurts = await until(() => deer.hp < deer.hpLimit, 20);

    // It gives up on a deer that has gone, and the 18 s of its last blow don't end its next fight.
    deer.displayObject!.worldPosition = home;
    await run(15 * 60);
    const gaveUp = { music: music(), events: [...g.heard] };
    deer.displayObject!.worldPosition = dog.pos().add({ x: 0, y: 0.5, z: 36 });
    dog.atted(10);
    await run(4 * 60);
    const fightsOn = g.heard.length === 3;

    audio.stopSound('bossBGM'); // as the deer's death does
    dog.atted(10);
    return { woken, hurts, gaveUp, fightsOn, musicAgain: music() };
  });
  expect(seen).toEqual({
    woken: { music: { boss: true, town: false }, bar: 1500 },
    hurts: true,
    gaveUp: { music: { boss: false, town: true }, events: ['bossStartAtt', 'bossEndAtt'] },
    fightsOn: true,
    musicAgain: { boss: true, town: false },
  });
  await game.phone.close();
});

it('level 11: the mecha brings down six of those who fly', { timeout: 400_000 }, () =>
  wins(lab, 11, ({ gunner, world }) =>
    gunner.raid(() =>
      world.otherMonster.filter(({ displayObject }) => /Fly|Elephant/.test(displayObject?.name ?? '')),
    ),
  ),
);

/*
 * Checks how the game starts, for a new player and a returning one, and how it copes with files
 * that don't arrive. `loseFile` keeps a file from the page and returns a function that brings it
 * back. The tests wait for the trouble cover or a dead button, call that function, and expect the
 * game to go on from there. Another test builds one level again and again and compares what is
 * held in memory.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { loseFile } from '../browser';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open();
});
afterAll(() => lab.close());

/** A dozen starts of a level, on a busy machine. */
vi.setConfig({ testTimeout: 200_000 });

it('begins with a level right away, and at home from the second visit on', async () => {
  const game = await ActionPhone.open(lab);
  await game.until(({ screens }) => screens.includes('splash'));
  await game.look('splash');
  await game.town();
  await game.run(90);
  await game.look('level-2');
  expect(await game.ask(({ screens }) => screens)).toContain('GameUI');
  expect(await game.ask(({ world }) => world.deer !== null)).toBe(true);

  await game.reload();
  await game.menu();
  expect(await game.ask(({ running }) => running)).toBe(false);
  await game.run(60);
  await game.look('home');
  expect(game.phone.troubles).toEqual([]);
});

it('builds and clears a level with worn weapons ten times without growing', async () => {
  const game = await ActionPhone.open(lab, { firstGame: false });
  await game.menu();
  const weigh = async () => {
    await game.ask((g) => g.play(10));
    await game.run(60);
    // Without a worn weapon the comparison would say nothing about clearing weapons.
    expect(await game.ask(({ world }) => world.deerWeaponNum)).toBeGreaterThan(0);
    return game.ask(({ weight }) => weight);
  };
  // The first build isn't compared, since it may load things that are kept for later. The second
  // is the measure, and nine more follow, so even one object left behind by each build would show
  // as nine.
  await weigh();
  const first = await weigh();
  for (let i = 0; i < 8; i++) await weigh();
  expect(await weigh()).toEqual(first);
});

it.each([
  ['a table', '**/res/config/LevelConfig.json'],
  ['the buttons', '**/fgui/atlas/hud.atlas'],
  ['the ground', '**/plane.lh'],
])('tells the player that %s is missing, and goes on when it is there', async (_, file) => {
  // Does nothing until `prepare` fills it in. That runs before the game is picked, so the file is
  // missing from the very first request.
  let find = () => {};
  const game = await ActionPhone.open(lab, undefined, {}, async (phone) => {
    find = await loseFile(phone, file);
  });
  await game.until(() => document.querySelector('#cover.trouble') !== null, 30);
  await game.look('trouble');
  find();
  // The game tries by itself as well, and may have been quicker.
  await game.phone.view.evaluate(() => document.querySelector<HTMLElement>('#cover.trouble a')?.click());
  await game.town();
});

it('the pause screen that a new player opens on a slow line has no invisible buttons', async () => {
  let find = () => {};
  const game = await ActionPhone.open(lab, undefined, {}, async (phone) => {
    find = await loseFile(phone, '**/fgui/atlas/menus.atlas');
  });
  await game.town();
  await game.tap('pauseBtn');
  await game.tap('returnBtn');
  // The tap on the button without a picture must do nothing: the pause screen is still open.
  expect(await game.ask(({ screens }) => screens)).toEqual(['GameUI', 'setView']);
  find();
  // Once the picture has arrived, the same tap has to lead home.
  await game.until(({ loader }) => loader.get('menu/home.png') !== null, 30);
  await game.tap('returnBtn');
  expect(await game.ask(({ screens }) => screens)).toContain('Main');
});

it('waits at the start of a level for its lent weapon and its police', async () => {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  // The other way round, the level with the sword would load the police, too.
  for (const [level, file] of [
    [5, '**/PoliceBear.lh'],
    [6, '**/sword.lh'],
  ] as const) {
    const find = await loseFile(game.phone, file);
    // `void` drops the promise of `play`. The level can't begin while the file is missing, so
    // waiting for it here would never get to `find`.
    await game.ask((g, id) => void g.play(id), level);
    await game.until(() => document.querySelector('#cover.trouble') !== null, 30);
    expect(await game.ask(({ running }) => running)).toBe(false);
    find();
    await game.phone.view.evaluate(() => document.querySelector<HTMLElement>('#cover.trouble a')?.click());
    await game.town();
    // The level could be running with the cover still on top, and the next round would then take
    // the old cover for a new one.
    await game.until(() => document.querySelector('#cover.trouble') === null);
  }
});

import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { PhoneShop } from '../phone';
import { ActionPhone, learned } from './openGame';

let shop: PhoneShop;
let game: ActionPhone;
beforeAll(async () => {
  shop = await PhoneShop.open();
  game = await ActionPhone.open(shop, learned);
  await game.until(({ screens }) => screens.includes('Main'), 60);
});
afterAll(() => shop.close());
beforeEach(async () => {
  await game.ask((g) => g.play(6));
  await game.run(30);
});

/** As many points as the next star costs. */
const callPolice = () =>
  game.ask(({ RiskManager: { instance: risk } }) => risk.addIntegral(risk.nowRiskVo!.riskData.needIntegral));

it('townspeople stroll, fall, get up, and follow whom they like', async () => {
  const walked = await game.ask(async ({ world, run }) => {
    const before = world.peoples.map((one) => one.pos());
    await run(600);
    return world.peoples.filter((one, i) => one.pos().distanceTo(before[i]!) > 1).length;
  });
  expect(walked).toBeGreaterThan(20);

  const states = await game.ask(async ({ world, run }) => {
    const somebody = world.peoples[0]!;
    somebody.atted(10);
    const fallen = somebody.lifeState;
    await run(240);
    return [fallen, somebody.lifeState === fallen];
  });
  expect(states).toEqual(['atted', false]);

  const distance = await game.ask(async ({ world, run }) => {
    const friend = world.peoples[0]!;
    friend.deerSunReversal();
    const deer = world.deer!.displayObject!;
    deer.worldPosition = friend.pos().setX(friend.pos().x + 12);
    await run(300);
    return friend.pos().distanceTo(world.deer!.pos());
  });
  expect(distance).toBeLessThan(5);
});

it('the station shows who comes, and gives the camera back when that is skipped', async () => {
  await callPolice();
  await game.run(120);
  expect(await game.ask(({ GlobalUnit }) => GlobalUnit.camera.enabled)).toBe(false);
  await game.look('station');
  await game.ask(({ tell, EEventScene }) => tell(EEventScene.skipBornAni));
  await game.until(({ world }) => world.polices.length === 4);
  expect(
    await game.ask(({ GlobalUnit, world }) => [GlobalUnit.camera.enabled, world.viewPoliceBorn]),
  ).toEqual([true, false]);
});

it('sends nobody into the next level', async () => {
  await callPolice();
  await game.run(120);
  await game.ask((g) => g.play(3));
  await game.run(600);
  expect(
    await game.ask(({ GlobalUnit, world }) => [world.polices.length, GlobalUnit.camera.enabled]),
  ).toEqual([0, true]);
});

it('officers come, hurt the deer, and the last one to fall ends the trouble', async () => {
  await callPolice();
  await game.until(({ world }) => world.polices.length === 4 && world.comingPolices === 0, 20);
  await game.until(({ world }) => world.deer!.hp < world.deer!.hpLimit, 40);
  await game.look('police');
  const cheers = await game.ask(async ({ world, run, listen, heard, EEventUI }) => {
    listen(EEventUI.ZhengYiWin);
    const counts = [];
    for (const officer of [...world.polices]) {
      officer.atted(1000);
      await run(2);
      counts.push(heard.length);
    }
    return counts;
  });
  expect(cheers).toEqual([0, 0, 0, 1]);
  await game.until(({ world }) => world.polices.length === 0);
  expect(game.phone.troubles).toEqual([]);
});

/*
 * Goes through the game's screens as a player would, with taps and held fingers, and reads the
 * state behind them after each step. Every test opens a game of its own, with the record it needs
 * or with none for a new player. Within a test the steps build on each other, so their order
 * matters: a button can be tapped once `until` has seen its screen. Where playing would take long,
 * the game is told the result directly, such as a wrecked car or a heavy blow.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

/**
 * Pictures are taken when this is set; without it the first test skips them and checks the same
 * things.
 */
const LOOK = process.env.LOOK;

it('a new player learns, wins, goes on; falls, and gets up again for a video', async () => {
  const game = await ActionPhone.open(lab);
  await game.town();
  expect(await game.ask((g) => [g.screens, g.GameData.instance.guideId])).toEqual([['GameUI'], 3]);

  // The tutorial's first lesson: the stick.
  await game.until((g) => g.screens.includes('guideView'));
  if (LOOK) await game.look('guide-stick');
  const stick = (await game.ask((g) => g.restOf('rockerCom')))!;
  // The finger stays down through the next lesson until `lift`; that is what shows whether a new
  // guide screen breaks the hold.
  await game.fingers.press(stick.x, stick.y);
  await game.until((g) => !g.screens.includes('guideView'));
  expect(await game.ask((g) => g.GameData.instance.guideId)).toBe(4);
  await game.until((g) => g.screens.includes('guideView'));
  // The next one doesn't take it out of the hand.
  await game.fingers.move(stick.x, stick.y - 60);
  await game.run(2);
  // Up on the screen is negative z for the stick, so a drag of 60 upwards has to give a clearly
  // negative value.
  expect(await game.ask((g) => g.GlobalUnit.rocker!.dire.z)).toBeLessThan(-20);
  await game.fingers.lift();
  if (LOOK) await game.look('guide-look');
  await game.tap('btn_skip');
  expect(await game.ask((g) => g.GameData.instance.guideId)).toBe(11);

  // Three cars, and the task is done.
  await game.run(200);
  if (LOOK) await game.look('hud-level2');
  // Reports three cars, one at a time, without wrecking any.
  await game.ask((g) => {
    for (let cars = 0; cars < 3; cars++) g.tell(g.EEventScene.TaskChange, 1);
  });
  await game.until((g) => g.screens.includes('SettlementView'));
  await game.run(60);
  if (LOOK) await game.look('settlement');
  await game.tap('btn_claim');
  await game.until((g) => g.screens.includes('winView'));
  await game.run(60);
  if (LOOK) await game.look('win');
  expect(await game.ask((g) => [g.screens, g.GameData.instance.coinCount])).toEqual([
    ['GameUI', 'winView'],
    150,
  ]);
  // Those who live there dance with the deer.
  const isBeside = await game.ask(({ world }) =>
    world.peoples.some((one) => one.pos().distanceTo(world.deer!.pos()) < 3),
  );
  expect(isBeside).toBe(true);

  await game.tap('nextBtn');
  await game.until((g) => g.running && g.screens.join() === 'GameUI', 90);
  await game.run(60);
  // The deer falls; a video brings it back.
  await game.ask((g) => g.world.deer?.atted(100000));
  await game.until((g) => g.screens.includes('reviveView'));
  if (LOOK) await game.look('revive');
  await game.tap('btn_revive');
  await game.until((g) => !g.screens.includes('reviveView'));
  // A missing deer counts as one with no health, so the check fails instead of passing by
  // accident.
  expect(await game.ask((g) => [g.GlobalUnit.gameOver, (g.world.deer?.hp ?? 0) > 0])).toEqual([false, true]);

  // Pause, and home.
  await game.tap('pauseBtn');
  expect(await game.ask((g) => g.GlobalUnit.pause)).toBe(true);
  if (LOOK) await game.look('pause');
  await game.tap('returnBtn');
  await game.run(30);
  if (LOOK) await game.look('home');
  expect(await game.ask((g) => [g.screens, g.GlobalUnit.pause])).toEqual([['Main'], false]);
  // Failed loads and sound files don't count as trouble here; any other line fails the test and is
  // shown in the message.
  expect(
    game.phone.troubles.filter((line) => !line.includes('Failed to load') && !line.includes('.mp3')),
  ).toEqual([]);
}, 400_000);

it('the tutorial leads through all its lessons', async () => {
  const game = await ActionPhone.open(lab);
  await game.town();
  // What the player does in each lesson and for how long. Lessons 4 and 10 have no entry: there
  // the loop below just lets time pass until the guide moves on.
  const deeds: Record<number, [button: string, ticks: number]> = {
    3: ['rockerCom', 20],
    5: ['jump', 3],
    6: ['longNeck', 3], // a tap is enough for the first throw
    7: ['jump', 3],
    8: ['bs', 3],
    9: ['att', 5],
  };
  const saved = () => game.ask((g) => g.GameData.instance.guideId);
  for (let step = 3; step <= 10; step++) {
    await game.until((g) => g.screens.includes('guideView'), 30);
    expect(await saved()).toBe(step);
    if (step === 7) expect(await game.ask((g) => g.world.deer!.pos().y), 'on a roof').toBeGreaterThan(5);
    // The last lesson is about the way to the goal, so its screen alone isn't enough; the mark has
    // to be there too.
    if (step === 10)
      await game.until((g) => g.screens.includes('guideView') && g.middleOf('goal') !== null, 10);
    // One go at the button; whether it was enough shows in the saved step, which the loop below
    // watches.
    if (deeds[step]) await game.hold(...deeds[step]);
    // Whoever only dabs at the stick gets on as well.
    while ((await saved()) === step) await (step === 3 ? game.hold('rockerCom', 10) : game.run(10));
  }
  expect(await game.ask((g) => g.world.deer?.deerForm)).toBe(1);
});

it('stick, camera and attack answer to three fingers at once', async () => {
  const game = await ActionPhone.open(lab, { lastLevel: 2, guideId: 13 });
  await game.town();
  await game.run(30);
  const { fingers } = game;
  const place = async (node: string) => (await game.ask((g, name) => g.restOf(name), node))!;
  const [stick, attack] = [await place('rockerCom'), await place('att')];
  const look = async () => {
    await game.run(4);
    return game.ask((g) => ({
      pushed: g.GlobalUnit.rocker?.dire.length(),
      turned: g.GlobalUnit.cameraControl.euler.y,
      sent: g.heard.splice(0),
    }));
  };
  await game.ask((g) => g.listen(g.EEventUI.DeerAtt, g.EEventUI.DeerDisAtt));

  // The last argument is the number of the finger. All three stay down until one is lifted by its
  // number.
  await fingers.press(stick.x, stick.y - 80, 0);
  await fingers.press(attack.x, attack.y, 1);
  await fingers.press(700, 300, 2);
  const before = await look();
  // Only the third finger moves, by 160 to the right; the stick has to stay pushed while the
  // camera turns.
  await fingers.move(860, 300, 2);
  const held = await look();
  expect(before).toMatchObject({ sent: ['DeerAtt'] });
  expect(held.pushed).toBeGreaterThan(60);
  expect(Math.abs(held.turned - before.turned)).toBeGreaterThan(5);
  await fingers.lift(1);
  const after = await look();
  // Letting go of attack must end the attack and leave the stick alone. An empty list or a second
  // event would fail as well.
  expect([after.sent, (after.pushed ?? 0) > 60]).toEqual([['DeerDisAtt'], true]);
});

it('who walks about freely and is nearly done for sees the way to the medkit', async () => {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  await game.ask((g) => g.play(1));
  const isThere = await game.ask((g) =>
    g.until(() => {
      // The medkit may not be there yet, so the search is repeated until it is found, and it is
      // moved in the same go.
      const medkit = [...g.GlobalUnit.s3d.root.all()].find(({ name }) => name === 'AidBox');
      // It lies anywhere; at the deer's feet it needs no mark.
      medkit?.position.copy(g.world.deer!.pos()).setX(100);
      return medkit !== undefined;
    }),
  );
  expect([isThere, await game.ask((g) => g.middleOf('goal'))]).toEqual([true, null]);
  // The blow is two points short of the deer's health: with 100 left it would be 98. That makes it
  // weak without killing it.
  await game.ask(({ world }) => world.deer!.atted(world.deer!.hp - 2));
  await game.until((g) => g.middleOf('goal') !== null);
});
